/*
 * Builds the demo's plan catalogue: categories, service types, plans, their prices, the combined
 * plan's allowances and one child's discounts. The rows refer to each other by id only, through
 * the shared constants in `ids` and the local `KIND` and `SERVICE` maps, so those numbers and the
 * seeded lists have to stay in step. `plan` and `prices` expand short entries into full rows, and
 * the seed functions just list the entries. None of the functions reads the database or a clock,
 * so their results don't depend on the order in which they are called.
 */
import type { BillingInterval, BillingType, EnrollmentMode, PriceAudience } from '@/api-client';

import { numbered, type Row } from '../core/table';
import { slugOf } from '../core/text';
import { ACTIVITY, ACTIVITY_TYPE, GROUP, PLAN, PLAYER, priceId, SCHOOL } from '../ids';

/**
 * Category ids, matching the positions in `seedPlanCategories`: `club` is 3 because
 * 'subscription_club' stands third there. Reordering that list without changing these numbers
 * would move plans to another category.
 */
const KIND = { season: 1, once: 2, club: 3, clubPlus: 4, clubSeat: 5, free: 6 };
/**
 * Service type ids, matching positions in `seedServiceTypes`. Only the types that some plan uses
 * are listed, which is why the numbers jump from 2 to 5, where 'nutricio' stands.
 */
const SERVICE = { technique: 1, group: 2, nutrition: 5 };

/**
 * New categories belong at the end, since `KIND` relies on the positions of the present ones.
 */
export function seedPlanCategories() {
  return numbered([
    { code: 'subscription_training', label: 'Subscripció de temporada' },
    { code: 'one_time', label: 'Pagament únic' },
    { code: 'subscription_club', label: 'Quota de soci' },
    { code: 'subscription_club_plus', label: 'Club Plus' },
    { code: 'club_seat_monthly', label: 'Seient mensual del club' },
    { code: 'free', label: 'Gratuït' },
  ]);
}

/**
 * `SERVICE` relies on this order too. `grants_enrollment` is false for the last three types, so
 * the nutrition plan is the one seeded plan whose service type does not grant enrollment.
 */
export function seedServiceTypes() {
  return numbered([
    { code: 'tecnificacio', label: 'Tecnificació', grants_enrollment: true },
    { code: 'entrenament_grup', label: 'Entrenament en grup', grants_enrollment: true },
    { code: 'entrenament_individual', label: 'Entrenament individual', grants_enrollment: true },
    { code: 'tavmir_pro', label: 'Tavmir Pro', grants_enrollment: true },
    { code: 'nutricio', label: 'Nutrició', grants_enrollment: false },
    { code: 'analisi', label: 'Anàlisi i seguiment', grants_enrollment: false },
    { code: 'club', label: 'Tavmir Club', grants_enrollment: false },
  ]);
}

export type PlanRow = Row & {
  name: string;
  slug: string;
  category_id: number;
  /**
   * Null for plans that name no service type, such as the holiday campus and the club plans.
   */
  service_type_id: number | null;
  /** Null for the club's membership and for a combined plan. */
  activity_id: number | null;
  /**
   * Set for the after-school plan and the school agreement; the other plans leave it null, tied to
   * no school.
   */
  school_id: number | null;
  billing_type: BillingType;
  is_seasonal: boolean;
  /**
   * True for the two camps alone. Their prices have a null `billing_interval`, so the weekly
   * charge is expressed here and not through the interval.
   */
  charges_per_week: boolean;
  requires_membership: boolean;
  is_active: boolean;
};

/**
 * Fills in the defaults for a plan and spreads `fields` last, so whatever an entry names wins over
 * the default. The slug comes from the name, so renaming a plan changes its slug as well, unless
 * the entry passes its own. `is_seasonal` follows the category: `KIND.season` gives true and
 * `KIND.once` gives false.
 */
function plan(id: number, name: string, category_id: number, fields: Partial<PlanRow>): PlanRow {
  return {
    id,
    name,
    slug: slugOf(name),
    category_id,
    service_type_id: null,
    activity_id: null,
    school_id: null,
    billing_type: 'stripe',
    is_seasonal: category_id === KIND.season,
    charges_per_week: false,
    requires_membership: false,
    is_active: true,
    ...fields,
  };
}

