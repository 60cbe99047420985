/*
 * Mounts a stack inside a tab and checks that focusing a screen that calls the hook hides the
 * tab's header, and that leaving the screen brings it back.
 */
import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';

import { useHideParentTabHeader } from './useHideParentTabHeader';

function ScreenWithOwnHeader() {
  useHideParentTabHeader();
  return null;
}

test("the tab's header makes way while the screen is focused", async () => {
  await renderRouter(
    {
      _layout: () => (
        <Tabs screenOptions={{ headerTitle: 'Capçalera' }}>
          <Tabs.Screen name="tab" />
        </Tabs>
      ),
      'tab/_layout': () => <Stack />,
      'tab/index': () => null,
      'tab/detail': ScreenWithOwnHeader,
    },
    { initialUrl: '/tab' },
  );
  await act(() => router.push('/tab/detail'));
  expect(screen.queryByText('Capçalera')).toBeNull();

  // Going back takes the focus away, which runs the effect's cleanup and sets headerShown to true.
  await act(() => router.back());
  expect(screen.getByText('Capçalera')).toBeOnTheScreen();
});
