/*
 * Drives the image and document pickers on a fake device. `device.picks` is a queue from which
 * each opened picker takes the next entry: an object is one file, an array is several, and an
 * error is a picker that fails. Alerts are read back from the dialog store.
 */
import { fileForm } from '@/api-client';
import { device } from '@test/fakes';

import { useAppDialogStore } from '../dialogs/appDialog.store';
import { pickDocuments, pickImages } from './pickFiles';

const MB = 1_048_576;

// Clears any dialog, so the alert a test reads is its own.
beforeEach(() => useAppDialogStore.setState({ current: null, queue: [], hosts: 1 }));

test('a double tap opens one picker, and a picker that fails does not block the next', async () => {
  // Three entries serve four calls, because the second tap returns an empty list without opening a
  // picker.
  device.picks.push({}, new Error('No app picks files'), {});
  expect((await Promise.all([pickImages(), pickImages()])).flat()).toHaveLength(1);
  // The flag that blocks a second picker is cleared in a `finally`; otherwise the next call would
  // come back empty.
  await expect(pickDocuments()).rejects.toThrow('No app picks files');
  expect(await pickDocuments()).toHaveLength(1);
});

test('images at the limit or of unknown size pass, with a name and a type to upload under', async () => {
  device.picks.push([
    { name: 'gol.png', type: 'image/png', content: 'píxels', size: 10 * MB },
    { name: null, type: null, size: null },
  ]);
  // Fallback names count positions from 0, so the second image becomes `photo-1.jpg`.
  const images = await pickImages({ multiple: true });
  expect(images).toMatchObject([
    { name: 'gol.png', type: 'image/png' },
    { name: 'photo-1.jpg', type: 'image/jpeg' },
  ]);

  const [form] = await Promise.all(images.map((image) => fileForm('photo', image)));
  expect(await new Response(form).text()).toMatch(
    /filename="gol.png"\r\nContent-Type: image\/png\r\n\r\npíxels/,
  );
});

// Below quality 1 the photo comes out as a JPEG, so its extension and type must change together.
test.each([
  [0.8, { name: 'gol.jpg', type: 'image/jpeg' }],
  [1, { name: 'gol.heic', type: 'image/heic' }],
])('a HEIC photo picked at quality %p is labelled as what it then is', async (quality, label) => {
  device.picks.push({ name: 'gol.heic', type: 'image/heic' });
  expect(await pickImages({ quality })).toMatchObject([label]);
});

test('the first file over the limit drops the whole pick, and the alert gives its size', async () => {
  // Against a limit of 3 MB the second file is the first to fail, so the alert says 4.2 MB
  // although the third is larger.
  device.picks.push([{ size: MB }, { size: 4.21 * MB }, { size: 9 * MB }]);
  expect(await pickDocuments({ multiple: true, limit: 'justification' })).toEqual([]);
  expect(useAppDialogStore.getState().current).toMatchObject({
    title: 'El fitxer és massa gran',
    message: expect.stringContaining('El justificant fa 4.2 MB i el màxim són 3 MB.'),
  });
});

test('a denied permission opens no picker', async () => {
  device.permissions.library = 'denied';
  const onDenied = jest.fn();
  expect(await pickImages({ onDenied })).toEqual([]);
  expect(onDenied).toHaveBeenCalledTimes(1);
  expect(device.pickersOpened).toEqual([]);
});

test('a camera that fails gives way to the library, with the same crop', async () => {
  // The camera takes the error and the library takes the photo. `chooseImages` calls itself with
  // only `camera` changed, so the square crop carries over.
  device.picks.push(new Error('No camera'), { name: 'retrat.jpg' });
  expect(await pickImages({ camera: true, square: true })).toMatchObject([{ name: 'retrat.jpg' }]);
  expect(device.pickersOpened).toMatchObject([
    { picker: 'camera' },
    { picker: 'library', options: { quality: 0.8, allowsEditing: true, aspect: [1, 1] } },
  ]);
});
