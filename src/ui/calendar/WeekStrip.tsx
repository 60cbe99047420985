/*
 * Shows the seven days of one week under a header that steps by weeks. The parent holds the anchor
 * date, and the strip finds its Monday from that on each render.
 */
import { View } from 'react-native';

import { Row } from '../primitives/layout';
import { FixedRoom } from '../primitives/textScale';
import { mondayOf, weekFrom } from './calendarDays';
import { CalendarHeader } from './CalendarHeader';
import type { CalendarDays } from './calendarMarks';
import { DayCell } from './DayCell';

type WeekStripProps = CalendarDays & {
  /** Any date in the week to show. */
  anchorDate: Date;
  /**
   * Gets a Monday from an arrow, but the current date and time from the title.
   */
  onAnchorChange: (date: Date) => void;
};

export function WeekStrip({ anchorDate, onAnchorChange, ...days }: WeekStripProps) {
  return (
    <FixedRoom>
      <View>
        <CalendarHeader period="week" date={anchorDate} onChange={onAnchorChange} />
        <Row gap="none" align="stretch">
          {weekFrom(mondayOf(anchorDate)).map((date) => (
            <DayCell key={date.getTime()} {...days} date={date} layout="week" />
          ))}
        </Row>
      </View>
    </FixedRoom>
  );
}
