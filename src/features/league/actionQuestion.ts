import { t, type TextKey } from '@/i18n';

/** What a write `asks` when it cannot be undone: its own name is the title and the button. */
export function actionQuestion(action: TextKey, message: TextKey) {
  return { title: t(action), message: t(message), confirmText: t(action), destructive: true };
}
