/*
 * Checks the room above a header, what a `Screen` shows while it loads, and how long query data
 * outlives a screen that is hidden or closed. The header test feeds the two contexts that
 * `useTopPadding` reads. The other two rerender one tree under the same `QueryClient`, so cache
 * and mounted state carry over and their steps depend on their order.
 */
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { HeaderHeightContext } from 'expo-router/react-navigation';
import { Activity } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Text } from '../primitives/Text';
import { Screen } from './Screen';
import { ScreenHeader } from './ScreenHeader';

// The last column follows from `useTopPadding`: max(24, 12) + 8 = 32, then max(0, 12) + 8 = 20,
// and a plain 12 once a navigator's header has a height.
test.each([
  { top: 24, navigatorHeader: 0, paddingTop: 32 },
  { top: 0, navigatorHeader: 0, paddingTop: 20 },
  { top: 24, navigatorHeader: 80, paddingTop: 12 },
])('a header clears the status bar only once: %j', async ({ top, navigatorHeader, paddingTop }) => {
  await render(
    <SafeAreaInsetsContext value={{ top, right: 0, bottom: 0, left: 0 }}>
      <HeaderHeightContext value={navigatorHeader}>
        <ScreenHeader title="Compte" testID="header" />
      </HeaderHeightContext>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getByTestId('header')).toHaveStyle({ paddingTop });
});

test('a loading screen offers the way back, but neither its body nor its footer', async () => {
  const onBack = jest.fn();
  const queryClient = new QueryClient();
  const subscription = (loading: boolean) => (
    <QueryClientProvider client={queryClient}>
      <Screen title="Subscripció" onBack={onBack} loading={loading} footer={<Text>Pagar</Text>}>
        <Text>45,00 €</Text>
      </Screen>
    </QueryClientProvider>
  );

  await render(subscription(true));
  await fireEvent.press(screen.getByLabelText('Enrere'));
  expect(onBack.mock.calls).toEqual([[]]);
  // One pattern matches both the footer and the body, so none here and two after loading settle
  // both at once.
  expect(screen.queryAllByText(/Pagar|45,00/)).toHaveLength(0);

  await screen.rerender(subscription(false));
  expect(screen.queryAllByText(/Pagar|45,00/)).toHaveLength(2);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('what a screen showed stays in the cache while it is out of view, but not once it has closed', async () => {
  jest.useFakeTimers();
  const queryClient = new QueryClient();
  function Payments() {
    useQuery({ queryKey: ['payments'], queryFn: async () => 'paid' });
    return null;
  }
  // Hiding the `Activity` cleans up layout effects but keeps the screen mounted; `isOpen` false
  // really unmounts it.
  const payments = (isInView: boolean, isOpen = true) => (
    <QueryClientProvider client={queryClient}>
      <Activity mode={isInView ? 'visible' : 'hidden'}>
        {isOpen ? (
          <Screen>
            <Payments />
          </Screen>
        ) : null}
      </Activity>
    </QueryClientProvider>
  );
  // Six minutes outlast the five for which unused query data is kept by default.
  const afterSixMinutes = async () => {
    await act(() => jest.advanceTimersByTimeAsync(360_000));
    return queryClient.getQueryData(['payments']);
  };

  await render(payments(true));
  await screen.rerender(payments(false));
  expect(await afterSixMinutes()).toBe('paid');
  // Closing while hidden must release the observers that hiding added, or the data would never
  // expire.
  await screen.rerender(payments(false, false));
  expect(await afterSixMinutes()).toBeUndefined();

  await screen.rerender(payments(true));
  expect(await afterSixMinutes()).toBe('paid');
  await screen.rerender(payments(true, false));
  expect(await afterSixMinutes()).toBeUndefined();
});
