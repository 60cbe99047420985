/*
 * Checks the ways to close a `Sheet`, its layout above the keyboard, and that each opening starts
 * with fresh content. The tests share `reasonSheet`, whose `open` state belongs to the caller, so
 * a closing gesture only reports through `onClose`. Drags and keyboard changes are simulated by
 * sending the events directly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { backOutOfOverlay } from '@test/systemBack';

import { Input } from '../forms/Input';
import { Sheet } from './Sheet';

function reasonSheet(open: boolean, onClose: () => void) {
  return (
    <Sheet open={open} onClose={onClose} title="Motiu" subtitle="Sessió de dilluns" testID="sheet">
      <Input testID="reason" />
    </Sheet>
  );
}

/**
 * Sends only the start and the release, since `useSheetDrag` decides from the difference between
 * those two in position and time. The title works as the target because the drag handlers sit on
 * the view around it.
 */
async function drag(distance: number, ms: number) {
  const title = screen.getByText('Motiu');
  await fireEvent(title, 'responderGrant', { nativeEvent: { pageY: 300, timestamp: 1000 } });
  await fireEvent(title, 'responderRelease', {
    nativeEvent: { pageY: 300 + distance, timestamp: 1000 + ms },
  });
}

// A drag must pass 110, or 32 if it ends within 200 ms. So 60 closes in 80 ms but not in 900, and
// 200 closes even when slow. Upward movement counts as 0, however fast.
test.each([
  ['the backdrop', () => fireEvent.press(screen.getByTestId('sheet-backdrop')), 1],
  ['the close button', () => fireEvent.press(screen.getByLabelText('Tancar')), 1],
  ['the system back', backOutOfOverlay, 1],
  ['a long drag', () => drag(200, 900), 1],
  ['a flick', () => drag(60, 80), 1],
  ['a short, slow drag', () => drag(60, 900), 0],
  ['a drag upwards', () => drag(-200, 80), 0],
])('closing by %s', async (_name, gesture, closings) => {
  // The mock leaves the sheet open, so a gesture that reported twice would be counted as two.
  const onClose = jest.fn();
  await render(reasonSheet(true, onClose));
  await gesture();
  expect(onClose).toHaveBeenCalledTimes(closings);
});

test('above the keyboard a sheet gives up its top gap, the navigation bar’s room and most of its heading', async () => {
  // The event changes what the sheet renders, so it is sent inside `act` to have the update
  // applied before the next check.
  const keyboard = (event: string) =>
    act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 332, height: 260 } }));
  await render(
    <SafeAreaInsetsContext value={{ top: 32, bottom: 48, left: 0, right: 0 }}>
      {reasonSheet(true, jest.fn())}
    </SafeAreaInsetsContext>,
  );

  await keyboard('keyboardDidShow');
  expect(screen.getByTestId('sheet')).toHaveStyle({ maxHeight: '100%' });
  // The 48 is the bottom inset, which is padding only while the keyboard is hidden.
  expect(screen.getByTestId('sheet')).not.toHaveStyle({ paddingBottom: 48 });
  expect(screen.getByText('Motiu')).toHaveProp('numberOfLines', 1);
  expect(screen.queryByText('Sessió de dilluns')).toBeNull();

  await keyboard('keyboardDidHide');
  // With no `height` or `maxHeight` given, the limit goes back to the default 90%.
  expect(screen.getByTestId('sheet')).toHaveStyle({ maxHeight: '90%', paddingBottom: 48 });
  expect(screen.getByText('Sessió de dilluns')).toBeTruthy();
});

test('a closed sheet draws nothing and opens afresh', async () => {
  await render(reasonSheet(true, jest.fn()));
  await fireEvent.changeText(screen.getByTestId('reason'), 'Malaltia');

  // `Sheet` returns null when closed, which unmounts the input along with its text. Hiding it
  // instead would let "Malaltia" reappear at the next opening.
  await screen.rerender(reasonSheet(false, jest.fn()));
  expect(screen.queryByTestId('sheet')).toBeNull();

  await screen.rerender(reasonSheet(true, jest.fn()));
  expect(screen.getByTestId('reason')).toHaveDisplayValue('');
});
