/*
 * Opens sessions as a coach or a family and checks what each may see and where the links lead.
 * Failures and slow answers are staged on single requests, to show when the session gives way to
 * the error screen and when it comes back. The last tests follow the gallery, publishing and
 * evaluation links.
 */
import { startApp } from '@test/startApp';
import { switchChild } from '@test/switchChild';

import { GROUP, PLAYER, SESSION } from '../../../../demo-server/ids';

/**
 * Takes text as well as numbers, so that a test can pass an id that is not a number.
 */
const detail = (id: number | string) => `/(app)/sessions/${id}`;

test('only an administrator edits a session and offers make-ups', async () => {
  const app = await startApp(detail(SESSION.cancelled), { as: 'coach' });

  await app.sees('SESSIÓ CANCEL·LADA');
  await app.sees('Goteres al pavelló');
  await app.sees('Assistència');
  await app.seesNo('Editar');
  // Hiding the offer is not enough: a coach's screen must not even ask for the administrator's
  // data.
  expect(app.requests('GET', /^\/admin\//)).toEqual([]);
  // The empty query shows that staff ask without a child's id.
  expect(app.requests('GET', `/sessions/${SESSION.cancelled}`)[0]?.query).toEqual({});
});

test('a holiday is named, and leaves a family nothing to answer', async () => {
  const app = await startApp(detail(SESSION.holiday), { as: 'family' });

  expect(await app.sees('session-holiday-name')).toHaveTextContent(
    String(app.db.sessions.get(SESSION.holiday).holiday_name),
  );
  await app.sees("Encara no s'ha passat llista");
  await app.seesNo('Vindrà');
  await app.seesNo('Galeria de la sessió');
});

test("a sibling's attendance opens without the absence sheet of the child before", async () => {
  const app = await startApp(detail(SESSION.nextWednesday), { as: 'family' });
  // Loaded before, the sibling's attendance takes the place of the other at once.
  for (const child of [PLAYER.laia, PLAYER.pau]) await switchChild(app, child);
  // The loop ended on Pau, so this opens the sheet for him; switching to Laia must then close it.
  await app.press('No vindrà');
  await app.sees('absence-sheet');
  await switchChild(app, PLAYER.laia);
  await app.seesNo('absence-sheet');
});

test('a failed refresh replaces the session with the way back', async () => {
  // The `from` in this address points outside the app, so the way back must lead to the list of
  // sessions instead.
  const app = await startApp(`${detail(SESSION.wednesday)}?from=//example.com`, { as: 'coach' });
  // The session is already on screen when this refusal arrives, so the test shows that loaded data
  // does not outlive a 404.
  app.fail('GET', `/sessions/${SESSION.wednesday}`, 404);

  await app.pullToRefresh();
  await app.sees('session-error');
  await app.press('Enrere');

  await app.isAt('/sessions');
});

test('the way back stays while a failed load is tried again', async () => {
  const path = `/sessions/${SESSION.wednesday}`;
  const app = await startApp('/(app)/sessions', { as: 'coach' });
  const recover = app.fail('GET', path, 503);
  await app.go(detail(SESSION.wednesday));
  await app.wait(8000);
  recover();
  // The failure is lifted but the next answer is held, so the check below falls while the session
  // is being asked for again.
  const answer = app.hold('GET', path);

  await app.wait(6000);
  expect(app.all(/^session-error$/)).toHaveLength(1);
  answer();
  await app.sees('session-summary');
});

test('an address without an id asks for nothing', async () => {
  const app = await startApp(detail('abc'), { as: 'coach' });

  await app.sees('session-error');
  // The bad id is caught before any request, so the error screen does not come from a refusal by
  // the back end.
  expect(app.requests('GET', /^\/sessions\//)).toEqual([]);
});

test("the gallery is the group's, and dates uploads on the session's day", async () => {
  const app = await startApp(detail(SESSION.lastWednesday), { as: 'coach' });

  await app.press('Galeria de la sessió');
  expect(app.params()).toMatchObject({ scheduleId: String(GROUP.aleviWednesday) });
  await app.press('Sessions');
  await app.press('media-fab');

  // Nobody typed this date: it is the session's own day, carried through the route into the upload
  // form.
  expect(await app.sees('AAAA-MM-DD')).toHaveDisplayValue('2026-11-11');
});

test.each(['sessions', 'coach/sessions'])('the links of /%s stay in their stack', async (area) => {
  // For `coach/sessions` the stack is `coach`: publishing sits under `/coach/sessions/publicar`
  // but evaluation under `/coach/avaluar`. For `sessions` both parts are the same.
  const stack = area.split('/')[0];
  const app = await startApp(`/(app)/${area}/${SESSION.wednesday}`, {
    as: 'coach',
    prepare: ({ edit }) =>
      edit<{ data: { attendance: unknown[] } }>('GET', `/sessions/${SESSION.wednesday}`, (body) => {
        // A single child on the roll gives one button to press for evaluation and a known count of
        // one on the publishing screen.
        body.data.attendance = [{ id: 1, player: { id: PLAYER.pau, full_name: 'Pau' } }];
      }),
  });

  await app.press('session-publish-group');
  await app.isAt(`/${area}/publicar`);
  await app.sees('Publicar a 1 jugador');

  await app.goBack();
  await app.press('Avaluar');
  await app.isAt(`/${stack}/avaluar/${PLAYER.pau}`);
  await app.sees('Pau Ferrer Puig');
});
