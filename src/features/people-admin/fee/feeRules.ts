/*
 * Turns enrolment fee data into what the administrator reads: options with their amounts, the
 * outcome of a mark and the text for a failure. Amounts come in cents. Failed marks are told apart
 * by HTTP status and failed recharges by a reason code, each with a general text for whatever its
 * map does not list.
 */
import {
  type ConfigParameter,
  errorReason,
  errorStatus,
  MATRICULA_TYPES,
  type MatriculaMarkResult,
  type MatriculaType,
} from '@/api-client';
import { t, tCode, type TextKey } from '@/i18n';
import { formatAmount, formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';

/** The platform parameter that holds each fee's amount, in cents. */
const MATRICULA_PARAM_KEYS: Record<MatriculaType, string | null> = {
  enrollment_new: 'matricula_alta_cents',
  reincorporation: 'matricula_reincorporation_cents',
  renewal: 'matricula_renewal_cents',
  zero_matricula: null,
};

/**
 * The key may be null so that an error without a status can be looked up as well; it finds nothing
 * and gets the general text.
 */
const MARK_ERRORS = new Map<number | null, TextKey>([
  [422, 'adminMatricula.error.invalid'],
  [409, 'adminMatricula.error.conflict'],
]);

const RECHARGE_ERRORS = new Map<string | null, TextKey>([
  ['no_pending_matricula', 'adminMatricula.rechargeNoPending'],
  ['already_attached', 'adminMatricula.rechargeAlreadyAttached'],
  ['nothing_to_charge', 'adminMatricula.rechargeNothingToCharge'],
  ['no_live_subscription', 'adminMatricula.rechargeNoSubscription'],
]);

export function matriculaTypeLabel(type: MatriculaType | null | undefined): string {
  return tCode('adminMatricula.types', type);
}

/**
 * With hideAmount the label is joined with false and stands alone. An undefined amount leaves no
 * trace either, as in "Renovació".
 */
function matriculaOptionLabel(label: string, cents: number | undefined, hideAmount: boolean) {
  return joinWithDots(label, !hideAmount && formatEuros(cents));
}

/** Each type with its amount, where the parameters hold one as a number. */
export function matriculaOptions(parameters: readonly Omit<ConfigParameter, 'value_type'>[]) {
  // Null is allowed as a key because zero_matricula has no parameter. The loop never stores one,
  // so that lookup gives undefined. If a key comes twice, the later number wins.
  const amounts = new Map<string | null, number>();
  for (const { param_key, value } of parameters) {
    if (param_key && typeof value === 'number') amounts.set(param_key, value);
  }
  // The options follow the order of MATRICULA_TYPES, whatever the order of the parameters.
  return MATRICULA_TYPES.map((type) => ({
    value: type,
    label: matriculaOptionLabel(
      matriculaTypeLabel(type),
      amounts.get(MATRICULA_PARAM_KEYS[type]),
      type === 'zero_matricula',
    ),
  }));
}

/** The season's first mark is frozen: a later one is answered with the fee that stays. */
export function markOutcome(result: MatriculaMarkResult | null) {
  const amount = formatAmount(result?.amount_cents ?? 0);
  // Only an explicit false means that an earlier mark stays. A null result counts as done, with an
  // amount of 0, so result cannot be null past this block.
  if (result?.created !== false) {
    return {
      title: t('adminMatricula.doneTitle'),
      message: t('adminMatricula.doneBody', { amount }),
    };
  }
  const type = matriculaTypeLabel(result.applied_matricula_type);
  return {
    title: t('adminMatricula.alreadyTitle'),
    message: t('adminMatricula.alreadyBody', { type, amount }),
  };
}

export function matriculaErrorKey(error: unknown): TextKey {
  return MARK_ERRORS.get(errorStatus(error)) ?? 'common.errorGeneric';
}

/**
 * Looks at the reason and not the status, since a 409 alone would not say which text applies.
 */
export function matriculaRechargeErrorKey(error: unknown): TextKey {
  return RECHARGE_ERRORS.get(errorReason(error)) ?? 'common.error';
}