/**
 * The free plans set `billing_type` themselves, because `plan` falls back to 'stripe' whatever the
 * category. The combined plan leaves `activity_id` null, as its activities are listed in
 * `seedPlanAllowances`. Two plans are inactive, the school agreement and beach football, which
 * gives the demo retired plans to show.
 */
export function seedPlans(): PlanRow[] {
  return [
    plan(PLAN.training, 'Escola de futbol', KIND.season, {
      activity_id: ACTIVITY.training,
      service_type_id: SERVICE.group,
    }),
    plan(PLAN.technique, 'Tecnificació', KIND.season, {
      activity_id: ACTIVITY.technique,
      service_type_id: SERVICE.technique,
    }),
    plan(PLAN.afterSchool, 'Extraescolar Els Pins', KIND.season, {
      activity_id: ACTIVITY.afterSchool,
      service_type_id: SERVICE.technique,
      school_id: SCHOOL.elsPins,
    }),
    plan(PLAN.campus, 'Campus de vacances', KIND.once, {
      activity_id: ACTIVITY.campus,
      charges_per_week: true,
    }),
    plan(PLAN.clinic, 'Clínic de porters', KIND.once, { activity_id: ACTIVITY.clinic }),
    plan(PLAN.league, 'Lliga Tavmir', KIND.once, { activity_id: ACTIVITY.league }),
    plan(PLAN.club, 'Soci del club', KIND.club, {}),
    plan(PLAN.clubPlus, 'Preparació física Plus', KIND.clubPlus, {
      activity_id: ACTIVITY.clubFitness,
      requires_membership: true,
    }),
    plan(PLAN.clubSeat, 'Seient als partits del club', KIND.clubSeat, {
      activity_id: ACTIVITY.clubMatches,
      requires_membership: true,
    }),
    plan(PLAN.openDay, 'Jornada de portes obertes', KIND.free, {
      activity_id: ACTIVITY.openDay,
      billing_type: 'free',
    }),
    plan(PLAN.sportsWeek, "Setmana de l'esport", KIND.free, {
      activity_id: ACTIVITY.sportsWeek,
      billing_type: 'free',
    }),
    plan(PLAN.schoolAgreement, 'Conveni La Riera', KIND.free, {
      activity_id: ACTIVITY.goalkeeping,
      school_id: SCHOOL.laRiera,
      billing_type: 'free',
      is_active: false,
    }),
    plan(PLAN.combo, 'Escola i tecnificació', KIND.season, { service_type_id: SERVICE.group }),
    plan(PLAN.goalkeeping, 'Escola de porters', KIND.season, {
      activity_id: ACTIVITY.goalkeeping,
      service_type_id: SERVICE.technique,
    }),
    plan(PLAN.skillsCamp, 'Campus de tecnificació', KIND.once, {
      activity_id: ACTIVITY.skillsCamp,
      charges_per_week: true,
    }),
    plan(PLAN.beach, 'Futbol platja', KIND.once, { activity_id: ACTIVITY.beach, is_active: false }),
    plan(PLAN.nutrition, 'Nutrició esportiva', KIND.once, { service_type_id: SERVICE.nutrition }),
  ];
}

export type PlanPriceRow = Row & {
  plan_id: number;
  code: string;
  /**
   * Whole cents, while the offers in `seedPlanPrices` are written in euros.
   */
  amount_cents: number;
  /**
   * Null for a price that is not charged per period, as with the camps, the league and the free
   * plans.
   */
  billing_interval: BillingInterval | null;
  enrollment_mode: EnrollmentMode;
  /**
   * A number only when `enrollment_mode` is 'pick'; null for 'all' and 'none', where there is
   * nothing to count.
   */
  max_schedules: number | null;
  audience: PriceAudience;
  is_active: boolean;
};

/** A price either lets the family pick so many groups, or gives all of them, or none. */
type Offer = [code: string, euros: number, groups: number | 'all' | 'none'];

/**
 * Turns the short offers of one plan into price rows that share an interval. An offer's place in
 * the argument list goes into its id, so a new offer belongs at the end, or the ids after it
 * shift. A numeric third element becomes mode 'pick' with that limit: ['2d', 62, 2] gives 6200
 * cents and `max_schedules` 2. The words 'all' and 'none' pass straight through as the mode, with
 * a null limit. Nothing rounds the cents, so the euros must multiply to a whole number, as 79.5
 * does to 7950.
 */
