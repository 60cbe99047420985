import { fireEvent, render, screen } from '@testing-library/react-native';

import { backOutOfOverlay } from '@test/systemBack';

import { Input } from '../forms/Input';
import { Sheet } from './Sheet';

function reasonSheet(open: boolean, onClose: () => void) {
  return (
    <Sheet open={open} onClose={onClose} title="Motiu" testID="sheet">
      <Input testID="reason" />
    </Sheet>
  );
}

async function drag(distance: number, ms: number) {
  const title = screen.getByText('Motiu');
  await fireEvent(title, 'responderGrant', { nativeEvent: { pageY: 300, timestamp: 1000 } });
  await fireEvent(title, 'responderRelease', {
    nativeEvent: { pageY: 300 + distance, timestamp: 1000 + ms },
  });
}

test.each([
  ['the backdrop', () => fireEvent.press(screen.getByTestId('sheet-backdrop')), 1],
  ['the close button', () => fireEvent.press(screen.getByLabelText('Tancar')), 1],
  ['the system back', backOutOfOverlay, 1],
  ['a long drag', () => drag(200, 900), 1],
  ['a flick', () => drag(60, 80), 1],
  ['a short, slow drag', () => drag(60, 900), 0],
  ['a drag upwards', () => drag(-200, 80), 0],
])('closing by %s', async (_name, gesture, closings) => {
  const onClose = jest.fn();
  await render(reasonSheet(true, onClose));
  await gesture();
  expect(onClose).toHaveBeenCalledTimes(closings);
});

test('a closed sheet draws nothing and opens afresh', async () => {
  await render(reasonSheet(true, jest.fn()));
  await fireEvent.changeText(screen.getByTestId('reason'), 'Malaltia');

  await screen.rerender(reasonSheet(false, jest.fn()));
  expect(screen.queryByTestId('sheet')).toBeNull();

  await screen.rerender(reasonSheet(true, jest.fn()));
  expect(screen.getByTestId('reason')).toHaveDisplayValue('');
});
