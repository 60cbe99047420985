/*
 * Turns an event's type and params into a route string, or null for a type without a screen.
 * TimelineRow relies on that null to leave the card unpressable.
 */
import type { TimelineEvent, TimelineEventParams } from '@/api-client';
import { parseId } from '@/shell/routeParams';
import { routes } from '@/shell/routes';

/** The screen that an event lives on, pointing at its record when the event names one. */
export function timelineDesti(
  { event_type, event_params }: Pick<TimelineEvent, 'event_type' | 'event_params'>,
  playerId: number,
): string | null {
  // String() lets numeric and text ids go through the same parser, and its null becomes undefined,
  // so the route is built without that query field.
  const idOf = (name: keyof TimelineEventParams) =>
    parseId(String(event_params?.[name])) ?? undefined;

  switch (event_type) {
    case 'evaluation':
      return routes.players.stats(playerId, { eval: idOf('evaluation_id') });
    case 'note':
      return routes.players.stats(playerId, { obs: idOf('observation_id') });
    case 'injury':
    case 'milestone':
      return routes.players.health(playerId, { health: idOf('health_id') });
    case 'document':
      return routes.players.gallery(playerId, { asset: idOf('asset_id') });
    case 'tc_transaction':
      // The coins screen isn't nested under a player, so the player travels in the query:
      // `?scope=jugador&player_id=7&tx=3`.
      return routes.coins({ scope: 'jugador', player_id: playerId, tx: idOf('transaction_id') });
    case 'attendance':
      return routes.players.activity(playerId);
    default:
      return null;
  }
}
