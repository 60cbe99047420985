/*
 * Renders the composites through the kit's index and checks what they report when pressed and
 * which texts they draw. The callbacks are mocks that never feed a new value back, so a second
 * press starts from the same props as the first.
 */
import { renderKit } from '@test/renderKit';

import { ChipChoice, ChipMultiChoice, ListCard, Notice, ValueRow } from '..';

const DAYS = [
  { value: 0, label: 'Dg' },
  { value: 1, label: 'Dl' },
];

test('pressing the chosen chip clears an optional choice', async () => {
  const onChange = jest.fn();
  const onClear = jest.fn();
  const user = await renderKit(
    <ChipChoice
      options={DAYS}
      value={0}
      onChange={onChange}
      onClear={onClear}
      testIDPrefix="day"
    />,
  );
  // Chip 0 is the chosen one and is cleared; chip 1 is not, so it is reported as a change.
  await user.press('day-0');
  await user.press('day-1');
  expect(onClear).toHaveBeenCalledTimes(1);
  expect(onChange.mock.calls).toEqual([[1]]);
});

test('a multiple choice adds and removes values', async () => {
  const onChange = jest.fn();
  const user = await renderKit(<ChipMultiChoice options={DAYS} values={[1]} onChange={onChange} />);
  await user.press('Dg');
  await user.press('Dl');
  // Both presses start from [1]: adding 0 gives [1, 0], and removing 1 gives [].
  expect(onChange.mock.calls).toEqual([[[1, 0]], [[]]]);
});

test('a value of 0 is shown, a missing one is a dash, and a card without rows says so', async () => {
  const user = await renderKit(
    <>
      <ListCard emptyText="Buit">
        <ValueRow label="Saldo" value={0} />
        <ValueRow label="Telèfon" value="" />
      </ListCard>
      <ListCard emptyText="Cap pagament">{false}</ListCard>
    </>,
  );
  // `ValueRow` compares with null, undefined and "", so 0 is not taken for missing; `ListCard`
  // drops the `false` child and is left without rows.
  expect(user.texts()).toEqual(['Saldo', '0', 'Telèfon', '—', 'Cap pagament']);
});

test('a failure is in a box of its own, without which Android would not read it out', async () => {
  const user = await renderKit(<Notice tone="danger" text="No s'ha desat" />);
  const { parent } = await user.sees("No s'ha desat");
  expect(parent?.props).toMatchObject({ 'aria-live': 'polite', collapsable: false });
});
