/*
 * Shows the agenda of a month or week: the calendar on top, the rows of the period under it, and a
 * sheet for a tapped day. `useAgenda` supplies the data and `useAgendaActions` what the cards can
 * do; both are handed down, so the cards fetch nothing here. The one state held here is the
 * selected day, which opens the sheet and must lie within the period on show.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { Column, EmptyState, Eyebrow, Row, Screen, ScreenList, space } from '@/ui';

import { HolidayBadge } from '../holidays/HolidayBadge';
import { HolidayDayCard } from '../holidays/HolidayDayCard';
import { AgendaCalendar } from './AgendaCalendar';
import type { PeriodRow } from './agendaPeriod';
import { DaySessionCard } from './DaySessionCard';
import { DaySheet } from './DaySheet';
import { useAgenda, type Agenda } from './useAgenda';
import { useAgendaActions, type AgendaActions } from './useAgendaActions';

const EMPTY_TEXT = { month: 'agenda.emptyMonth', week: 'agenda.emptyWeek' } as const;

export function AgendaScreen() {
  const agenda = useAgenda();
  const { isFamily, selectedChild } = agenda.viewer;

  // A family needs a selected child before anything can be shown; other viewers go on without one,
  // and the key below is then undefined.
  if (isFamily && !selectedChild) {
    return (
      <Screen embedded>
        <EmptyState icon="user" text={t('agenda.selectPlayer')} />
      </Screen>
    );
  }
  // The key closes what was open about another child.
  return <Period key={selectedChild?.id} {...agenda} />;
}

/** Takes the agenda apart, so that it is drawn anew only when something in it has changed. */
const Period = memo(function Period(agenda: Agenda) {
  const [selectedDay, selectDay] = useState<string | null>(null);
  const closeDay = () => selectDay(null);
  // Both ends belong to the period, and the dates compare as text: with `from` at 2026-10-26, a
  // selected 2026-10-25 closes and 2026-10-26 stays.
  const { from, to } = agenda;
  // Tapped just before its month gave way to the next, whose lists do not hold it.
  if (selectedDay && (selectedDay < from || selectedDay > to)) closeDay();

  // List and sheet get separate actions. The absence sheet is drawn beside the day sheet, not
  // inside it, so it can stay up after that one has closed.
  const { fromList, fromSheet, absenceSheet } = useAgendaActions(agenda, closeDay);

  return (
    <Screen embedded scroll={false}>
      <ScreenList
        refreshable
        testID={agenda.isLoading ? undefined : 'week-list'}
        data={agenda.isLoading ? [] : agenda.rows}
        keyExtractor={(row) => row.key}
        renderItem={({ item }) => <PeriodItem row={item} agenda={agenda} actions={fromList} />}
        ListHeaderComponent={
          <AgendaCalendar
            agenda={agenda}
            selectedDay={selectedDay}
            onDayPress={(date) => agenda.isChosen() && selectDay(date)}
          />
        }
        ListEmptyComponent={
          agenda.isIncomplete ? undefined : (
            <EmptyState compact icon="calendar" text={t(EMPTY_TEXT[agenda.view])} />
          )
        }
      />
      {selectedDay ? (
        <DaySheet date={selectedDay} agenda={agenda} actions={fromSheet} onClose={closeDay} />
      ) : null}
      {absenceSheet}
    </Screen>
  );
});

type PeriodItemProps = { row: PeriodRow; agenda: Agenda; actions: AgendaActions };

/**
 * A row without a session stands for a holiday. `opensDay` marks the row that carries the date
 * heading, so that a day with several rows is named once.
 */
function PeriodItem({ row: { date, session, opensDay }, agenda, actions }: PeriodItemProps) {
  return (
    <Column>
      {opensDay ? <DayHeader date={date} agenda={agenda} /> : null}
      {session ? (
        <DaySessionCard session={session} offer={agenda.offerFor(session)} actions={actions} />
      ) : (
        <HolidayDayCard
          date={date}
          sessions={agenda.sessionsOn(date)}
          festiusAmbActivitat={agenda.holidays.festiusAmbActivitat}
          onActivityPress={actions.joinActivity}
        />
      )}
    </Column>
  );
}

/**
 * The day can be a holiday with no name known; the badge then gets undefined and still shows.
 */
function DayHeader({ date, agenda }: { date: string; agenda: Agenda }) {
  return (
    <Row wrap padX="xs" style={styles.dayHeader} testID={`week-day-${date}`}>
      <Eyebrow role="heading" tone="secondary">
        {formatDayDate(date)}
      </Eyebrow>
      {agenda.days.holidayDays.has(date) ? (
        <Row testID={`week-day-holiday-${date}`} style={styles.holiday}>
          <HolidayBadge name={agenda.holidays.nomsFestius.get(date)} testID="holiday-name" />
        </Row>
      ) : null}
    </Row>
  );
}

/**
 * Lets a long holiday name shrink to the row's width.
 */
const styles = StyleSheet.create({
  dayHeader: { marginTop: space.md },
  holiday: { flexShrink: 1 },
});
