/*
 * Renders the primitives one at a time and checks what a user or a screen reader gets: role, name,
 * text, response to a press and final style. The tables pair props or a server value with the
 * expected result, and `%j` or `%s` puts both into the test's name.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { displayStatusOf } from '../theme/attendanceStatus';
import { T } from '../theme/palette';
import { Button } from './Button';
import { IconButton } from './IconButton';
import { SafeSpinner } from './SafeSpinner';
import { StatusPill } from './StatusPill';
import { Text } from './Text';

// The second value is the list of calls, each a list of arguments. `[[]]` is one call without
// arguments, so the press event must not leak into `onPress`; `[]` is no call at all.
test.each([
  [{}, [[]]],
  [{ disabled: true }, []],
  [{ loading: true }, []],
])(
  'a button with %j keeps its name and label, and answers a press with %j',
  async (state, calls) => {
    const onPress = jest.fn();
    await render(
      <Button {...state} onPress={onPress}>
        Pagar
      </Button>,
    );
    // The lookup by name is a check in itself: it throws if a disabled or loading button loses its
    // accessible name.
    const button = screen.getByRole('button', { name: 'Pagar' });
    expect(button).toHaveTextContent('Pagar');
    await fireEvent.press(button);
    expect(onPress.mock.calls).toEqual(calls);
  },
);

test('a plain icon button takes no taps from the button to its left', async () => {
  await render(
    <IconButton icon="edit-2" label="Edita" variant="plain" size={32} onPress={jest.fn()} />,
  );
  // With 6 above and below, a 32 point button answers over 44 points of height. The left side
  // stays at 0, where a neighbour's own area may end.
  const hitSlop = { top: 6, right: 6, bottom: 6, left: 0 };
  expect(screen.getByRole('button')).toHaveProp('hitSlop', hitSlop);
});

test('a text takes its face from its weight, and a nested one keeps the rest of its look', async () => {
  await render(
    <Text font="heading" size="$7" tone="danger" testID="outer">
      Total <Text weight={600}>45,00 €</Text>
    </Text>,
  );
  // The nested text gives only a weight, so size, line height, spacing and colour must reach it
  // through `EnclosingLook`. The outer one gives no weight: its bold comes from the heading font's
  // entry for "$7", which replaces the 400 of "body".
  const look = { fontSize: 24, lineHeight: 32, letterSpacing: -0.5, color: T.red };
  expect(screen.getByTestId('outer')).toHaveStyle({ ...look, fontFamily: 'Outfit_700Bold' });
  expect(screen.getByText('45,00 €')).toHaveStyle({ ...look, fontFamily: 'Outfit_600SemiBold' });
});

// The last three rows share one result: a status that is unknown or null must show as pending
// instead of failing.
test.each([
  ['recovery', 'Recuperació', 'rgba(199,125,255,0.14)'],
  ['per_revisar', 'Pendent', 'rgba(138,152,186,0.14)'],
  ['unheard_of', 'Pendent', 'rgba(138,152,186,0.14)'],
  [null, 'Pendent', 'rgba(138,152,186,0.14)'],
])('the server status %s shows as "%s"', async (serverStatus, label, backgroundColor) => {
  await render(<StatusPill status={displayStatusOf(serverStatus)} testID="pill" />);
  expect(screen.getByTestId('pill')).toHaveTextContent(label);
  expect(screen.getByTestId('pill')).toHaveStyle({ backgroundColor });
});

test.each([
  [{ size: '$9' }, { width: 28, borderWidth: 3, borderColor: T.tPrimary }],
  [
    { size: 10, color: '$blue' },
    { width: 10, borderWidth: 2, borderColor: T.teal },
  ],
  [
    { size: '$8', color: '' },
    { width: 56, borderWidth: 6, borderColor: T.teal },
  ],
])('a spinner with %j draws the ring %j', async (props, ring) => {
  await render(<SafeSpinner {...props} />);
  // The role sits on the wrapper, and the ring is its first child.
  expect(screen.getByRole('progressbar').children[0]).toHaveStyle(ring);
});
