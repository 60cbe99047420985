/*
 * Words the state of an award and the outcome of paying it, with null when there is nothing to
 * say. The notice on the screen and the alert after a payment share one sentence for an award that
 * was already paid.
 */
import type { AwardResult, AwardStatus } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';

function alreadyAwardedText(
  date: string | null | undefined,
  people: number,
  total: number,
): string {
  return t('league.awards.alreadyAwarded', { date: formatDate(date) || '—', people, total });
}

export function awardStatusLine(status: AwardStatus | null | undefined): string | null {
  if (!status) return null;
  if (!status.awarded) return t('league.awards.notAwarded');
  return alreadyAwardedText(status.awarded_at, status.people_paid ?? 0, status.total_tc ?? 0);
}

/** A request that paid nothing never says that it paid. Null when the figures are unknown. */
export function awardResultMessage(
  result: AwardResult | null,
  status: AwardStatus | null,
): string | null {
  // Each figure falls back on its own. A result of { already_awarded: true } with a status of 10
  // people and 640 gives 10 and 640, while a 0 in the result stays 0, because ?? replaces only
  // null and undefined.
  const people = result?.people_paid ?? status?.people_paid;
  const total = result?.total_tc ?? status?.total_tc;
  if (people == null || total == null) return null;
  return result?.already_awarded
    ? alreadyAwardedText(status?.awarded_at, people, total)
    : t('league.awards.awarded', { people, total });
}
