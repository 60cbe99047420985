/*
 * Converts a match between the server's shape and the texts a form edits. matchItemToForm fills
 * the form, matchFormToPayload turns it back into a request body, and matchFormToIso does the
 * delicate part, joining a local day and time into a moment with its offset. Null stands for a
 * form that cannot be sent, so validity and conversion are decided in one place.
 */
import type { LeagueMatch, MatchBody, MatchPhase } from '@/api-client';
import { formatTime, parseDate, toLocalISO } from '@/lib/dates';
import { twoDigits } from '@/lib/numbers';

import { MATCH_PHASES } from '../labels';

export type MatchForm = {
  round: string;
  home_team_id: string;
  away_team_id: string;
  /** YYYY-MM-DD, or empty. */
  date: string;
  /** As typed. */
  time: string;
  phase: MatchPhase;
};

export const NEW_MATCH_FORM: MatchForm = {
  round: '1',
  home_team_id: '',
  away_team_id: '',
  date: '',
  time: '10:00',
  phase: 'regular',
};

/**
 * An absent or unreadable date leaves both fields empty, so an edited match without a date gets no
 * default time.
 */
function matchDateToForm(dateTime: string | null | undefined): Pick<MatchForm, 'date' | 'time'> {
  const moment = parseDate(dateTime);
  if (!moment) return { date: '', time: '' };
  return { date: toLocalISO(moment), time: formatTime(moment.toISOString()) };
}

function clockText(hours: number, minutes: number): string {
  return `${twoDigits(hours)}:${twoDigits(minutes)}`;
}

/** The offset is that of the match's own day, so a summer match keeps its hour when edited in winter. */
export function matchFormToIso(date: string, time: string): string | null {
  const day = date.trim();
  // The shape is tested first, so that parseDate sees nothing but a bare day. A well-shaped day
  // that does not exist, such as 2026-04-31, must still come back from it as null.
  const moment = /^\d{4}-\d\d-\d\d$/.test(day) ? parseDate(day) : null;
  // Accepts 9:30 as well as 09:30, up to 23:59; the minutes need two digits.
  const typed = /^([01]?\d|2[0-3]):([0-5]\d)$/.exec(time.trim());
  if (!moment || !typed) return null;

  const [hours, minutes] = [Number(typed[1]), Number(typed[2])];
  // The hour has to be set before the offset is read, since the offset can change within the day.
  moment.setHours(hours, minutes);
  // getTimezoneOffset counts minutes west of UTC, so the sign is turned. Madrid in summer gives
  // -120, hence 120 and +02:00; Los Angeles gives 420, hence -420 and -07:00.
  const east = -moment.getTimezoneOffset();
  // Works on the absolute value because rounding down a negative number would add an hour to
  // offsets with odd minutes: -210 must give 03:30, not 04:30.
  const offset = clockText(Math.floor(Math.abs(east) / 60), Math.abs(east) % 60);
  return `${day}T${clockText(hours, minutes)}:00${east < 0 ? '-' : '+'}${offset}`;
}

/**
 * Absent numbers become empty texts, which the payload check refuses. A phase outside MATCH_PHASES
 * opens as regular, and is saved as regular unless changed.
 */
export function matchItemToForm(match: LeagueMatch): MatchForm {
  return {
    round: String(match.round ?? ''),
    home_team_id: String(match.home_team_id ?? ''),
    away_team_id: String(match.away_team_id ?? ''),
    ...matchDateToForm(match.match_date),
    phase: MATCH_PHASES.includes(match.phase) ? match.phase : 'regular',
  };
}

export function hasSameTeams({ home_team_id, away_team_id }: MatchForm): boolean {
  // Two empty selectors are not the same team; without the first test a new form would open with
  // an error.
  return home_team_id !== '' && home_team_id === away_team_id;
}

/** Null while the form cannot be sent. */
export function matchFormToPayload(form: MatchForm): MatchBody | null {
  const round = Number(form.round);
  const match_date = matchFormToIso(form.date, form.time);
  // Number('') is 0, so an empty round fails the same test as round 0.
  if (!Number.isInteger(round) || round < 1 || !match_date) return null;
  if (!form.home_team_id || !form.away_team_id || hasSameTeams(form)) return null;
  return {
    round,
    home_team_id: Number(form.home_team_id),
    away_team_id: Number(form.away_team_id),
    match_date,
    phase: form.phase,
  };
}
