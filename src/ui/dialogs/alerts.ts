import { t } from '@/i18n';
import { showNativeAlert } from '@/platform/nativeAlert';

import { isAppDialogShowing, showAppDialog, type AppDialogButton } from './appDialog.store';

/** Shows a dialog, after any that are already waiting. It returns before the user answers. */
export function crossAlert(title: string, message?: string, buttons?: AppDialogButton[]): void {
  // The second tap of a double tap: asking twice would invite doing it twice.
  if (buttons?.length && isAppDialogShowing(title, message)) return;
  if (!showAppDialog({ title, message, buttons: buttons ?? [] }))
    showNativeAlert(title, message, buttons);
}

/** Tells of a failure, in the generic words when there are no better ones. */
export function alertError(message = t('common.errorGeneric')): void {
  crossAlert(t('common.error'), message);
}

export type Question = {
  title: string;
  message?: string;
  confirmText: string;
  cancelText?: string;
  destructive?: boolean;
};

/** Asks a yes-or-no question. Dismissing the dialog is a no. */
export function crossConfirm({
  title,
  message,
  confirmText,
  cancelText = t('common.cancel'),
  destructive,
}: Question): Promise<boolean> {
  if (isAppDialogShowing(title, message)) return Promise.resolve(false);
  return new Promise((resolve) => {
    crossAlert(title, message, [
      { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
      {
        text: confirmText,
        style: destructive ? 'destructive' : 'default',
        onPress: () => resolve(true),
      },
    ]);
  });
}

type DelicateAction = {
  titol: string;
  cos: string;
  confirmar: string;
  cancellar?: string;
  onConfirmar: () => void;
};

/** Asks before an action that cannot be undone. */
export function confirmaAccioDelicada({
  titol,
  cos,
  confirmar,
  cancellar,
  onConfirmar,
}: DelicateAction): void {
  const question = { title: titol, message: cos, confirmText: confirmar, cancelText: cancellar };
  void crossConfirm({ ...question, destructive: true }).then((isConfirmed) => {
    if (isConfirmed) onConfirmar();
  });
}
