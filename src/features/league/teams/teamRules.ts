/*
 * Converts a league team between the API's shape and the text the form holds, and builds the
 * labels of a team row. Selects work with strings, so ids come in through String and go out
 * through Number, with '' standing for none.
 */
import type { LeagueTeam, LeagueTeamBody, LeagueTeamFilters } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';

import { modeLabel } from '../labels';

export const TEAM_NAME_MAX = 150;

/** The three ids as the selects hold them: as text, empty while not chosen. */
export type TeamIdentity = { club_id: string; category_id: string; season_id: string };

export type TeamForm = TeamIdentity & { name: string; is_female: boolean };

export const NO_IDENTITY: TeamIdentity = { club_id: '', category_id: '', season_id: '' };

export const TEAM_FORM_INITIAL: TeamForm = { ...NO_IDENTITY, name: '', is_female: false };

export function teamItemToForm(team: LeagueTeam): TeamForm {
  return {
    club_id: String(team.club_id ?? ''),
    category_id: String(team.category_id ?? ''),
    season_id: String(team.season_id ?? ''),
    name: team.name ?? '',
    is_female: Boolean(team.is_female),
  };
}

/**
 * Expects the three ids to be chosen, since Number('') is 0. A name of nothing but spaces trims to
 * '' and goes out as null.
 */
export function teamFormToPayload(form: TeamForm): LeagueTeamBody {
  return {
    club_id: Number(form.club_id),
    category_id: Number(form.category_id),
    season_id: Number(form.season_id),
    name: form.name.trim() || null,
    is_female: form.is_female,
  };
}

/**
 * Drops unchosen ids before converting, or they would filter by 0. A club_id of '2' with the other
 * two empty gives { club_id: 2 }, and nothing chosen gives {}.
 */
export function teamFiltersOf(chosen: TeamIdentity): LeagueTeamFilters {
  const filled = Object.entries(chosen).filter(([, id]) => id !== '');
  return Object.fromEntries(filled.map(([field, id]) => [field, Number(id)]));
}

export function teamTitle(team: LeagueTeam): string {
  return joinWithDots(team.club_name, team.category_name);
}

export function teamModeLabel({ team_mode }: Pick<LeagueTeam, 'team_mode'>): string {
  return team_mode ? modeLabel(team_mode) : t('league.teams.modePending');
}

/**
 * Parts that are false, missing or empty leave no dot behind. A staff_count of 0 is still shown,
 * because only null and undefined are ruled out.
 */
export function teamRowMeta(team: Partial<LeagueTeam>): string {
  return joinWithDots(
    team.season_name,
    team.is_female && t('league.teams.female'),
    teamModeLabel(team),
    team.staff_count != null && t('league.teams.staffCount', { count: team.staff_count }),
    team.squad_below_min === true &&
      t('league.teams.squadShort', { count: team.squad_live_count ?? 0 }),
  );
}
