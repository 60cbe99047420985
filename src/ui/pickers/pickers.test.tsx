/*
 * Drives the select and the switch by test ID through `renderKit`. The select's tests follow its
 * sheet through opening, dismissal, choice and double taps, and the switch's test compares enabled
 * with disabled.
 */
import { renderKit } from '@test/renderKit';

import { CrossPlatformSelect, SwitchSegur } from '..';

test('a select matches its value exactly, reports a choice and ignores a dismissal', async () => {
  const onValueChange = jest.fn();
  const user = await renderKit(
    <CrossPlatformSelect<string | number>
      testID="level"
      value={3}
      options={[{ value: '3', label: 'Aleví' }]}
      placeholder="Tria"
      onValueChange={onValueChange}
    />,
  );
  // The value is the number 3 and the option's is the string '3', so the placeholder shows instead
  // of "Aleví".
  expect(user.texts('level')).toEqual(['Tria']);

  await user.press('level');
  await user.press('level-backdrop');
  await user.seesNo('level-sheet');
  await user.press('level');
  await user.press('level-option-3');
  await user.seesNo('level-sheet');
  // The sheet was opened twice, but the visit that ended on the backdrop reported nothing.
  expect(onValueChange.mock.calls).toEqual([['3']]);
});

test('a double tap opens a select without picking from it, and picks without opening it again', async () => {
  const onValueChange = jest.fn();
  const user = await renderKit(
    <CrossPlatformSelect
      testID="level"
      value={null}
      options={[{ value: '3', label: 'Aleví' }]}
      onValueChange={onValueChange}
    />,
  );
  // Presses carry a position because the double-tap guard drops one that follows another at the
  // same spot.
  const tap = (target: string, pageY: number) =>
    user.fire(target, 'press', { nativeEvent: { pageX: 180, pageY } });

  // The first press opens the sheet. The next two land on the same spot and are dropped, so the
  // sheet neither picks nor closes.
  await tap('level', 500);
  await tap('level-option-3', 500);
  await tap('level-backdrop', 500);
  expect(onValueChange).not.toHaveBeenCalled();
  // 100 points lower, this press counts as a new one and picks. The press after it repeats the
  // spot, so the trigger does not open the sheet again.
  await tap('level-option-3', 600);
  await tap('level', 600);
  expect(onValueChange).toHaveBeenCalledTimes(1);
  await user.seesNo('level-sheet');
});

test('a select without options says so', async () => {
  const user = await renderKit(
    <CrossPlatformSelect
      testID="team"
      value={null}
      options={[]}
      placeholder="Tria"
      emptyText="Cap equip"
      onValueChange={jest.fn()}
    />,
  );
  await user.press('team');
  expect(await user.sees('team-empty')).toHaveTextContent('Cap equip');
});

// Each row holds `disabled` and the calls expected: a switch that is on asks for false, and a
// disabled one asks for nothing.
test.each([
  [false, [[false]]],
  [true, []],
])('a switch that is on, disabled %p, reports %p', async (disabled, calls) => {
  const onValueChange = jest.fn();
  const user = await renderKit(
    <SwitchSegur testID="switch" value disabled={disabled} onValueChange={onValueChange} />,
  );
  await user.press('switch');
  expect(onValueChange.mock.calls).toEqual(calls);
});
