import { t, type TextKey } from '@/i18n';

type Texts = { title: TextKey; message: TextKey; confirm: TextKey };

export type ActivationWording = { deactivate: Texts; activate: Texts };

/** What is asked before a player, a member of staff or an account is switched off, or back on. */
export function activationQuestion(
  wording: ActivationWording,
  /** The new state. */
  isActive: boolean,
  /** For a message that names the person. */
  name?: string,
) {
  const { title, message, confirm } = isActive ? wording.activate : wording.deactivate;
  return {
    title: t(title),
    message: t(message, { name }),
    confirmText: t(confirm),
    destructive: !isActive,
  };
}
