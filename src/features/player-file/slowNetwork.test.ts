/*
 * Checks the child's file when answers come late, get lost or never come. Tests hold, drop or lose
 * a chosen request, act as an impatient user would, and then let the network recover. The checks
 * look at what was sent, what the database holds and what the screen shows, so that nothing is
 * saved from a stale record, sent twice, or credited to the wrong opening of a sheet. The fault is
 * set up before the press that triggers the request, or the request would slip past it.
 */
import { screen } from '@testing-library/react-native';

import { usePlayerStore } from '@/store/player.store';
import { json } from '@test/backEnd';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { CUSTOM_FIELD, PLAYER } from '../../../demo-server/ids';

const { pau } = PLAYER;
const FILE = `/(app)/jugadors/${pau}`;
const RECORD = `/players/${pau}`;
const GUARDIANS = `${RECORD}/guardians`;
const EXTRA_FIELDS = `${RECORD}/custom-fields`;
/**
 * Long enough for the repeated tries at a dropped request to run out, so that the failure shows.
 */
const RETRIES_MS = 8000;

const openFile = () => startApp(FILE, { as: 'family' });

/** The write is stored, and its answer never arrives. */

describe('the profile form', () => {
  async function saveAllergy(app: App) {
    await app.press('Editar');
    await app.type('edit-player-allergies', 'Cacauets');
    await app.press('Desar');
  }

  // Returns the body of the latest save, which shows whether fields other than the kit size went
  // along.
  async function saveKitSize(app: App) {
    await app.type('edit-player-kit-size', 'M');
    await app.press('Desar');
    return app.sent('PUT', RECORD).at(-1);
  }

  // Each case leaves the form reopened without a fresh record, and returns the step that lets the
  // record arrive.
  test.each<[string, (app: App) => Promise<() => unknown>]>([
    [
      'the reload is slow',
      async (app) => {
        // Held before the save, so the reload that follows the save is the one that waits.
        const release = app.hold('GET', RECORD);
        await saveAllergy(app);
        await app.press('Editar');
        return release;
      },
    ],
    [
      'the reload fails',
      async (app) => {
        const lift = app.drop('GET', RECORD);
        await saveAllergy(app);
        await app.press('Editar');
        await app.wait(RETRIES_MS);
        // Restoring the network is not enough once the tries have run out; the user has to ask
        // again.
        return () => {
          lift();
          return app.press('Tornar-ho a provar');
        };
      },
    ],
    [
      'the save is not answered yet',
      async (app) => {
        const release = app.hold('PUT', RECORD);
        await saveAllergy(app);
        // Cancelling closes the form but does not call back the request, which is still on its way
        // when the form reopens.
        await app.press('Cancel·lar');
        await app.press('Editar');
        return release;
      },
    ],
    [
      'the file comes from the cache',
      async (app) => {
        await app.press('Enrere');
        // The database changes while the file is closed, so the cached copy is out of date when
        // the form opens.
        app.db.players.update(pau, { allergies: 'Cacauets', important_notes: 'Asma' });
        await app.wait(60_000);
        const release = app.hold('GET', RECORD);
        await app.go(FILE);
        await app.press('Editar');
        return release;
      },
    ],
  ])('waits for the record when %s', async (_, reopen) => {
    const app = await openFile();
    const recover = await reopen(app);
    // The form must not be offered for saving while its starting values may be old.
    await app.seesNo('Desar');

    await recover();
    expect(await app.sees('edit-player-allergies')).toHaveDisplayValue('Cacauets');
    // Only the kit size is sent, which shows that the form took the new allergies as its starting
    // point and not as an edit.
    expect(await saveKitSize(app)).toEqual({ kit_size: 'M' });
  });

  test('keeps what was typed, and does not undo what the other parent saves meanwhile', async () => {
    const app = await openFile();
    await app.press('Editar');
    await app.type('edit-player-dni', '1234');
    // The other parent's change lands while this form is open and has typed text in it.
    app.db.players.update(pau, { allergies: 'Cacauets', important_notes: 'Asma' });
    await app.pullToRefresh();
    // Sending the allergies from the older record would undo the other save, so only the two typed
    // fields may go.
    expect(await saveKitSize(app)).toEqual({ dni: '1234', kit_size: 'M' });
  });

  test('sends a value that is put back after a save that may have been stored', async () => {
    const app = await openFile();
    await app.press('Editar');
    // The save may be stored without the form knowing, and the dropped reload keeps it from
    // finding out.
    const restore = [app.loseAnswer('PUT', RECORD), app.drop('GET', RECORD)];
    await app.type('edit-player-allergies', 'Cacauets');
    await app.press('Desar');
    await app.wait(RETRIES_MS);

    for (const lift of restore) lift();
    // This is the value from before the edit. Compared with the first record it looks unchanged,
    // yet it has to be sent, because the server now holds the other one.
    await app.type('edit-player-allergies', 'Fruits secs');
    await app.press('Desar');
    expect(app.db.players.get(pau)?.allergies).toBe('Fruits secs');
  });

  // In both cases the form cannot tell what the server holds for the field when the user goes back
  // to the old choice.
  test.each<[string, (app: App) => () => void]>([
    ['whose answer was lost', (app) => app.loseAnswer('PUT', EXTRA_FIELDS)],
    ['that was under way', (app) => app.hold('PUT', EXTRA_FIELDS)],
  ])("sends an academy's field that is put back after a save %s", async (_, disturb) => {
    const app = await openFile();
    await app.press('Editar');
    const lift = disturb(app);
    await app.pressAll(['edit-custom-tornada_a_casa', 'Marxa sol/a', 'Desar']);
    await app.pressAll(['edit-custom-tornada_a_casa', 'El recull la família']);
    // Under way, the first save is let through only after the choice was put back, so its success
    // must not pass for the newer choice.
    await app.letThrough(lift);
    await app.press('Desar');
    await app.seesNo('Desar');
    // The database is what counts here: the last choice has to be the one stored.
    expect(
      app.db.customFieldValues.first({ player_id: pau, field_id: CUSTOM_FIELD.goesHome })?.value,
    ).toBe('El recull la família');
  });

  test('renames the child everywhere once a second try finds the new name stored', async () => {
    const app = await openFile();
    await app.press('Editar');
    // The name is stored at the first try, but the app hears nothing and cannot rename the child
    // yet.
    const restore = app.loseAnswer('PUT', RECORD);
    await app.type('edit-player-first-name', 'Paulet');
    await app.press('Desar');
    restore();
    // On the second try the server already has the new name, and the header must change even so.
    await app.press('Desar');
    await app.seesNo('Desar');
    expect(app.texts('header-player-select')).toContain('Paulet');
  });

  test('shows no extra field with the value that it had before the last save', async () => {
    const app = await openFile();
    const field = 'edit-custom-numero_de_peu';
    await app.press('Editar');
    await app.type(field, '37');
    // Only the list of extra fields is held; the record itself can reload.
    const release = app.hold('GET', `${RECORD}/custom-fields`);
    await app.press('Desar');
    await app.press('Editar');
    await app.sees('Desar');
    // The form opens without the field instead of showing its old number, which a new save could
    // send back.
    await app.seesNo(field);

    release();
    expect(await app.sees(field)).toHaveDisplayValue('37');
  });
});

