/*
 * Checks the date arithmetic behind the calendars directly, then renders the month grid and the
 * week strip to check their marks and the dates they report. Both rendered tests share one crowded
 * holiday, and their callbacks are mocks that never move the displayed date.
 */
import { toLocalISO } from '@/lib/dates';
import { renderKit } from '@test/renderKit';

import { MonthCalendar, T, WeekStrip } from '..';
import { mondayOf, monthGrid, weekTitle } from './calendarDays';

// June 2026 opens on its own first day, a Monday, and the other two months borrow days before it.
// The 23:30 case checks that a late hour doesn't shift the grid.
test.each([
  [new Date(2026, 5, 15), '2026-06-01', '2026-07-12'],
  [new Date(2026, 1, 28), '2026-01-26', '2026-03-08'],
  [new Date(2026, 9, 31, 23, 30), '2026-09-28', '2026-11-08'],
])('the grid of %p holds 42 different days from %s to %s', (month, first, last) => {
  // The set drops repeated dates, so a day drawn twice would leave fewer than 42.
  const days = [...new Set(monthGrid(month).flat().map(toLocalISO))];
  expect([days.length, days[0], days.at(-1)]).toEqual([42, first, last]);
});

test.each([
  [new Date(2025, 2, 9, 23, 0), '3-9 Mar 2025'],
  [new Date(2025, 2, 31), '31 Mar - 6 Abr 2025'],
  [new Date(2026, 0, 1), '29 Des - 4 Gen 2026'],
])('the week of %p is %s', (date, title) => {
  expect(weekTitle(mondayOf(date))).toBe(title);
});

const BUSY_DAY = '2026-01-28';
/**
 * Sessions 1 and 2 are the club's and come first here, so the tests can see them move behind 3, 4
 * and 5.
 */
const days = {
  sessionsByDay: new Map([
    [
      BUSY_DAY,
      [1, 2, 3, 4, 5].map((id) =>
        id <= 2 ? { id, statusColor: T.sClub, delClub: true } : { id, statusColor: T.sProxima },
      ),
    ],
  ]),
  holidayDays: new Set([BUSY_DAY]),
  holidayActiveDays: new Set([BUSY_DAY]),
};

test('the month grid caps its dots, reports any day and steps by whole months', async () => {
  const onDayPress = jest.fn();
  const onMonthChange = jest.fn();
  const user = await renderKit(
    <MonthCalendar
      {...days}
      month={new Date(2026, 0, 31)}
      onDayPress={onDayPress}
      onMonthChange={onMonthChange}
    />,
  );
  expect(user.all(/^day-dot-/)).toHaveLength(3);
  expect(await user.sees(`day-more-${BUSY_DAY}`)).toHaveTextContent('+2');
  // The pattern matches both the holiday ring and the active-holiday dot, whose test ID starts the
  // same way.
  expect(user.all(/^day-holiday-/)).toHaveLength(2);

  await user.press('day-2026-02-03');
  expect(onDayPress).toHaveBeenCalledWith('2026-02-03');
  await user.press('Mes següent');
  await user.press('Mes anterior');
  // `month` stays in January, so both arrows start there: one gives 1 February, the other 1
  // December. Starting on the 31st shows that a short month isn't skipped.
  expect(onMonthChange.mock.calls.flat()).toEqual([new Date(2026, 1, 1), new Date(2025, 11, 1)]);
});

test('the week strip draws club dots last, steps from its Monday and returns to today', async () => {
  const onAnchorChange = jest.fn();
  const user = await renderKit(
    <WeekStrip
      {...days}
      anchorDate={new Date(2026, 1, 1, 18)}
      onDayPress={jest.fn()}
      onAnchorChange={onAnchorChange}
    />,
  );
  expect(await user.sees(`week-dot-${BUSY_DAY}-0`)).toHaveStyle({
    backgroundColor: T.sProxima,
    width: 7,
  });
  // The drawn order is 3, 4, 5, 1, so the last place holds a club dot, two units smaller than the
  // usual 7.
  expect(await user.sees(`week-dot-${BUSY_DAY}-3`)).toHaveStyle({
    backgroundColor: T.sClub,
    width: 5,
  });
  await user.sees('+1');

  // The clock moves after rendering, so the title must read the time when pressed.
  jest.setSystemTime(new Date(2026, 4, 20, 12));
  await user.press('Setmana següent');
  await user.press('26 Gen - 1 Feb 2026');
  expect(onAnchorChange.mock.calls.flat().map(toLocalISO)).toEqual(['2026-02-02', '2026-05-20']);
});
