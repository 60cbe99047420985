import type { ClubAdminSeatWatch, ClubUpcomingSession } from '@/api-client';
import { t } from '@/i18n';
import { compareText, newestFirst } from '@/lib/collections';
import { joinFilled, joinWithDots } from '@/lib/text';

const FILTERS = {
  all: () => true,
  waitlist: (session: ClubUpcomingSession) => session.waitlist_count > 0,
  /** Unlike `isFull`, it leaves the overbooked ones out. */
  full: (session: ClubUpcomingSession) => session.free_slots === 0,
};

export type SessionFilter = keyof typeof FILTERS;

/** Sessions of one day keep the server's order in both directions. */
export function shownSessions(
  sessions: readonly ClubUpcomingSession[],
  filter: SessionFilter,
  isAscending: boolean,
): ClubUpcomingSession[] {
  const direction = isAscending ? 1 : -1;
  return sessions
    .filter((session) => FILTERS[filter](session))
    .sort((a, b) => direction * compareText(a.session_date ?? '', b.session_date ?? ''));
}

/** "3/12 · Llista d'espera (0)" */
export function occupancyLine({ occupied, max_players, waitlist_count }: ClubUpcomingSession) {
  return joinWithDots(
    joinFilled('/', [occupied ?? 0, max_players]),
    t('club.waitlistCount', { count: waitlist_count ?? 0 }),
  );
}

/** Those still waiting, in their turn, and those already told, the latest first. */
export function seatWatchQueue(watches: readonly ClubAdminSeatWatch[]) {
  return {
    pending: watches.filter((watch) => !watch.notified_at),
    notified: newestFirst(
      watches.filter((watch) => watch.notified_at),
      (watch) => watch.notified_at,
    ),
  };
}
