/*
 * Describes the screens whose lists are timed with many and with few records. Each entry says who
 * opens which path, what shows that rows are there, and which endpoint's answer is to be replaced
 * by copies of the demo's records. The fields that `vary` returns are laid over each copy last, so
 * they win over the copied ones.
 */
import type { DemoAccount } from '../demo-server/accounts';
import { addDays } from '../demo-server/core/clock';
import { CATEGORY, PLAYER, SEASON } from '../demo-server/ids';
import type { Screen } from './screens';

export type List = Screen & {
  as: DemoAccount;
  /** The endpoint that fills it. */
  endpoint: string;
  /** The filters whose records are copied, where the demo has none for the screen's own. */
  search?: string;
  /** Spreads the records over the sections of a list that has them. */
  vary?: (index: number, today: string) => object;
};

/**
 * Days 0 to 29 from today, then round again: 1000 records put 33 or 34 on each day, while 20
 * records take a day each.
 */
const overAMonth: List['vary'] = (index, today) => ({ session_date: addDays(today, index % 30) });

/** Lists that arrive whole. A paged one never holds more than its first page when it opens. */
export const LISTS: List[] = [
  { path: '/coach/jugadors', shows: 'coach-player-', as: 'coach', endpoint: '/players' },
  {
    path: '/admin/schedules-global',
    shows: 'schedule-row-',
    as: 'admin',
    endpoint: '/admin/schedules',
  },
  {
    path: '/compte/pagaments',
    shows: 'payment-row-',
    as: 'family',
    endpoint: '/payments',
    // Three days further back for each record, so 20 payments reach back 57 days and 1000 reach
    // back 2997, over many months and years.
    vary: (index, today) => ({ paid_at: `${addDays(today, -index * 3)}T10:00:00Z` }),
  },
  {
    path: '/sessions',
    shows: 'session-row-',
    as: 'admin',
    endpoint: '/sessions',
    vary: overAMonth,
  },
  { path: '/coach', shows: 'coach-session-', as: 'coach', endpoint: '/sessions', vary: overAMonth },
  { path: '/taula', shows: 'taula-match-', as: 'tableOfficial', endpoint: '/admin/league/matches' },
  {
    path: '/admin/league/jornades',
    shows: 'league-rounds-row-',
    as: 'admin',
    endpoint: '/admin/league/matches',
    search: `season_id=${SEASON.current}&category_id=${CATEGORY.infantil}`,
    // Four matches to a round: indexes 0 to 3 are round 1 and 4 to 7 are round 2, so 20 records
    // make 5 rounds and 1000 make 250.
    vary: (index) => ({ phase: 'regular', round: Math.floor(index / 4) + 1 }),
  },
  {
    path: '/admin/recuperacions',
    shows: 'recovery-request-',
    as: 'admin',
    endpoint: '/recovery-requests',
    // Gives every copy the same status, whatever the demo's own requests have.
    vary: () => ({ status: 'pending_ai' }),
  },
  {
    path: '/admin/league/canvis-modalitat',
    shows: 'mode-change-',
    as: 'admin',
    endpoint: '/admin/league/mode-change',
  },
  {
    path: '/admin/league/mercat/2',
    shows: 'market-transfer-row-',
    as: 'admin',
    endpoint: '/admin/league/transfers',
  },
  { path: '/league/propostes', shows: 'proposal-1', as: 'family', endpoint: '/league/proposals' },
  {
    path: `/admin/jugadors/${PLAYER.pau}/comentaris`,
    shows: 'comment-row-',
    as: 'admin',
    endpoint: `/players/${PLAYER.pau}/observations`,
  },
  {
    path: `/admin/jugadors/${PLAYER.pau}/avaluacions`,
    shows: 'eval-row-',
    as: 'admin',
    endpoint: `/players/${PLAYER.pau}/evaluations`,
  },
  {
    path: `/jugadors/${PLAYER.pau}/timeline`,
    shows: 'timeline-date-',
    as: 'family',
    endpoint: `/players/${PLAYER.pau}/timeline`,
  },
  {
    path: `/jugadors/${PLAYER.pau}/sessions`,
    shows: 'upcoming-session-',
    as: 'family',
    endpoint: '/sessions',
    vary: overAMonth,
  },
];
