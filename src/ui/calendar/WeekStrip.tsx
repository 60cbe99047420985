import { View } from 'react-native';

import { addDays, nowLocal } from '@/lib/dates';

import { Row } from '../primitives/layout';
import { FixedRoom } from '../primitives/textScale';
import { mondayOf, weekFrom, weekTitle } from './calendarDays';
import { CalendarHeader } from './CalendarHeader';
import type { CalendarDays } from './calendarMarks';
import { DayCell } from './DayCell';

type WeekStripProps = CalendarDays & {
  /** Any date in the week to show. */
  anchorDate: Date;
  onAnchorChange: (date: Date) => void;
};

export function WeekStrip({ anchorDate, onAnchorChange, ...days }: WeekStripProps) {
  const monday = mondayOf(anchorDate);
  return (
    <FixedRoom>
      <View>
        <CalendarHeader
          period="week"
          title={weekTitle(monday)}
          onStep={(direction) => onAnchorChange(addDays(monday, direction * 7))}
          onToday={() => onAnchorChange(nowLocal())}
        />
        <Row gap="none" align="stretch">
          {weekFrom(monday).map((date) => (
            <DayCell key={date.getTime()} {...days} date={date} layout="week" />
          ))}
        </Row>
      </View>
    </FixedRoom>
  );
}
