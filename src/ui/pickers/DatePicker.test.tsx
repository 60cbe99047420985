/*
 * Tests the date field against a fake native picker: a press on the field mounts it, and
 * `device.pickDate` answers it with a day or, given null, with a dismissal.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { device } from '@test/fakes';

import { DatePicker } from './DatePicker';

test('the picker starts at the value and hands back the local day', async () => {
  const onChange = jest.fn();
  await render(<DatePicker value="2015-03-04" onChange={onChange} />);
  await fireEvent.press(screen.getByText('04/03/2015'));
  // `Date` counts months from zero, so 2 is March.
  expect(device.datePicker?.value).toEqual(new Date(2015, 2, 4));

  await device.pickDate('2016-01-01');
  expect(onChange.mock.calls).toEqual([['2016-01-01']]);
});

test('a dismissal changes nothing, and the field then opens and closes the picker again', async () => {
  const onChange = jest.fn();
  const pressField = () => fireEvent.press(screen.getByText('DD/MM/AAAA'));
  await render(<DatePicker value="" onChange={onChange} />);
  await pressField();
  await device.pickDate(null);

  // Had the dismissal left the field open, this press would close the picker instead of opening
  // it.
  await pressField();
  expect(device.datePicker).not.toBeNull();
  await pressField();
  expect(device.datePicker).toBeNull();
  expect(onChange).not.toHaveBeenCalled();
});
