import { t } from '@/i18n';
import { confirmaAccioDelicada } from '@/ui';

/** Asks before an action that cannot be undone, with the usual way out. */
export function confirmThen(title: string, message: string, action: string, run: () => void): void {
  confirmaAccioDelicada({
    titol: title,
    cos: message,
    confirmar: action,
    cancellar: t('common.cancel'),
    onConfirmar: run,
  });
}
