/*
 * Lists the sessions in the asked window whose players haven't all confirmed, one card each, under
 * a line of totals. The sessions and totals come ready from the parent, and a tap on a card opens
 * that session. With no sessions it says that everybody has confirmed.
 */
import { router } from 'expo-router';

import { unwrapList, type UnconfirmedMeta, type UnconfirmedSession } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Card, ChevR, Column, Divider, EmptyState, IconText, Row, Text } from '@/ui';

type Props = { sessions: UnconfirmedSession[]; meta?: UnconfirmedMeta; askedHours: number };

export function UnconfirmedView({ sessions, meta, askedHours }: Props) {
  // An empty list is good news here, hence the success tone. The hours in the text are those the
  // server says it applied, or the asked ones when it sends no meta.
  if (sessions.length === 0) {
    const text = t('admin.assistencia.allConfirmed', { hours: meta?.within_hours ?? askedHours });
    return <EmptyState compact icon="check-circle" tone="success" text={text} />;
  }

  // These totals are read from `meta`, not counted from the cards, and show 0 when it is missing.
  const totals = joinWithDots(
    t('admin.assistencia.sessionsCount', { count: meta?.total_sessions ?? 0 }),
    t('admin.assistencia.playersUnconfirmedCount', { count: meta?.total_unconfirmed_players ?? 0 }),
  );

  return (
    <Column gap="md">
      <Text variant="small">{`${totals} ${t('admin.assistencia.unconfirmedSuffix')}`}</Text>
      {sessions.map((session) => (
        <SessionCard key={session.session_id} session={session} />
      ))}
    </Column>
  );
}

function SessionCard({ session }: { session: UnconfirmedSession }) {
  // The path of this screen goes along as `from`, to tell the session's screen where it was
  // opened. It must change together with the route of the attendance screen.
  const open = () =>
    router.push(routes.sessions.detail(session.session_id, { from: '/admin/assistencia' }));

  return (
    <Card gap="md" onPress={open} testID={`unconfirmed-session-${session.session_id}`}>
      <Column gap="xs">
        <Row wrap justify="between" gap="xs">
          <Text variant="strong" tone="accent">
            {formatDayDate(session.session_date)}
          </Text>
          <Text variant="caption">{joinFilled('-', [session.start_time, session.end_time])}</Text>
        </Row>
        <Text variant="strong">{joinWithDots(session.activity_name, session.schedule_name)}</Text>
        {session.location_name ? (
          <Text variant="caption">{`📍 ${session.location_name}`}</Text>
        ) : null}
      </Column>
      <Divider />
      <Row align="end">
        <Column flex gap="xs">
          <Text variant="caption" weight={600} tone="tertiary">
            {t('admin.assistencia.unconfirmedLabel')}
          </Text>
          {unwrapList(session.unconfirmed_players).map((player) => (
            <IconText key={player.player_id} icon="user">
              {player.full_name}
            </IconText>
          ))}
        </Column>
        <ChevR />
      </Row>
    </Card>
  );
}
