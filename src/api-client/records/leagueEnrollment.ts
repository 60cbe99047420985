import type { LeagueMode } from './league';

type FreePlaces = {
  category_name?: string | null;
  /** A mode without an entry is closed. */
  modes?: Partial<Record<LeagueMode, { max: number }>> | null;
  free_field?: number | null;
  free_goalkeepers?: {
    total?: number | null;
    /** Places that only an individual enrolment can take. */
    nomes_individual?: number | null;
  } | null;
  /** `camp` counts the field places of a block. */
  free_blocks?: { camp: number }[] | null;
};

/** The free places in a child's category. */
export type LeagueCapacity = FreePlaces & {
  /** False when the places cannot be worked out yet. */
  known?: boolean | null;
  /** Why each closed mode is closed; absent means "category_full". */
  reasons?: Partial<Record<LeagueMode, string>> | null;
  category_is_female?: boolean | null;
  max_field?: number | null;
  max_goalkeepers?: number | null;
  teams?: number | null;
};

export type AdminLeagueCapacity = FreePlaces & { category_id: number };

export type LeagueGroupMember = {
  player_id: number;
  player_name?: string | null;
  /** Sent to the family. */
  is_you?: boolean | null;
  /** Sent to administration. */
  joined_at?: string | null;
};

/** Players who want to be drafted into the same team. */
export type LeagueGroupDetail = {
  id: number;
  name: string;
  mode: LeagueMode;
  member_count: number;
  min_players: number;
  max_players: number;
  missing_to_min: number;
  is_full?: boolean | null;
  /** The name of whoever created it. */
  created_by?: string | null;
  join_code: string;
  members?: LeagueGroupMember[] | null;
};

/** Where one child stands with league groups. */
export type LeagueGroup = {
  /** Null until a league enrolment of the child is paid. */
  paid_mode?: LeagueMode | null;
  can_form_group?: boolean | null;
  group?: LeagueGroupDetail | null;
  sizes?: Partial<Record<LeagueMode, { min: number; max: number }>> | null;
};

export type FamilyGroupRow = Pick<LeagueGroup, 'paid_mode' | 'can_form_group'> & {
  player_id: number;
  player_name?: string | null;
  group?: Pick<LeagueGroupDetail, 'name' | 'member_count'> | null;
};

export type UngroupedPlayer = {
  player_id: number;
  player_name?: string | null;
  mode?: LeagueMode | null;
};

export type LeagueGroupsOverview = {
  season?: string | null;
  groups?: LeagueGroupDetail[] | null;
  unassigned?: UngroupedPlayer[] | null;
};

export type ModeChangeStatus = 'pending' | 'accepted' | 'rejected' | 'expired';

export type ModeChangeRequest = {
  id: number;
  status: ModeChangeStatus;
  requested_mode: LeagueMode;
  decision_note?: string | null;

  // Administration's list only.
  player_name?: string | null;
  current_mode?: LeagueMode | null;
  reason?: string | null;
  created_at?: string | null;
  capacity?: AdminLeagueCapacity | null;
  requested_mode_available?: boolean | null;
};

export type PlayerModeChanges = {
  pending?: ModeChangeRequest | null;
  history?: ModeChangeRequest[] | null;
};

export type ModeChangeBody = { player_id: number; requested_mode: LeagueMode; reason?: string };

export type CreateLeagueGroupBody = { player_id: number; name: string };

export type JoinLeagueGroupBody = { player_id: number; join_code: string };
