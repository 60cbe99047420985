import type { UnenrollCheck } from '@/api-client';
import { t } from '@/i18n';
import { parseId } from '@/shell/routeParams';

/** The groups to leave: those that the link lists, or else its own group. */
export function scheduleIdsToLeave(ids: string | undefined, scheduleId: number | null): number[] {
  if (ids === undefined) return scheduleId === null ? [] : [scheduleId];
  return [...new Set(ids.split(',').flatMap((piece) => parseId(piece.trim()) ?? []))];
}

/** Case and the spaces around the text are forgiven; accents and inner spaces are not. */
export function confirmsName(typed: string, name: string): boolean {
  return name !== '' && typed.trim().toLowerCase() === name.toLowerCase();
}

type BlockExplanation = { title: string; body: string; subscriptionId?: number | null };

/** Why a group may not be left, and the subscription to end in its place when there is one. */
export function explainBlock({
  reason,
  message,
  subscription_id,
}: UnenrollCheck): BlockExplanation {
  if (reason === 'school_managed') {
    return {
      title: t('playerSessions.unenroll.schoolTitle'),
      body: t('playerSessions.unenroll.schoolBody'),
    };
  }
  const title = t('playerSessions.unenroll.billingTitle');
  return reason === 'subscription_still_billing'
    ? { title, body: t('playerSessions.unenroll.billingBody'), subscriptionId: subscription_id }
    : { title, body: message || t('playerSessions.unenroll.error') };
}
