/*
 * Lets a member volunteer one of their children, or themselves, for the market window. The
 * children come from the player store, less those who already have a candidacy, and each button
 * sends its own request through a shared mutation.
 */
import type { ActiveCandidacy } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { usePlayerStore } from '@/store/player.store';
import { Button, Card, Eyebrow } from '@/ui';

import { isListed } from './candidacyRules';
import { useVolunteering } from './candidacyWrites';

type Props = { windowId: number | null; candidacies: readonly ActiveCandidacy[] };

export function VolunteerCard({ windowId, candidacies }: Props) {
  const players = usePlayerStore((state) => state.players);
  // A child leaves the list once a candidacy names them, so the buttons below move up, possibly
  // under a finger about to press again.
  const children = players.filter(({ id }) => !isListed(candidacies, id));
  const volunteering = useVolunteering(children.map(({ id }) => id));

  // The key identifies the button and its busy state. Without a player_id the request stands for
  // the member, whose button uses 'me' since there is no child ID to use. A request in progress
  // disables all the buttons.
  const offer = (key: number | 'me', label: string, player_id?: number) => (
    <Button
      key={key}
      variant="outline"
      size="sm"
      full
      disabled={volunteering.isSending || volunteering.isBusy(key)}
      onPress={() => volunteering.mutate({ market_window_id: windowId, player_id })}
      testID={`volunteer-${key}`}
    >
      {label}
    </Button>
  );

  return (
    <Card gap="sm" testID="actives-volunteer">
      <Eyebrow>{t('league.actives.sourceVolunteer')}</Eyebrow>
      {children.map((child) =>
        offer(child.id, t('league.actives.volunteerChild', { name: fullName(child) }), child.id),
      )}
      {offer('me', t('league.actives.volunteerMe'))}
    </Card>
  );
}
