import { t, type TextKey } from '@/i18n';
import { crossAlert } from '@/ui';

type Question = { title: TextKey; message: TextKey; confirm: TextKey };

export type ActivationWording = { deactivate: Question; activate: Question };

export type Activation = {
  /** The state before the change. */
  isActive: boolean;
  wording: ActivationWording;
  /** For a message that names the person. */
  name?: string;
  /** Gets the new state. */
  onConfirm: (isActive: boolean) => void;
};

/** Asks before a player, a member of staff or an account is switched off, or back on. */
export function confirmActivation({ isActive, wording, name, onConfirm }: Activation): void {
  const { title, message, confirm } = isActive ? wording.deactivate : wording.activate;
  crossAlert(t(title), t(message, { name }), [
    { text: t('common.cancel'), style: 'cancel' },
    {
      text: t(confirm),
      style: isActive ? 'destructive' : 'default',
      onPress: () => onConfirm(!isActive),
    },
  ]);
}
