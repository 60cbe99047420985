/*
 * Shows one day of the agenda in a sheet: its date, a holiday card if it is one, and a card for
 * each session. It asks the agenda for that day on each drawing and stores nothing, so a
 * declaration made here shows as soon as the agenda changes. Closing is left to the owner of the
 * selected day.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { formatDayDate, parseDate } from '@/lib/dates';
import { longWeekday } from '@/lib/intl';
import { Column, EmptyState, Eyebrow, LoadingState, Row, Sheet, space, Text } from '@/ui';

import { HolidayBadge } from '../holidays/HolidayBadge';
import { HolidayDayCard } from '../holidays/HolidayDayCard';
import { DaySessionCard } from './DaySessionCard';
import type { Agenda } from './useAgenda';
import type { AgendaActions } from './useAgendaActions';

type Props = { date: string; agenda: Agenda; actions: AgendaActions; onClose: () => void };

export function DaySheet({ date, agenda, actions, onClose }: Props) {
  const { nomsFestius, festiusAmbActivitat } = agenda.holidays;
  const sessions = agenda.sessionsOn(date);
  const isHoliday = agenda.days.holidayDays.has(date);
  // An unreadable date leaves the weekday blank instead of failing.
  const day = parseDate(date);

  // The sheet itself does not scroll, so the date stays in view while the cards move. Sessions
  // already loaded show above the spinner, and the footnote waits until the agenda is complete, so
  // that a day still loading is not called empty.
  return (
    <Sheet scroll={false} gap="md" onClose={onClose} testID="day-sheet">
      <Row wrap justify="between" align="end">
        <Column gap="xxs">
          <Eyebrow>{day ? longWeekday(day) : ''}</Eyebrow>
          <Text variant="title" role="heading">
            {formatDayDate(date)}
          </Text>
        </Column>
        {isHoliday ? (
          <HolidayBadge name={nomsFestius.get(date)} testID="sheet-holiday-badge" />
        ) : null}
      </Row>
      {isHoliday || sessions.length > 0 ? (
        <ScrollView style={styles.list} contentContainerStyle={styles.cards}>
          {isHoliday ? (
            <HolidayDayCard
              date={date}
              sessions={sessions}
              festiusAmbActivitat={festiusAmbActivitat}
              onActivityPress={actions.joinActivity}
            />
          ) : null}
          {sessions.map((session) => (
            <DaySessionCard
              key={session.id}
              session={session}
              offer={agenda.offerFor(session)}
              actions={actions}
            />
          ))}
        </ScrollView>
      ) : null}
      {agenda.isIncomplete ? <LoadingState compact /> : null}
      {isHoliday || agenda.isIncomplete ? null : <Footnote hasSessions={sessions.length > 0} />}
    </Sheet>
  );
}

function Footnote({ hasSessions }: { hasSessions: boolean }) {
  if (!hasSessions) return <EmptyState compact icon="calendar" text={t('agenda.emptyDay')} />;
  return (
    <Text variant="caption" align="center">
      {t('agenda.sheetHint')}
    </Text>
  );
}

/**
 * Without `flexGrow: 0` the scroll view would take up spare height; this way a single card keeps
 * the sheet low, and many cards scroll after 420 points.
 */
const styles = StyleSheet.create({
  list: { maxHeight: 420, flexGrow: 0 },
  cards: { gap: space.sm },
});
