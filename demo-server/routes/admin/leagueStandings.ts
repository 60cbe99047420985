/*
 * Shows the standings and pays the final prizes in coins to the squads and staff of the teams in
 * them. payAward turns the standings into one payment per person and team, moves the coins and
 * then stores an award row for that season and category. That row is what makes a later request
 * answer with the earlier totals instead of paying again.
 */
import type { AwardResult, AwardStatus, Competition } from '@/api-client';

import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Db } from '../../db';
import { moveCoins } from '../../rules/coins';
import { competitionOf, currentStaffOf, liveSquadOf } from '../../rules/league';
import { standingsView } from '../../views/league';

/** What each player and each member of the staff gets, from the champion down. */
const PRIZES = [100, 60, 40];
const PRIZE_FOR_TAKING_PART = 20;

function payAward(db: Db, competition: Competition) {
  const payments = standingsView(db, competition).flatMap(({ team_id }, place) => {
    // The index in the standings picks the prize: 0, 1 and 2 give 100, 60 and 40, and from 3 on
    // the lookup is undefined and falls back to 20. The amount is per person, not shared: a
    // champion with 10 players and 2 staff takes 12 × 100 = 1200.
    const amount = PRIZES[place] ?? PRIZE_FOR_TAKING_PART;
    // Someone with two roles in the team has two staff lines; the set makes sure they are paid
    // once for it.
    const staffIds = new Set(currentStaffOf(db, team_id).map(({ user_id }) => user_id));
    const owners = [
      ...liveSquadOf(db, team_id).map(
        ({ player_id }) => ({ subject: 'player', owner_id: player_id }) as const,
      ),
      ...[...staffIds].map((owner_id) => ({ subject: 'user', owner_id }) as const),
    ];
    return owners.map((owner) => ({ owner, amount }));
  });
  // Refusing here also avoids storing an empty award, which would block the real payment later.
  if (payments.length === 0)
    throw new Refusal(422, 'Aquesta categoria encara no té classificació.');

  for (const { owner, amount } of payments) {
    moveCoins(db, owner, { amount, origin: 'reward', observations: "Premi de final d'edició." });
  }
  return db.leagueAwards.insert({
    ...competition,
    awarded_at: db.clock.timestamp(),
    people_paid: payments.length,
    total_tc: payments.reduce((sum, { amount }) => sum + amount, 0),
  });
}

export function adminLeagueStandingsRoutes(api: Api) {
  // The table is worked out on every read, so `recalculate` has nothing to add.
  api.get('/admin/league/standings', (call) => ({
    data: standingsView(call.db, competitionOf(call)),
  }));

  // The id in the path is the category's, not the award's. If nothing has been paid, spreading
  // undefined adds no fields and the answer is just awarded: false.
  api.get('/admin/league/awards/:id', ({ db, id, query }): { data: AwardStatus } => {
    const award = db.leagueAwards.first({ category_id: id(), season_id: query.int('season_id') });
    return { data: { ...award, awarded: award !== undefined } };
  });

  api.post('/admin/league/awards/:id', ({ db, id, body }): { data: AwardResult } => {
    const competition = { category_id: id(), season_id: body.int('season_id') };
    const earlier = db.leagueAwards.first(competition);
    // payAward runs only when no earlier award is found, because `??` skips its right side
    // otherwise.
    const { people_paid, total_tc } = earlier ?? payAward(db, competition);
    return { data: { already_awarded: earlier !== undefined, people_paid, total_tc } };
  });
}
