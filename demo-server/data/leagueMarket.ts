import type {
  ActiveCandidacy,
  TransferDuration,
  TransferKind,
  TransferParty,
  TransferQuote,
  TransferStatus,
} from '@/api-client';

import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { MARKET_WINDOW, PLAYER, SEASON, TEAM, USER } from '../ids';

export type MarketWindowRow = Row & {
  season_id: number;
  name: string;
  window_number: number;
  is_main: boolean;
  is_open: boolean;
  opens_at: string | null;
  closes_at: string | null;
};

export function seedMarketWindows({ clock }: Db): MarketWindowRow[] {
  const shut = { season_id: SEASON.current, is_main: false, is_open: false };
  return [
    {
      ...shut,
      id: MARKET_WINDOW.past,
      season_id: SEASON.previous,
      name: 'Mercat de primavera',
      window_number: 1,
      opens_at: null,
      closes_at: null,
    },
    {
      ...shut,
      id: MARKET_WINDOW.open,
      name: 'Primer mercat',
      window_number: 1,
      is_main: true,
      is_open: true,
      opens_at: clock.day(-5),
      closes_at: clock.day(9),
    },
    {
      ...shut,
      id: MARKET_WINDOW.next,
      name: 'Segon mercat',
      window_number: 2,
      opens_at: clock.day(24),
      closes_at: null,
    },
  ];
}

/** Who moves, where and how: all that a price depends on. One of the two people is null. */
export type Move = {
  player_id: number | null;
  coach_user_id: number | null;
  from_team_id: number | null;
  to_team_id: number;
  transfer_kind: TransferKind;
  duration_type: TransferDuration;
};

export type MarketTransferRow = Row &
  Move & {
    market_window_id: number;
    status: TransferStatus;
    initiated_by: number;
    /** A party that has not voted is left out. */
    votes: Partial<Record<TransferParty, boolean>>;
    /** The price at which it was completed. */
    paid?: TransferQuote;
  };

/** The first one lacks only the yes of Pau's team. */
export function seedMarketTransfers(): MarketTransferRow[] {
  const transfer = (
    from_team_id: number | null,
    to_team_id: number,
    fields: Partial<MarketTransferRow>,
  ): Omit<MarketTransferRow, 'id'> => ({
    market_window_id: MARKET_WINDOW.open,
    player_id: null,
    coach_user_id: null,
    from_team_id,
    to_team_id,
    transfer_kind: 'transfer',
    duration_type: 'full',
    status: 'proposed',
    initiated_by: USER.admin,
    votes: {},
    ...fields,
  });

  return numbered([
    transfer(TEAM.rival, TEAM.pau, { player_id: 2, votes: { from: true, academy: true } }),
    transfer(TEAM.pau, TEAM.short, {
      player_id: PLAYER.pau,
      transfer_kind: 'loan_half',
      duration_type: 'match',
      status: 'rejected',
      initiated_by: USER.family,
      votes: { from: true, to: false },
    }),
    transfer(3, TEAM.short, { player_id: 11, transfer_kind: 'freedom_card', status: 'approved' }),
    transfer(null, TEAM.infantil, {
      coach_user_id: USER.otherCoach,
      status: 'completed',
      votes: { to: true, academy: true },
    }),
  ]);
}

/** A player or a member of the staff who may move in a window. One of the two is null. */
type MarketActiveRow = Row & {
  market_window_id: number;
  team_id: number;
  player_id: number | null;
  staff_user_id: number | null;
};

/** In the open window Pau's team lacks one active player, and its rival nobody. */
export function seedMarketActives(): MarketActiveRow[] {
  const mark = { market_window_id: MARKET_WINDOW.open, player_id: null, staff_user_id: null };
  return numbered([
    { ...mark, team_id: TEAM.pau, staff_user_id: USER.coach },
    { ...mark, team_id: TEAM.rival, player_id: 2 },
    { ...mark, team_id: TEAM.rival, staff_user_id: USER.otherCoach },
    { ...mark, team_id: 3, player_id: 11 },
  ]);
}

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
