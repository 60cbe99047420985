import type { MatchPhase, MatchStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { CATEGORY, PLAYER, SEASON, TEAM } from '../ids';

/** A club in one category and season. */
export type LeagueTeamRow = Row & {
  club_id: number;
  category_id: number;
  season_id: number;
  /** Null takes the club's name. */
  name: string | null;
  is_female: boolean;
};

const SATURDAY = 6;
const CLUB_IDS = [1, 2, 3, 4];

/** Each competition with the week of its first round. Its teams take the next four ids, from 1. */
const COMPETITIONS = [
  { season_id: SEASON.current, category_id: CATEGORY.alevi, firstWeek: -3 },
  { season_id: SEASON.current, category_id: CATEGORY.benjami, firstWeek: -2 },
  { season_id: SEASON.previous, category_id: CATEGORY.alevi, firstWeek: -56 },
  { season_id: SEASON.current, category_id: CATEGORY.infantil, firstWeek: -7 },
];

/** Home and away: who meets whom in each round, by their place among the four teams. */
const ROUNDS = ['12 34', '13 42', '41 23', '21 43', '31 24', '14 32'];

const FEMALE_TEAMS = [
  { club_id: 1, name: 'Falcones' },
  { club_id: 2, name: 'Llobes' },
  { club_id: 5, name: null },
];

export function seedLeagueTeams(): LeagueTeamRow[] {
  const female = { category_id: CATEGORY.femeni, season_id: SEASON.current, is_female: true };
  return numbered([
    ...COMPETITIONS.flatMap(({ season_id, category_id }) =>
      CLUB_IDS.map((club_id) => ({
        club_id,
        category_id,
        season_id,
        name: null,
        is_female: false,
      })),
    ),
    ...FEMALE_TEAMS.map((team) => ({ ...team, ...female })),
  ]);
}

export type LeagueMatchRow = Row & {
  season_id: number;
  category_id: number;
  round: number;
  phase: MatchPhase;
  status: MatchStatus;
  match_date: string | null;
  home_team_id: number;
  away_team_id: number;
  home_score: number | null;
  away_score: number | null;
  mvp_player_id: number | null;
};

/** Past weeks have their results. A last round that is still to come has no date yet. */
export function seedLeagueMatches({ clock }: Db): LeagueMatchRow[] {
  return numbered(
    COMPETITIONS.flatMap(({ firstWeek, ...competition }, position) =>
      ROUNDS.flatMap((pairs, index) =>
        pairs.split(' ').map((pair, slot): Omit<LeagueMatchRow, 'id'> => {
          const teamId = (side: number) => position * CLUB_IDS.length + Number(pair[side]);
          const isPlayed = firstWeek + index < 0;
          const isDated = isPlayed || index < ROUNDS.length - 1;
          const day = clock.weekday(firstWeek + index, SATURDAY);
          return {
            ...competition,
            round: index + 1,
            phase: 'regular',
            status: isPlayed ? 'played' : 'scheduled',
            match_date: isDated ? timestampOf(day, `${16 + slot}:00`) : null,
            home_team_id: teamId(0),
            away_team_id: teamId(1),
            home_score: isPlayed ? (teamId(0) * 3 + index) % 5 : null,
            away_score: isPlayed ? (teamId(1) + slot * 2) % 4 : null,
            mvp_player_id: index === 0 && teamId(0) === TEAM.pau ? PLAYER.pau : null,
          };
        }),
      ),
    ),
  );
}
