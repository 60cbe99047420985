/*
 * Shows a whole month: the header with its arrows, a line of weekday names and a grid of day
 * cells. The parent holds the month; a step in the header only reports a new date, and the grid
 * moves when `month` changes. The marks and the press handler pass through to the cells untouched.
 */
import { View } from 'react-native';

import { shortWeekdayName, WEEKDAYS } from '@/lib/dates';

import { Row } from '../primitives/layout';
import { Text } from '../primitives/Text';
import { FixedRoom } from '../primitives/textScale';
import { monthGrid } from './calendarDays';
import { CalendarHeader } from './CalendarHeader';
import type { CalendarDays } from './calendarMarks';
import { DayCell } from './DayCell';

type MonthCalendarProps = CalendarDays & {
  /** Any date in the month to show. */
  month: Date;
  /**
   * Gets the first of the month from an arrow, but the current date and time from the title.
   */
  onMonthChange: (date: Date) => void;
};

export function MonthCalendar({ month, onMonthChange, ...days }: MonthCalendarProps) {
  return (
    <FixedRoom>
      <View>
        <CalendarHeader period="month" date={month} onChange={onMonthChange} />
        <Row gap="none" padY="xs">
          {WEEKDAYS.map((weekday) => (
            <Text key={weekday} size="$1" weight={600} tone="tertiary" align="center" flex>
              {shortWeekdayName(weekday)}
            </Text>
          ))}
        </Row>
        {monthGrid(month).map((week, index) => (
          <Row key={index} gap="none" align="stretch">
            {week.map((date) => (
              <DayCell
                key={date.getTime()}
                {...days}
                date={date}
                layout="month"
                dimmed={date.getMonth() !== month.getMonth()}
              />
            ))}
          </Row>
        ))}
      </View>
    </FixedRoom>
  );
}
