/*
 * Lets admins and table officials read a match, enter its result and mark who attended. Saving a
 * result replaces all the player lines of the match, so it can be sent again with corrections.
 * Attendance keeps a line per match and player, which also holds the family's intent, and a change
 * of its mark pays coins or takes them back.
 */
import type { LeagueMatchDetail, MatchAttendanceRow } from '@/api-client';

import type { Api } from '../../core/api';
import type { Db } from '../../db';
import { moveCoins } from '../../rules/coins';
import { liveSquadOf } from '../../rules/league';
import { matchView } from '../../views/league';
import { fullName } from '../../views/names';

const COINS_FOR_PLAYING = 10;

function attendanceRows(db: Db, match_id: number): MatchAttendanceRow[] {
  const { home_team_id, away_team_id } = db.leagueMatches.get(match_id);
  // The rows start from both live squads, not from the attendance table. A player with no line yet
  // still appears, with nulls, while one released since the match no longer does. Null means
  // nobody has marked them, which is different from false.
  return [...liveSquadOf(db, home_team_id), ...liveSquadOf(db, away_team_id)].map(
    ({ team_id, player_id }) => {
      const { attended = null, family_intent = null } =
        db.matchAttendance.first({ match_id, player_id }) ?? {};
      return {
        player_id,
        player_name: fullName(db.players.get(player_id)),
        team_id,
        attended,
        family_intent,
      };
    },
  );
}

/** Only a change of mark moves coins, so saving a list twice pays once. */
function markAttendance(db: Db, match_id: number, player_id: number, attended: boolean): void {
  const line =
    db.matchAttendance.first({ match_id, player_id }) ??
    db.matchAttendance.insert({ match_id, player_id, attended: null, family_intent: null });
  // Number(null) is 0, so an unmarked player counts as absent. From null or false to true gives (1
  // - 0) × 10 = 10, from true to false gives -10, and no change or null to false gives 0.
  const amount = (Number(attended) - Number(line.attended)) * COINS_FOR_PLAYING;
  if (amount !== 0)
    moveCoins(db, { subject: 'player', owner_id: player_id }, { amount, origin: 'match' });
  // This comes after the amount, which needs the old mark. It writes on the row object itself with
  // no update call, so it relies on `first` and `insert` handing out the stored rows.
  line.attended = attended;
}

export function adminMatchSheetRoutes(api: Api) {
  const table = api.as('admin', 'table_official');

  table.get('/admin/league/matches/:id', ({ db, id }): { data: LeagueMatchDetail } => ({
    data: {
      ...matchView(db, db.leagueMatches.get(id())),
      players: db.matchStats.where({ match_id: id() }),
    },
  }));

  table.post('/admin/league/matches/:id/result', ({ db, id, body }) => {
    // The player lines are read before the first write, so one that cannot be read stops the
    // request with the match untouched.
    const lines = body.records('players').map((line) => ({
      match_id: id(),
      player_id: line.int('player_id'),
      goals: line.int('goals'),
      assists: line.int('assists'),
      minutes: line.int('minutes'),
    }));
    const match = db.leagueMatches.update(id(), {
      status: 'played',
      home_score: body.int('home_score'),
      away_score: body.int('away_score'),
      mvp_player_id: body.optionalInt('mvp_player_id'),
    });
    // Old lines go first, so a second save does not double them and a player left out of the new
    // list loses theirs.
    db.matchStats.removeWhere({ match_id: match.id });
    for (const line of lines) db.matchStats.insert(line);
    return { data: matchView(db, match) };
  });

  // has_coach_list turns true with the first mark, present or absent. A line that only holds the
  // family's intent does not count.
  table.get('/admin/league/matches/:id/attendance', ({ db, id }) => ({
    data: attendanceRows(db, id()),
    meta: {
      has_coach_list: db.matchAttendance.has(
        (line) => line.match_id === id() && line.attended !== null,
      ),
    },
  }));

  table.post('/admin/league/matches/:id/attendance', ({ db, id, body }) => {
    const match = db.leagueMatches.get(id());
    for (const entry of body.records('entries')) {
      markAttendance(db, match.id, entry.int('player_id'), entry.flag('attended'));
    }
  });
}