// One row for each sheet: the tab it is on, the request it saves with, what to press to open it, a
// field to type in and its save button. The same test then runs on all three.
describe.each([
  {
    sheet: 'health',
    tab: '/salut',
    write: ['PUT', `${RECORD}/health`],
    open: ['Canviar estat', 'En forma'],
    field: 'health-notes',
    save: 'Desar estat',
  },
  {
    sheet: 'comment',
    tab: '/stats',
    write: ['POST', `${RECORD}/observations`],
    open: ['stats-comment-cta'],
    field: 'comentari-body',
    save: 'Desar',
  },
  {
    sheet: 'invitation',
    tab: '',
    write: ['POST', GUARDIANS],
    open: ['Afegir pare/mare/tutor'],
    field: 'add-guardian-email',
    save: 'add-guardian-save',
  },
] as const)('the $sheet sheet', ({ tab, write: [method, path], open, field, save }) => {
  test.each([200, 422])('is left alone by a late %i to its earlier opening', async (status) => {
    const app = await startApp(`${FILE}${tab}`, { as: 'admin' });
    // Answered by hand, so that the reply comes after the sheet was closed and opened again.
    const answer = Promise.withResolvers<Response>();
    app.intercept(method, path, () => answer.promise);
    for (const target of open) await app.press(target);
    await app.type(field, 'primer');
    await app.press(save);
    await app.press('Tancar');
    for (const target of open) await app.press(target);
    await app.type(field, 'segon');

    answer.resolve(json({}, status));
    await app.settle();
    // A late success is silent, while a late refusal is still told, in a single dialog.
    expect(app.all("D'acord")).toHaveLength(status === 200 ? 0 : 1);
    // Whatever the late answer was, the text typed in the second opening must not be cleared or
    // replaced.
    expect(await app.sees(field)).toHaveDisplayValue('segon');
  });
});

