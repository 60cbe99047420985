/*
 * Holds the rules that turn a health status into looks, details, form fields and a request body.
 * The name 'fit' is the dividing line: every other status counts as injured-like in both the form
 * and the body. Drafts hold empty strings for missing values, which healthBody turns into
 * undefined.
 */
import type { HealthStatus, PlayerHealth, PlayerHealthBody } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { T, type IconName } from '@/ui';

/**
 * The key type admits undefined so that a missing status can be looked up; like an unlisted name,
 * it falls back to the tertiary colour and the heart icon.
 */
const STATUS_LOOKS = new Map<string | undefined, { color: string; icon: IconName }>([
  ['fit', { color: T.sPresent, icon: 'heart' }],
  ['injured', { color: T.red, icon: 'alert-triangle' }],
  ['recovering', { color: T.orange, icon: 'activity' }],
  ['unknown', { color: T.tTertiary, icon: 'help-circle' }],
]);

export function statusColor(status: string | undefined): string {
  return STATUS_LOOKS.get(status)?.color ?? T.tTertiary;
}

export function statusIcon(status: string | undefined): IconName {
  return STATUS_LOOKS.get(status)?.icon ?? 'heart';
}

export function injuryDetails(health: PlayerHealth) {
  // A fit record shows no details at all, not even its notes.
  if (health.status === 'fit') return [];
  return [
    { label: t('health.injuryType'), value: health.injury_type },
    { label: t('health.injuryDate'), value: formatDate(health.injury_date) },
    { label: t('health.expectedReturn'), value: formatDate(health.expected_return) },
    { label: t('health.notes'), value: health.notes, stacked: true },
  ].filter(({ value }) => value);
}

export type HealthDraft = {
  status: HealthStatus | null;
  injuryType: string;
  injuryDate: string;
  expectedReturn: string;
  notes: string;
};

/**
 * Today is passed in, so the caller decides when the day is read.
 */
export function blankHealthDraft(today: string): HealthDraft {
  return { status: null, injuryType: '', injuryDate: today, expectedReturn: '', notes: '' };
}

/**
 * No status chosen gives false, so the injury fields stay hidden until a choice is made; 'unknown'
 * gives true.
 */
export function isInjuredLike(status: HealthStatus | null): boolean {
  return status !== null && status.name !== 'fit';
}

/** What was typed about an injury is left out once the child is said to be fit. */
export function healthBody(status: HealthStatus, draft: HealthDraft): PlayerHealthBody {
  return {
    health_status_id: Number(status.id),
    ...(isInjuredLike(status) && {
      injury_type: draft.injuryType || undefined,
      injury_date: draft.injuryDate || undefined,
      expected_return: draft.expectedReturn || undefined,
    }),
    notes: draft.notes || undefined,
  };
}
