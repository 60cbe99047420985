/*
 * Checks that a notification tap reaches the listener once, both across restarts of the process
 * and within one running app. The restart case loads the push module afresh each time but passes
 * the same storage map, so only what was stored can hold back the second report.
 */
import * as Fakes from '@test/fakes/device';

import * as Push from './push';

/** Each call is a process of its own on the same phone, where a tap on one notification began it all. */
function startProcess(secureStorage: Map<string, string>, onTapped: jest.Mock) {
  // A fresh module registry gives `push` an empty `reportedTaps`, as a new process would have.
  jest.isolateModules(() => {
    const { device, resetDevice } = require('@test/fakes/device') as typeof Fakes;
    resetDevice();
    Object.assign(device, { secureStorage, launchNotification: { screen: '/(app)/agenda' } });
    (require('./push') as typeof Push).pushService()?.onTapped(onTapped);
  });
  // Gives the asynchronous storage read in `onTapped` time to settle before the test asserts.
  return new Promise(process.nextTick);
}

test('the tap that opened the app is not reported again when Android restarts it', async () => {
  const storage = new Map<string, string>();
  const onTapped = jest.fn();
  await startProcess(storage, onTapped);
  expect(onTapped.mock.calls).toEqual([[{ screen: '/(app)/agenda' }]]);
  await startProcess(storage, onTapped);
  expect(onTapped).toHaveBeenCalledTimes(1);
});

test('a tap that Android hands to a running app twice is reported once', () => {
  const onTapped = jest.fn();
  Push.pushService()?.onTapped(onTapped);
  const request = { identifier: 'invitation', content: { data: { screen: '/(app)/agenda' } } };
  const [report] = Fakes.events.notificationTapped.listeners;
  report?.({ notification: { request } });
  report?.({ notification: { request } });
  expect(onTapped.mock.calls).toEqual([[{ screen: '/(app)/agenda' }]]);
});