function prices(planId: number, interval: BillingInterval | null, ...offers: Offer[]) {
  return offers.map(([code, euros, groups], index): PlanPriceRow => ({
    id: priceId(planId, index + 1),
    plan_id: planId,
    code,
    amount_cents: euros * 100,
    billing_interval: interval,
    enrollment_mode: typeof groups === 'number' ? 'pick' : groups,
    max_schedules: typeof groups === 'number' ? groups : null,
    audience: 'all',
    is_active: true,
  }));
}

/**
 * Free plans still get rows, with an amount of 0, so they carry an enrollment mode like the paid
 * ones. The inactive beach plan has no price at all, so code that looks up a plan's prices must
 * cope with an empty result.
 */
export function seedPlanPrices(): PlanPriceRow[] {
  return [
    ...prices(PLAN.training, 'month', ['1d', 39, 1], ['2d', 62, 2], ['3d', 79.5, 3]),
    ...prices(PLAN.technique, 'month', ['1d', 45, 1], ['2d', 75, 2]),
    ...prices(PLAN.afterSchool, 'month', ['1d', 28, 1]),
    ...prices(PLAN.campus, null, ['default', 120, 'all'], ['kit', 25, 'none']),
    ...prices(PLAN.clinic, null, ['default', 35, 1]),
    ...prices(PLAN.league, null, ['default', 90, 'none'], ['kit', 30, 'none']),
    ...prices(PLAN.club, 'month', ['default', 15, 'none']),
    ...prices(PLAN.clubPlus, 'month', ['1d', 18, 1]),
    ...prices(PLAN.clubSeat, 'month', ['default', 20, 1]),
    ...prices(PLAN.openDay, null, ['default', 0, 1]),
    ...prices(PLAN.sportsWeek, null, ['default', 0, 'all']),
    ...prices(PLAN.schoolAgreement, null, ['1d', 0, 1], ['2d', 0, 2]),
    ...prices(PLAN.combo, 'month', ['combo', 95, 3]),
    ...prices(PLAN.goalkeeping, 'month', ['1d', 42, 1], ['2d', 68, 2]),
    ...prices(PLAN.skillsCamp, null, ['default', 75, 'all']),
    ...prices(PLAN.nutrition, null, ['guia', 19, 'none'], ['consulta', 40, 'none']),
  ];
}

/**
 * Splits the combined plan's groups by activity type. The limits add up to the 3 groups its
 * 'combo' price allows, 2 of training and 1 of technique, so a change to one side needs the same
 * change on the other.
 */
export function seedPlanAllowances() {
  const plan_id: number = PLAN.combo;
  return numbered<{ plan_id: number; activity_type_id: number; max_schedules: number }>([
    { plan_id, activity_type_id: ACTIVITY_TYPE.training, max_schedules: 2 },
    { plan_id, activity_type_id: ACTIVITY_TYPE.technique, max_schedules: 1 },
  ]);
}

/** What the academy takes off a plan for one child, before the family buys it. */
type PlanDiscountRow = Row & {
  player_id: number;
  plan_id: number;
  percent: number;
  /**
   * Null in both seeded rows, which therefore name a plan but no particular price of it.
   */
  plan_price_id: number | null;
  /**
   * Holds ids from `GROUP`. The camp discount leaves the list empty, and the goalkeeping one names
   * a single group.
   */
  schedule_ids: number[];
  expires_at: string | null;
};

/**
 * `forLaia` holds what both rows share, and the spread comes first so that each row adds its own
 * plan, percentage and groups. The `Omit` lets the rows be written without an id, which `numbered`
 * supplies.
 */
export function seedPlanDiscounts(): PlanDiscountRow[] {
  const forLaia = { player_id: PLAYER.laia, plan_price_id: null, expires_at: null };
  return numbered<Omit<PlanDiscountRow, 'id'>>([
    { ...forLaia, plan_id: PLAN.skillsCamp, percent: 10, schedule_ids: [] },
    { ...forLaia, plan_id: PLAN.goalkeeping, percent: 20, schedule_ids: [GROUP.keepersMonday] },
  ]);
}
