import type { Schedule } from '@/api-client';
import { readWholeNumber, valueOrNull } from '@/lib/numbers';

/** A group's places and birth years, as typed. An empty text sets no limit. */
export type GroupLimits = { maxPlayers: string; birthFrom: string; birthTo: string };

/** Who may join a group. */
export type Eligibility = GroupLimits & { genderId: number | null; nivellIds: number[] };

export const NO_LIMITS: GroupLimits = { maxPlayers: '', birthFrom: '', birthTo: '' };

export function limitOf(text: string): number | null {
  return valueOrNull(readWholeNumber(text));
}

/** A typing slip must hold the form back: it would otherwise travel as "no limit". */
export function isLimitText(text: string): boolean {
  const typed = text.trim();
  return typed === '' || (/^\d+$/.test(typed) && limitOf(typed) !== null);
}

export function limitsAreReadable({ maxPlayers, birthFrom, birthTo }: GroupLimits): boolean {
  return [maxPlayers, birthFrom, birthTo].every(isLimitText);
}

export function eligibilityOf(schedule: Schedule): Eligibility {
  return {
    maxPlayers: String(schedule.max_players || ''),
    birthFrom: String(schedule.birth_year_from || ''),
    birthTo: String(schedule.birth_year_to || ''),
    genderId: schedule.gender_id ?? null,
    nivellIds: (schedule.nivells ?? []).map((nivell) => nivell.id),
  };
}
