import { startTransition, useOptimistic } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import {
  Card,
  Column,
  MonthCalendar,
  SafeSpinner,
  SegmentedControl,
  space,
  T,
  Text,
  WeekStrip,
} from '@/ui';

import { AgendaLegend } from './AgendaLegend';
import type { AgendaView } from './agendaPeriod';
import { filterOptions } from './agendaViewer';
import type { Agenda } from './useAgenda';

const VIEWS = [
  { value: 'month', label: t('agenda.month') },
  { value: 'week', label: t('agenda.week') },
] as const;

type Props = { agenda: Agenda; selectedDay: string | null; onDayPress: (date: string) => void };

/** The top of the agenda: its switches, the month or the week, and the legend. */
export function AgendaCalendar({ agenda, selectedDay, onDayPress }: Props) {
  const { viewer, view, anchor, filter } = agenda;
  const showsAcademy = viewer.isFamily && filter === 'academia';
  const marks = {
    sessionsByDay: agenda.days.dotsByDay,
    holidayDays: agenda.days.holidayDays,
    holidayActiveDays: new Set(agenda.holidays.festiusAmbActivitat.keys()),
    selectedDay,
    onDayPress,
  };
  // The days and the cards take long to draw: the name of the new period does not wait for them.
  const setAnchor = (date: Date) => startTransition(() => agenda.setAnchor(date));

  return (
    <Column gap="md">
      <ViewSwitch view={view} onChange={agenda.setView} />
      {viewer.isFamily ? (
        <SegmentedControl
          wrap
          options={filterOptions(viewer)}
          value={filter}
          onChange={agenda.setFilter}
        />
      ) : null}
      {showsAcademy ? (
        <Text variant="caption" testID="agenda-academy-hint">
          {t('agenda.academyHint')}
        </Text>
      ) : null}
      <Card pad={space.sm}>
        {agenda.isIncomplete ? (
          <View style={styles.loading}>
            <SafeSpinner size="$1" color={T.teal} testID="agenda-loading" />
          </View>
        ) : null}
        {view === 'month' ? (
          <MonthCalendar {...marks} month={anchor} onMonthChange={setAnchor} />
        ) : (
          <WeekStrip {...marks} anchorDate={anchor} onAnchorChange={setAnchor} />
        )}
      </Card>
      <AgendaLegend
        liveHolidays={marks.holidayActiveDays.size > 0}
        academy={showsAcademy}
        coaching={viewer.alsoCoaches}
      />
    </Column>
  );
}

type ViewSwitchProps = { view: AgendaView; onChange: (view: AgendaView) => void };

/** Shows the choice at once; the calendar and the list follow. */
function ViewSwitch({ view, onChange }: ViewSwitchProps) {
  const [chosen, choose] = useOptimistic(view);

  function show(newView: AgendaView) {
    startTransition(() => {
      choose(newView);
      onChange(newView);
    });
  }
  return <SegmentedControl options={VIEWS} value={chosen} onChange={show} />;
}

const styles = StyleSheet.create({
  // In the gap above the card: if it took room, the arrows would slide from under the finger.
  loading: { position: 'absolute', top: -14, alignSelf: 'center' },
});
