/*
 * Drives the server clock under fake timers, so that the device's time moves only when a test
 * advances it. The skew, the day offset and the listeners are module state that outlives a test,
 * so the setup zeroes both numbers before each one.
 */
import {
  clockOffsetDays,
  isClockForced,
  recordServerTime,
  serverNow,
  subscribeServerClock,
} from './serverClock';

const DEVICE_TIME = '2026-03-02T10:00:00.000Z';
const listener = jest.fn();

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(DEVICE_TIME) });
  recordServerTime(DEVICE_TIME, '0');
  subscribeServerClock(listener);
  // Cleared last, because the reset above already calls the listener if an earlier test left it
  // subscribed.
  listener.mockClear();
});

afterEach(() => jest.useRealTimers());

test('runs on from the time of the server, to which the day offset adds nothing', () => {
  recordServerTime('2026-03-05T12:00:00+01:00', '3');
  jest.advanceTimersByTime(5000);

  // 12:00 at +01:00 is 11:00 UTC, plus the five seconds advanced; the offset of 3 is not added.
  expect(serverNow().toISOString()).toBe('2026-03-05T11:00:05.000Z');
  expect([clockOffsetDays(), isClockForced()]).toEqual([3, true]);
});

test.each([
  [undefined, undefined],
  ['', ''],
  ['soon', 'three'],
])('ignores the headers %p and %p', (now, offset) => {
  recordServerTime(undefined, '-2');
  listener.mockClear();

  recordServerTime(now, offset);

  expect([serverNow().toISOString(), clockOffsetDays()]).toEqual([DEVICE_TIME, -2]);
  expect(listener).not.toHaveBeenCalled();
});

test('announces every readable time, but an offset only when it changes', () => {
  // From 0 the offset goes to 3, stays there and returns to 0: two changes, two calls.
  for (const offset of ['3', '3', '0']) recordServerTime(undefined, offset);
  expect(listener).toHaveBeenCalledTimes(2);
  expect(isClockForced()).toBe(false);

  recordServerTime(DEVICE_TIME);
  expect(listener).toHaveBeenCalledTimes(3);
});

test('a listener that throws stops no other, and one that left hears no more', () => {
  const later = jest.fn();
  const stopBroken = subscribeServerClock(() => {
    throw new Error('broken');
  });
  // A set is walked in insertion order, so the broken listener runs before this one.
  const stopLater = subscribeServerClock(later);

  recordServerTime(DEVICE_TIME);
  stopBroken();
  stopLater();
  recordServerTime(DEVICE_TIME);

  expect(later).toHaveBeenCalledTimes(1);
});
