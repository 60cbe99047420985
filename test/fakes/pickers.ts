/*
 * Plays the camera, the photo library, the document picker and the date dialog from what a test
 * has queued on `device`. Each launch is recorded and uses up one entry of `device.picks`; picked
 * files are stored in `device.files`, where the fake file system finds them by `uri`. The date
 * dialog only parks its callbacks, and `device.pickDate` calls them later.
 */
import { device, type FakeFile } from './device';

type Options = Record<string, unknown>;

function store(file: FakeFile, usual: { name: string; type: string }) {
  // The defaults replace only an omitted detail. An explicit `null` name stays null in the result,
  // though the address still uses the usual name.
  const { name = usual.name, type = usual.type } = file;
  // The count of stored files keeps addresses apart when the same name is picked twice.
  const uri = file.uri ?? `file:///picked/${device.files.size}/${name ?? usual.name}`;
  const content = Buffer.from(file.content ?? 'picked file');
  // With no content and no size the result is 11, the length of "picked file"; a given number wins
  // over the length, and `null` becomes undefined.
  const size = file.size === null ? undefined : (file.size ?? content.length);
  device.files.set(uri, { content, size });
  return { uri, name, fileName: name, mimeType: type ?? undefined, size, fileSize: size };
}

async function open(picker: 'camera' | 'library' | 'documents', options: Options) {
  device.pickersOpened.push({ picker, options });
  const answer = device.picks.shift();
  if (!answer) return { canceled: true, assets: null };
  if (answer instanceof Error) throw answer;
  const usual =
    picker === 'documents'
      ? { name: 'document.pdf', type: 'application/pdf' }
      : { name: 'foto.jpg', type: 'image/jpeg' };
  // Flattening lets one queued answer be a single file or an array for a multiple choice.
  return { canceled: false, assets: [answer].flat().map((file) => store(file, usual)) };
}

export const imagePicker = {
  requestCameraPermissionsAsync: async () => ({ granted: device.permissions.camera === 'granted' }),
  requestMediaLibraryPermissionsAsync: async () => ({
    granted: device.permissions.library === 'granted',
  }),
  launchCameraAsync: (options: Options) => open('camera', options),
  launchImageLibraryAsync: (options: Options) => open('library', options),
};

export const documentPicker = {
  getDocumentAsync: (options: Options) => open('documents', options),
};

export const datePicker = {
  DateTimePickerAndroid: {
    open: (picker: typeof device.datePicker) => void (device.datePicker = picker),
    dismiss: async () => void (device.datePicker = null),
  },
};
