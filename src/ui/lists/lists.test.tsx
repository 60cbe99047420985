/*
 * Runs the searchable list against a slow fake server, and the pager against a table of pages.
 * `openList` draws the list and waits for its first page, and each list test then reaches the end,
 * refreshes or types, and waits for the answers. The waits are part of the tests: what shows
 * before an answer matters as much as what shows after it.
 */
import type { PageQuery } from '@/api-client';
import { renderKit, slowly } from '@test/renderKit';

import { Pager, SearchablePaginatedList, Text } from '..';

const NAMES = ['Arnau', 'Berta', 'Cesc', 'Duna', 'Eloi'];

/** A slow server that never sends more than two rows, whatever it is asked for. */
async function openList() {
  // The list asks for 20 rows and gets 2, with `limit: 2` in the figures. A next page counted from
  // the 20 asked for would skip the rows from Cesc on.
  const fetchPage = jest.fn(({ search = '', offset = 0 }: PageQuery) => {
    const found = NAMES.filter((name) => name.includes(search));
    return slowly({
      data: found.slice(offset, offset + 2),
      meta: { total: found.length, limit: 2, offset },
    });
  });
  const user = await renderKit(
    <SearchablePaginatedList
      title="Jugadors"
      testIDPrefix="players"
      queryKey={['players']}
      fetchPage={fetchPage}
      renderItem={(name) => <Text>{name}</Text>}
      keyExtractor={(name) => name}
      searchPlaceholder="Cerca"
      countLabel={(total) => `${total} jugadors`}
      emptyText="Cap jugador"
    />,
  );
  await user.sees('players-loading');
  await user.wait(2000);
  // Each call has one argument, so flattening the calls gives the list of requests.
  return { user, fetchPage, requests: () => fetchPage.mock.calls.flat() };
}

test("pages follow the server's figures, load once each and stop at the total", async () => {
  const { user, requests } = await openList();
  // Each round reports the end twice, and the second report must cost no request. The third round
  // finds 4 + 2 = 6, past the total of 5, and loads nothing.
  for (let page = 0; page < 3; page++) {
    await user.fire('players-list', 'endReached');
    await user.fire('players-list', 'endReached');
    await user.wait(2000);
  }
  // The strict comparison also proves that an empty search is left out of the request, not sent as
  // undefined.
  expect(requests()).toStrictEqual([0, 2, 4].map((offset) => ({ limit: 20, offset })));
  expect(user.texts('players-list')).toEqual(['5 jugadors', ...NAMES]);
});

test('the end of the list reached during a refresh still loads the next page', async () => {
  const { user, requests } = await openList();
  await user.pullToRefresh();
  // The refresh is still under way here. The next page waits for it, so after one wait the refresh
  // has answered and the page is just loading.
  await user.fire('players-list', 'endReached');
  await user.wait(2000);
  await user.sees('players-loading-more');
  expect(requests().map(({ offset }) => offset)).toEqual([0, 0, 2]);
});

test('a row that slid onto the next page shows once, and leaves with the search', async () => {
  const { user, fetchPage } = await openList();
  // Berta comes again at the head of the second page, as if a record had been added before her.
  // The count stays at 5 because it is read from the first page.
  fetchPage.mockImplementationOnce(({ offset = 0 }) =>
    slowly({ data: ['Berta', 'Cesc'], meta: { total: 6, limit: 2, offset } }),
  );
  await user.fire('players-list', 'endReached');
  await user.wait(2000);
  expect(user.texts('players-list')).toEqual(['5 jugadors', 'Arnau', 'Berta', 'Cesc']);

  await user.type('players-search', 'Duna');
  // The first wait lets the typing settle for 300 ms and the request go out, the second lets the
  // answer arrive.
  await user.wait(500);
  await user.wait(2000);
  expect(user.texts('players-list')).toEqual(['1 jugadors', 'Duna']);
});

test('quick typing sends one search, and the old rows stay until it answers', async () => {
  const { user, requests } = await openList();
  for (const text of ['Z', 'Zo', 'Zoe']) await user.type('players-search', text);
  await user.sees('players-searching');
  await user.sees('Arnau');
  // The undefined is the first load, which had no search. "Z" and "Zo" never reach the server.
  expect(requests().map(({ search }) => search)).toEqual([undefined, 'Zoe']);

  await user.wait(2000);
  expect(user.texts('players-list')).toEqual(['0 jugadors', 'Cap jugador']);
});

test('a failed search does not show the rows of the one before while it is tried again', async () => {
  const { user, fetchPage } = await openList();
  fetchPage.mockRejectedValueOnce(new Error('Network Error'));
  await user.type('players-search', 'Duna');
  await user.wait(500);
  await user.pullToRefresh();
  // Neither Arnau and Berta nor the empty text may show, since the search has not been answered
  // yet.
  expect(user.texts('players-list')).toEqual(['0 jugadors']);

  await user.wait(2000);
  expect(user.texts('players-list')).toEqual(['1 jugadors', 'Duna']);
});

// The columns are page, total, single page flag, text, and the pages that the presses ask for.
test.each([
  [0, 45, false, '1–20 de 45', [1]],
  [1, 45, false, '21–40 de 45', [0, 2]],
  [2, 45, false, '41–45 de 45', [1]],
  [0, 20, true, '1–20 de 20', []],
  [0, 20, false, undefined, []],
  [0, 0, true, undefined, []],
])(
  'page %i of %i rows (single page shown: %p) reads %p and leads to %p',
  async (page, total, single, text, targets) => {
    const go = jest.fn();
    const user = await renderKit(
      <Pager
        page={page}
        total={total}
        showSinglePage={single}
        onPageChange={go}
        testIDPrefix="coin"
      />,
    );
    // Disabled buttons are pressed too, and must ask for nothing: page 0 of 45 rows leads to page
    // 1 alone.
    for (const button of user.all(/^coin-(prev|next)$/)) await user.press(button);
    expect(user.texts('coin-pager')[0]).toBe(text);
    expect(go.mock.calls.flat()).toEqual(targets);
  },
);
