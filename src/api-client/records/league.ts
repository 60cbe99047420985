import { z } from 'zod';

/** The way a child takes part in the league. The enrolment never offers "manager". */
export const LeagueModeSchema = z.enum(['jugador', 'carrera', 'temporada', 'manager']);
export type LeagueMode = z.infer<typeof LeagueModeSchema>;

/** Administration's form of a club, the only record that spells the badge in camel case. */
export type LeagueClub = {
  id: number;
  name: string;
  /** Colour names separated by commas. */
  colors?: string | null;
  badgePath?: string | null;
};

export type PublicLeagueClub = Omit<LeagueClub, 'badgePath'> & { badge_path?: string | null };

/** The season's dates and its draft, sent beside the public clubs. */
export type LeagueDraftMeta = {
  start_date?: string | null;
  end_date?: string | null;
  draft_date?: string | null;
  draft_field_dates?: string[] | null;
  draft_info?: string | null;
};

export type PublicLeagueSeason = { id: number; name: string; is_current?: boolean | null };

export type PublicLeagueCategory = { id: number; name: string };

/** How other records carry a club. */
export type InlineClub = {
  club_name?: string | null;
  club_colors?: string | null;
  club_badge_path?: string | null;
};

type TeamFields = {
  id: number;
  name?: string | null;
  category_id: number;
  category_name?: string | null;
  season_id: number;
  season_name?: string | null;
  is_female?: boolean | null;
};

/** A club in one category and season, as administration sees it. */
export type LeagueTeam = TeamFields & {
  club_id: number;
  club_name?: string | null;
  /** Null while undecided. */
  team_mode?: LeagueMode | null;
  staff_count?: number | null;
  squad_live_count?: number | null;
  squad_below_min?: boolean | null;
};

/** One of the signed-in user's teams. */
export type MemberLeagueTeam = TeamFields &
  InlineClub & {
    /** The child in the team; null where the user is staff. */
    player_id?: number | null;
    /** False once the child has left the team. */
    is_live?: boolean | null;
  };

export type LeagueRole = 'president' | 'directiu' | 'entrenador';

export type LeagueTeamStaff = {
  id: number;
  user_id: number;
  full_name?: string | null;
  league_role: LeagueRole;
  is_active?: boolean | null;
  left_at?: string | null;
};

export type AssignmentType = 'draft' | 'transfer' | 'loan' | 'exchange' | 'freedom_card';

/** A player of a squad, as members see it. */
export type SquadPlayer = {
  player_id: number;
  player_name?: string | null;
  assignment_type?: AssignmentType | null;
};

/** A player of a squad, as administration sees it. */
export type TeamAssignment = SquadPlayer & {
  id: number;
  enrollment_mode?: LeagueMode | null;
  is_live?: boolean | null;
  assigned_at?: string | null;
  released_at?: string | null;
};

export type TableOfficialGrant = {
  user_id: number;
  full_name?: string | null;
  assigned_by?: string | null;
  assigned_at?: string | null;
  /** False for a deactivated account. */
  is_active?: boolean | null;
};

export type LeaguePlayerStats = {
  data?: {
    matches?: number | null;
    goals?: number | null;
    assists?: number | null;
    minutes?: number | null;
    mvp?: number | null;
  } | null;
  team?: (InlineClub & { name?: string | null; category_name?: string | null }) | null;
};

export type LeagueClubBody = { name: string; colors?: string };

export type LeagueTeamFilters = { season_id?: number; category_id?: number; club_id?: number };

export type LeagueTeamBody = {
  club_id: number;
  category_id: number;
  season_id: number;
  name: string | null;
  is_female: boolean;
};

export type TeamStaffBody = { user_id: number; league_role: LeagueRole };
