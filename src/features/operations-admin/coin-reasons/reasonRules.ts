/*
 * Keeps the rules of a coin reason apart from its screen: which ones are locked, how a row
 * describes one, and how one becomes form text and turns back into a request body. In the form the
 * amount is text, so that a half-typed number can be held. It has to be checked for readability
 * before the form is turned into a payload.
 */
import { type CoinReason, type CoinReasonBody, type CoinSubject, errorStatus } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { readPlainNumber, valueOrNull } from '@/lib/numbers';
import { joinWithDots } from '@/lib/text';

/** The server files movements under these reasons by itself. */
const LOCKED_CODES = new Set(['monthly.director.bonus']);

export type ReasonForm = Omit<CoinReasonBody, 'default_amount'> & { default_amount: string };

export const BLANK_REASON: ReasonForm = {
  label: '',
  subject: 'player',
  default_amount: '',
  per_player: false,
  is_active: true,
};

export function isLocked({ code }: CoinReason): boolean {
  return LOCKED_CODES.has(code ?? '');
}

/**
 * A subject other than the first two, even an unknown one such as 'club', falls to 'user', so the
 * label key built from it is one of three.
 */
function subjectKey(subject: string): CoinSubject {
  return subject === 'player' || subject === 'team' ? subject : 'user';
}

/**
 * Only an explicit false marks a reason as inactive. A missing is_active counts as active, as it
 * does in the form.
 */
export function reasonMeta({ subject, per_player, is_active }: CoinReason): string {
  return joinWithDots(
    t(`coins.subject.${subjectKey(subject)}`),
    per_player && t('coins.admin.reasonPerPlayer'),
    is_active === false && t('coins.admin.reasonInactive'),
  );
}

export function reasonItemToForm(reason: CoinReason): ReasonForm {
  return {
    label: reason.label ?? '',
    subject: subjectKey(reason.subject),
    default_amount: String(reason.default_amount ?? ''),
    per_player: reason.per_player ?? false,
    is_active: reason.is_active ?? true,
  };
}

/**
 * ' -2.5 ' becomes -2.5, and a blank amount becomes null, which clears the stored one.
 */
export function reasonFormToPayload(form: ReasonForm): CoinReasonBody {
  return {
    ...form,
    label: form.label.trim(),
    default_amount: valueOrNull(readPlainNumber(form.default_amount)),
  };
}

/** A slip would travel as null, and so erase the stored amount. */
export function hasUnreadableAmount({ default_amount }: ReasonForm): boolean {
  return readPlainNumber(default_amount).kind === 'unreadable';
}

/**
 * A 422 is read as a missing name; other failures get the generic text.
 */
export function reasonSaveErrorKey(error: unknown): TextKey | null {
  if (!error) return null;
  return errorStatus(error) === 422 ? 'coins.admin.reasonNeedLabel' : 'common.errorGeneric';
}