test('a health status is not corrected before the one that it corrects has arrived', async () => {
  const app = await startApp(`${FILE}/salut`, { as: 'admin' });
  const release = app.hold('PUT', `${RECORD}/health`);
  const correct = ['Canviar estat', 'En recuperació', 'Desar estat'];
  // The correction is pressed while the first status is still held, and must not go out then: had
  // both been sent, they could arrive in either order.
  await app.pressAll(['Canviar estat', 'Desconegut', 'Desar estat', 'Tancar', ...correct]);
  expect(app.sent('PUT', `${RECORD}/health`)).toHaveLength(1);

  await app.letThrough(release);
  // Once the first has arrived, the same choice can be saved without choosing it again.
  await app.press('Desar estat');
  expect(app.texts('health-current')).toContain('En recuperació');
});

test('a comment reopened while it is being saved is not sent twice, and its draft is cleared', async () => {
  const app = await startApp(`${FILE}/stats`, { as: 'admin' });
  const release = app.hold('POST', /observations$/);
  await app.press('stats-comment-cta');
  await app.type('comentari-body', 'Molt atent.');
  await app.press('Desar');
  await app.press('Tancar');
  await app.press('stats-comment-cta');
  // Pressed on the reopened sheet with the first request still unanswered, so it must do nothing.
  await app.press('Desar');

  release();
  await app.settle();
  // Here the reopened sheet still holds the text being saved, so the late success does clear it,
  // unlike text typed anew.
  expect(await app.sees('comentari-body')).toHaveDisplayValue('');
  expect(app.sent('POST', /observations$/)).toHaveLength(1);
});

test('a relationship that was changed elsewhere is not saved back', async () => {
  const app = await openFile();
  // Changed in the database only, as if from another device, so the app learns of it from the
  // refresh.
  for (const link of app.db.guardianLinks.where({ player_id: pau }))
    link.relationship_type = 'tutor';
  await app.pullToRefresh();
  await app.press('Editar la meva relació');
  await app.press('Desar');
  // The sheet opens on the refreshed relationship, so saving without a choice sends the new one
  // and not the one first loaded.
  expect(app.sent('PATCH', `${GUARDIANS}/me`)).toEqual([{ relationship_type: 'tutor' }]);
});

test('an unlink answered after the file was left removes the child and moves nobody', async () => {
  const app = await startApp('/(app)', { as: 'family' });
  await app.go(FILE);
  const release = app.hold('DELETE', `${GUARDIANS}/me`);
  await app.press('Desvincular-me');
  await app.press('Confirmar');
  // The unlink is confirmed but unanswered when the user walks away to the agenda.
  await app.press('Enrere');
  await app.go('/(app)/agenda');

  release();
  await app.sees('Desvinculat');
  // The late answer removes the child from the store and selects the sibling, but it must not
  // navigate, since the user is no longer in the file.
  await app.isAt('/agenda');
  const laia = { id: PLAYER.laia };
  expect(usePlayerStore.getState()).toMatchObject({ players: [laia], selectedPlayer: laia });
});

