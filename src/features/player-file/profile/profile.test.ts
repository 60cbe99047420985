/*
 * Drives the profile tab through the whole app against the demo server, signed in as a family
 * unless a test says otherwise. The groups cover what is shown and to whom, saving the form,
 * changing the photo, and inviting or unlinking guardians. Tests prepare the server's data or
 * answers first, then press and type as a user would, and check the screen, the requests sent or
 * the player store.
 */
import { usePlayerStore } from '@/store/player.store';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { CUSTOM_FIELD, PLAYER, USER } from '../../../../demo-server/ids';

const { pau, laia, nil } = PLAYER;
const RECORD = `/players/${pau}`;
const EXTRA_FIELDS = `${RECORD}/custom-fields`;
const PHOTO = `${RECORD}/photo`;

/**
 * The options are spread after the default role, so a test can open the same file as somebody
 * else.
 */
const openPau: (options?: Parameters<typeof startApp>[1]) => Promise<App> = (options) =>
  startApp(`/(app)/jugadors/${pau}`, { as: 'family', ...options });

describe('the profile', () => {
  test("follows the academy's names for its fields, and leads to the child's coins", async () => {
    const app = await openPau({
      prepare: ({ answer }) =>
        answer('GET', '/reference/player-field-labels', {
          position: { label: 'Demarcació', visible: true },
          dominant_foot: { label: ' ', visible: false },
        }),
    });
    // Only the position was renamed, so the category keeps its default label.
    expect(app.texts('section-sports')).toEqual(
      expect.arrayContaining(['Categoria', 'Demarcació']),
    );
    // Hiding the foot removes its value too, both from the sports rows and from the summary line
    // under the name. The blank label plays no part, since the field is not visible.
    await app.seesNo(/Peu dominant|Dret/);
    expect(app.texts('section-custom')).toContain('04/09/2026');

    await app.press('player-coin-wallet-see');
    await app.isAt('/monedes');
    expect(app.params()).toMatchObject({ scope: 'jugador', player_id: String(pau) });
  });

  test('is read-only for a coach, who is not shown the coins either', async () => {
    const app = await openPau({ as: 'coach' });
    // Waiting for a button that a coach does get shows that the page is there; otherwise the
    // absences checked next could pass on an empty screen.
    await app.sees('Afegir pare/mare/tutor');
    await app.seesNo(/^(Editar|Canviar foto|Editar la meva relació|Desvincular-me)$/);
    // The wallet must not even be asked for, which a check of the screen alone would not tell.
    expect(app.requests('GET', /wallet$/)).toEqual([]);
  });

  test.each([true, false])('with can_edit %s, so are the controls offered', async (can_edit) => {
    const app = await openPau({
      prepare({ db, edit }) {
        // The right belongs to the link between guardian and child, not to the user, so it is
        // changed there before the app loads the record.
        for (const link of db.guardianLinks.where({ user_id: USER.family }))
          link.can_edit = can_edit;
        // The participation is missing in both runs, so when the notice is absent the reason can
        // only be the right to edit.
        edit<object>('GET', RECORD, (body) => Object.assign(body, { participation_missing: true }));
      },
    });
    await app.sees('player-name');
    const offered = ['Editar', 'Canviar foto', 'fitxa-falta-participacio'].map(app.all);
    expect(offered.map((found) => found.length > 0)).toEqual([can_edit, can_edit, can_edit]);
  });

  // Payment without a team gives the pending note, a team replaces that note, and with neither
  // there is no card at all.
  test.each([
    ['jugador', null, ['player-league-stats', 'player-league-pending']],
    ['jugador', { name: 'Els Llops' }, ['player-league-stats', 'player-league-team']],
    [null, null, []],
  ])('the league card, paid as %s with the team %j', async (paid_mode, team, shown) => {
    const app = await openPau({
      prepare({ answer }) {
        answer('GET', '/league/groups/mine', { paid_mode });
        // The figures are zero so that they cannot bring the card into view by themselves.
        answer('GET', `/league/players/${pau}/stats`, { data: { matches: 0, goals: 0 }, team });
      },
    });
    const parts = app.all(/^player-league-(stats|team|pending)$/);
    // The comparison also fixes the order, with the card itself before the part inside it.
    expect(parts.map((part) => part.props.testID)).toEqual(shown);
  });
});

