/*
 * Checks the notification preferences through the whole app: what each press sends, when the
 * screen shows it, and what the user reads when a save or a load fails.
 */
import { startApp } from '@test/startApp';

const SCREEN = '/(app)/compte/notificacions';
const PREFERENCES = '/me/notification-preferences';

test('each press sends its one field, and shows only once the server has it', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  const release = app.hold('PATCH', PREFERENCES);
  await app.press('30 min');
  // Pressed while the first change is still held; two requests below show that neither waits for
  // the other.
  await app.press('No avisar');
  expect(await app.sees('session-reminder-30')).not.toBeSelected();
  expect(app.sent('PATCH', PREFERENCES)).toHaveLength(2);
  release();
  await app.settle();
  expect(await app.sees('session-reminder-30')).toBeSelected();
  expect(await app.sees('confirmation-reminder-0')).toBeSelected();

  await app.press('Activat');
  // Switching the reminder off takes its choice of minutes away.
  await app.seesNo('30 min');
  expect(app.sent('PATCH', PREFERENCES)).toEqual([
    { session_reminder_minutes_before: 30 },
    { confirmation_reminder_minutes_before: 0 },
    { session_reminder_enabled: false },
  ]);
});

// The server's own message is shown if it sends one, otherwise the fallback text.
test.each([
  ['Massa aviat.', 'Massa aviat.'],
  [undefined, "No s'ha pogut desar."],
])('a change refused with %p says %p', async (error, message) => {
  const app = await startApp(SCREEN, { as: 'family' });
  app.fail('PATCH', PREFERENCES, 422, error);
  await app.press('3 dies');
  await app.sees(message);
});

test('a failed load can be retried', async () => {
  let recover = () => {};
  const app = await startApp(SCREEN, {
    as: 'family',
    prepare: ({ fail }) => (recover = fail('GET', PREFERENCES, 404)),
  });
  await app.sees("Alguna dada no s'ha pogut carregar.");
  recover();
  // Pulling to refresh must work from the error state too.
  await app.pullToRefresh();
  await app.sees('Activat');
});
