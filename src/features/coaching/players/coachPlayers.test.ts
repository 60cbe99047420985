/*
 * Opens the coach's player list on a fixed answer from the back end and checks its order, locks,
 * search and notice.
 */
import { type App, startApp } from '@test/startApp';

/**
 * Abril would come first by name but is locked, and Pau has no `full_access` at all, which counts
 * as open.
 */
const PLAYERS = [
  { id: 1, first_name: 'Abril', last_name: 'Roca', full_access: false },
  { id: 7, first_name: 'Pau', last_name: 'Ferrer', birth_date: '2015-11-19' },
  { id: 2, first_name: 'Èric', last_name: 'Pons', full_access: true },
];

function openList(data: object[]) {
  return startApp('/(app)/coach/jugadors', {
    as: 'coach',
    prepare: (backEnd) => backEnd.answer('GET', '/players', { data }),
  });
}

/**
 * The digit in the pattern keeps out the padlocks, whose ids also begin with `coach-player-`.
 */
const rowIds = (app: App) => app.all(/^coach-player-\d/).map(({ props }) => props.testID);

test("the coach's own players come first and open their timeline; the rest are locked", async () => {
  const app = await openList(PLAYERS);
  expect(rowIds(app)).toEqual(['coach-player-2', 'coach-player-7', 'coach-player-1']);
  await app.sees('10 anys');
  await app.sees('coach-player-locked-1');
  expect(await app.sees('coach-player-1')).toBeDisabled();

  // Only locked Abril matches, yet the notice stays away because other players are open.
  await app.type('coach-players-search', 'roca');
  await app.seesNo('coach-players-no-groups');
  // Accents count in the search, so this does not find Èric.
  await app.type('coach-players-search', 'eric');
  await app.sees('Encara no tens cap jugador assignat als teus grups.');
  // Trimmed and lowercased, the text becomes `u fer`, which runs across the space in `Pau Ferrer`.
  await app.type('coach-players-search', ' U FER ');
  expect(rowIds(app)).toEqual(['coach-player-7']);

  await app.press('coach-player-7');
  await app.isAt('/jugadors/7/timeline');
  expect(app.params()).toMatchObject({ from: '/(app)/coach/jugadors' });
});

test('a coach without groups is told why every row is locked', async () => {
  const app = await openList(PLAYERS.slice(0, 1));
  await app.sees('coach-players-no-groups');
});
