/*
 * Shows the sessions from today up to a chosen number of days, grouped under one heading per day.
 * The chosen range and today's date give the window, and the window drives both the query and the
 * date line above the list. Choosing another range therefore fetches anew without any further
 * step.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { DayHeader, sessionsByDay, TimetableRow } from '@/features/coaching';
import { t } from '@/i18n';
import { addDaysISO, formatDate, todayLocalISO } from '@/lib/dates';
import { sessionsQuery } from '@/queries/sessions';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { useToday } from '@/shell/useWhenSeen';
import { Column, EmptyState, GroupedList, LoadingState, SegmentedControl, Text } from '@/ui';

/** In days, today included. */
const RANGES = [
  { value: '1', label: t('admin.today') },
  { value: '7', label: t('admin.avui.range7') },
  { value: '14', label: t('admin.avui.range14') },
];

export function AdminTodayScreen() {
  // Kept as text to match the values of the segmented control.
  const [range, setRange] = useState('1');
  // Left open overnight, it is drawn anew once it is seen again.
  useToday();
  // Worked out on every draw rather than kept in state, so the window moves on with the date.
  const from = todayLocalISO();
  // Both ends count, hence the minus one: 7 days from 30/12/2025 end on 05/01/2026, and a range of
  // 1 makes both ends the same day.
  const to = addDaysISO(from, Number(range) - 1);
  const sessions = useQuery(sessionsQuery({ from, to, scope: 'admin-today' }));

  return (
    <BackScreen title={t('admin.today')} fallback={routes.admin.home} scroll={false}>
      <GroupedList
        groups={sessionsByDay(sessions.data ?? []).map((day) => ({
          key: day.date,
          heading: <DayHeading date={day.date} count={day.sessions.length} />,
          items: day.sessions,
        }))}
        renderItem={(session) => <TimetableRow session={session} from="/admin/avui" />}
        ListHeaderComponent={
          <Column gap="md">
            <SegmentedControl options={RANGES} value={range} onChange={setRange} />
            <Text variant="small" align="center">
              {from === to ? formatDate(from) : `${formatDate(from)} – ${formatDate(to)}`}
            </Text>
          </Column>
        }
        ListEmptyComponent={
          sessions.isLoading ? (
            <LoadingState compact />
          ) : (
            <EmptyState compact icon="calendar" text={t('admin.avui.emptyRange')} />
          )
        }
        refreshable
      />
    </BackScreen>
  );
}

function DayHeading({ date, count }: { date: string; count: number }) {
  return <DayHeader date={date} count={t('admin.avui.sessionCount', { count })} />;
}