describe('editing', () => {
  test('sends only what changed, and the header follows a rename', async () => {
    const app = await openPau();
    await app.press('Editar');
    await app.seesNo('chip-gender-mixt');
    await app.type('edit-player-first-name', ' Paulet ');
    // Right is the foot already stored, so pressing it again takes the choice away, and null is
    // sent.
    await app.press('Dret');
    await app.type('edit-custom-club_federat', 'CE Mar');
    await app.press('Desar');

    // The typed spaces are gone from the name, and fields that were not touched are left out of
    // the body.
    expect(app.sent('PUT', RECORD)).toEqual([{ first_name: 'Paulet', dominant_foot: null }]);
    expect(app.sent('PUT', EXTRA_FIELDS)).toEqual([
      { values: [{ field_id: CUSTOM_FIELD.club, value: 'CE Mar' }] },
    ]);
    expect(app.texts('section-custom')).toContain('CE Mar');
    // The file's title and the player selector in the header must both take the new name from the
    // save.
    expect(app.texts('player-file-title')).toEqual(['Paulet']);
    expect(app.texts('header-player-select')).toContain('Paulet');
  });

  test('waits for the required fields, and a refusal stops the second request', async () => {
    const app = await openPau({ prepare: ({ db }) => db.players.update(pau, { gender_id: null }) });
    // The refusal is in place from the start, but the first press of save must not reach it,
    // because a required field is still empty.
    app.fail('PUT', RECORD, 422, 'Aquest DNI ja existeix.');
    await app.press('Editar');
    await app.sees('Per desar cal omplir: Sexe.');
    await app.press('Desar');
    expect(app.sent('PUT', RECORD)).toEqual([]);

    await app.press('chip-gender-masculi');
    await app.type('edit-custom-numero_de_peu', '37');
    await app.press('Desar');
    await app.sees('Aquest DNI ja existeix.');
    // The record goes first and the extra fields second, so a refused record leaves the extra
    // fields unsent.
    expect(app.sent('PUT', EXTRA_FIELDS)).toEqual([]);
  });

  test('after a half-stored save, the next one starts from what was stored', async () => {
    const app = await openPau();
    await app.press('Editar');
    await app.type('edit-player-kit-size', '14');
    await app.type('edit-custom-numero_de_peu', '37');
    // The record is accepted and only the extra fields are refused, which leaves the save half
    // stored.
    const mend = app.fail('PUT', EXTRA_FIELDS, 422, 'Valor no vàlid.');
    const loads = app.requests('GET', RECORD).length;
    // With the reloads held, the second save cannot learn from a fresh record what the first one
    // stored.
    const answerLoads = app.hold('GET', RECORD);
    await app.press('Desar');
    await app.sees('Valor no vàlid.');
    // The failed save must still ask for the record again, since part of it did change.
    expect(app.requests('GET', RECORD).length).toBeGreaterThan(loads);

    mend();
    await app.type('edit-player-kit-size', '12');
    await app.press('Desar');
    answerLoads();
    // The second body compares 12 with the 14 that was stored. It carries nothing else, although
    // the reload was released only after the press.
    expect(app.sent('PUT', RECORD)).toEqual([{ kit_size: '14' }, { kit_size: '12' }]);
    await app.seesNo('Desar');
  });
});

