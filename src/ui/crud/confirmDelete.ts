import { t } from '@/i18n';

import { crossAlert } from '../dialogs/alerts';

export function confirmDelete(onConfirm: () => void): void {
  crossAlert(t('common.confirm'), t('admin.deleteConfirm'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('common.delete'), style: 'destructive', onPress: onConfirm },
  ]);
}
