/*
 * Gathers five queries into the figures of the administrator's home. Today's sessions serve
 * several of them at once: the count, the next session and the unmarked ones. The other queries
 * load on their own, so the figures may fill in one after another.
 */
import { useQuery } from '@tanstack/react-query';

import { esperaLAdmin } from '@/features/family-sessions';
import { nowLocal, todayLocalISO } from '@/lib/dates';
import { isFirstLoad } from '@/lib/loadState';
import { pendingPlayersQuery } from '@/queries/adminPeople';
import { adminHomeUnconfirmedQuery, adminHomeWeekStatsQuery } from '@/queries/attendance';
import { adminHomeRecoveriesQuery } from '@/queries/recoveries';
import { sessionsQuery } from '@/queries/sessions';

import { isUnmarked, nextOfDay } from './adminHomeRules';

/** The administrator's day in figures. One that has not loaded reads as empty. */
export function useAdminDay() {
  const today = todayLocalISO();
  const sessionsLoad = useQuery(sessionsQuery({ from: today, to: today, scope: 'admin-home' }));
  const { data: sessions = [] } = sessionsLoad;
  // The week is the stretch from seven days ago up to today, not the calendar week.
  const { data: week } = useQuery(adminHomeWeekStatsQuery({ from: todayLocalISO(-7), to: today }));
  const { data: unconfirmed } = useQuery(adminHomeUnconfirmedQuery());
  const { data: profiles = [] } = useQuery(pendingPlayersQuery());
  const { data: requests = [] } = useQuery(adminHomeRecoveriesQuery());

  // `sessionCount` takes in the whole list, while `next` skips sessions that do not take place.
  // The percentage keeps null apart from 0, so that the screen can tell unknown from nobody
  // present.
  return {
    sessionCount: sessions.length,
    presencePct: week?.present_pct ?? null,
    unconfirmedCount: unconfirmed?.meta?.total_sessions ?? 0,
    next: nextOfDay(sessions, nowLocal()),
    isNextLoading: isFirstLoad(sessionsLoad),
    pending: {
      profiles: profiles.length,
      unmarkedSessions: sessions.filter(isUnmarked).length,
      requests: requests.filter(({ status }) => esperaLAdmin(status)).length,
    },
  };
}
