/*
 * Opens the confirmation dialog with the translated delete texts and leaves it to call
 * `onConfirm`.
 */
import { t } from '@/i18n';

import { confirmaAccioDelicada } from '../dialogs/alerts';

export function confirmDelete(onConfirm: () => void): void {
  confirmaAccioDelicada({
    titol: t('common.confirm'),
    cos: t('admin.deleteConfirm'),
    confirmar: t('common.delete'),
    onConfirmar: onConfirm,
  });
}
