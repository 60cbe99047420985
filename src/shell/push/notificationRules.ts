import { isInAppPath } from '../routeParams';
import { routes } from '../routes';

/** What a push carries. The sender is free to put anything in any member. */
export type NotificationData = Partial<
  Record<'kind' | 'screen' | 'session_id' | 'playerId' | 'type', unknown>
>;

const CLUB_BOOKING_KINDS: unknown[] = [
  'club_offer_received',
  'club_offer_expired',
  'club_booking_expired',
  'club_booking_cancelled_admin',
];
/** The server names club sessions by a path that the app does not have. */
const CLUB_SESSION_PATH = /^\/\(app\)\/club\/sessions\/(\d+)/;
/** It is the visitors' club too, which the router would open from any public page. */
const BARE_CLUB_PATH = /^\/club\/?(?=$|[?#])/;
const PLAYER_FILE_PATH = /\/jugadors\/(\d+)/;
const DECIMAL_TEXT = /^\s*\d+(\.\d+)?\s*$/;

function positiveNumber(value: unknown): number | null {
  const number = typeof value === 'string' && DECIMAL_TEXT.test(value) ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) && number > 0 ? number : null;
}

/** The route that tapping a notification opens. */
export function resolveNotificationScreen(
  data: NotificationData | null | undefined,
): string | null {
  if (CLUB_BOOKING_KINDS.includes(data?.kind)) return routes.club.reservations;

  if (isInAppPath(data?.screen)) {
    const clubSessionId = CLUB_SESSION_PATH.exec(data.screen)?.[1];
    if (clubSessionId) return routes.sessions.detail(Number(clubSessionId));
    return data.screen.replace(BARE_CLUB_PATH, routes.club.home);
  }

  const sessionId = positiveNumber(data?.session_id);
  return sessionId === null ? null : routes.sessions.detail(sessionId);
}

/** The child a notification is about: the one it names, or the one whose file it opens. */
export function playerIdDeLaNotificacio(
  data: NotificationData | null | undefined,
  route: string | null,
): number | null {
  return positiveNumber(data?.playerId) ?? positiveNumber(route?.match(PLAYER_FILE_PATH)?.[1]);
}
