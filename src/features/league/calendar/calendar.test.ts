/*
 * Drives the admin calendar screen through a running app with a fake back end, from the presses to
 * the requests sent and the texts shown. The tests cover round generation, the life of a single
 * match, the step to the brackets, failed loads and refused deletions. Order matters throughout:
 * failures and held answers are set up before the press that triggers the request, and success
 * alerts are dismissed with "D'acord" before the flow goes on.
 */
import { t } from '@/i18n';
import { choose } from '@test/choose';
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

import { CATEGORY, SEASON, TEAM } from '../../../../demo-server/ids';

const MATCHES = '/admin/league/matches';

/**
 * Starts the app as an admin and picks the category, as the calendar shows one category at a time.
 * The tests that must change data or break the load before that choice call startApp themselves.
 */
async function openCalendar(categoryId: number) {
  const app = await startApp('/admin/league/jornades', { as: 'admin' });
  await choose(app, 'league-rounds-filter-category', categoryId);
  return app;
}

test('rounds are generated after a confirmation; a refusal stays in the sheet', async () => {
  const app = await openCalendar(CATEGORY.femeni);
  await app.sees('league-rounds-empty');
  await app.sees(/aquesta categoria en té 3\.$/);

  // The sheet's opening button has a test ID, while its save button and the confirmation carry the
  // same label. That is why "Generar jornades" is pressed twice for each attempt.
  await app.press('league-rounds-generate');
  const accept = app.fail('POST', `${MATCHES}/generate`, 422, { message: 'Falta un camp.' });
  await app.press('Generar jornades');
  // The first press has only opened the question, so nothing may have been sent yet.
  expect(app.sent('POST', `${MATCHES}/generate`)).toEqual([]);
  await app.press('Generar jornades');
  expect(app.texts('league-rounds-generate-error')).toContain('Falta un camp.');

  // Calling what fail returned lifts the refusal. The sheet is still open with its form, so the
  // second attempt just adds the return leg and a start date.
  accept();
  await app.press('Anada i tornada');
  await app.press('league-rounds-generate-start');
  await device.pickDate('2026-12-05');
  // Counted just before the attempt that succeeds, so that the last check measures the refresh
  // caused by that success and no earlier read.
  const readinessReads = app.requests('GET', '/admin/league/brackets').length;
  await app.press('Generar jornades');
  await app.press('Generar jornades');

  const competition = { season_id: SEASON.current, category_id: CATEGORY.femeni };
  // Both attempts are listed, the refused one too. The first has no start_date because an empty
  // date is left out of the body.
  expect(app.sent('POST', `${MATCHES}/generate`)).toEqual([
    { ...competition, legs: 1 },
    { ...competition, legs: 2, start_date: '2026-12-05' },
  ]);
  // Three teams make three pairings, and two legs double them to six matches.
  await app.sees('6 partits generats.');
  await app.sees('Dissabte 05/12/2026 · 10:00 · Programat');
  // One more read, not two: invalidating the brackets key must refetch the readiness a single
  // time.
  expect(app.requests('GET', '/admin/league/brackets')).toHaveLength(readinessReads + 1);
});

// The brackets button serves as the gauge here: it is enabled at the start, goes off while a
// regular match is pending, and comes back when that match changes phase or is deleted.
test('a match is created, edited and deleted, and the brackets follow each change', async () => {
  const app = await openCalendar(CATEGORY.infantil);
  const brackets = () => app.sees('league-rounds-brackets');
  expect(await brackets()).toBeEnabled();

  await app.press('league-rounds-new');
  await choose(app, 'league-rounds-home', TEAM.infantil);
  await choose(app, 'league-rounds-away', TEAM.infantil);
  await app.sees('Un equip no pot jugar contra ell mateix.');
  await choose(app, 'league-rounds-away', TEAM.infantil + 1);
  // The teams now differ and the time is prefilled, so the missing date is what still blocks the
  // save.
  expect(await app.sees('league-rounds-match-save')).toBeDisabled();
  await app.press('league-rounds-date');
  await device.pickDate('2027-05-08');
  await app.press('Desar');
  await app.sees('Partit desat.');

  // Round 7 was never typed; it is the sheet's suggestion. The offset is +02:00 because the match
  // is played in May, whatever the season in which the test runs.
  const payload = {
    round: 7,
    home_team_id: TEAM.infantil,
    away_team_id: TEAM.infantil + 1,
    match_date: '2027-05-08T10:00:00+02:00',
    phase: 'regular',
  };
  expect(app.sent('POST', MATCHES)).toEqual([
    { ...payload, season_id: SEASON.current, category_id: CATEGORY.infantil },
  ]);
  await app.sees(/^Encara queden 1 partits/);
  expect(await brackets()).toBeDisabled();

  const id = app.db.leagueMatches.all().at(-1)?.id;
  await app.scrollToEnd();
  // A trial match does not hold up the brackets, a regular one does. Going to trial and back
  // proves that the hint follows an edit in both directions.
  for (const [phase, isReady] of [
    ['trial', true],
    ['regular', false],
  ] as const) {
    // Closes the alert left by the previous save: the creation on the first pass, the first edit
    // on the second.
    await app.press("D'acord");
    await app.press(`league-rounds-edit-${id}`);
    await app.press(`segmented-${phase}`);
    await app.press('Desar');
    // An edit sends the whole match again, but no season or category; those belong to the creation
    // alone.
    expect(app.sent('PATCH', `${MATCHES}/${id}`).at(-1)).toEqual({ ...payload, phase });
    expect(app.all('league-rounds-brackets-reason')).toHaveLength(isReady ? 0 : 1);
  }

  await app.press("D'acord");
  await app.press(`league-rounds-delete-${id}`);
  await app.press('Eliminar');
  await app.sees('Partit esborrat.');
  await app.seesNo(`league-rounds-row-${id}`);
  expect(await brackets()).toBeEnabled();
});

