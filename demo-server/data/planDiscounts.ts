import { numbered, type Row } from '../core/table';
import { GROUP, PLAN, PLAYER } from '../ids';

/** What the academy takes off a plan for one child, before the family buys it. */
export type PlanDiscountRow = Row & {
  player_id: number;
  plan_id: number;
  percent: number;
  plan_price_id: number | null;
  schedule_ids: number[];
  expires_at: string | null;
};

export function seedPlanDiscounts(): PlanDiscountRow[] {
  const forLaia = { player_id: PLAYER.laia, plan_price_id: null, expires_at: null };
  return numbered<Omit<PlanDiscountRow, 'id'>>([
    { ...forLaia, plan_id: PLAN.skillsCamp, percent: 10, schedule_ids: [] },
    { ...forLaia, plan_id: PLAN.goalkeeping, percent: 20, schedule_ids: [GROUP.keepersMonday] },
  ]);
}