test('an unlink whose answer was lost is done all the same', async () => {
  const app = await openFile();
  // The server has removed the link although the app got no reply, so the outcome is treated as an
  // unlink and not as an error.
  app.loseAnswer('DELETE', `${GUARDIANS}/me`);
  await app.press('Desvincular-me');
  await app.press('Confirmar');
  await app.sees('Desvinculat');
  await app.isAt('/jugadors');
});

test("an invitation's late success clears its relationship for the next opening", async () => {
  const app = await openFile();
  const answer = Promise.withResolvers<Response>();
  app.intercept('POST', GUARDIANS, () => answer.promise);
  // With no choices given, the sheet sends whatever relationship it opens with.
  async function invite(choices: string[]) {
    await app.press('Afegir pare/mare/tutor');
    await app.type('add-guardian-email', 'neus@example.org');
    for (const target of [...choices, 'add-guardian-save']) await app.press(target);
  }
  await invite(['Mare']);
  await app.press('Tancar');
  answer.resolve(json({}));
  await app.settle();
  // The second invitation goes out as father, so the mother chosen in the first was not carried
  // over.
  await invite([]);
  expect(app.sent('POST', GUARDIANS)).toMatchObject([
    { relationship_type: 'mother' },
    { relationship_type: 'father' },
  ]);
});

test('a photo whose answer was lost takes the place of the old one', async () => {
  const app = await openFile();
  // Looks for the number after the # in the photo's source. The path is the same for every upload,
  // so only that part can tell a new photo from the old one.
  const shownPhoto = () =>
    screen.container
      .queryAll(({ props }) => props.source !== undefined)
      .map(({ props }) => /photo\/file#[\d.-]+/.exec(JSON.stringify(props.source))?.[0])
      .find(Boolean);
  const before = shownPhoto();
  app.loseAnswer('POST', `${RECORD}/photo`);
  device.picks.push({ name: 'pau.jpg', type: 'image/jpeg' });
  await app.pressAll(['Canviar foto', 'Triar de la galeria', "D'acord"]);
  // Without this check, a photo that was not found before would count as a change.
  expect(before).toBeDefined();
  expect(shownPhoto()).not.toBe(before);
});

test('a choice of relationship made while another is being saved is still to be saved', async () => {
  const app = await openFile();
  const release = app.hold('PATCH', `${GUARDIANS}/me`);
  // The last press picks another relationship while the first is still being saved.
  await app.pressAll(['Editar la meva relació', 'Parella', 'Desar', 'Tutor/a']);
  await app.letThrough(release);
  // The first answer must neither close the sheet nor count the newer choice as stored, or there
  // would be nothing left to press.
  await app.press('Desar');
  await app.seesNo('Desar');
  expect(app.sent('PATCH', `${GUARDIANS}/me`)).toEqual([
    { relationship_type: 'couple' },
    { relationship_type: 'tutor' },
  ]);
});

test('a photo can be changed again while the record fails to reload', async () => {
  const app = await openFile();
  // Never lifted: the upload succeeds, but every reload of the record after it fails.
  app.drop('GET', RECORD);
  device.picks.push({ name: 'pau.jpg', type: 'image/jpeg' });
  // Matches either label, since the test does not depend on whether the child has a photo yet.
  await app.press(/^(Afegir|Canviar) foto$/);
  await app.press('Triar de la galeria');
  await app.wait(RETRIES_MS);
  expect(app.requests('POST', `${RECORD}/photo`)).toHaveLength(1);
  // The button must not stay disabled waiting for a record that does not come.
  expect(await app.sees(/^(Afegir|Canviar) foto$/)).toBeEnabled();
});
