import type { ConfigParameter } from '@/api-client';

import { numbered, type Row } from '../core/table';
import { MIN_SQUAD } from '../rules/league';

type ConfigParameterRow = Row & ConfigParameter;

export function seedConfigParameters(): ConfigParameterRow[] {
  return numbered<ConfigParameter>([
    { param_key: 'matricula_alta_cents', value_type: 'int', value: 3000 },
    { param_key: 'matricula_reincorporation_cents', value_type: 'int', value: 2500 },
    { param_key: 'matricula_renewal_cents', value_type: 'int', value: 2000 },
    { param_key: 'team_min_squad', value_type: 'int', value: MIN_SQUAD },
    { param_key: 'team_max_squad', value_type: 'int', value: 12 },
  ]);
}
