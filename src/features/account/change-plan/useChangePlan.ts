/*
 * Holds the state of a plan change and sends it. Only the picked ids are stored; the choice, the
 * groups to choose from and the kept group are worked out on each render from the plans and child
 * queries. Confirming checks those results in order, and only then starts the mutation, which asks
 * the family first and on success leaves the screen.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import {
  queryKeys,
  subscriptionsApi,
  unwrapList,
  type ChangePlanBody,
  type Subscription,
} from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { hasLoadFailed } from '@/lib/loadState';
import { joinFilled } from '@/lib/text';
import { plansQuery } from '@/queries/plans';
import { playerQuery } from '@/queries/players';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { alertError, crossAlert, useAlertingMutation } from '@/ui';

import { subscriptionChange } from '../subscription/useSubscriptionActions';
import { candidateGroups, groupLimit, planChoices } from './changePlanRules';

function doneAlert(effectiveDate: string | undefined) {
  const message = effectiveDate
    ? t('changePlan.doneBody', { date: formatDate(effectiveDate) })
    : t('changePlan.doneBodyNoDate');
  return { title: t('changePlan.doneTitle'), message };
}

function useSendChange(subscription: Subscription) {
  const goBack = useTornarEnrere(routes.account.home);
  const { mutate, isBusy } = useAlertingMutation({
    ...subscriptionChange(subscription.id),
    // Keys written after the spread replace those of the same name in subscriptionChange.
    mutationFn: (body: ChangePlanBody) => subscriptionsApi.changePlan(subscription.id, body),
    asks: {
      title: t('changePlan.confirmTitle'),
      message: joinFilled('\n\n', [
        t('changePlan.confirmBody'),
        subscription.end_reason && t('changePlan.resumesCancel'),
      ]),
      confirmText: t('changePlan.confirmCta'),
    },
    invalidates: [queryKeys.subscriptions.list()],
    successAlert: ({ data }) => doneAlert(data?.pending_effective_date),
    errorAlert: { fallback: 'changePlan.error' },
    onSuccess: goBack,
  });

  return { sendChange: mutate, isSending: isBusy(subscription.id) };
}

export function useChangePlan(subscription: Subscription) {
  // Without a player id neither query runs, so there are no choices and confirm does nothing.
  const enabled = Boolean(subscription.player_id);
  const plans = useQuery({ ...plansQuery(subscription.player_id), enabled });
  const child = useQuery({ ...playerQuery(subscription.player_id), enabled });
  const [picked, setPicked] = useState<{ priceId?: number; scheduleId?: number }>({});
  const { sendChange, isSending } = useSendChange(subscription);

  const choices = planChoices(subscription, plans.data ?? []);
  // If a reload of the plans no longer brings the picked price, this becomes undefined and nothing
  // can be sent.
  const choice = choices.find(({ price }) => price.id === picked.priceId);
  // With two present groups in the plan's activity, a limit of 1 returns both to choose from,
  // while a limit of 2 returns none.
  const groups = candidateGroups(subscription, choice, unwrapList(child.data?.enrollments));
  const keptGroup = groups.find(({ schedule_id }) => schedule_id === picked.scheduleId);
  // Without the child's present groups there is no telling whether the family has one to choose.
  const lacksGroups =
    groupLimit(subscription, choice) !== null && (child.isFetching || !child.isSuccess);

  // The order matters: groups that have not loaded look like an empty list, so checking for a kept
  // group first would let the change through without asking.
  function confirm() {
    if (!choice) return;
    if (lacksGroups) {
      void child.refetch();
      return alertError(t('changePlan.error'));
    }
    if (groups.length > 0 && !keptGroup) {
      return crossAlert(t('changePlan.pickKeepTitle'), t('changePlan.pickKeepBody'));
    }
    sendChange({
      new_plan_price_id: choice.price.id,
      keep_schedule_id: keptGroup?.schedule_id,
    });
  }

  // While needed groups are being fetched canConfirm is false, unless hasLoadFailed reports a
  // failure; the button then stays usable so that a press can retry through confirm.
  return {
    isLoading: plans.isLoading,
    choices,
    choice,
    // Leaves scheduleId out on purpose: a group kept for one price must not carry over to the
    // next.
    choosePrice: (priceId: number) => setPicked({ priceId }),
    groups,
    keptGroup,
    keepGroup: (scheduleId: number) => setPicked({ ...picked, scheduleId }),
    canConfirm: Boolean(choice) && !(lacksGroups && child.isFetching && !hasLoadFailed(child)),
    isSending,
    confirm,
  };
}
