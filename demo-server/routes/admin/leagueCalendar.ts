/*
 * Gives admins the league calendar: listing, adding, editing and deleting matches, and generating
 * rounds and brackets. The handlers turn the request into a competition (season and category) and
 * the fields of a match, pass them to the league rules or the table, and answer with views. The
 * GET routes get their competition from competitionOf, while the writes that need one read it from
 * the body.
 */
import type { Competition, MatchBody } from '@/api-client';

import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { sortBy } from '../../core/lists';
import { SEASON } from '../../ids';
import { competitionOf } from '../../rules/league';
import {
  bracketReadiness,
  generateBrackets,
  generateRounds,
  scheduleMatch,
} from '../../rules/leagueCalendar';
import { calendarView, matchView } from '../../views/league';

function readCompetition({ body }: Call): Competition {
  return { season_id: body.int('season_id'), category_id: body.int('category_id') };
}

function readMatch({ db, body }: Call): MatchBody {
  return {
    round: body.int('round'),
    home_team_id: db.leagueTeams.get(body.int('home_team_id')).id,
    away_team_id: db.leagueTeams.get(body.int('away_team_id')).id,
    match_date: body.text('match_date'),
    phase: body.oneOf('phase', ['regular', 'final_four', 'consolation', 'trial']),
  };
}

export function adminLeagueCalendarRoutes(api: Api) {
  // The table asks without filters, and gets the whole of the current season.
  api.as('admin', 'table_official').get('/admin/league/matches', (call) => {
    const { db, query } = call;
    // The category decides which list is given. Without it, other filters in the query are not
    // looked at.
    if (query.has('category_id')) return { data: calendarView(db, competitionOf(call)) };
    const matches = db.leagueMatches.where({ season_id: SEASON.current });
    return {
      data: sortBy(matches, (match) => match.match_date ?? '9999').map((match) =>
        matchView(db, match),
      ),
    };
  });

  api.post('/admin/league/matches', (call) => ({
    data: matchView(
      call.db,
      scheduleMatch(call.db, { ...readMatch(call), ...readCompetition(call) }),
    ),
  }));

  // No competition is read here, so an edit cannot move a match to another season or category, and
  // a result already entered is left alone.
  api.patch('/admin/league/matches/:id', (call) => ({
    data: matchView(call.db, call.db.leagueMatches.update(call.id(), readMatch(call))),
  }));

  api.delete('/admin/league/matches/:id', ({ db, id }) => {
    // A home score is enough to tell that there is a result, as the result route writes both
    // scores together. The test is against null because 0 is a real score.
    if (db.leagueMatches.get(id()).home_score !== null) {
      throw new Refusal(409, 'No es pot esborrar un partit amb resultat.');
    }
    db.leagueMatches.remove(id());
  });

  api.post('/admin/league/matches/generate', (call) => {
    const { db, body } = call;
    // A missing start date is passed on as null, so generateRounds has to cope without a first
    // day.
    const firstDay = body.has('start_date') ? body.date('start_date') : null;
    return {
      data: { created: generateRounds(db, readCompetition(call), body.int('legs'), firstDay) },
    };
  });

  api.get('/admin/league/brackets', (call) => ({
    data: bracketReadiness(call.db, competitionOf(call)),
  }));

  api.post('/admin/league/brackets/generate', (call) => ({
    data: generateBrackets(call.db, readCompetition(call)),
  }));
}
