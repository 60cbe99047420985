/*
 * Draws a single day as a pressable cell with its number, its session dots and its holiday marks.
 * The date becomes a YYYY-MM-DD string, which looks up the sessions and holidays, is compared with
 * the selected day and today, and goes back to the caller on a press. Those answers pick the
 * colours, the marks and the spoken label, while the chosen layout supplies sizes, limits and test
 * IDs. The cell keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { formatDayDate, shortWeekdayName, todayLocalISO, toLocalISO } from '@/lib/dates';
import { counted, joinFilled } from '@/lib/text';

import { Dot } from '../primitives/Dot';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { radius, space } from '../theme/metrics';
import { T } from '../theme/palette';
import { type CalendarDays, ordenaDots } from './calendarMarks';

/**
 * The keys double as names in `styles`, where `styles[layout]` finds the matching box, so a new
 * layout needs an entry in both places.
 */
const LAYOUTS = {
  month: {
    markID: 'day',
    cellID: 'day',
    numberSize: '$3',
    maxDots: 3,
    dotSize: 6,
    moreSize: 8,
    marks: { gap: 2, marginTop: 2 },
  },
  week: {
    markID: 'week',
    cellID: 'week-day',
    numberSize: '$5',
    maxDots: 4,
    dotSize: 7,
    moreSize: 9,
    marks: { gap: 3, marginTop: 4 },
  },
} as const;

type DayCellProps = CalendarDays & {
  date: Date;
  layout: keyof typeof LAYOUTS;
  /** A day of a neighbouring month. */
  dimmed?: boolean;
};

/** One day of the month grid or of the week strip. */
export function DayCell({
  date,
  layout,
  dimmed,
  sessionsByDay,
  selectedDay,
  holidayDays,
  holidayActiveDays,
  onDayPress,
}: DayCellProps) {
  const { markID, cellID, numberSize, maxDots, dotSize, moreSize, marks } = LAYOUTS[layout];
  const day = toLocalISO(date);
  // Club sessions sort to the end, so they are the first to fall past `maxDots`. Five sessions
  // give three dots and "+2" in a month, four dots and "+1" in a week.
  const dots = ordenaDots(sessionsByDay.get(day) ?? []);
  const selected = day === selectedDay;
  const today = day === todayLocalISO();
  const holiday = holidayDays?.has(day) ?? false;
  // The colour goes to the day's number; the border and any fill that remain in `box` go to the
  // cell.
  const { color, ...box } = highlight(selected, today, holiday);
  const minorTone = selected ? 'primary' : 'tertiary';

  // The holiday ring and the active-holiday dot are drawn before the sessions and don't count
  // towards `maxDots`. The label gets the full number of sessions, including those behind the "+".
  return (
    <Tappable
      testID={`${cellID}-${day}`}
      label={spokenLabel(day, today, holiday, dots.length)}
      aria-selected={selected}
      onPress={() => onDayPress(day)}
      style={[styles.cell, styles[layout], box, dimmed && styles.dimmed]}
    >
      {layout === 'week' ? (
        <Text size="$1" weight={600} tone={minorTone}>
          {shortWeekdayName(date.getDay())}
        </Text>
      ) : null}
      <Text size={numberSize} weight={today || holiday ? 700 : 500} color={color}>
        {date.getDate()}
      </Text>
      <View
        style={[
          styles.marks,
          marks,
          selected && (holiday || dots.length > 0) && styles.marksOnFill,
        ]}
      >
        {holiday ? (
          <View
            testID={`${markID}-holiday-${day}`}
            style={[styles.ring, { width: dotSize, height: dotSize }]}
          />
        ) : null}
        {holidayActiveDays?.has(day) ? (
          <Dot testID={`${markID}-holiday-active-${day}`} color={T.sFestiuActiu} size={dotSize} />
        ) : null}
        {dots.slice(0, maxDots).map((dot, position) => (
          <Dot
            key={`${dot.id}-${position}`}
            testID={`${markID}-dot-${day}-${position}`}
            color={dot.statusColor}
            size={dot.delClub ? dotSize - 2 : dotSize}
          />
        ))}
        {dots.length > maxDots ? (
          <Text size={moreSize} tone={minorTone} testID={`${markID}-more-${day}`}>
            {`+${dots.length - maxDots}`}
          </Text>
        ) : null}
      </View>
    </Tappable>
  );
}

/**
 * The order of the checks is the priority: selected, then holiday, then today. Each result names a
 * border colour because `styles.cell` always has a border one unit wide; the transparent one keeps
 * plain days the same size as marked ones.
 */
function highlight(selected: boolean, today: boolean, holiday: boolean) {
  if (selected) return { color: T.tPrimary, borderColor: T.teal, backgroundColor: T.teal };
  // A holiday that is also today keeps its holiday text and fill, and only its border turns teal.
  if (holiday)
    return {
      color: T.sFestiu,
      borderColor: today ? T.teal : T.sFestiu,
      backgroundColor: T.sFestiuSoft,
    };
  if (today) return { color: T.teal, borderColor: T.teal };
  return { color: T.tPrimary, borderColor: 'transparent' };
}

/**
 * Says in words what the cell shows by colour and dots. A part that doesn't apply is passed as
 * `false`, so a day without sessions gets no count.
 */
function spokenLabel(day: string, today: boolean, holiday: boolean, sessionCount: number): string {
  return joinFilled(', ', [
    formatDayDate(day),
    today && 'avui',
    holiday && 'festiu',
    sessionCount > 0 && counted(sessionCount, 'sessió', 'sessions'),
  ]);
}

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', borderWidth: 1 },
  month: { minHeight: 56, margin: 1, paddingTop: 6, borderRadius: 6 },
  week: { minHeight: 80, margin: 2, paddingVertical: space.sm, borderRadius: radius.sm },
  dimmed: { opacity: 0.3 },
  marks: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Teal and green dots would vanish on the selected day's fill.
  marksOnFill: { borderRadius: 6, backgroundColor: T.bg, boxShadow: `0 0 0 2px ${T.bg}` },
  ring: { borderRadius: radius.pill, borderWidth: 1.5, borderColor: T.sFestiu },
});
