/*
 * Turns a session's status into a notice. Both banners take the same session and check its status
 * themselves, rendering nothing when it is another one, so a screen can mount them side by side
 * and at most one shows.
 */
import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { Notice, Text } from '@/ui';

type Props = { session: Session };

/**
 * The holiday's name is optional: without one, the notice keeps its title and body.
 */
export function HolidayBanner({ session }: Props) {
  if (session.status !== 'holiday') return null;
  return (
    <Notice
      tone="warning"
      icon="dot"
      title={t('sessions.detail.holidayBanner')}
      testID="session-holiday-banner"
    >
      {session.holiday_name ? (
        <Text weight={500} testID="session-holiday-name">
          {session.holiday_name}
        </Text>
      ) : null}
      <Text variant="small">{t('sessions.detail.holidayBody')}</Text>
    </Notice>
  );
}

export function CancelledBanner({ session }: Props) {
  if (session.status !== 'cancelled') return null;
  return (
    <Notice
      tone="danger"
      icon="dot"
      title={t('sessions.detail.cancelledBanner')}
      text={session.cancellation_reason}
    />
  );
}
