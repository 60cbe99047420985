import { t } from '@/i18n';
import { Notice } from '@/ui';

import type { Intent } from './declaredIntent';

const BANNERS = {
  will: { tone: 'success', text: 'sessions.declare.confirmedWill' },
  no_will: { tone: 'danger', text: 'sessions.declare.notifiedNoWill' },
} as const;

/** Repeats what the family has declared, as the server holds it. */
export function IntentBanner({ intent }: { intent: Intent }) {
  const { tone, text } = BANNERS[intent];
  return <Notice tone={tone} icon="dot" text={t(text)} />;
}
