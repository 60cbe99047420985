import type { LeagueMode } from './league';

export type TransferKind = 'transfer' | 'loan_full' | 'loan_half' | 'exchange' | 'freedom_card';

export type TransferDuration = 'match' | 'matches' | 'league_phase' | 'full';

export type TransferStatus = 'proposed' | 'approved' | 'completed' | 'rejected';

export type MarketWindow = {
  id: number;
  season_id: number;
  season_name?: string | null;
  name: string;
  window_number: number;
  is_main?: boolean | null;
  /** The manual switch. The two dates only inform. */
  is_open?: boolean | null;
  opens_at?: string | null;
  closes_at?: string | null;
};

/** The price of a transfer, in coins, with the parts that the server built it from. */
export type TransferQuote = {
  final_cost: number;
  base_value?: number | null;
  standing_position?: number | null;
  transfer_kind: TransferKind;
  kind_modifier?: number | null;
  duration_type: TransferDuration;
  duration_factor?: number | null;
  mode_surcharge?: number | null;
  team_mode?: LeagueMode | null;
  freedom_factor?: number | null;
  formula?: string | null;
};

export type SettlementLine = {
  wallet_id: number;
  role?: string | null;
  owner_label?: string | null;
  amount: number;
  label?: string | null;
};

type PricedTransfer = {
  quote?: TransferQuote | null;
  settlement?: {
    payers?: SettlementLine[] | null;
    recipients?: SettlementLine[] | null;
    /** Another name for `recipients`, which wins when both come. */
    receivers?: SettlementLine[] | null;
    extras?: SettlementLine[] | null;
  } | null;
};

/** A quote and its settlement, sent either directly or under `preview`. */
export type TransferPreview = PricedTransfer & { preview?: PricedTransfer | null };

type TransferTerms = {
  id: number;
  status: TransferStatus;
  transfer_kind: TransferKind;
  duration_type?: TransferDuration | null;
  final_cost?: number | null;
};

/** Only a single transfer carries its quote; list rows do not. */
export type MarketTransfer = TransferTerms &
  TransferPreview & {
    subject_label?: string | null;
    from_team_id?: number | null;
    to_team_id: number;
  };

export type TransferParty = 'from' | 'to' | 'academy';

export type TransferProposal = TransferTerms & {
  subject?: string | null;
  player_id?: number | null;
  from_team_name?: string | null;
  to_team_name?: string | null;
  initiated_by_me?: boolean | null;
  /** The parties for which this user votes. */
  my_parties?: TransferParty[] | null;
  /** `value` is null until the party has voted. */
  votes?: Partial<Record<TransferParty, { required: boolean; value: boolean | null }>> | null;
};

/** A player or staff member whom a team has put on the market. */
export type MarketActive = {
  id: number;
  team_id: number;
  player_name?: string | null;
  staff_name?: string | null;
};

export type BelowMinimumTeam = {
  team_id: number;
  team_name?: string | null;
  club_name?: string | null;
  category_name?: string | null;
  missing_players?: number | null;
  missing_coaches?: number | null;
};

export type ClubFigure = 'coach' | 'directiu' | 'president';

export type ActiveCandidacy = {
  id: number;
  subject?: string | null;
  /** "volunteer", "club", or another code for the automatic draw. */
  source?: string | null;
  status: 'pending' | 'selected' | 'discarded';
  player_id?: number | null;
  votes?: Partial<Record<ClubFigure, boolean | null>> | null;
};

export type ActivesMeta = {
  market_window_id?: number | null;
  /** 0 before the term opens, 1 for volunteering, 2 for nominations; anything else is closed. */
  phase?: number | null;
  window_name?: string | null;
  opens_at?: string | null;
};

export type ActivesStatus = { data?: ActiveCandidacy[] | null; meta?: ActivesMeta | null };

export type MarketWindowBody = {
  name: string;
  window_number: number;
  is_main: boolean;
  opens_at: string | null;
  closes_at: string | null;
};

export type CreateMarketWindowBody = MarketWindowBody & { season_id: number };

export type TransferFilters = { market_window_id: number; status?: TransferStatus };

/** Names either `player_id` or `coach_user_id`. */
export type TransferBody = {
  market_window_id: number;
  player_id?: number;
  coach_user_id?: number;
  from_team_id?: number;
  to_team_id: number;
  transfer_kind: TransferKind;
  duration_type: TransferDuration;
};

export type MarketActiveFilters = { market_window_id: number; team_id?: number };

/** Names either `player_id` or `staff_user_id`. */
export type MarketActiveBody = {
  market_window_id: number;
  team_id: number;
  player_id?: number;
  staff_user_id?: number;
};

/** Names the `player_id` proposed, or `from_team_id` when members propose themselves. */
export type ProposalBody = {
  to_team_id: number;
  player_id?: number;
  from_team_id?: number;
  transfer_kind: TransferKind;
  duration_type?: TransferDuration;
  loan_matches?: number;
};

export type ProposalVoteBody = { accept: boolean; party?: TransferParty };

/** Without `player_id` the member volunteers in person. */
export type VolunteerBody = { market_window_id: number | null; player_id?: number };

export type NominationBody = {
  market_window_id: number | null;
  team_id: number;
  player_id: number;
};

export type CandidacyVoteBody = { accept: boolean; role?: ClubFigure };
