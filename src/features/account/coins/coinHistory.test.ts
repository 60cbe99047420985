/*
 * Drives the wallet screen through a whole app against a demo server, and checks what is shown as
 * well as which requests went out. Requests are held or made to fail so that the moments between a
 * press and its answer can be observed. The cases cover paging, failed loads, a bad player id,
 * links to a movement and repeated visits.
 */
import { startApp } from '@test/startApp';

import { PLAYER, WALLET } from '../../../../demo-server/ids';
import { moveCoins } from '../../../../demo-server/rules/coins';

const PAU_COINS = `/(app)/monedes?scope=jugador&player_id=${PLAYER.pau}`;

test('paging keeps the shown page until the next arrives, and another wallet starts afresh', async () => {
  const app = await startApp('/(app)/compte', { as: 'family' });
  await app.press('my-coin-wallet-see');
  await app.sees(/^1–20 de \d+$/);

  // Holding the answer freezes the moment between two pages, where the 20 old rows must still be
  // there.
  const release = app.hold('GET', '/me/wallet');
  await app.press('Següents');
  expect(app.requests('GET', '/me/wallet').at(-1)?.query).toEqual({ limit: '20', offset: '20' });
  expect(app.all(/^coin-move-/)).toHaveLength(20);
  release();
  await app.sees('Benvinguda');

  const childWallet = `/players/${PLAYER.pau}/wallet`;
  const releaseChild = app.hold('GET', childWallet);
  await app.go(PAU_COINS);
  // The family's balance must not stand in for the child's while the child's wallet loads.
  await app.seesNo('coin-history-balance');
  releaseChild();
  await app.sees('Pau Ferrer Puig');
  // The family's wallet was left on its second page. A single request with offset 0 shows that
  // this page number was not carried over to the child.
  expect(app.requests('GET', childWallet).map(({ query }) => query.offset)).toEqual(['0']);
});

test('a failed load is not shown as an empty wallet, and a pull tries again', async () => {
  let recover = () => {};
  const app = await startApp('/(app)/monedes', {
    as: 'singleChildFamily',
    // The failure is set up in `prepare` because the wallet is the first screen and loads at once.
    prepare: ({ fail }) => (recover = fail('GET', '/me/wallet', 404)),
  });
  expect(app.texts('coin-history-list')).toEqual(["Alguna dada no s'ha pogut carregar."]);

  recover();
  await app.pullToRefresh();
  expect(await app.sees('coin-history-balance')).toHaveTextContent('0 TC');
  await app.sees(/Encara no hi ha moviments/);
  await app.seesNo('coin-history-pager');
});

test("a child's wallet without a valid id asks for nothing", async () => {
  const app = await startApp('/(app)/monedes?scope=jugador&player_id=0', { as: 'family' });
  expect(app.texts('coin-history-broken')).toEqual(['Sense dades']);
  expect(app.requests('GET', /wallet$/)).toEqual([]);
});

test('a link points for ten seconds at its movement, which may be newer than the list', async () => {
  const app = await startApp(PAU_COINS, { as: 'family' });
  const wallet = app.db.wallets.get(WALLET.pau);
  // The movement is made after the list has loaded, so only a new request can bring it in.
  const { id } = moveCoins(app.db, wallet, { amount: 5, origin: 'match' });
  await app.go(`${PAU_COINS}&tx=${id}`);
  expect(await app.sees(`coin-move-${id}`)).toContainElement(await app.sees('row-highlight'));

  await app.wait(10_000);
  await app.seesNo('row-highlight');
});

test('a page that fails keeps the way back, and each visit starts at the first page', async () => {
  const app = await startApp('/(app)/monedes', { as: 'family' });
  // Set after the first page has loaded: going back shows its 20 rows although requests still
  // fail.
  const recover = app.fail('GET', '/me/wallet', 404);
  await app.press('Següents');
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.press('Anteriors');
  expect(app.all(/^coin-move-/)).toHaveLength(20);

  recover();
  await app.press('Següents');
  await app.go('/agenda');
  await app.go('/(app)/monedes');
  await app.sees(/^1–20 de \d+$/);

  // The screen is open on its second page here, so it is the link with `tx` that must bring back
  // the first.
  await app.press('Següents');
  await app.go('/(app)/monedes?tx=1');
  await app.sees(/^1–20 de \d+$/);
});
