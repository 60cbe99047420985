import { fireEvent, render, screen } from '@testing-library/react-native';
import { HeaderHeightContext } from 'expo-router/react-navigation';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Text } from '../primitives/Text';
import { Screen } from './Screen';
import { ScreenHeader } from './ScreenHeader';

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
  const subscription = (loading: boolean) => (
    <Screen title="Subscripció" onBack={onBack} loading={loading} footer={<Text>Pagar</Text>}>
      <Text>45,00 €</Text>
    </Screen>
  );

  await render(subscription(true));
  await fireEvent.press(screen.getByLabelText('Enrere'));
  expect(onBack.mock.calls).toEqual([[]]);
  expect(screen.queryAllByText(/Pagar|45,00/)).toHaveLength(0);

  await screen.rerender(subscription(false));
  expect(screen.queryAllByText(/Pagar|45,00/)).toHaveLength(2);
  expect(screen.queryByRole('progressbar')).toBeNull();
});
