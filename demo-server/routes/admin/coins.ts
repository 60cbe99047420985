/*
 * Gives administrators control of coins: the reasons for movements, a monthly bonus for team
 * staff, the league's wallet and the players' wallets. New movements go through `moveCoins`, which
 * is told the wallet by a subject and an owner id. The bonus also stores a grant per staff row and
 * period, and later posts are checked against those grants. A reason counts as in use once a
 * movement refers to it, and the shared resource routes are given that test.
 */
import type { MonthlyBonusMeta, MonthlyRosterEntry } from '@/api-client';

import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { resourceWrites } from '../../core/resource';
import { type CoinReasonRow, MONTHLY_BONUS } from '../../data/coins';
import type { Db } from '../../db';
import { COIN_REASON } from '../../ids';
import { moveCoins } from '../../rules/coins';
import { walletView } from '../../views/coins';
import { fullName } from '../../views/names';

/**
 * The league has a single wallet, hence no owner id. Reading and moving coins must both use this
 * value to meet in the same wallet.
 */
const LEAGUE = { subject: 'league', owner_id: null } as const;

function usageOf(db: Db, reasonId: number): number {
  return db.coinMovements.where({ reason_id: reasonId }).length;
}

function readReason({ body }: Call, stored?: CoinReasonRow) {
  // Kept only if it arrives as a number: 5 stays 5, while the text "5" or a missing value becomes
  // null.
  const amount = body.value('default_amount');
  // `code` does not come from the form: an edit keeps the stored one and a new reason gets null.
  return {
    code: stored?.code ?? null,
    label: body.text('label'),
    subject: body.oneOf('subject', ['player', 'team', 'user']),
    default_amount: typeof amount === 'number' ? amount : null,
    per_player: body.flag('per_player'),
    is_active: body.flag('is_active'),
  };
}

function reasonRoutes(api: Api) {
  // Inactive reasons are listed only when the query carries `all`.
  api.get('/admin/coins/reasons', ({ db, query }) => ({
    data: db.coinReasons
      .where(({ is_active }) => is_active || query.has('all'))
      .map((reason) => ({ ...reason, usage_count: usageOf(db, reason.id) })),
  }));

  resourceWrites(api, '/admin/coins/reasons', 'coinReasons', {
    read: readReason,
    inUse: (db, id) => usageOf(db, id) > 0,
    inUseMessage: "Aquest motiu ja s'ha fet servir.",
  });
}

function monthlyBonusRoutes(api: Api) {
  api.get('/admin/coins/monthly-bonus', ({ db }) => {
    const period = db.clock.month();
    const data = db.teamStaff
      .where(({ left_at, league_role }) => left_at === null && league_role !== 'entrenador')
      .map(({ id, user_id, team_id, league_role }): MonthlyRosterEntry => ({
        club_member_id: id,
        name: fullName(db.users.get(user_id)),
        club: db.clubs.get(db.leagueTeams.get(team_id).club_id).name,
        role: league_role,
        granted: db.monthlyGrants.has({ team_staff_id: id, period }),
      }));
    // `pending` describes the period as a whole: it turns false with the first grant, even while
    // others on the roster still show `granted` as false.
    const meta: MonthlyBonusMeta = { period, pending: !db.monthlyGrants.has({ period }) };
    return { data, meta };
  });

  api.post('/admin/coins/monthly-bonus', ({ db, user, body }) => {
    const period = body.text('period');
    // Leaves out staff who already have a grant for the period. Three ids of which one was granted
    // before give `granted: 2`, and posting the same ids again gives 0.
    const due = body
      .ints('club_member_ids')
      .map((id) => db.teamStaff.get(id))
      .filter(({ id }) => !db.monthlyGrants.has({ team_staff_id: id, period }));
    for (const { id, user_id } of due) {
      // The grant is keyed by the staff row but the coins go to the user, so someone on the staff
      // of two teams can receive the bonus for each.
      db.monthlyGrants.insert({ team_staff_id: id, period });
      moveCoins(
        db,
        { subject: 'user', owner_id: user_id },
        {
          amount: MONTHLY_BONUS,
          origin: 'monthly',
          reason_id: COIN_REASON.monthlyBonus,
          author_id: user.id,
        },
      );
    }
    return { data: { granted: due.length } };
  });
}

function leagueWalletRoutes(api: Api) {
  api.get('/admin/coins/league-wallet', ({ db, query }) =>
    walletView(db, LEAGUE, 'Tavmir League', query),
  );

  api.post('/admin/coins/league-wallet/movements', ({ db, user, body }) => ({
    data: moveCoins(db, LEAGUE, {
      amount: body.int('amount'),
      origin: 'manual',
      author_id: user.id,
      observations: body.optionalText('observations'),
    }),
  }));
}

function playerWalletRoutes(api: Api) {
  api.post('/admin/coins/players/:id/movements', ({ db, user, id, body }) => {
    const amount = body.int('amount');
    // Only zero is stopped here; a negative amount goes on to `moveCoins`.
    if (amount === 0) throw new Refusal(422, "L'import no pot ser zero.");
    const owner = { subject: 'player', owner_id: db.players.get(id()).id } as const;
    return {
      data: moveCoins(db, owner, {
        amount,
        origin: 'manual',
        reason_id: body.optionalInt('reason_id'),
        author_id: user.id,
        observations: body.optionalText('observations'),
      }),
    };
  });

  // Changes the note alone; the amount, origin and wallet of a movement stay as recorded.
  api.patch('/admin/coins/movements/:id/observations', ({ db, id, body }) => {
    db.coinMovements.update(id(), { observations: body.optionalText('observations') });
  });
}

export function adminCoinRoutes(api: Api) {
  reasonRoutes(api);
  monthlyBonusRoutes(api);
  leagueWalletRoutes(api);
  playerWalletRoutes(api);
}
