import { useQuery } from '@tanstack/react-query';

import type { PlanSchedule } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { trialPreviewQuery } from '@/queries/plans';

import { isRecurringPlan, needsGroups } from './planRules';
import { previewTrialStart } from './startDates';
import type { WizardState } from './wizardState';

/** What is paid today and when the first charge falls; null when that charge is not put off. */
export function useTrialNote(
  playerId: number,
  { plan, price, pickedIds }: WizardState,
  groups: readonly PlanSchedule[],
): string | null {
  const isRecurring = plan !== null && isRecurringPlan(plan);
  const preview = useQuery({
    ...trialPreviewQuery(plan?.id ?? 0, playerId, pickedIds),
    enabled: isRecurring && (pickedIds.length > 0 || !needsGroups(price)),
  });

  const hasArrived = preview.data !== undefined;
  // A failed load is pending again while the cache repeats it, and the fee is still unknown.
  const hasFailed = preview.isError || (!hasArrived && preview.errorUpdateCount > 0);
  if (!isRecurring || !price || hasFailed) return null;

  const firstCharge = hasArrived
    ? preview.data?.trial_end
    : previewTrialStart(groups.filter(({ id }) => pickedIds.includes(id)));
  if (!firstCharge) return null;

  const fee = preview.data?.matricula_cents ?? 0;
  return t(fee > 0 ? 'enroll.trialReserveWithMatricula' : 'enroll.trialReserveNoMatricula', {
    matricula: formatEuros(fee),
    quota: formatEuros(price.amount_cents),
    date: formatDate(firstCharge),
  });
}
