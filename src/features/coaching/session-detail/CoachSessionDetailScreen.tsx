/*
 * Shows a coach one session: its summary, a cancellation banner, a link to publish and the
 * attendance roll. They all work from the session that `useRouteSession` loads, and the links lead
 * to the coach routes.
 */
import { router } from 'expo-router';

import { queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';

import { AttendanceRoll } from '../attendance/AttendanceRoll';
import { SessionSummaryCard } from './SessionSummaryCard';
import { BotoComentariAlGrup } from './staffEntries';
import { CancelledBanner } from './statusBanners';
import { useRouteSession } from './useRouteSession';

/** The session as a coach needs it at the side of the pitch. */
export function CoachSessionDetailScreen() {
  const { data: session } = useRouteSession();

  // The blocks wait for the session because its id is needed to build the publish route and the
  // query key given to the roll.
  return (
    <BackScreen
      title={t('sessions.detail.title')}
      fallback={routes.coach.home}
      loading={!session}
      refreshable
    >
      {session ? (
        <>
          <SessionSummaryCard session={session} />
          <CancelledBanner session={session} />
          <BotoComentariAlGrup
            onPress={() => router.push(routes.coach.publish({ sessionId: session.id }))}
          />
          <AttendanceRoll
            session={session}
            marksShownIn={[queryKeys.sessions.detail(session.id)]}
            evaluationRoute={routes.coach.evaluate}
            prominentLinks
          />
        </>
      ) : null}
    </BackScreen>
  );
}
