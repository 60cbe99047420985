/*
 * Holds the plain rules behind the staff and squad lists: reading the squad limits from the
 * configuration, putting current lines before former ones, and wording the line under each name.
 * The functions touch no state, and the sorts return new arrays, so cached query data is not
 * altered.
 */
import type { ConfigParameter, LeagueTeamStaff, TeamAssignment } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';

import { assignmentTypeLabel, modeLabel, roleLabel } from '../labels';

type Parameter = Pick<ConfigParameter, 'param_key' | 'value'>;

export function readSquadLimits(parameters: readonly Parameter[] = []) {
  function limit(key: string): number | null {
    // An absent parameter gives NaN and so null, as does a text such as "molts". Surrounding
    // blanks are ignored, so " 11 " reads as 11, but an empty string or null becomes 0, which is a
    // limit and not a missing one.
    const value = Number(parameters.find(({ param_key }) => param_key === key)?.value);
    return Number.isFinite(value) ? value : null;
  }
  return { min: limit('team_min_squad'), max: limit('team_max_squad') };
}

/**
 * Two passes keep the given order inside each group. A null or undefined flag counts as not
 * current, so no line is lost or listed twice.
 */
function currentFirst<Line>(lines: readonly Line[], isCurrent: (line: Line) => unknown): Line[] {
  return [...lines.filter(isCurrent), ...lines.filter((line) => !isCurrent(line))];
}

export function sortStaffByActivity(staff: readonly LeagueTeamStaff[] = []): LeagueTeamStaff[] {
  return currentFirst(staff, (line) => line.is_active);
}

export function sortSquadByLive(squad: readonly TeamAssignment[] = []): TeamAssignment[] {
  return currentFirst(squad, (line) => line.is_live);
}

/**
 * Shared by both lists, so a released player gets the same wording as a person who left the staff.
 */
function leftOn(date: string | null | undefined): string {
  return t('league.staff.left', { date: formatDate(date) });
}

export function staffMeta(line: LeagueTeamStaff): string {
  return joinWithDots(
    roleLabel(line.league_role),
    line.is_active ? t('league.staff.active') : leftOn(line.left_at),
  );
}

/**
 * A live line shows the day of assignment, and a released one the day of release in its place.
 */
export function squadMeta(line: TeamAssignment): string {
  return joinWithDots(
    assignmentTypeLabel(line.assignment_type),
    modeLabel(line.enrollment_mode),
    line.is_live ? formatDate(line.assigned_at) : leftOn(line.released_at),
  );
}
