/*
 * Derives school subscriptions from the groups that children are in, and club subscriptions from
 * fixed lists of players. Both find the payer through the child's primary guardian link, so a
 * child without one gets no subscription. The two lists are joined before `numbered` gives the
 * ids, so the fixed ids in `SUBSCRIPTION` hold only while the order of rows stays the same.
 */
import type { SubscriptionEndReason, SubscriptionStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { PLAN, PLAYER, priceId } from '../ids';
import { groupsOf } from '../rules/groups';
import { CLUB_MEMBERS, FIXED_SEATS } from './club';
import { FIRST_WEEK } from './schedules';

export type SubscriptionRow = Row & {
  player_id: number;
  /** Who pays. */
  user_id: number;
  plan_id: number;
  plan_price_id: number;
  status: SubscriptionStatus;
  current_period_end: string | null;
  /**
   * Set here for canceled subscriptions only, and null for the rest.
   */
  ended_at: string | null;
  end_reason: SubscriptionEndReason | null;
  created_at: string;
  paused_until?: string | null;
  /** Set while the discount waits for the next charge. */
  injury_discount_applied_at?: string | null;
  failed_payment_count?: number;
  managed_by_academy?: boolean;
  discount_percent?: number | null;
  discount_reason?: string | null;
  pending_price_id?: number | null;
  pending_effective_date?: string | null;
};

/** Every child in a weekly group holds its plan, at the price for that many days. The last charge
 * of Laia's technique plan failed. */
function schoolSubscriptions(db: Db) {
  // The order of plans is the order of each child's rows, so training comes before technique, as
  // Pau's ids 10 and 11 expect.
  const plans = [PLAN.training, PLAN.technique, PLAN.afterSchool].map((id) => db.plans.get(id));
  const created_at = timestampOf(db.clock.weekday(FIRST_WEEK, 1));
  const current_period_end = timestampOf(db.clock.day(13));

  return db.guardianLinks.where({ is_primary: true }).flatMap(({ player_id, user_id }) => {
    const groups = groupsOf(db, player_id);
    return plans.flatMap((plan): Omit<SubscriptionRow, 'id'>[] => {
      // The number of days is also the price's position in the plan: two training days give
      // `priceId(1, 2)`, which is 12. Each plan therefore needs a price for every count of days
      // that a child can reach.
      const days = groups.filter((group) => group.activity_id === plan.activity_id).length;
      // No price has position 0, so a plan without days gives no row.
      if (days === 0) return [];
      return [
        {
          player_id,
          user_id,
          plan_id: plan.id,
          plan_price_id: priceId(plan.id, days),
          status: 'active',
          current_period_end,
          ended_at: null,
          end_reason: null,
          created_at,
          failed_payment_count: Number(player_id === PLAYER.laia && plan.id === PLAN.technique),
          managed_by_academy: plan.school_id !== null,
        },
      ];
    });
  });
}

/**
 * Club plans don't depend on groups, so the price is the plan's first: 71 for plan 7. The creation
 * date goes back 50 days plus the player's id, which spreads the dates out: player 7 joined 57
 * days ago.
 */
function clubSubscriptions({ clock, guardianLinks }: Db) {
  const holders = (plan_id: number, status: SubscriptionStatus, playerIds: readonly number[]) =>
    playerIds.flatMap((player_id) =>
      guardianLinks.where({ player_id, is_primary: true }).map(({ user_id }) => ({
        player_id,
        user_id,
        plan_id,
        plan_price_id: priceId(plan_id),
        status,
        current_period_end: timestampOf(clock.day(13)),
        ended_at: status === 'canceled' ? timestampOf(clock.day(-17)) : null,
        end_reason: null,
        created_at: timestampOf(clock.day(-50 - player_id)),
      })),
    );

  return [
    ...holders(PLAN.club, 'active', CLUB_MEMBERS.active),
    ...holders(PLAN.club, 'past_due', CLUB_MEMBERS.overdue),
    ...holders(PLAN.club, 'canceled', CLUB_MEMBERS.former),
    ...holders(
      PLAN.clubPlus,
      'active',
      FIXED_SEATS.map(({ player_id }) => player_id),
    ),
  ];
}

export function seedSubscriptions(db: Db): SubscriptionRow[] {
  return numbered<Omit<SubscriptionRow, 'id'>>([
    ...schoolSubscriptions(db),
    ...clubSubscriptions(db),
  ]);
}
