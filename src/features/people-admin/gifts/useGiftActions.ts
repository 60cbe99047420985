/*
 * Turns the current context into requests for three operations: giving an activity, setting a plan
 * discount and changing a subscription's discount. The first two rebuild their body on each
 * render, and a null body both disables the button and stops the press. When an answer arrives,
 * they compare the body sent with the current one before leaving the screen or emptying the field.
 * The third sends what it is handed and returns only its mutate function.
 */
import {
  type AdminSubscription,
  adminSubscriptionsApi,
  type GrantBody,
  type PlanDiscountBody,
  queryKeys,
} from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import type { ErrorMessageOptions } from '@/lib/errorMessage';
import { isAsSent } from '@/lib/isAsSent';
import { playerRecordKeys } from '@/queries/invalidation';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation, useFormState } from '@/ui';

import { grantBody, type Offer, type PartialDiscount, partialDiscountBody } from './giftRules';

const ERROR_ALERT: ErrorMessageOptions = { bareText: false, fallback: 'admin.grant.errorGeneric' };
/**
 * Days from today to the expiry date first proposed in the draft.
 */
const USUAL_VALIDITY_DAYS = 30;

/** Whom the three operations are for, what has been picked, and why. */
export type GiftContext = { playerId: number; offer: Offer | null; reason: string | undefined };

export function useGift({ playerId, offer, reason }: GiftContext, onGiven: () => void) {
  // Null without an offer, or when the option enrols and no group is picked.
  const body = grantBody(playerId, offer, reason);

  const grant = useAlertingMutation({
    mutationFn: (sent: GrantBody) => recordOf(adminSubscriptionsApi.grant(sent)),
    subject: `gift to player ${playerId}`,
    // The plan is the row, so isGiving below must ask isBusy for the same id.
    rowOf: ({ plan_id }) => plan_id,
    invalidates: [
      queryKeys.plans.list(playerId),
      queryKeys.enrollments.eligible(playerId),
      queryKeys.subscriptions.ofPlayer(playerId),
      // The hub and the list wait beneath this screen, and both name the player's activities.
      ...playerRecordKeys(playerId),
      queryKeys.admin.players(),
    ],
    successAlert: (result) => ({
      title: t('admin.grant.doneTitle'),
      message: t('admin.grant.doneBody', {
        player: result?.player ?? '',
        titular: result?.titular ?? '',
      }),
    }),
    errorAlert: ERROR_ALERT,
    // If plan A was sent and plan B is picked before the answer, the bodies differ and the screen
    // stays open.
    onSuccess(_, sent) {
      // The next gift may have been chosen meanwhile.
      if (isAsSent(body, sent)) onGiven();
    },
  });

  return {
    canGive: body !== null,
    isGiving: grant.isSending || (body !== null && grant.isBusy(body.plan_id)),
    give: () => body && grant.mutate(body),
  };
}

export function usePartialDiscount({ playerId, offer, reason }: GiftContext) {
  // The box starts unticked with a date already filled in, so ticking it gives a valid expiry at
  // once.
  const [draft, change] = useFormState<PartialDiscount>(() => ({
    percent: '',
    expires: false,
    expiryDate: todayLocalISO(USUAL_VALIDITY_DAYS),
  }));
  // Null for no offer and for a percentage that cannot be sent. An empty field does give a body,
  // with percent null.
  const body = offer && partialDiscountBody(playerId, offer, draft, reason);

  const discount = useAlertingMutation({
    mutationFn: (sent: PlanDiscountBody) => adminSubscriptionsApi.setPlanDiscount(sent),
    subject: `plan discount of player ${playerId}`,
    invalidates: [queryKeys.plans.list(playerId)],
    busy: 'untilAnswered',
    // A sent percentage is null or from 1 to 99, never 0, so testing for truth is enough to tell a
    // removal.
    successAlert: (_, { percent }) => ({
      title: t('admin.grant.partialDoneTitle'),
      message: t(percent ? 'admin.grant.partialDoneBody' : 'admin.grant.partialRemoved', {
        percent,
      }),
    }),
    errorAlert: ERROR_ALERT,
    onSuccess(_, sent) {
      // Applied empty, the field would remove the discount from what has been chosen meanwhile.
      if (isAsSent(body, sent)) change({ percent: '' });
    },
  });

  return {
    draft,
    change,
    canApply: body !== null,
    isApplying: discount.isBusy(),
    apply: () => body && discount.mutate(body),
  };
}

/**
 * Null removes the discount. The block turns a typed 0 into null before it gets here.
 */
type SubscriptionDiscount = { subscriptionId: number; percent: number | null };

/** A press made while another is in flight may be its correction. */
export function useSubscriptionDiscount(
  { playerId, reason }: GiftContext,
  subscriptions: readonly AdminSubscription[],
) {
  return useAlertingMutation({
    mutationFn: ({ subscriptionId, percent }: SubscriptionDiscount) =>
      adminSubscriptionsApi.setDiscount(subscriptionId, percent, reason),
    subject: 'subscription discount',
    // The same ids as in rowIds, so a press can be matched with the row it was made on.
    rowOf: ({ subscriptionId }) => subscriptionId,
    // With what stands under them, which they push down when they arrive late.
    rowIds: [...subscriptions.map(({ id }) => id), 'plans'],
    busy: 'never',
    invalidates: [queryKeys.subscriptions.ofPlayer(playerId)],
    successAlert: (_, { percent }) => ({
      title: t(percent === null ? 'admin.grant.discountRemoved' : 'admin.grant.discountSet'),
      message: t('admin.grant.percentHint'),
    }),
    errorAlert: ERROR_ALERT,
  }).mutate;
}
