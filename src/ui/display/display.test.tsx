/*
 * Checks what the small display parts show or announce: the initials of an avatar, the badge and
 * role of a row, and the value of a progress bar.
 */
import { render, screen } from '@testing-library/react-native';

import { configureAuthImage } from '../pictures/authImageSource';
import { Avatar, PlayerAvatar } from './Avatar';
import { NavRow } from './NavRow';
import { ProgressBar } from './ProgressBar';

// Set once before any avatar renders, so that a path such as `/photo` can become a full address.
beforeAll(() => {
  configureAuthImage({
    getToken: () => 'token',
    resolveUrl: (path) => (path ? `https://api.example.com${path}` : null),
  });
});

// Two words at most count, in capitals: "Àlex puig Serra" gives ÀP. A child takes one letter from
// each name field, so "Joan Pau" with "vidal" gives JV and not JP.
test.each([
  ['a long name', <Avatar key="long" name="Àlex puig Serra" testID="avatar" />, 'ÀP'],
  ['one word', <Avatar key="word" name="núria" testID="avatar" />, 'N'],
  ['no name', <Avatar key="none" name={null} testID="avatar" />, ''],
  ['a photo', <Avatar key="photo" name="Àlex Puig" src="/photo" testID="avatar" />, ''],
  [
    'a child',
    <PlayerAvatar key="child" firstName="Joan Pau" lastName="vidal" testID="avatar" />,
    'JV',
  ],
  [
    "a child's photo",
    <PlayerAvatar key="file" firstName="Joan" photoUrl="/photo" testID="avatar" />,
    '',
  ],
])('the initials of an avatar with %s', async (_name, avatar, initials) => {
  await render(avatar);
  expect(screen.getByTestId('avatar')).toHaveTextContent(initials);
});

test('a row shows a badge of 0, and is a button only when it has an action', async () => {
  await render(<NavRow label="Pendents" badge={0} />);
  expect(screen.getByText('0')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();

  await screen.rerender(<NavRow label="Pendents" onPress={jest.fn()} />);
  expect(screen.getByRole('button', { name: /Pendents/ })).toBeOnTheScreen();
});

// `clampPct` turns NaN into 0 through `pct || 0`, and cuts 130 to 100.
test.each([
  [Number.NaN, 0],
  [130, 100],
])('a progress of %d per cent fills %d', async (pct, now) => {
  await render(<ProgressBar pct={pct} />);
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now });
});
