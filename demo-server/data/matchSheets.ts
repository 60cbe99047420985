import type { MatchStatLine } from '@/api-client';

import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { USER } from '../ids';
import type { LeagueMatchRow } from './league';

/** Who was in a team on the day of a match. */
function lineUp(db: Db, match: LeagueMatchRow, team_id: number): number[] {
  const day = match.match_date ?? '';
  return db.teamAssignments
    .where(
      (line) => line.team_id === team_id && (line.released_at === null || line.released_at > day),
    )
    .map(({ player_id }) => player_id);
}

type MatchStatRow = Row & MatchStatLine & { match_id: number };

/** A side's goals are dealt out in turn, and each was assisted by the next player. */
function statLines(playerIds: number[], score: number): MatchStatLine[] {
  const goalsAt = (place: number) => Math.ceil(Math.max(0, score - place) / playerIds.length);
  return playerIds.map((player_id, place) => ({
    player_id,
    goals: goalsAt(place),
    assists: place === 0 ? 0 : goalsAt(place - 1),
    minutes: 40,
  }));
}

export function seedMatchStats(db: Db): MatchStatRow[] {
  return numbered(
    db.leagueMatches
      .where({ status: 'played' })
      .flatMap((match) =>
        [
          ...statLines(lineUp(db, match, match.home_team_id), match.home_score ?? 0),
          ...statLines(lineUp(db, match, match.away_team_id), match.away_score ?? 0),
        ].map((line) => ({ ...line, match_id: match.id })),
      ),
  );
}

type MatchAttendanceLine = Row & {
  match_id: number;
  player_id: number;
  /** Null until the table marks it. */
  attended: boolean | null;
  family_intent: boolean | null;
};

/** Whoever has figures was there. For a match to come, two of the home families have answered. */
export function seedMatchAttendance(db: Db): MatchAttendanceLine[] {
  return numbered<Omit<MatchAttendanceLine, 'id'>>([
    ...db.matchStats.all().map(({ match_id, player_id }) => ({
      match_id,
      player_id,
      attended: true,
      family_intent: null,
    })),
    ...db.leagueMatches.where({ status: 'scheduled' }).flatMap((match) =>
      lineUp(db, match, match.home_team_id)
        .slice(0, 2)
        .map((player_id, place) => ({
          match_id: match.id,
          player_id,
          attended: null,
          family_intent: place === 0,
        })),
    ),
  ]);
}

/** Who gave a user the table official's role, and when. The role itself is on the user. */
type TableGrantRow = Row & { user_id: number; assigned_by_id: number; assigned_at: string };

export function seedTableGrants({ clock }: Db): TableGrantRow[] {
  return numbered([
    { user_id: USER.tableOfficial, assigned_by_id: USER.admin, assigned_at: clock.day(-60) },
  ]);
}
