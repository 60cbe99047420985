/*
 * Tests the form controls through what a user sees, presses or hears. The cases turn on who owns
 * the state: `Input` keeps its own copy of the text, while the toggle row and the segmented
 * control show only what their caller passes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { ErrorLine } from './ErrorLine';
import { Field } from './Field';
import { Input } from './Input';
import { SegmentedControl } from './SegmentedControl';
import { ToggleRow } from './ToggleRow';

const field = () => screen.getByTestId('field');

describe('Input', () => {
  test('keeps what was typed until its caller gives another value', async () => {
    await render(<Input testID="field" />);
    await fireEvent.changeText(field(), 'Mar');
    // A missing `value` counts as empty text, so going from none to '' is no change by the caller,
    // and the typed text stays.
    await screen.rerender(<Input testID="field" value="" />);
    expect(field()).toHaveDisplayValue('Mar');

    await screen.rerender(<Input testID="field" value="Martina" />);
    expect(field()).toHaveDisplayValue('Martina');

    // Here the caller's text does change, from "Martina" to empty, so the field is cleared.
    await screen.rerender(<Input testID="field" />);
    expect(field()).toHaveDisplayValue('');
  });

  test("shows its caller's correction of a keystroke, and is named by its field", async () => {
    // The caller's state starts as ''. Typing "ab1" shows at once, then the caller hands back
    // "AB1", which differs from the last given '' and replaces the text.
    function JoinCode() {
      const [code, setCode] = useState('');
      return (
        <Field label="Codi">
          <Input value={code} onChangeText={(text) => setCode(text.toUpperCase())} />
        </Field>
      );
    }
    await render(<JoinCode />);
    await fireEvent.changeText(screen.getByLabelText('Codi'), 'ab1');
    expect(screen.getByLabelText('Codi')).toHaveDisplayValue('AB1');
  });
});

test('an error is read out as it appears', async () => {
  await render(<ErrorLine>El codi no és correcte.</ErrorLine>);
  expect(screen.getByRole('alert')).toHaveProp('accessibilityLiveRegion', 'assertive');
});

test('a toggle row asks for the opposite value and holds no state', async () => {
  const onChange = jest.fn();
  await render(<ToggleRow label="Recordatori" value onChange={onChange} />);
  await fireEvent.press(screen.getByText('Recordatori'));
  // `value` is true, so the one press must report false. The mock never passes a new value back,
  // which is why the switch is still checked afterwards.
  expect(onChange.mock.calls).toEqual([[false]]);
  expect(screen.getByRole('switch')).toBeChecked();
});

// Three and four options stand on either side of the limit for equal cells, so both the plain row
// and the scrolling one are covered.
test.each([3, 4])(
  'a segmented control of %i options reports every press, also on the chosen one',
  async (count) => {
    const onChange = jest.fn();
    const options = Array.from({ length: count }, (_, value) => ({
      value,
      label: `Opció ${value}`,
    }));
    await render(<SegmentedControl options={options} value={0} onChange={onChange} />);

    await fireEvent.press(screen.getByTestId('segmented-0'));
    await fireEvent.press(screen.getByTestId('segmented-2'));

    // The first press is on option 0, which is already chosen. Option 0 also stays selected after
    // the press on 2, since `value` is never changed.
    expect(onChange.mock.calls).toEqual([[0], [2]]);
    expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Opció 0');
  },
);
