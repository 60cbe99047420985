export type CoinOrigin =
  | 'attendance'
  | 'manual'
  | 'reward'
  | 'monthly'
  | 'welcome'
  | 'match'
  | 'transfer'
  | 'system';

export type CoinMovement = {
  id: number;
  /** Positive for coins received, negative for coins spent. */
  amount: number;
  balance_after: number;
  origin: CoinOrigin;
  label?: string | null;
  created_at: string;
  created_by?: string | null;
  observations?: string | null;
};

/** A wallet with one page of its movements. */
export type Wallet = {
  data?: {
    has_wallet?: boolean | null;
    balance?: number | null;
    owner_label?: string | null;
    movements?: CoinMovement[] | null;
  } | null;
  meta?: { total?: number | null } | null;
};

export type WalletParams = { limit: number; offset: number };

export type CoinSubject = 'player' | 'team' | 'user';

/** A reason that administration gives for a manual movement. */
export type CoinReason = {
  id: number;
  code?: string | null;
  label: string;
  subject: CoinSubject;
  default_amount?: number | null;
  per_player?: boolean | null;
  is_active?: boolean | null;
  usage_count?: number | null;
};

export type CoinMovementResult = {
  /** What was really applied: a withdrawal is clipped by the balance. */
  amount?: number | null;
  balance_after?: number | null;
};

export type MonthlyRosterEntry = {
  club_member_id: number;
  name: string;
  club?: string | null;
  role?: string | null;
  /** Already received this period. */
  granted?: boolean | null;
};

export type MonthlyBonusMeta = {
  period?: string | null;
  /** Nobody has been given this period's bonus yet. */
  pending?: boolean | null;
};

export type CoinReasonBody = {
  label: string;
  subject: CoinSubject;
  default_amount: number | null;
  per_player: boolean;
  is_active: boolean;
};

export type CoinAdjustmentBody = { amount: number; observations?: string };

export type PlayerCoinsBody = CoinAdjustmentBody & { reason_id?: number };
