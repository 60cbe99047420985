/*
 * One long journey through the league pages: a team is created, given staff and a player, and then
 * cannot be deleted because of that player's past. Each step builds on the state left by the one
 * before, so their order matters. The server's data is touched directly only to learn the new
 * team's id and to free a player.
 */
import { CATEGORY, PLAYER, SEASON, USER } from '../demo-server/ids';
import { expect, test } from './fixture';
import { press } from './steps';

/** The one club without a team in Aleví. */
const CLUB_ID = 5;

test('an administrator builds a team, which its history then keeps from deletion', async ({
  page,
  open,
  server,
}) => {
  const { leagueTeams, teamAssignments } = server.db;

  // Waits for the sheet to close, so that the next click does not meet it on its way out.
  async function choose(select: string, id: number) {
    await page.getByTestId(select).click();
    await page.getByTestId(`${select}-option-${id}`).click();
    await expect(page.getByTestId(`${select}-sheet`)).toBeHidden();
  }

  // Does not check the outcome, since the callers expect a refusal.
  async function assign(search: string, playerId: number) {
    await page.getByTestId('league-assign-search').fill(search);
    await choose('league-assign-player', playerId);
    await press(page, 'Desar');
  }

  await open('/admin/league', { as: 'admin' });
  await page.getByRole('button', { name: 'Nou equip' }).click();
  await choose('league-team-club', CLUB_ID);
  await choose('league-team-category', CATEGORY.alevi);
  await choose('league-team-season', SEASON.current);
  await press(page, 'Desar');
  await expect(page.getByTestId('league-team-sheet')).toBeHidden();
  // The closed sheet shows that the team was saved, so the last row of the table is the new one.
  const teamRow = `league-team-row-${leagueTeams.all().at(-1)?.id}`;
  await page.getByTestId(teamRow).click();

  await page.getByTestId('league-staff-add').click();
  await page.getByTestId('league-staff-search').fill('Soler');
  await choose('league-staff-user', USER.coach);
  await press(page, 'Desar');
  await expect(page.getByTestId(/^league-staff-row-/)).toContainText('Marc Soler Vives');

  const refusal = page.getByTestId('league-assign-error');
  await page.getByTestId('league-squad-add').click();
  await assign('Laia', PLAYER.laia);
  await expect(refusal).toContainText('Aquest jugador no pot entrar en aquest equip:');
  await assign('Pau', PLAYER.pau);
  await expect(refusal).toContainText('Aquest jugador ja té equip.');

  // Once his other assignment is gone, the same form can be sent again with Pau still chosen.
  teamAssignments.removeWhere({ player_id: PLAYER.pau });
  await press(page, 'Desar');
  await press(page, "D'acord");
  await expect(page.getByTestId(/^league-squad-row-/)).toContainText('Pau Ferrer Puig');

  await page.getByTestId(/^league-squad-release-/).click();
  await expect(page.getByText(/^El jugador queda lliure/)).toBeVisible();
  await press(page, 'Alliberar');
  await press(page, "D'acord");
  await expect(page.getByText('Aquest equip encara no té jugadors.')).toBeVisible();
  // The released player is listed again, so his assignment was kept; that is the history which
  // blocks the deletion below.
  await page.getByRole('switch', { name: 'Veure també els alliberats' }).press('Enter');
  await expect(page.getByTestId(/^league-squad-row-/)).toContainText('Pau Ferrer Puig');

  await page.goBack();
  await page.getByTestId(`${teamRow}-delete`).click();
  await press(page, 'Eliminar');
  await expect(page.getByText(/^Aquest equip té història al darrere/)).toBeVisible();
});
