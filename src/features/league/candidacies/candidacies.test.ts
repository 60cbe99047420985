/*
 * Follows candidacies through the running app as a family member: volunteering, nominating, voting
 * under a figure, and a load that fails. The demo back end starts in the volunteers' phase, so the
 * nomination tests move the window first. The vote tests begin from nominatePau, which returns the
 * app together with the test ID of the new card.
 */
import type { BackEnd } from '@test/backEnd';
import { choose } from '@test/choose';
import { startApp } from '@test/startApp';

import { MARKET_WINDOW, PLAYER, TEAM } from '../../../../demo-server/ids';
import { phaseLabel } from './candidacyRules';

const PATH = '/league/actius';
const FIGURE_PROMPT = 'Quina figura assumeixes per a aquest vot?';
const market_window_id = MARKET_WINDOW.next;

/**
 * Bringing the opening to three days from now puts the window in the club's phase, in which
 * nominations replace volunteering.
 */
function openClubPhase({ db }: BackEnd) {
  db.marketWindows.update(market_window_id, { opens_at: db.clock.day(3) });
}

async function nominatePau() {
  const app = await startApp(PATH, { as: 'family', prepare: openClubPhase });
  await app.seesNo('actives-volunteer');
  await app.press('nominate-new');
  await choose(app, 'nominate-team', TEAM.pau);
  // Pressed with a team but no player, to show that half a nomination sends nothing.
  await app.press('Desar');
  expect(app.sent('POST', /nominate$/)).toEqual([]);
  await app.press('nominate-player');
  await app.seesNo('nominate-player-option-3');
  await app.press(`nominate-player-option-${PLAYER.pau}`);
  await app.press('Desar');
  await app.press("D'acord");
  // The ID exists only after the nomination is saved, so it is read from the database at the end.
  const card = `nomination-${app.db.candidacies.first({ player_id: PLAYER.pau })?.id}`;
  return { app, card };
}

// Phase 0 must not be taken for the absence of a phase, and an empty opening date is shown as a
// dash.
test.each([
  [null, null, /^Ara mateix no hi ha cap mercat/],
  [0, null, /encara no s’ha obert/],
  [1, '2026-12-12', /fins Dissabte 12\/12\/2026\.$/],
  [1, '', /fins —\.$/],
  [3, null, /ja està tancada/],
])('phase %j opening on %j', (phase, opensAt, text) => {
  expect(phaseLabel(phase, opensAt)).toMatch(text);
});

test('a child who has volunteered is offered no more, and a refusal is explained', async () => {
  const app = await startApp(PATH, { as: 'family' });
  await app.seesNo('nominate-new');
  await app.press('Oferir Pau Ferrer Puig');
  await app.sees(/^Candidatura registrada/);
  await app.press("D'acord");
  await app.seesNo(`volunteer-${PLAYER.pau}`);

  // The sister has just moved up to where he was offered.
  await app.press(`volunteer-${PLAYER.laia}`);
  // The press on the sister's button came straight after the list moved and must be ignored. The
  // wait lets that pause run out, so that the next press counts.
  await app.wait(700);
  await app.press('volunteer-me');
  await app.sees('No entrenes cap equip de la League.');
  // The sister's ID is absent: her press sent nothing. The member's own offer went out without a
  // player_id, and was refused.
  expect(app.sent('POST', /volunteer$/)).toEqual([
    { market_window_id, player_id: PLAYER.pau },
    { market_window_id },
  ]);
});

test('someone who holds two offices nominates, names a figure, and two yeses select', async () => {
  const { app, card } = await nominatePau();
  expect(app.sent('POST', /nominate$/)).toEqual([
    { market_window_id, team_id: TEAM.pau, player_id: PLAYER.pau },
  ]);

  await app.press(`${card}-accept`);
  await app.sees(FIGURE_PROMPT);
  await app.press('President');
  await app.sees('Vot registrat.');
  await app.press("D'acord");
  // No figure is chosen this time: President has voted, which leaves Directiu as the one office
  // still open to this member.
  await app.press(`${card}-accept`);
  await app.sees(/queda SELECCIONAT/);
  await app.press("D'acord");

  // Two of the three figures are enough, as the coach's vote is still pending when the player is
  // selected.
  expect(app.texts(card)).toEqual([
    'Pau Ferrer Puig',
    'Seleccionat',
    'Selecció del club',
    'Entrenador: Pendent',
    'Directiu: ✓',
    'President: ✓',
  ]);
});

test('the figure is asked for once, and the repeat keeps the vote', async () => {
  const { app, card } = await nominatePau();
  // The refusal is never lifted, so the repeat with a role fails too. That second failure must
  // show its message and not open the prompt again.
  app.fail('POST', /vote$/, 422, { message: 'Falta el role.' });
  await app.press(`${card}-reject`);
  await app.press('Rebutjar');
  await app.press('Entrenador');
  await app.sees('Falta el role.');
  await app.seesNo(FIGURE_PROMPT);
  // The first request has no role, and the repeat adds it while keeping the rejection.
  expect(app.sent('POST', /vote$/)).toEqual([{ accept: false }, { accept: false, role: 'coach' }]);
});

test('a failed load keeps the head and says nothing of the market', async () => {
  const app = await startApp(PATH, {
    as: 'family',
    prepare: (backEnd) => backEnd.fail('GET', '/league/actives', 404),
  });
  // The title, the explanation and the failure notice are all that remains; neither a phase nor an
  // empty list is announced.
  expect(app.texts('league-actives')).toEqual([
    'Actius del mercat',
    expect.stringMatching(/^Qui podrà moure’s/),
    "Alguna dada no s'ha pogut carregar.",
  ]);
});
