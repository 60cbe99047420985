/*
 * Covers a family's subscriptions and the admin actions on them. The family's list, checkout, free
 * sign-up and plan change go through `readList` or `readRecord`, which check the answer against a
 * named schema and report drift under the label. Cancelling, undoing a pending change and resuming
 * return the client's answer unchecked, as the admin calls do. Labels repeat the method's name, so
 * keep the two in step when renaming.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import { readList, readRecord } from '../core/readers';
import type { CheckoutSession, SubscriptionCheckoutBody } from '../records/payments';
import type {
  AdminSubscription,
  ChangePlanBody,
  ChangePlanResult,
  FreeSubscriptionResult,
  GrantBody,
  GrantResult,
  PlanChoiceBody,
  PlanDiscountBody,
  Subscription,
  SubscriptionEndReason,
} from '../records/subscriptions';

export const subscriptionsApi = {
  /** Without a child, every subscription of the family. */
  list: (playerId?: number) =>
    readList<Subscription>(apiClient.get('/subscriptions', { params: { player_id: playerId } }), {
      label: 'subscriptionsApi.list',
      schema: 'SubscriptionSchema',
    }),
  // Answers with the same `CheckoutSession` type and schema as a payment checkout, so one piece of
  // calling code can handle both.
  checkout: (body: SubscriptionCheckoutBody) =>
    readRecord<CheckoutSession>(apiClient.post('/subscriptions/checkout', body), {
      label: 'subscriptionsApi.checkout',
      schema: 'CheckoutSessionSchema',
    }),
  free: (body: PlanChoiceBody) =>
    readRecord<FreeSubscriptionResult>(apiClient.post('/subscriptions/free', body), {
      label: 'subscriptionsApi.free',
      schema: 'FreeSubscriptionResultSchema',
    }),
  // The path names the current subscription, and the body describes the change.
  changePlan: (subscriptionId: number, body: ChangePlanBody) =>
    readRecord<ChangePlanResult>(
      apiClient.post(path`/subscriptions/${subscriptionId}/change-plan`, body),
      { label: 'subscriptionsApi.changePlan', schema: 'ChangePlanResultSchema' },
    ),
  // The reason travels in the body of the DELETE, under `data` in the request options: `cancel(9,
  // 'switched')` sends `{ end_reason: 'switched' }`.
  cancel: (subscriptionId: number, endReason: SubscriptionEndReason) =>
    apiClient.delete(path`/subscriptions/${subscriptionId}`, { data: { end_reason: endReason } }),
  // Drops a plan change that is still waiting; to end the subscription itself, use `cancel`. Like
  // `resume`, it posts no body at all.
  cancelPendingChange: (subscriptionId: number) =>
    apiClient.post(path`/subscriptions/${subscriptionId}/cancel-pending-change`),
  resume: (subscriptionId: number) => apiClient.post(path`/subscriptions/${subscriptionId}/resume`),
};

export const adminSubscriptionsApi = {
  // Takes no id, so it is not limited to one subscription as most calls here are.
  pauseSeason: () => apiClient.post('/admin/subscriptions/pause-season', {}),
  // The flag sits at the top level of the answer, with no `data` envelope, and may be missing or
  // null. Test it for true instead of relying on its presence.
  injuryDiscount: (subscriptionId: number) =>
    apiClient.post<{ replaced_pending_injury?: boolean | null }>(
      path`/admin/subscriptions/${subscriptionId}/injury-discount`,
      {},
    ),
  // The path keeps the subscription's id and the body names the user who takes it over.
  transferOwner: (subscriptionId: number, newUserId: number) =>
    apiClient.post(path`/admin/subscriptions/${subscriptionId}/transfer-owner`, {
      new_user_id: newUserId,
    }),
  ofPlayer: (playerId: number) =>
    apiClient.get<DataBody<AdminSubscription[]>>(path`/admin/subscriptions/of-player/${playerId}`),
  // Names no subscription in the path, unlike `setDiscount`; what it applies to is in the body.
  setPlanDiscount: (body: PlanDiscountBody) =>
    apiClient.post('/admin/subscriptions/plan-discount', body),
  /** A null percent removes the discount. */
  setDiscount: (subscriptionId: number, percent: number | null, reason?: string) =>
    apiClient.patch(path`/admin/subscriptions/${subscriptionId}/discount`, { percent, reason }),
  // Its result lies inside a `DataBody` envelope, unlike that of `injuryDiscount`.
  grant: (body: GrantBody) =>
    apiClient.post<DataBody<GrantResult>>('/admin/subscriptions/grant', body),
};