test('the last result of the league opens the way to the brackets', async () => {
  const app = await startApp('/admin/league/jornades', { as: 'admin' });
  const id = app.db.leagueMatches.first({ home_team_id: TEAM.infantil })?.id ?? 0;
  // Takes the result away before the category is chosen, so the load that follows finds exactly
  // one regular match pending.
  app.db.leagueMatches.update(id, { status: 'scheduled', home_score: null, away_score: null });
  await choose(app, 'league-rounds-filter-category', CATEGORY.infantil);
  await app.sees(/^Encara queden 1 partits/);

  await app.press(`league-rounds-open-${id}`);
  await app.type('result-home-score', '2');
  await app.type('result-away-score', '0');
  await app.press('result-save');
  await app.press("D'acord");
  await app.isAt('/admin/league/jornades');
  expect(await app.sees(`league-rounds-score-${id}`)).toHaveTextContent('2 - 0');

  await app.press('league-rounds-brackets');
  await app.press('Generar eliminatòries');
  // The s flag lets the dots cross the blank lines that separate the parts of the result text.
  await app.sees(/^S'han creat 2 partits.*La final.*no Consolació\.$/s);
  await app.scrollToEnd();
  await app.sees('Final Four · Jornada 1');
});

test('a new match is offered once the next round is known, and without one after a failed load', async () => {
  const app = await openCalendar(CATEGORY.femeni);
  // Holds back the list so that the button can be seen while the next round is still unknown.
  const answer = app.hold('GET', MATCHES);
  await choose(app, 'league-rounds-filter-category', CATEGORY.infantil);
  expect(await app.sees('league-rounds-new')).toBeDisabled();
  await app.letThrough(answer);
  await app.press('league-rounds-new');
  // The highest regular round of this category is 6, so the sheet proposes 7.
  expect(await app.sees('league-rounds-round')).toHaveDisplayValue('7');
  await app.press('league-rounds-match-sheet-close');

  app.fail('GET', MATCHES, 403);
  await choose(app, 'league-rounds-filter-category', CATEGORY.alevi);
  await app.press('league-rounds-new');
  // After a refused load there is no round to count from. The sheet still opens, with the round
  // left for the admin to fill in.
  expect(await app.sees('league-rounds-round')).toHaveDisplayValue('');
});

test('a calendar that failed to load is not called empty', async () => {
  const app = await startApp('/admin/league/jornades', {
    as: 'admin',
    // Set in prepare because the screen asks for the matches as soon as it starts.
    prepare: (backEnd) => backEnd.fail('GET', MATCHES, 403, { message: 'Sense accés.' }),
  });
  expect(app.texts('league-rounds-list-error')).toContain('Sense accés.');
  await app.seesNo('league-rounds-empty');
});

test('deleting a played match warns first, and shows the refusal', async () => {
  const app = await openCalendar(CATEGORY.alevi);
  await app.press('league-rounds-delete-1');
  // The warning does not stop the deletion. The request still goes out, and the second message is
  // the server's own answer.
  await app.sees(t('league.rounds.deleteBlocked'));
  await app.press('Eliminar');
  await app.sees('No es pot esborrar un partit amb resultat.');
});
