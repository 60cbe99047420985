/*
 * Checks the edge cases of the key factories: 0, false and an empty text stay in the key, a
 * trailing undefined is dropped, and the defaults of `league.actives` and `league.capacity` are
 * written out.
 */
import { queryKeys } from '.';

const { admin, coins, enrollments, league, sessions } = queryKeys;

test.each([
  [coins.player(5), ['coins-player', 5]],
  [coins.player(5, 0), ['coins-player', 5, 0]],
  [admin.scheduleCoaches(3, false), ['admin-schedule-coaches', 3, false]],
  [admin.staff(''), ['admin-staff', '']],
  [sessions.detail(9, undefined), ['sessions', 9]],
  [sessions.detail(9, 5), ['sessions', 9, 5]],
  [enrollments.unenrollCheck(5, [3, 7]), ['enrollments-unenroll-check', 5, '3,7']],
  [enrollments.unenrollCheck(), ['enrollments-unenroll-check']],
  [league.actives(null), ['league-actives', 'next']],
  [league.capacity(5), ['league-capacity', 5, false]],
])('builds %j', (key, expected) => {
  expect(key).toStrictEqual(expected);
});
