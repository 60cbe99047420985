/*
 * Shows the public sessions as one list whose header holds the view switch, the month grid or week
 * strip, and the filters. All state comes from a single `usePublicCalendar` call, whose result
 * goes whole to the header and to the empty state, so they agree with the rows. Signing up from a
 * row needs an account, so it leads to a prompt that offers login or registration.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import {
  Column,
  crossAlert,
  EmptyState,
  LoadingState,
  MonthCalendar,
  ScreenList,
  SegmentedControl,
  Text,
  WeekStrip,
} from '@/ui';

import { PageHeading } from '../PageHeading';
import { FiltersCard } from './FiltersCard';
import { SessionRow } from './SessionRow';
import { type PublicCalendar, usePublicCalendar } from './usePublicCalendar';

const VIEWS = [
  { value: 'month', label: t('agenda.month') },
  { value: 'week', label: t('agenda.week') },
  { value: 'list', label: t('public.calendarScreen.listView') },
] as const;

/**
 * Kept outside the component so that each row gets the same function on every render; a new one
 * each time would defeat the `memo` around `SessionRow`.
 */
function promptSignup() {
  crossAlert(t('public.signupPrompt.title'), t('public.signupPrompt.body'), [
    { text: t('public.signupPrompt.login'), onPress: () => router.push(routes.login) },
    { text: t('public.signupPrompt.register'), onPress: () => router.push(routes.register) },
    { text: t('common.cancel'), style: 'cancel' },
  ]);
}

export function PublicCalendarScreen() {
  const calendar = usePublicCalendar();

  // The header is passed as an element. An inline component would be a new type on each render, so
  // React would remount it, and the year field would lose its focus and the filter card its open
  // state.
  return (
    <BackScreen title={t('public.calendar')} fallback={routes.public.landing} scroll={false}>
      <ScreenList
        refreshable
        data={calendar.rows}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <SessionRow item={item} onSignup={promptSignup} />}
        ListHeaderComponent={<CalendarHead {...calendar} />}
        ListEmptyComponent={<NoSessions {...calendar} />}
      />
    </BackScreen>
  );
}

function CalendarHead(calendar: PublicCalendar) {
  const { view, anchor, selectedDay } = calendar;
  const days = { sessionsByDay: calendar.marks, selectedDay, onDayPress: calendar.selectDay };

  // Paging the month also selects its first day, while paging the week moves the anchor alone. The
  // day heading is left out in the list view, where rows are not limited to the selected day.
  return (
    <Column gap="md" padY="sm">
      <PageHeading
        eyebrow={t('public.calendarScreen.publicTag')}
        title={t('public.calendarTitle')}
      />
      <SegmentedControl options={VIEWS} value={view} onChange={calendar.setView} />
      {view === 'month' ? (
        <MonthCalendar {...days} month={anchor} onMonthChange={calendar.showMonth} />
      ) : null}
      {view === 'week' ? (
        <WeekStrip {...days} anchorDate={anchor} onAnchorChange={calendar.showWeek} />
      ) : null}
      {view === 'list' ? null : (
        <Text variant="heading">
          {t('public.calendarScreen.dayHeading', { date: formatDate(selectedDay) })}
        </Text>
      )}
      <FiltersCard
        filters={calendar.filters}
        onChange={calendar.setFilters}
        venues={calendar.venues}
        sessionCount={calendar.rows.length}
      />
    </Column>
  );
}

/**
 * Loading is checked first because the rows are empty then too, and the visitor would read that
 * there are no sessions before the answer came.
 */
function NoSessions({ isLoading, view }: PublicCalendar) {
  if (isLoading) return <LoadingState compact />;
  const key =
    view === 'list' ? 'public.calendarScreen.emptyFiltered' : 'public.calendarScreen.emptyDay';
  return <EmptyState compact icon="calendar" text={t(key)} />;
}
