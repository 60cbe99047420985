/*
 * Seeds the settings table as key, type and value. Values take several shapes, from whole numbers
 * to JSON lists and objects, and `value_type` tells a reader which one to expect.
 */
import type { ConfigParameter } from '@/api-client';

import { numbered, type Row } from '../core/table';
import { MIN_SQUAD } from '../rules/league';

/**
 * Adds the table's row fields to the API's own parameter type, so a change in that type shows up
 * here at compile time.
 */
type ConfigParameterRow = Row & ConfigParameter;

export function seedConfigParameters(): ConfigParameterRow[] {
  // Keep `value_type` in step with `value` when editing. Keys ending in `_cents` hold cents, so
  // 3000 is 30.00. The shares in each split add up to 100: 40 + 20 + 20 + 20 for match pay and 70
  // + 30 for origin and league. The minimum squad is imported from the league rules so that both
  // use one number.
  return numbered<ConfigParameter>([
    { param_key: 'matricula_alta_cents', value_type: 'int', value: 3000 },
    { param_key: 'matricula_reincorporation_cents', value_type: 'int', value: 2500 },
    { param_key: 'matricula_renewal_cents', value_type: 'int', value: 2000 },
    { param_key: 'team_min_squad', value_type: 'int', value: MIN_SQUAD },
    { param_key: 'team_max_squad', value_type: 'int', value: 12 },
    { param_key: 'billing_anchor_day', value_type: 'int', value: 5 },
    { param_key: 'late_payment_surcharge_cents', value_type: 'int', value: 500 },
    { param_key: 'late_payment_surcharge_days', value_type: 'int', value: 7 },
    { param_key: 'injury_discount_group_percent_off', value_type: 'int', value: 50 },
    { param_key: 'season_pause_months', value_type: 'json', value: [7, 8] },
    { param_key: 'max_group_changes', value_type: 'int', value: 2 },
    { param_key: 'club_cancel_notice_hours', value_type: 'int', value: 24 },
    { param_key: 'club_pause_enabled', value_type: 'bool', value: false },
    { param_key: 'club_day1_rule_enabled', value_type: 'bool', value: true },
    {
      param_key: 'league_draft_info',
      value_type: 'text',
      value: 'Cal arribar mitja hora abans, amb roba esportiva.',
    },
    { param_key: 'league_mod_transfer', value_type: 'decimal', value: 1.5 },
    {
      param_key: 'league_pay_player_split',
      value_type: 'json',
      value: { player: 40, coach: 20, directiu: 20, president: 20 },
    },
    { param_key: 'league_origin_split', value_type: 'json', value: { origin: 70, league: 30 } },
    { param_key: 'standing_reward_scale', value_type: 'json', value: [100, 80, 60, 40, 30, 20] },
    { param_key: 'league_refund_percents', value_type: 'json', value: [100, 50, 25] },
    { param_key: 'match_tc_win', value_type: 'int', value: 10 },
    { param_key: 'reminder_channels', value_type: 'json', value: ['push', 'email'] },
  ]);
}
