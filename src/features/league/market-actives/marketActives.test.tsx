/*
 * Checks the marking of active people in a market window, from the wording for a short team to the
 * whole path through the started app. The screen tests run as admin, work the sheet or the list of
 * windows, and read test IDs, texts and sent requests.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { choose } from '@test/choose';
import { startApp } from '@test/startApp';

import { MARKET_WINDOW, PLAYER, TEAM, USER } from '../../../../demo-server/ids';
import { teamNameLookup } from '../transfers/transferTexts';
import { belowMinimumText } from './activeTexts';

const WINDOW = `/admin/league/mercat/${MARKET_WINDOW.open}` as const;
const ACTIVES = '/admin/league/market-active';

// The cases follow the order of the name's sources: the team's own name, then club and category,
// then the lookup, which knows no teams here and gives the ID as text.
test.each([
  [{ team_name: 'Llobes', club_name: 'Llops' }, 'Llobes'],
  [{ club_name: 'Llops', category_name: 'Aleví' }, 'Llops · Aleví'],
  [{}, '7'],
])('the short team %j is called %s', (names, team) => {
  expect(belowMinimumText({ team_id: 7, missing_players: 1, ...names }, teamNameLookup([]))).toBe(
    `${team}: li falten 1 jugadors i 0 entrenadors`,
  );
});

test('marking takes a team off the short list, and unmarking puts it back', async () => {
  const app = await startApp(WINDOW, { as: 'admin' });
  await app.sees(`market-below-row-${TEAM.pau}`);
  await choose(app, 'market-active-team-filter', TEAM.pau);
  // The sheet opens with the filtered team already chosen, so the test goes straight to the
  // player.
  await app.press('market-active-add');
  await choose(app, 'market-active-player', PLAYER.pau);
  await app.press('market-active-save');
  expect(app.sent('POST', ACTIVES)).toEqual([
    { market_window_id: MARKET_WINDOW.open, team_id: TEAM.pau, player_id: PLAYER.pau },
  ]);
  await app.seesNo(`market-below-row-${TEAM.pau}`);

  await app.press('market-active-unmark-1');
  expect(await app.sees(`market-below-row-${TEAM.pau}`)).toHaveTextContent(/0 jugadors i 1 entr/);
});

test('another team clears the refusal and the chosen person', async () => {
  const app = await startApp(WINDOW, { as: 'admin' });
  await app.press('market-active-add');
  await choose(app, 'market-active-team', TEAM.pau);
  await app.press('Entrenador');
  await choose(app, 'market-active-staff', USER.coach);
  await app.press('market-active-save');
  await app.sees('Aquesta persona ja és activa.');

  await choose(app, 'market-active-team', TEAM.rival);
  await app.seesNo('market-active-error');
  // A team alone does not complete the form, so the disabled button shows that the coach chosen
  // for the old team is gone.
  expect(await app.sees('market-active-save')).toBeDisabled();
});

test("the sheet's current staff does not hide the former staff from the team's screen", async () => {
  const app = await startApp(WINDOW, { as: 'admin' });
  await app.press('market-active-add');
  await choose(app, 'market-active-team', TEAM.pau);
  // The sheet drops inactive staff from its own options only. If that filter moved into the shared
  // query, its cached result could reach the team's screen without the former coach.
  await act(async () => router.push(`/(app)/admin/league/${TEAM.pau}`));
  await app.sees(`league-staff-row-${app.db.teamStaff.first({ user_id: USER.formerCoach })?.id}`);
});

test('a failed load does not say that every team reaches the minimum', async () => {
  const app = await startApp('/admin/league/mercat', { as: 'admin' });
  // The failure is set before the window is opened, so the first load of its short teams already
  // fails.
  app.fail('GET', `${ACTIVES}/below-minimum`, 403);
  await app.press(`market-window-transfers-${MARKET_WINDOW.open}`);
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo('market-below-none');
});
