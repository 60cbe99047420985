/*
 * Words the delete confirmation once, at import, as a destructive question.
 */
import { t } from '@/i18n';

import type { Question } from '../dialogs/alerts';

export const DELETE_QUESTION: Question = {
  title: t('common.confirm'),
  message: t('admin.deleteConfirm'),
  confirmText: t('common.delete'),
  destructive: true,
};
