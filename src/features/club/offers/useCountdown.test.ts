/*
 * Checks the countdown's label as a plain function and then the hook against a fake clock.
 */
import { act, renderHook } from '@testing-library/react-native';

import { countdownLabel, useCountdown } from './useCountdown';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

// Parts of a second are dropped: one millisecond under an hour reads 59:59, and half a second
// reads 0:00, not blank.
test.each([
  [-1, ''],
  [0, ''],
  [500, '0:00'],
  [9 * MINUTE + 7000, '9:07'],
  [HOUR - 1, '59:59'],
  [HOUR, '1 h 0 min'],
  [26 * HOUR + 3 * MINUTE + 59_000, '26 h 3 min'],
])('%i ms left reads "%s"', (ms, label) => {
  expect(countdownLabel(ms)).toBe(label);
});

test('a deadline that arrives later counts from that moment, and runs out', async () => {
  jest.useFakeTimers({ now: new Date('2026-11-18T10:00:00Z') });
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  // "aviat" is no date, so nothing runs and nothing expires.
  const { result, rerender } = await renderHook(useCountdown, { initialProps: 'aviat' });
  await pass(10 * MINUTE);
  expect(result.current).toEqual({ ms: 0, expired: false, label: '' });

  // The clock stands at 10:10:00, so 45 seconds remain.
  await rerender('2026-11-18T10:10:45Z');
  expect(result.current.label).toBe('0:45');
  await pass(1000);
  expect(result.current.label).toBe('0:44');
  await pass(MINUTE);
  expect(result.current).toEqual({ ms: 0, expired: true, label: '' });
});
