/*
 * Checks the session edit at two levels: a table runs `sessionChanges` on its own, and one test
 * drives the sheet through the app, from an empty save to an accepted one.
 */
import type { Session, SessionChanges } from '@/api-client';
import { startApp } from '@test/startApp';

import { SESSION } from '../../../../demo-server/ids';
import { formOf, sessionChanges, type SessionForm } from './sessionChanges';

const CANCELLED = { status: 'cancelled', cancellation_reason: 'Pluja' } as const;

// Each row gives the session's own fields, the edits laid over its form, and the exact update. The
// first row types a reason without cancelling, which sends nothing; the second shows that a
// holiday keeps its status when only its time is edited.
test.each<[Partial<Session>, Partial<SessionForm>, SessionChanges]>([
  [{}, { start: '', reason: 'Pluja' }, {}],
  [{ status: 'holiday' }, { start: '9h' }, { start_time: '9h' }],
  [{}, { cancel: true }, { status: 'cancelled' }],
  [{}, { end: '20:00', cancel: true, reason: 'Pluja' }, { end_time: '20:00', ...CANCELLED }],
  [CANCELLED, {}, {}],
  [CANCELLED, { cancel: false }, { status: 'scheduled', cancellation_reason: null }],
  [CANCELLED, { reason: '' }, { cancellation_reason: '' }],
])('a session %j edited with %j sends %j', (fields, edits, changes) => {
  const times = { start_time: '17:30:00', end_time: '19:00:00' };
  const session = { id: 1, session_date: '2026-11-18', ...times, ...fields };

  // `toStrictEqual` also fails on a key that is present but `undefined`, which `toEqual` would let
  // through.
  expect(sessionChanges(session, { ...formOf(session), ...edits })).toStrictEqual(changes);
});

test('the sheet stays open until a change has a scope and the server takes it', async () => {
  const path = `/sessions/${SESSION.wednesday}`;
  const app = await startApp(`/(app)${path}`, { as: 'admin' });
  await app.press('Editar');

  await app.press('Desar canvis');
  await app.sees('Res a desar');
  await app.press('app-dialog-btn-0');

  // `17:30` is the placeholder of the start input, so it finds the field whatever has been typed
  // in it.
  await app.type('17:30', '5 de la tarda');
  await app.press('Desar canvis');
  await app.press('Cancel·lar');
  expect(app.sent('PATCH', path)).toEqual([]);

  await app.press('Desar canvis');
  await app.press('Tots els dies');
  await app.sees("L'hora no és vàlida.");
  await app.press('app-dialog-btn-0');

  await app.type('17:30', '17:00');
  const place = { nativeEvent: { pageX: 180, pageY: 500 } };
  // Both presses carry the same coordinates, like a double tap on the save button. The second must
  // not choose a scope that has just appeared under the finger: no `17:00` is sent with `all`
  // below.
  for (const target of ['Desar canvis', 'Tots els dies']) await app.fire(target, 'press', place);
  await app.press('Aquest i els futurs');
  await app.sees('Sessió actualitzada.');
  await app.seesNo('session-edit');
  await app.sees(/^17:00 – /);
  expect(app.sent('PATCH', path)).toEqual([
    { scope: 'all', changes: { start_time: '5 de la tarda' } },
    { scope: 'this_and_future', changes: { start_time: '17:00' } },
  ]);
});
