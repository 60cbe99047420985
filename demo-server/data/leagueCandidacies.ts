import type { ActiveCandidacy } from '@/api-client';

import { numbered, type Row } from '../core/table';
import { MARKET_WINDOW, TEAM, USER } from '../ids';
import type { MarketActiveRow } from './leagueMarket';

/** Someone put forward to be an active of a window. Only a club's nominations have votes. */
export type CandidacyRow = Row &
  MarketActiveRow &
  Pick<ActiveCandidacy, 'status' | 'votes'> & { source: 'volunteer' | 'club' };

export function seedCandidacies(): CandidacyRow[] {
  const volunteer = {
    market_window_id: MARKET_WINDOW.next,
    player_id: null,
    staff_user_id: null,
    source: 'volunteer',
    status: 'pending',
  } as const;
  return numbered([
    { ...volunteer, team_id: TEAM.pau, player_id: 3 },
    { ...volunteer, team_id: TEAM.rival, staff_user_id: USER.otherCoach },
  ]);
}
