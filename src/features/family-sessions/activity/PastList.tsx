/*
 * Lists a child's past sessions, newest first, and lets the family ask for a make-up session where
 * the rules offer one. The list passes its query result to the shared session list, which calls
 * back to draw a card for each session. Whether a card offers recovery is worked out in the list,
 * from the requests already loaded, and the card receives only the answer.
 */
import { router } from 'expo-router';
import { memo } from 'react';

import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate, shortTime } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import { Button, Card, Column, Eyebrow, Row, T, Text } from '@/ui';

import { rutaDeRecuperacio } from '../make-up/makeUpRules';
import { childAttendance, offersPastRecovery } from './sessionCards';
import { SessionsWithHolidays } from './SessionsWithHolidays';
import { StatusLine } from './StatusLine';
import { usePastSessions } from './useChildSessions';
import { useRequestedSessions } from './useRequestedSessions';

export function PastList({ playerId, cerca }: { playerId: number | null; cerca: string }) {
  // Both hooks run even when playerId is null, because hooks must be called on each render; the
  // null case is handled when a session is drawn.
  const past = usePastSessions(playerId);
  const requested = useRequestedSessions(playerId);

  return (
    <SessionsWithHolidays
      {...past}
      ordre="desc"
      cerca={cerca}
      emptyText={t('playerSessions.emptyPast')}
      renderSession={(session) =>
        playerId === null ? null : (
          <PastSession
            session={session}
            playerId={playerId}
            offersRecovery={offersPastRecovery(session, playerId, requested)}
          />
        )
      }
    />
  );
}

type PastSessionProps = { session: Session; playerId: number; offersRecovery: boolean };

/**
 * The memo compares props one by one. As offersRecovery is a plain boolean, a change in the
 * requests redraws only the cards whose answer changes, as long as their session objects stay the
 * same.
 */
const PastSession = memo(function PastSession({
  session,
  playerId,
  offersRecovery,
}: PastSessionProps) {
  const attendance = childAttendance(session, playerId);
  const group = groupNameOf(session.schedule_name, session.activity?.name);
  // A cancellation takes precedence over any attendance mark. Without a mark, the line falls back
  // to the pending colour and a dash.
  const status =
    session.status === 'cancelled'
      ? { color: T.red, label: t('sessions.cancelledBadge') }
      : { color: attendance?.status?.color ?? T.sPendent, label: attendance?.status?.label ?? '—' };

  return (
    <Card gap="md" testID={`past-session-${session.id}`}>
      <Column gap="xs">
        <Row reflow>
          <Eyebrow flex>{formatDayDate(session.session_date)}</Eyebrow>
          <Text variant="small">{shortTime(session.start_time)}</Text>
        </Row>
        <Text variant="heading">{session.activity?.name}</Text>
        {group ? <Text variant="small">{group}</Text> : null}
        <StatusLine {...status} />
      </Column>
      {offersRecovery ? (
        <Button
          full
          variant="outline"
          icon="rotate-ccw"
          onPress={() => router.push(rutaDeRecuperacio(playerId, session.id, attendance))}
        >
          {t('sessions.requestRecovery')}
        </Button>
      ) : null}
    </Card>
  );
});
