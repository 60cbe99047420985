/*
 * Checks how a league amount is read, whom a bonus grant goes to, and what the wallet shows after
 * an adjustment or a failed load. The table of amounts calls the parser directly. The other tests
 * start the app as an administrator on the demo server and look at the requests and the texts.
 */
import { startApp } from '@test/startApp';

import { WALLET as WALLET_ID } from '../../../../demo-server/ids';
import { balanceOf } from '../../../../demo-server/rules/coins';
import { parseLeagueAmount } from './leagueAmount';

const BONUS = '/admin/coins/monthly-bonus';
const WALLET = '/admin/coins/league-wallet';
const MOVEMENTS = `${WALLET}/movements`;
const start = () => startApp('/admin/monedes', { as: 'admin' });

// "12,0" is whole and passes, "12,5" is not. "1.000" is refused rather than taken for 1 or 1000,
// and 0 is refused because it would move nothing.
test.each([
  [' +50 ', 50],
  ['-50', -50],
  ['12,0', 12],
  ['12,5', null],
  ['1.000', null],
  ['0', null],
  ['', null],
  ['molt', null],
])('the amount "%s" reads as %s', (text, amount) => {
  expect(parseLeagueAmount(text)).toBe(amount);
});

test('the bonus goes once to the people ticked, in that order', async () => {
  const app = await start();
  // Pressing member 5 must leave the selection empty, so the grant button sends nothing.
  await app.press('monthly-member-5');
  await app.press('monthly-grant');
  expect(app.sent('POST', BONUS)).toEqual([]);

  await app.press('monthly-member-7');
  await app.press('monthly-member-2');
  // Holding the answer back makes the second press fall while the first grant is under way; it
  // must not send another.
  const release = app.hold('POST', BONUS);
  await app.press('monthly-grant');
  await app.press('monthly-grant');
  release();

  await app.sees('2 abonaments donats.');
  // The ids go out in the order of ticking, 7 before 2.
  expect(app.sent('POST', BONUS)).toEqual([{ club_member_ids: [7, 2], period: '2026-11' }]);
  await app.settle();
  expect(app.texts('monthly-member-7')).toContain('Ja donat');
});

test('somebody paid since they were ticked is left out of the grant', async () => {
  const app = await start();
  await app.press('monthly-member-7');
  await app.press('monthly-member-2');
  // Pays member 7 behind the app's back. The tick is still held, and it is the refreshed roster
  // that takes 7 out of the grant.
  app.db.monthlyGrants.insert({ team_staff_id: 7, period: '2026-11' });
  await app.pullToRefresh();
  await app.press('monthly-grant');
  expect(app.sent('POST', BONUS)).toMatchObject([{ club_member_ids: [2] }]);
});

test('an adjustment made from a later page returns to the first, with the new balance', async () => {
  const app = await start();
  const balance = balanceOf(app.db, WALLET_ID.league);
  await app.press('league-next');
  await app.sees(/^21–40 de /);

  // This amount is refused in the app. The single POST expected further down shows that it was not
  // sent.
  await app.type('league-amount', '12,5');
  await app.press('league-apply');
  await app.sees('Cal un import diferent de zero.');
  await app.press("D'acord");

  await app.type('league-amount', '-50');
  await app.type('league-note', '  ');
  await app.press('league-apply');
  // A note of spaces alone is left out of the request.
  expect(app.sent('POST', MOVEMENTS)).toEqual([{ amount: -50 }]);
  await app.sees(`Caixa ajustada. Saldo: ${balance - 50} TC.`);
  await app.sees(/^1–20 de /);
  await app.sees(`${balance - 50} TC`);
  // Nothing was typed while the answer was pending, so the form is cleared.
  expect((await app.sees('league-amount')).props.value).toBe('');
});

test('a wallet that fails to load is not shown as empty', async () => {
  const app = await startApp('/admin/monedes', {
    as: 'admin',
    prepare: (backEnd) => backEnd.fail('GET', WALLET, 403),
  });
  expect(app.texts('league-balance')).toEqual(['—']);
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  await app.seesNo(/^Encara no s'hi ha mogut res/);

  // An answer without a balance is still a loaded wallet: now 0 TC and the empty text may appear,
  // which they must not after the 403.
  app.answer('GET', WALLET, { data: {} });
  await app.pullToRefresh();
  await app.sees('0 TC');
  await app.sees(/^Encara no s'hi ha mogut res/);
});
