/*
 * Handles a family's payments and checkout, the admin payment list and refunds, and the enrolment
 * fee. The family calls hand their pending request to `readList` or `readRecord` with a label and
 * a schema name, so an answer that drifts is reported under that label. The admin calls return the
 * client's answer as it comes.
 */
import { apiClient } from '../core/client';
import type { DataBody, PageBody, PageQuery } from '../core/envelopes';
import { path } from '../core/paths';
import { readList, readRecord } from '../core/readers';
import type {
  AdminPayment,
  CheckoutSession,
  MatriculaMarkResult,
  MatriculaRechargePreview,
  MatriculaType,
  Payment,
  PaymentCheckoutBody,
} from '../records/payments';

export const paymentsApi = {
  /** Without a child, every payment of the family. */
  list: (playerId?: number) =>
    readList<Payment>(apiClient.get('/payments', { params: { player_id: playerId } }), {
      label: 'paymentsApi.list',
      schema: 'PaymentSchema',
    }),
  checkout: (body: PaymentCheckoutBody) =>
    readRecord<CheckoutSession>(apiClient.post('/payments/checkout', body), {
      label: 'paymentsApi.checkout',
      schema: 'CheckoutSessionSchema',
    }),
};

export const adminPaymentsApi = {
  list: (params: PageQuery) => apiClient.get<PageBody<AdminPayment>>('/admin/payments', { params }),
  /** Refunds the whole payment. */
  refund: (paymentId: number) => apiClient.post(path`/admin/payments/${paymentId}/refund`, {}),
};

/** The enrolment fee. */
export const adminMatriculaApi = {
  mark: (playerId: number, matriculaType: MatriculaType) =>
    apiClient.post<DataBody<MatriculaMarkResult>>(path`/admin/players/${playerId}/matricula`, {
      matricula_type: matriculaType,
    }),
  // Shares its path with `recharge` and differs by the HTTP method alone: this GET asks for the
  // preview, the POST below makes the charge.
  rechargePreview: (playerId: number) =>
    apiClient.get<DataBody<MatriculaRechargePreview>>(
      path`/admin/players/${playerId}/matricula/recharge`,
    ),
  // The amount is in cents and may be missing or null, so it needs a check before it is formatted.
  recharge: (playerId: number) =>
    apiClient.post<DataBody<{ amount_cents?: number | null }>>(
      path`/admin/players/${playerId}/matricula/recharge`,
    ),
};