describe('the photo', () => {
  // Reads the store instead of the screen, because the selected player there has to follow the
  // photo too.
  const storedPhoto = () => usePlayerStore.getState().selectedPlayer?.photo_url;

  test('is deleted, then added from the gallery when the camera fails', async () => {
    const app = await openPau();
    await app.press('Canviar foto');
    await app.press('Eliminar foto');
    await app.press('Confirmar');
    expect(storedPhoto()).toBeNull();

    // The picks are used up in order: the camera meets the error, and the gallery then returns the
    // file.
    device.picks.push(new Error('No camera'), { name: 'cara.png' });
    await app.press('Afegir foto');
    // There is no photo at this point, so the menu must not offer to delete one.
    await app.seesNo('Eliminar foto');
    await app.press('Fer foto');
    await app.sees('Canviar foto');
    expect(app.sent('POST', PHOTO)).toEqual([{ photo: { name: 'cara.png', type: 'image/png' } }]);
    // The last picker opened is the library, reached without another press, and it is asked for a
    // square crop.
    expect(device.pickersOpened.at(-1)).toMatchObject({
      picker: 'library',
      options: { aspect: [1, 1] },
    });
    expect(storedPhoto()).toBe(`/api/v1${PHOTO}/file`);
  });

  // Guards against an older copy of the child, photo included, being put back in the store on
  // return.
  test('stays deleted when the file is returned to from a sibling', async () => {
    const app = await openPau();
    await app.press('Canviar foto');
    await app.press('Eliminar foto');
    await app.press('Confirmar');
    await app.press('player-coin-wallet-see');
    await app.go(`/(app)/jugadors/${laia}`);
    // The first step back leaves the sibling's file and the second leaves the coins.
    await app.goBack();
    await app.goBack();
    await app.isAt(`/jugadors/${pau}`);
    expect(usePlayerStore.getState().selectedPlayer).toMatchObject({ id: pau, photo_url: null });
  });

  // A file that is too large gets the app's own text, a 422 shows the server's message, and a
  // missing consent opens the confirmation of data.
  test.each([
    [413, undefined, /massa gran: el límit és de 10 MB/],
    [422, 'No és una imatge.', 'No és una imatge.'],
    [
      409,
      { reason: 'participation_consent_missing', player_id: pau, message: 'Falta.' },
      'confirmacio-dades',
    ],
  ])('a %i refusal is explained once', async (status, error, text) => {
    const app = await openPau();
    // The answers are removed from the database too, so that the server's data agree with the 409
    // about the consent.
    app.db.consentAnswers.removeWhere({ player_id: pau });
    app.fail('POST', PHOTO, status, error);
    device.picks.push({ name: 'cara.jpg' });
    await app.press('Canviar foto');
    await app.press('Triar de la galeria');
    await app.sees(text);
    // Only the 422 uses the dialog titled Error, and it must appear once, not twice.
    expect(app.all('Error')).toHaveLength(status === 422 ? 1 : 0);
  });
});

describe('guardians', () => {
  test('a second one is invited, after which the first may unlink', async () => {
    const app = await startApp('/(app)', { as: 'singleChildFamily' });
    await app.go(`/(app)/jugadors/${nil}`);
    await app.press('Desvincular-me');
    // The only guardian cannot leave, since the child would be left with none.
    await app.sees("Ets l'únic guardian. No et pots desvincular.");
    await app.press("D'acord");

    await app.press('Afegir pare/mare/tutor');
    // Both refusals happen with the sheet open, and the next address is typed into the same field.
    for (const [email, refusal] of [
      ['ningu@example.com', /No s'ha trobat cap usuari/],
      ['fill.unic@example.com', /ja consta com a pare/],
    ] as const) {
      await app.type('add-guardian-email', email);
      await app.press('add-guardian-save');
      await app.sees(refusal);
    }
    await app.type('add-guardian-email', ' nova@example.com ');
    await app.press('Tutor/a');
    await app.press('add-guardian-save');
    // The last request is the accepted one; the address has lost its spaces and the chosen
    // relationship travels as its code.
    expect(app.sent('POST', /guardians$/).at(-1)).toEqual({
      email: 'nova@example.com',
      relationship_type: 'tutor',
    });
    await app.sees('Pere Llobet Arnau');

    // The same button now asks for confirmation, because another guardian remains.
    await app.press('Desvincular-me');
    await app.press('Confirmar');
    await app.sees('Desvinculat');
    await app.isAt('/jugadors');
    // This was the family's only child, so the list is emptied and the selection with it.
    expect(usePlayerStore.getState()).toMatchObject({ players: [], selectedPlayer: null });

    await app.press("D'acord");
    await app.press('Enrere');
    await app.sees('home-add-first-player');
  });

  test('an invitation being typed outlasts a new try at a list that failed', async () => {
    const app = await openPau({ prepare: ({ fail }) => fail('GET', /guardians$/, 403) });
    await app.press('Afegir pare/mare/tutor');
    await app.type('add-guardian-email', 'nova@example.com');

    // Holding the new request keeps the list unanswered while the typed address is checked, so the
    // form must not depend on the list having loaded.
    app.hold('GET', /guardians$/);
    await app.pullToRefresh();

    expect(app.all('add-guardian-email')[0]?.props.value).toBe('nova@example.com');
  });

  test('one changes their own relationship', async () => {
    const app = await openPau();
    await app.press('Editar la meva relació');
    await app.press('Parella');
    await app.press('Desar');
    await app.seesNo('Desar');
    expect(app.texts('section-guardians')).toEqual(
      expect.arrayContaining(['Parella', '600 000 010 (mòbil)']),
    );
  });
});
