/*
 * Lists the coming sessions by day, together with the holidays of the same range. Dates from the
 * calendar are passed to `sessionsByDay`, so a holiday has its heading even without sessions.
 * Holiday sessions get no row of their own: they reach the day's heading, which turns them into a
 * badge and a card, while the ordinary ones become the rows.
 */
import {
  HolidayBadge,
  HolidayDayCard,
  isHolidaySession,
  nomDelFestiu,
  teAlgunaSessioFestiva,
  useDiesFestius,
} from '@/features/family-sessions';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { Column, EmptyCard, Eyebrow, GroupedList, LoadingState, Text } from '@/ui';

import { DayHeader } from './DayHeader';
import { sessionsByDay, type SessionDay } from './sessionDays';
import { TimetableRow } from './TimetableRow';
import { useComingSessions } from './useComingSessions';

export function SessionsListScreen() {
  const { from, to, sessions, loading } = useComingSessions('sessions-index');
  const holidays = useDiesFestius(from, to);
  // The calendar may hold dates outside the range, and each would add a day to the list. Comparing
  // strings works because ISO dates sort as text.
  const holidayDates = [...holidays.diesFestius].filter((date) => date >= from && date <= to);
  // `day.sessions` goes whole to the heading, which may need a holiday session for the name, and
  // filtered to the rows.
  const days = sessionsByDay(sessions, holidayDates).map((day) => ({
    key: day.date,
    heading: <DayHeading {...day} holidays={holidays} />,
    items: ordinarySessions(day.sessions),
  }));

  // No groups are passed while loading. Holidays that arrived first would otherwise fill the list
  // and keep the loading state from showing.
  return (
    <BackScreen title={t('sessions.title')} scroll={false}>
      <GroupedList
        groups={loading ? [] : days}
        renderItem={(session) => <TimetableRow session={session} from="/sessions" flagCancelled />}
        ListHeaderComponent={
          <Column gap="xs">
            <Eyebrow tone="accent">{t('sessions.next30Days')}</Eyebrow>
            <Text variant="small">{t('sessions.inSightCount', { count: sessions.length })}</Text>
          </Column>
        }
        ListEmptyComponent={
          loading ? (
            <LoadingState />
          ) : (
            <EmptyCard title={t('sessions.emptyTitle')} text={t('sessions.emptyBody')} />
          )
        }
        itemsPerScreen={8}
        refreshable
      />
    </BackScreen>
  );
}

/**
 * The rows and the count in the heading both use this filter, so they agree.
 */
function ordinarySessions(sessions: SessionDay['sessions']) {
  return sessions.filter((session) => !isHolidaySession(session));
}

type DayHeadingProps = SessionDay & { holidays: ReturnType<typeof useDiesFestius> };

function DayHeading({ date, sessions, holidays }: DayHeadingProps) {
  const ordinary = ordinarySessions(sessions);
  // Either source is enough: the calendar may know a day without sessions, and a session may be
  // marked as a holiday on a day the calendar lacks. For the name, the calendar goes first.
  const isHoliday = holidays.diesFestius.has(date) || teAlgunaSessioFestiva(sessions);
  const holidayBadge = (
    <HolidayBadge
      name={holidays.nomsFestius.get(date) ?? nomDelFestiu(sessions)}
      testID={`sessions-holiday-badge-${date}`}
    />
  );

  // On a day with nothing but holiday sessions, the count reads 0 and the card still appears.
  return (
    <Column testID={`sessions-day-${date}`}>
      <DayHeader
        date={date}
        badge={isHoliday ? holidayBadge : null}
        count={t('sessions.sessionsCount', { count: ordinary.length })}
      />
      {isHoliday ? (
        <HolidayDayCard
          date={date}
          sessions={ordinary}
          festiusAmbActivitat={holidays.festiusAmbActivitat}
          testID={`sessions-holiday-${date}`}
        />
      ) : null}
    </Column>
  );
}
