/*
 * Lays out the administrator's home from the figures of `useAdminDay`: the day's numbers, the next
 * session, the pending work and two shortcuts. The data flows one way, from the hook into the
 * cards, and nothing is changed from here. The next session and its placeholder are drawn
 * independently, so either, or neither, may show.
 */
import { router } from 'expo-router';

import type { AuthUser, Session } from '@/api-client';
import { nowLocal, timeRange } from '@/lib/dates';
import { fullName } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Badge, KPI, Row, Section, T } from '@/ui';

import { Greeting } from '../Greeting';
import { NextSessionCard } from '../next-session/NextSessionCard';
import { NextSessionLoading } from '../next-session/NextSessionLoading';
import { QuickAction } from '../QuickAction';
import { formatRelative } from './adminHomeRules';
import { PendingWork } from './PendingWork';
import { useAdminDay } from './useAdminDay';

export function AdminHome({ user }: { user: AuthUser }) {
  const { sessionCount, presencePct, unconfirmedCount, next, isNextLoading, pending } =
    useAdminDay();
  // Null means that no percentage is known and shows a dash; a real 0 still shows as "0%".
  const presence = presencePct === null ? '—' : `${presencePct}%`;

  return (
    <>
      <Greeting name={fullName(user)} />
      <Row reflow testID="day-figures">
        <KPI label="Avui" value={sessionCount} sub="sessions" />
        <KPI label="Setmana" value={presence} sub="presència" tint={T.sPresent} />
        <KPI label="Per revisar" value={unconfirmedCount} sub="sessions" tint={T.sJustificada} />
      </Row>
      {next ? <TodaysNextSession session={next} /> : null}
      {isNextLoading ? <NextSessionLoading height={172} /> : null}
      <PendingWork {...pending} />
      <Section title="Accés ràpid">
        <Row reflow="early" gap="md" align="stretch">
          <QuickAction
            icon="grid"
            label="Vista global"
            onPress={() => router.push(routes.admin.allSchedules)}
          />
          <QuickAction
            icon="users"
            label="Jugadors"
            onPress={() => router.push(routes.admin.players)}
          />
        </Row>
      </Section>
    </>
  );
}

/**
 * The session may already have started: `nextOfDay` falls back to the day's first. With sessions
 * at 09:00 and 11:00, at noon this card shows the one at 09:00, and its badge reads "En curs /
 * passada".
 */
function TodaysNextSession({ session }: { session: Session }) {
  // A start 45 minutes away gives "en 45 min". Null, for a start that cannot be read, leaves the
  // badge out.
  const relative = formatRelative(session.session_date, session.start_time, nowLocal());

  return (
    <NextSessionCard
      session={session}
      title="Pròxima sessió"
      aside={relative ? <Badge pill>{relative}</Badge> : null}
      heading={timeRange(session.start_time, session.end_time, ' – ')}
      description={session.activity?.name ?? 'Sessió'}
    />
  );
}
