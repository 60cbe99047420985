/*
 * Shows a coach the coming sessions, grouped under a heading for each day, below a line on the
 * workload and a link to the players. `useComingSessions` supplies the sessions and the first day
 * of the range; `sessionsByDay` orders them into the groups of the list. A row opens its session
 * in the coach's own routes.
 */
import { router } from 'expo-router';

import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate, timeRange } from '@/lib/dates';
import { workloadLine } from '@/lib/sessionLabels';
import { counted } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Card, ChevR, Column, EmptyCard, Eyebrow, GroupedList, ListRow, Screen, Text } from '@/ui';

import { sessionsByDay } from './sessionDays';
import { PlaceAndPeople, SessionTitle } from './sessionLines';
import { useComingSessions } from './useComingSessions';

/**
 * The screen does not scroll by itself because the list does. The workload line needs `from` as
 * well as the sessions, as it counts the week from that day.
 */
export function CoachHomeScreen() {
  const { from, sessions, loading } = useComingSessions('coach');

  return (
    <Screen loading={loading} scroll={false}>
      <GroupedList
        groups={sessionsByDay(sessions).map((day) => ({
          key: day.date,
          heading: <DayHeading date={day.date} />,
          items: day.sessions,
        }))}
        renderItem={(session) => <SessionRow session={session} />}
        ListHeaderComponent={<Overview workload={workloadLine(sessions, from)} />}
        ListEmptyComponent={
          <EmptyCard
            title="Sense sessions properes"
            text="No tens sessions assignades en els pròxims 30 dies."
          />
        }
        apart
        itemsPerScreen={5}
        refreshable
      />
    </Screen>
  );
}

/**
 * This is the list's header, so it scrolls with the days and stays when there are none.
 */
function Overview({ workload }: { workload: string }) {
  return (
    <Column gap="lg">
      <Column gap="xs">
        <Eyebrow tone="accent">{t('nav.coach')}</Eyebrow>
        <Text variant="small">{workload}</Text>
      </Column>
      <ListRow
        card
        icon="users"
        title={t('coach.myPlayers')}
        onPress={() => router.push(routes.coach.players)}
        testID="coach-open-players"
      />
    </Column>
  );
}

/**
 * The heading role lets a screen reader move from day to day.
 */
function DayHeading({ date }: { date: string }) {
  return (
    <Text variant="heading" role="heading">
      {formatDayDate(date)}
    </Text>
  );
}

function SessionRow({ session }: { session: Session }) {
  // `??` keeps a count of 0 as it is: with `players_count` 0 and one attendance entry, the row
  // says 0. The entries are counted only when the count is missing.
  const players = session.players_count ?? session.attendance?.length ?? 0;

  return (
    <Card
      row
      gap="md"
      onPress={() => router.push(routes.coach.session(session.id))}
      testID={`coach-session-${session.id}`}
    >
      <Column flex gap="xs">
        <SessionTitle session={session} untitled="Sessió" flagCancelled />
        <Text variant="strong" tone="accent">
          {timeRange(session.start_time, session.end_time)}
        </Text>
        <PlaceAndPeople session={session} people={counted(players, 'jugador', 'jugadors')} />
      </Column>
      <ChevR />
    </Card>
  );
}
