import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { PlanSchedule } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { hasLoadFailed } from '@/lib/loadState';
import { formatEuros } from '@/lib/money';
import { trialPreviewQuery } from '@/queries/plans';

import { isRecurringPlan, needsGroups } from './planRules';
import { previewTrialStart } from './startDates';
import type { WizardState } from './wizardState';

/**
 * While a preview is pending, the plan's last fee stands. After another plan's fee it is null: this
 * one's can be neither stated nor denied.
 */
function useKnownFee(planId: number | undefined, previewed: number | undefined) {
  const [last, setLast] = useState({ planId, cents: 0 });
  if (previewed === undefined) return last.cents > 0 && last.planId !== planId ? null : last.cents;
  if (last.planId !== planId || last.cents !== previewed) setLast({ planId, cents: previewed });
  return previewed;
}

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
  const hasFailed = hasLoadFailed(preview);
  const fee = useKnownFee(plan?.id, hasArrived ? (preview.data?.matricula_cents ?? 0) : undefined);
  if (!isRecurring || !price || hasFailed || fee === null) return null;

  const firstCharge = hasArrived
    ? preview.data?.trial_end
    : previewTrialStart(groups.filter(({ id }) => pickedIds.includes(id)));
  if (!firstCharge) return null;

  return t(fee > 0 ? 'enroll.trialReserveWithMatricula' : 'enroll.trialReserveNoMatricula', {
    matricula: formatEuros(fee),
    quota: formatEuros(price.amount_cents),
    date: formatDate(firstCharge),
  });
}
