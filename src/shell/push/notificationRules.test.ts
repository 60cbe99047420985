/*
 * Tables of push data and the route or child they must yield. Data may be of any type, so unusable
 * values must give null rather than an error.
 */
import { playerIdDeLaNotificacio, resolveNotificationScreen } from './notificationRules';

// An in-app screen wins over a session id, while an outside address falls back to it: with session
// 3, the first keeps its path and the second opens session 3.
test.each([
  [{ kind: 'club_booking_expired', screen: '/(app)/agenda' }, '/(app)/club/reserves'],
  [{ kind: 'other', screen: '/(app)/club/sessions/42/detall' }, '/(app)/sessions/42'],
  [{ screen: '/pagines/normativa', session_id: 3 }, '/pagines/normativa'],
  [{ screen: '/club?mes=5' }, '/(app)/club?mes=5'],
  [{ screen: '/(public)/club' }, '/(public)/club'],
  [{ screen: 'https://example.com', session_id: 3 }, '/(app)/sessions/3'],
  [{ screen: '//example.com' }, null],
  [{ screen: 'tel:600000000' }, null],
  [{ screen: ['/(app)/agenda'] }, null],
  [{ session_id: ' 17 ' }, '/(app)/sessions/17'],
  [{ session_id: 0 }, null],
  [{ session_id: 'cap' }, null],
  [{ session_id: true }, null],
  [undefined, null],
])('%j opens %s', (data, route) => {
  expect(resolveNotificationScreen(data)).toBe(route);
});

// A playerId of 0 does not count, so the 12 in the path is used.
test.each([
  [{ playerId: '5' }, '/(app)/jugadors/12', 5],
  [{ playerId: 0 }, '/(app)/jugadors/12/sessions', 12],
  [{}, '/(app)/jugadors/0', null],
  [undefined, null, null],
])('%j opening %s is about child %s', (data, route, playerId) => {
  expect(playerIdDeLaNotificacio(data, route)).toBe(playerId);
});
