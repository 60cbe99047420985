import {
  HolidayBadge,
  HolidayDayCard,
  isHolidaySession,
  nomDelFestiu,
  teAlgunaSessioFestiva,
  useDiesFestius,
} from '@/features/family-sessions';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/BackScreen';
import { Column, EmptyCard, Eyebrow, LoadingState, ScreenList, Text } from '@/ui';

import { DayHeader } from './DayHeader';
import { DaySessions } from './DaySessions';
import { sessionsByDay, type SessionDay } from './sessionDays';
import { useComingSessions } from './useComingSessions';

export function SessionsListScreen() {
  const { from, to, sessions, loading } = useComingSessions('sessions-index');
  const holidays = useDiesFestius(from, to);
  const holidayDates = [...holidays.diesFestius].filter((date) => date >= from && date <= to);

  return (
    <BackScreen title={t('sessions.title')} scroll={false}>
      <ScreenList
        data={loading ? [] : sessionsByDay(sessions, holidayDates)}
        keyExtractor={({ date }) => date}
        renderItem={({ item }) => <DayGroup {...item} holidays={holidays} />}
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
        gap="xl"
        refreshable
      />
    </BackScreen>
  );
}

type DayGroupProps = SessionDay & { holidays: ReturnType<typeof useDiesFestius> };

function DayGroup({ date, sessions, holidays }: DayGroupProps) {
  const ordinary = sessions.filter((session) => !isHolidaySession(session));
  const isHoliday = holidays.diesFestius.has(date) || teAlgunaSessioFestiva(sessions);
  const holidayBadge = (
    <HolidayBadge
      name={holidays.nomsFestius.get(date) ?? nomDelFestiu(sessions)}
      testID={`sessions-holiday-badge-${date}`}
    />
  );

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
      <DaySessions sessions={ordinary} from="/sessions" flagCancelled />
    </Column>
  );
}
