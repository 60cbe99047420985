/*
 * Lets the office settle one player's fee in two ways. The first hook runs a sheet form that marks
 * the fee with a chosen type, its options built from the configuration parameters. The second
 * reads a preview, asks for confirmation with the previewed amount and plan, and then requests the
 * charge. Both name the player's record keys for invalidation, and the second adds its own
 * preview.
 */
import { useQuery } from '@tanstack/react-query';

import { adminMatriculaApi, type MatriculaType, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { formatAmount } from '@/lib/money';
import { playerRecordKeys } from '@/queries/invalidation';
import { configParametersQuery } from '@/queries/operations';
import { recordOf } from '@/queries/payload';
import { matriculaRechargeQuery } from '@/queries/payments';
import { useAlertingMutation, useSheetForm } from '@/ui';

import {
  markOutcome,
  matriculaErrorKey,
  matriculaOptions,
  matriculaRechargeErrorKey,
} from './feeRules';

const AMOUNTS_STALE_MS = 5 * 60_000;
const NO_TYPE: { type: MatriculaType | null } = { type: null };

export function useMarkFee(playerId: number) {
  const { data: parameters = [] } = useQuery({
    ...configParametersQuery(),
    staleTime: AMOUNTS_STALE_MS,
  });

  const mark = useSheetForm({
    blank: NO_TYPE,
    // Without a type the && yields null and no request goes out.
    mutationFn: async ({ form: { type } }) =>
      type && recordOf(adminMatriculaApi.mark(playerId, type)),
    invalidates: playerRecordKeys(playerId),
    successAlert: markOutcome,
    errorAlert: (error) => ({ message: t(matriculaErrorKey(error)) }),
  });

  return { ...mark, options: matriculaOptions(parameters) };
}

/** As the question names it. */
type Charge = { amount: string; plan: string };

/** Adds a fee that was never charged to the next monthly charge. */
export function useRechargeFee(playerId: number) {
  const { data: preview } = useQuery(matriculaRechargeQuery(playerId));
  const previewKey = queryKeys.payments.matriculaRecharge(playerId);

  const recharge = useAlertingMutation({
    // The request carries the player id alone. The charge passed in feeds the texts, so changing
    // it does not change what is charged.
    mutationFn: (_charge: Charge) => recordOf(adminMatriculaApi.recharge(playerId)),
    asks: (charge) => ({
      title: t('adminMatricula.rechargeConfirmTitle'),
      message: t('adminMatricula.rechargeConfirmBody', charge),
      confirmText: t('adminMatricula.rechargeConfirmCta'),
    }),
    subject: 'fee recharge',
    rowOf: () => playerId,
    invalidates: [previewKey, ...playerRecordKeys(playerId)],
    // The plan is the one confirmed, while the amount comes from the answer and counts as 0 cents
    // when that has none.
    successAlert: (result, { plan }) => ({
      title: t('adminMatricula.rechargeDoneTitle'),
      message: t('adminMatricula.rechargeDoneBody', {
        amount: formatAmount(result?.amount_cents ?? 0),
        plan,
      }),
    }),
    errorAlert: (error) => ({ message: t(matriculaRechargeErrorKey(error)) }),
  });

  // Until the preview has loaded it is undefined, which the strict comparison turns into false.
  return {
    isChargeable: preview?.chargeable === true,
    isCharging: recharge.isBusy(playerId),
    recharge: () =>
      recharge.mutate({
        amount: formatAmount(preview?.amount_cents ?? 0),
        plan: preview?.plan_name ?? '',
      }),
  };
}
