/*
 * Checks how text and rows respond to the system's text scale and the window's width. `renderAt`
 * puts an element under `TextScaleProvider` and then changes the fake window; `drawn` works out
 * the size that results. The first table covers the growth of text and its limits, the second the
 * wrapping of rows.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { setWindow } from '@test/fakes/reactNative';

import { Button } from './Button';
import { Column, Row } from './layout';
import { Text } from './Text';
import { FixedRoom, TextScaleProvider } from './textScale';

/**
 * A width of 360 is the narrowest that does not count as narrow, since the provider tests for less
 * than 360.
 */
const ORDINARY = { fontScale: 1, width: 360 };

/** The setting changes once the element is on screen, as it can on a phone. */
async function renderAt(fontScale: number, element: ReactElement, width = ORDINARY.width) {
  await render(<TextScaleProvider>{element}</TextScaleProvider>);
  await act(() => setWindow({ fontScale, width }));
}

// The fake window outlives a test, so without this the next one would start at the last scale.
afterEach(() => act(() => setWindow(ORDINARY)));

/** What Android draws: the system's scale applies to the font size and the line height alike. */
function drawn(fontScale: number) {
  const { style, allowFontScaling, numberOfLines } = screen.getByText('Pau').props;
  const { fontSize, lineHeight } = StyleSheet.flatten(style);
  // A held text turns the system's scaling off and carries sizes already multiplied, so scaling it
  // again here would count the growth twice.
  const scale = allowFontScaling ? fontScale : 1;
  return [Math.round(fontSize * scale), Math.round(lineHeight * scale), numberOfLines];
}

const name = <Text numberOfLines={1}>Pau</Text>;
const inFixedRoom = <FixedRoom>{name}</FixedRoom>;

// Body text is 14 on 20. In a fixed room it stops at 1.3, so a scale of 2 gives 18.2 on 26, drawn
// as 18 on 26, still on one line. At 0.85 nothing is held and the system shrinks it to 12 on 17.
// The name inside the title inherits both its look and its limit: 28 * 1.3 = 36.4 and 32 * 1.3 =
// 41.6.
test.each([
  ['body text', 1, [14, 20, 1], name],
  ['body text', 2, [28, 40, 2], name],
  ['a text in a fixed room', 0.85, [12, 17, 1], inFixedRoom],
  ['a text in a fixed room', 1.15, [16, 23, 1], inFixedRoom],
  ['a text in a fixed room', 2, [18, 26, 1], inFixedRoom],
  [
    'a text inside a large title',
    2,
    [36, 42, 1],
    <Text key="title" variant="display">
      Hola, {name}
    </Text>,
  ],
  [
    'a text with its own line height',
    2,
    [21, 45, undefined],
    <Text key="tall" maxScale={1.5} style={{ lineHeight: 30 }}>
      Pau
    </Text>,
  ],
  [
    'initials in a fixed room',
    2,
    [14, 20, undefined],
    <FixedRoom key="initials">
      <Text allowFontScaling={false}>Pau</Text>
    </FixedRoom>,
  ],
])(
  '%s at a system scale of %d has the size, line height and lines %j',
  async (_, fontScale, expected, element) => {
    await renderAt(fontScale, element);
    expect(drawn(fontScale)).toEqual(expected);
  },
);

// Plain `true` waits for a scale of 1.4 and ignores the width, hence no wrap at 1.3 in 320 points.
// "early" wraps at any scale above 1, or below 360 points.
test.each([
  [true, 1.3, 320, false],
  [true, 1.5, 360, true],
  ['early', 1, 360, false],
  ['early', 1, 320, true],
  ['early', 1.15, 360, true],
  [false, 2, 320, false],
] as const)(
  'a row with reflow=%s at a scale of %d in %d points wraps: %s',
  async (reflow, fontScale, width, wraps) => {
    await renderAt(
      fontScale,
      <Row reflow={reflow} testID="row">
        <Column>
          <Text flex>Pau</Text>
        </Column>
        <Button flex>Pagar</Button>
      </Row>,
      width,
    );
    const styleOf = ({ props }: ReturnType<typeof screen.getByTestId>) =>
      StyleSheet.flatten(props.style);
    expect(styleOf(screen.getByTestId('row')).flexWrap).toBe(wraps ? 'wrap' : undefined);
    // With an equal share the button would be squeezed and never wrap.
    expect(styleOf(screen.getByRole('button')).flex).toBe(wraps ? undefined : 1);
    // The column does not reflow itself, so it resets the context and its text keeps an equal
    // share even when the row around it wraps.
    expect(screen.getByText('Pau')).toHaveStyle({ flex: 1 });
  },
);
