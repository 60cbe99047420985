/*
 * Manages league teams, their staff and their squads. Club, category and season together identify
 * a team, and no two teams may share all three. People who leave are given an end date instead of
 * being deleted, so the same tables serve as history and, through currentStaffOf and liveSquadOf,
 * as the present line-up. That history is also what marks a team as in use.
 */
import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { resourceWrites } from '../../core/resource';
import type { LeagueTeamRow } from '../../data/league';
import type { Db } from '../../db';
import { GENDER } from '../../ids';
import { assignPlayer, currentStaffOf, liveAssignmentOf, liveSquadOf } from '../../rules/league';
import { assignmentView, leagueTeamView, teamStaffView } from '../../views/leagueTeams';

const IDENTITY = ['club_id', 'category_id', 'season_id'] as const;

function readTeam({ db, body }: Call, stored?: LeagueTeamRow): Omit<LeagueTeamRow, 'id'> {
  const identity = {
    club_id: db.clubs.get(body.int('club_id')).id,
    category_id: db.categories.get(body.int('category_id')).id,
    season_id: db.seasons.get(body.int('season_id')).id,
  };
  // A new team has no stored row, so any match is a clash. On an edit the team's own row must not
  // count, and it is told apart by object identity: this works as long as `stored` is the same
  // object that `where` returns, not a copy.
  if (db.leagueTeams.where(identity).some((team) => team !== stored)) {
    throw new Refusal(422, 'Tria un altre club.');
  }
  return { ...identity, name: body.optionalText('name'), is_female: body.flag('is_female') };
}

/**
 * Staff who left and players who were released still count, since their rows remain. For matches,
 * playing at home or away is the same.
 */
function hasHistory(db: Db, team_id: number): boolean {
  return (
    db.teamStaff.has({ team_id }) ||
    db.teamAssignments.has({ team_id }) ||
    db.leagueMatches.has((match) => [match.home_team_id, match.away_team_id].includes(team_id))
  );
}

/**
 * The two kinds of team have different tests: a women's team looks at gender and not at category,
 * any other team at category and not at gender. After that, a live assignment to any team, this
 * one included, refuses the player, and the message names the club that has them.
 */
function checkEligible(db: Db, team: LeagueTeamRow, playerId: number): void {
  const player = db.players.get(playerId);
  if (team.is_female && player.gender_id !== GENDER.femeni) {
    throw new Refusal(422, 'és un equip femení.');
  }
  if (!team.is_female && player.category_id !== team.category_id) {
    throw new Refusal(422, "és d'una altra categoria.");
  }
  const current = liveAssignmentOf(db, playerId);
  if (current) {
    const { club_name } = leagueTeamView(db, db.leagueTeams.get(current.team_id));
    throw new Refusal(409, `Ara juga amb ${club_name}.`);
  }
}

export function adminLeagueTeamRoutes(api: Api) {
  // Each of the three filters is optional; a missing one falls back to the team's own value and so
  // matches. The highest season id comes first.
  api.get('/admin/teams', ({ db, query }) => ({
    data: db.leagueTeams
      .where((team) => IDENTITY.every((key) => (query.optionalInt(key) ?? team[key]) === team[key]))
      .sort((a, b) => b.season_id - a.season_id)
      .map((team) => leagueTeamView(db, team)),
  }));

  api.get('/admin/teams/:id', ({ db, id }) => ({
    data: leagueTeamView(db, db.leagueTeams.get(id())),
  }));

  resourceWrites(api, '/admin/teams', 'leagueTeams', {
    read: readTeam,
    inUse: hasHistory,
    inUseMessage: '',
    view: leagueTeamView,
  });

  api.get('/admin/teams/:id/staff', ({ db, id, query }) => {
    // With `all`, people who have left are listed too.
    const lines = query.optionalFlag('all')
      ? db.teamStaff.where({ team_id: id() })
      : currentStaffOf(db, id());
    return { data: lines.map((line) => teamStaffView(db, line)) };
  });

  api.post('/admin/teams/:id/staff', ({ db, id, body }) => {
    const line = {
      team_id: db.leagueTeams.get(id()).id,
      user_id: db.users.get(body.int('user_id')).id,
      league_role: body.oneOf('league_role', ['president', 'directiu', 'entrenador']),
      left_at: null,
    };
    // The test includes left_at: null, so only a current line with the same role clashes. Someone
    // who left can come back, and one person can hold two roles.
    if (db.teamStaff.has(line)) throw new Refusal(422, '');
    return { data: teamStaffView(db, db.teamStaff.insert(line)) };
  });

  api.delete('/admin/teams/:id/staff/:staffId', ({ db, id }) => {
    // The line is picked by the second id in the path and closed with today's date, which takes
    // the person off the current staff but keeps the record.
    db.teamStaff.update(id('staffId'), { left_at: db.clock.today() });
  });

  // A table official reads the two squads to fill in a result.
  api.as('admin', 'table_official').get('/admin/teams/:id/assignments', ({ db, id, query }) => {
    const lines = query.optionalFlag('include_released')
      ? db.teamAssignments.where({ team_id: id() })
      : liveSquadOf(db, id());
    return { data: lines.map((line) => assignmentView(db, line)) };
  });

  api.post('/admin/teams/:id/assignments', ({ db, id, body }) => {
    const playerId = body.int('player_id');
    // checkEligible throws when the player does not fit, so it has to run before assignPlayer
    // writes anything.
    checkEligible(db, db.leagueTeams.get(id()), playerId);
    return { data: assignmentView(db, assignPlayer(db, id(), playerId, 'draft')) };
  });

  api.post('/admin/team-assignments/:id/release', ({ db, id }) => {
    // The row stays, which is why include_released can still list it and hasHistory still finds
    // it.
    db.teamAssignments.update(id(), { released_at: db.clock.today() });
  });
}
