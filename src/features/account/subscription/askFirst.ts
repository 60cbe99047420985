import { t } from '@/i18n';
import { crossConfirm } from '@/ui';

/** Asks before a change to what the family pays. */
export function askFirst(title: string, message: string, confirmText: string, onYes: () => void) {
  void crossConfirm({ title, message, confirmText, cancelText: t('common.cancel') }).then(
    (isConfirmed) => isConfirmed && onYes(),
  );
}
