/*
 * Publishes the league without looking at the user: clubs with the draft dates, seasons,
 * categories, standings and calendar. The last two resolve the competition asked for through
 * `competitionOf` and leave the rest to their views.
 */
import type { LeagueDraftMeta } from '@/api-client';

import type { Api } from '../core/api';
import { inOrder } from '../core/lists';
import { SEASON } from '../ids';
import { competitionOf, seasonIdOf } from '../rules/league';
import { calendarView, standingsView } from '../views/league';
import { namedRef } from '../views/names';

export function publicLeagueRoutes(api: Api) {
  // The dates come from the demo's clock instead of being fixed, so they move along with it.
  api.get('/public/league/clubs', ({ db }) => ({
    data: db.clubs.all().map(({ badgePath, ...club }) => ({ ...club, badge_path: badgePath })),
    meta: {
      start_date: db.clock.weekday(-3, 6),
      end_date: db.clock.weekday(20, 6),
      draft_field_dates: [db.clock.weekday(2, 6), db.clock.weekday(3, 6)],
      draft_date: db.clock.weekday(4, 5),
      draft_info: null,
    } satisfies LeagueDraftMeta,
  }));

  // A season without league teams is left out, and the stored order is reversed.
  api.get('/public/league/seasons', ({ db }) => ({
    data: db.seasons
      .where(({ id }) => db.leagueTeams.has({ season_id: id }))
      .reverse()
      .map(({ id, name }) => ({ id, name, is_current: id === SEASON.current })),
  }));

  api.get('/public/league/categories', (call) => {
    const { db } = call;
    const season = db.seasons.get(seasonIdOf(call));
    // A category appears once it has at least one match in the season.
    const categories = db.categories.where(({ id }) =>
      db.leagueMatches.has({ season_id: season.id, category_id: id }),
    );
    return { data: inOrder(categories).map(namedRef), meta: { season_name: season.name } };
  });

  api.get('/public/league/standings', (call) => ({
    data: standingsView(call.db, competitionOf(call)),
  }));

  api.get('/public/league/matches', (call) => ({
    data: calendarView(call.db, competitionOf(call)),
  }));
}
