import type { InlineClub } from './league';

export type MatchPhase = 'regular' | 'final_four' | 'consolation' | 'trial';

export type MatchStatus = 'scheduled' | 'played' | 'cancelled';

export type LeagueMatch = {
  id: number;
  round: number;
  phase: MatchPhase;
  status: MatchStatus;
  /** A date or a date-time. */
  match_date?: string | null;
  home_team_id: number;
  away_team_id: number;
  home_team_name?: string | null;
  away_team_name?: string | null;
  /** Null until a result is saved. */
  home_score?: number | null;
  away_score?: number | null;
  mvp_player_id?: number | null;
  mvp_player_name?: string | null;

  // The members' and the public lists only.
  home_club_name?: string | null;
  away_club_name?: string | null;
  home_club_colors?: string | null;
  away_club_colors?: string | null;
  home_club_badge_path?: string | null;
  away_club_badge_path?: string | null;
};

export type MatchStatLine = { player_id: number; goals: number; assists: number; minutes: number };

export type LeagueMatchDetail = LeagueMatch & {
  /** The statistics saved so far, not the two squads. */
  players?: MatchStatLine[] | null;
};

export type MatchAttendanceRow = {
  player_id: number;
  player_name?: string | null;
  team_id: number;
  /** Null until marked. */
  attended?: boolean | null;
  /** What the family declared beforehand; null when it said nothing. */
  family_intent?: boolean | null;
};

export type MatchAttendanceMeta = {
  /** False while nobody has taken attendance for the match. */
  has_coach_list?: boolean | null;
};

type StandingsFigures = Omit<InlineClub, 'club_name'> & {
  team_id: number;
  position: number;
  played: number;
  won: number;
  drawn: number;
  lost: number;
  goals_for: number;
  goals_against: number;
  points: number;
};

/** A line of administration's table and of the public one. */
export type StandingsRow = StandingsFigures & {
  team_name?: string | null;
  goal_difference: number;
};

/** A line of the members' table, which names two fields differently. */
export type MemberStandingsRow = StandingsFigures & {
  club_name?: string | null;
  goal_diff: number;
};

export type BracketReadiness = {
  ready?: boolean | null;
  /** "pending_regular" while regular matches remain; any other code means too few teams. */
  reason?: string | null;
  pending_regular?: number | null;
  teams?: number | null;
};

export type GeneratedMatches = { created?: number | null };

export type GeneratedBrackets = GeneratedMatches & { notes?: string[] | null };

type AwardTotals = { people_paid?: number | null; total_tc?: number | null };

export type AwardStatus = AwardTotals & { awarded?: boolean | null; awarded_at?: string | null };

export type AwardResult = AwardTotals & { already_awarded?: boolean | null };

/** One category in one season. */
export type Competition = { season_id: number; category_id: number };

/** Without a season the server answers for the current one. */
export type CompetitionFilters = { category_id: number; season_id?: number };

export type MatchBody = {
  round: number;
  home_team_id: number;
  away_team_id: number;
  match_date: string;
  phase: MatchPhase;
};

export type CreateMatchBody = MatchBody & Competition;

export type GenerateMatchesBody = Competition & {
  /** 1, or 2 for home and away. */
  legs: number;
  start_date?: string;
};

export type MatchResultBody = {
  home_score: number;
  away_score: number;
  mvp_player_id: number | null;
  players: MatchStatLine[];
};

export type MatchAttendanceMark = { player_id: number; attended: boolean };
