import type { StandingsRow } from '@/api-client';
import type { TextKey } from '@/i18n';
import { clamp, signedDiff } from '@/lib/numbers';

type StandingsColumn = {
  key: string;
  labelKey: TextKey;
  width: number;
  value: (row: StandingsRow) => string;
};

const figure = (value: number | null | undefined) => String(value ?? '');

/** The numeric columns of a standings table, in order. */
export const STANDINGS_COLUMNS: readonly StandingsColumn[] = [
  {
    key: 'played',
    labelKey: 'league.standings.played',
    width: 30,
    value: (row) => figure(row.played),
  },
  { key: 'won', labelKey: 'league.standings.won', width: 26, value: (row) => figure(row.won) },
  {
    key: 'drawn',
    labelKey: 'league.standings.drawn',
    width: 26,
    value: (row) => figure(row.drawn),
  },
  { key: 'lost', labelKey: 'league.standings.lost', width: 26, value: (row) => figure(row.lost) },
  {
    key: 'goalsFor',
    labelKey: 'league.standings.goalsFor',
    width: 30,
    value: (row) => figure(row.goals_for),
  },
  {
    key: 'goalsAgainst',
    labelKey: 'league.standings.goalsAgainst',
    width: 30,
    value: (row) => figure(row.goals_against),
  },
  {
    key: 'goalDiff',
    labelKey: 'league.standings.goalDiff',
    width: 36,
    value: (row) => signedDiff(row.goal_difference),
  },
];

/** The figures get this much before the team column grows; with less, they scroll sideways. */
const TABLE_MIN_WIDTH = 470;

const SCREEN_PADDING = 32;

/** The width of the fixed team column: what the figures leave free, within readable limits. */
export function amplaColumnaEquip(windowWidth: number): number {
  return clamp(windowWidth - TABLE_MIN_WIDTH - SCREEN_PADDING, 176, 360);
}
