/*
 * Seeds the coin economy: wallets, the reasons for giving or taking coins, the movements, and the
 * monthly grants. Movements are written as short tuples that count days back from the demo clock,
 * and `seedCoinMovements` turns them into dated rows. Wallets and movements both call
 * `teamWallets`, so they agree on team wallet ids only while teams and assignments stay the same
 * between the two calls.
 */
import type { CoinOrigin, CoinSubject } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { COIN_REASON, PLAYER, TEAM, USER, WALLET } from '../ids';

export type WalletRow = Row & {
  subject: CoinSubject | 'league';
  /** The player, team or user; null for the league's own wallet. */
  owner_id: number | null;
};

/**
 * Team wallet ids are this plus the team id, so team 3 has wallet 103. The fixed `WALLET` ids must
 * stay clear of that range.
 */
const TEAM_WALLET_IDS_FROM = 100;

/** A team has a wallet from the day it has a squad. */
function teamWallets(db: Db): WalletRow[] {
  // An assignment with no release date is a current one, so a team whose players have all been
  // released gets no wallet.
  return db.leagueTeams
    .where(({ id }) => db.teamAssignments.has({ team_id: id, released_at: null }))
    .map(({ id }) => ({ id: TEAM_WALLET_IDS_FROM + id, subject: 'team', owner_id: id }));
}

/** A wallet's balance is the sum of its movements. Nil's is empty, and staff have none. */
export function seedWallets(db: Db): WalletRow[] {
  return [
    { id: WALLET.league, subject: 'league', owner_id: null },
    { id: WALLET.pau, subject: 'player', owner_id: PLAYER.pau },
    { id: WALLET.laia, subject: 'player', owner_id: PLAYER.laia },
    { id: WALLET.nil, subject: 'player', owner_id: PLAYER.nil },
    { id: WALLET.family, subject: 'user', owner_id: USER.family },
    { id: WALLET.singleChildFamily, subject: 'user', owner_id: USER.singleChildFamily },
    ...teamWallets(db),
  ];
}

export type CoinReasonRow = Row & {
  code: string | null;
  label: string;
  subject: CoinSubject;
  /**
   * Null when the reason has no usual amount, as for shop exchanges. Negative when it takes coins
   * away, as for lateness.
   */
  default_amount: number | null;
  per_player: boolean;
  is_active: boolean;
};

export const MONTHLY_BONUS = 20;

export function seedCoinReasons(): CoinReasonRow[] {
  // `fields` is spread last and can replace anything set before it. The monthly bonus uses this to
  // store a different `code`, while its id still comes from the `monthlyBonus` key.
  const reason = (
    code: keyof typeof COIN_REASON,
    label: string,
    default_amount: number | null,
    fields: Partial<CoinReasonRow> = {},
  ): CoinReasonRow => ({
    id: COIN_REASON[code],
    code,
    label,
    subject: 'player',
    default_amount,
    per_player: false,
    is_active: true,
    ...fields,
  });

  return [
    reason('fairPlay', 'Joc net', 10),
    reason('effort', 'Esforç de la setmana', 15),
    reason('shop', 'Bescanvi a la botiga', null),
    reason('teamAward', 'Equip de la jornada', 5, { subject: 'team', per_player: true }),
    reason('volunteer', 'Voluntariat', 20, { subject: 'user' }),
    reason('summer', "Repte d'estiu", 25, { is_active: false }),
    reason('lateness', 'Arribar tard', -5),
    reason('monthlyBonus', 'Abonament mensual', MONTHLY_BONUS, {
      code: 'monthly.director.bonus',
      subject: 'user',
    }),
  ];
}

export type CoinMovementRow = Row & {
  wallet_id: number;
  /**
   * Signed: coins received are positive and coins spent are negative.
   */
  amount: number;
  origin: CoinOrigin;
  reason_id: number | null;
  /** The user who made it; null for an automatic one. */
  author_id: number | null;
  observations: string | null;
  created_at: string;
};

type Movement = [
  daysAgo: number,
  amount: number,
  origin: CoinOrigin,
  reasonId?: number,
  observations?: string,
];

/**
 * Counting starts one interval back, so nothing falls on today: 3 times every 30 days gives 30, 60
 * and 90 days ago.
 */
function repeated(times: number, everyDays: number, amount: number, origin: CoinOrigin) {
  return Array.from({ length: times }, (_, index): Movement => [
    (index + 1) * everyDays,
    amount,
    origin,
  ]);
}

/** A busy week of the transfer market, as the league's own wallet saw it. */
function marketWeek() {
  // Spreads 42 movements evenly over 1 to 6 days ago, seven a day. Every fifth is an outlay of 25
  // and the others bring in 15 to 30: indexes 0 to 4 give -25, 20, 25, 30 and 15.
  return Array.from({ length: 42 }, (_, index): Movement => [
    1 + (index % 6),
    index % 5 === 0 ? -25 : 15 + 5 * (index % 4),
    'transfer',
  ]);
}

/** Pau, the `family` account and the league have more than a page of movements. */
export function seedCoinMovements(db: Db): CoinMovementRow[] {
  const { clock } = db;
  // Sorted from the oldest to the newest, so that later movements get higher ids within a call. A
  // movement with a reason is credited to the admin; one without is automatic and has no author.
  const movements = (wallet_id: number, ...rows: Movement[]) =>
    rows
      .toSorted(([a], [b]) => b - a)
      .map(([daysAgo, amount, origin, reasonId, observations]) => ({
        wallet_id,
        amount,
        origin,
        reason_id: reasonId ?? null,
        author_id: reasonId ? USER.admin : null,
        observations: observations ?? null,
        created_at: timestampOf(clock.day(-daysAgo), '19:00'),
      }));

  // Balances follow from these rows, so editing one changes a total: Pau has 50 + 21 × 5 - 40 + 10
  // = 125. The league's market week comes in a second call, yet its ids still run in date order,
  // because the first call stops at 7 days ago.
  return numbered([
    ...movements(WALLET.league, [90, 5000, 'system'], [14, -120, 'match'], [7, -120, 'match']),
    ...movements(
      WALLET.pau,
      [56, 50, 'welcome'],
      ...repeated(21, 2, 5, 'attendance'),
      [9, -40, 'manual', COIN_REASON.shop, "Ampolla de l'acadèmia."],
      [1, 10, 'reward', COIN_REASON.fairPlay, 'Ha ajudat un company que havia caigut.'],
    ),
    ...movements(WALLET.laia, [56, 50, 'welcome'], ...repeated(6, 7, 5, 'attendance')),
    ...movements(
      WALLET.family,
      [150, 100, 'welcome'],
      ...repeated(18, 7, 8, 'match'),
      ...repeated(3, 30, 25, 'monthly'),
      [5, -60, 'transfer'],
      [2, 20, 'reward', COIN_REASON.volunteer, 'Taula del partit de dissabte.'],
    ),
    ...teamWallets(db).flatMap(({ id }) => movements(id, [50, 500, 'welcome'], [11, 30, 'match'])),
    ...movements(WALLET.league, ...marketWeek()),
  ]);
}

type MonthlyGrantRow = Row & { team_staff_id: number; period: string };

/** One president has had this month's bonus already. */
export function seedMonthlyGrants({ clock, teamStaff }: Db): MonthlyGrantRow[] {
  // Reads the staff table, so staff must be seeded first. With no president on the rival team the
  // result is empty.
  return numbered(
    teamStaff
      .where({ team_id: TEAM.rival, league_role: 'president' })
      .map(({ id }) => ({ team_staff_id: id, period: clock.month() })),
  );
}
