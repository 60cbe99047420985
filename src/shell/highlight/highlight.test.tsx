/*
 * Renders highlighted rows under a small router with faked time, to check how long a link marks
 * its row, when the mark is spent and when the row scrolls into view. The hook reads the id from
 * the route and the row draws the outline, so most tests look for that outline in the rows with
 * ids 6 and 7.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { View } from 'react-native';

import { StackLayout } from '../StackLayout';
import { FilaRessaltada } from './FilaRessaltada';
import { useObjectiuDeLaRuta } from './useObjectiuDeLaRuta';

function Rows() {
  const target = useObjectiuDeLaRuta('row');
  return (
    <View>
      {[6, 7].map((id) => (
        <FilaRessaltada key={id} actiu={target === id} testID={`row-${id}`}>
          <View />
        </FilaRessaltada>
      ))}
    </View>
  );
}

/**
 * Advancing the clock inside act lets React apply the state that the timers set before the next
 * check.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const highlighted = () =>
  [6, 7].filter((id) => within(screen.getByTestId(`row-${id}`)).queryByTestId('row-highlight'));

test('a linked row is marked for ten seconds from the latest link, which is then spent', async () => {
  const view = await renderRouter({ index: Rows }, { initialUrl: '/?row=7' });
  await wait(6000);
  expect(highlighted()).toEqual([7]);
  expect(view.getSearchParams().row).toBeUndefined();

  // The same row is linked again at 6 seconds. At 15 seconds the first link's time is long over,
  // yet the row stays marked until 16, ten seconds after the second link.
  await act(() => router.setParams({ row: '7' }));
  await wait(9000);
  expect(highlighted()).toEqual([7]);
  await wait(1000);
  expect(highlighted()).toEqual([]);
});

test('a row that was marked is not marked again on coming back to its screen', async () => {
  const routes = { _layout: StackLayout, index: Rows, page: View };
  await renderRouter(routes, { initialUrl: '/?row=7' });
  expect(highlighted()).toEqual([7]);
  await act(() => router.push('/page'));
  await wait(60_000);
  await act(() => router.back());
  expect(highlighted()).toEqual([]);
});

// Zero and text that is no number both become a null id, so the hook returns early and leaves the
// parameter on the route.
test.each(['0', 'set'])('row=%s marks nothing', async (row) => {
  const view = await renderRouter({ index: Rows }, { initialUrl: `/?row=${row}` });
  expect(highlighted()).toEqual([]);
  expect(view.getSearchParams()).toEqual({ row });
});

test('a row scrolls into view once for each activation, as soon as it can', async () => {
  jest.useFakeTimers();
  jest
    .mocked(View.prototype.measureLayout)
    .mockImplementation((_: unknown, report: (left: number, top: number) => void) =>
      report(0, 300),
    );
  const scrollTo = jest.fn();
  const scrollRef = { current: null as never };
  const row = (actiu: boolean) => (
    <FilaRessaltada actiu={actiu} scrollRef={scrollRef} interiorRef={{ current: {} as never }}>
      <View />
    </FilaRessaltada>
  );
  await render(row(true));
  // The zero-delay attempt finds no scroll view and gives up without counting as done, so a later
  // layout event can still scroll.
  await wait(0);

  scrollRef.current = { scrollTo } as never;
  await fireEvent(screen.getByTestId('row-highlight'), 'layout');
  await fireEvent(screen.getByTestId('row-highlight'), 'layout');
  // The row lies at 300 and 16 is kept free above it, hence 284. The second layout event adds no
  // call.
  expect(scrollTo.mock.calls).toEqual([[{ y: 284, animated: true }]]);

  await screen.rerender(row(false));
  await screen.rerender(row(true));
  await wait(0);
  expect(scrollTo).toHaveBeenCalledTimes(2);
});
