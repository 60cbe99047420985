/*
 * Stands in for the file system with the `device.files` map and the `device.savedFiles` list,
 * which tests can fill and inspect. Downloads and unpacked assets put entries in the map; reads,
 * size queries and multipart uploads look them up there by address. Files created in the chosen
 * folder go to the list instead. `resetDevice` replaces both collections, so they are reached
 * through `device` at each use and never kept in a variable here.
 */
import { device } from './device';

const CHOSEN_FOLDER = 'content://downloads';

let isChoosingFolder = false;

function fileAt(uri: string) {
  const file = device.files.get(uri);
  if (!file) throw new Error(`No file at ${uri}`);
  return file;
}

type DownloadOptions = { headers?: Record<string, string> };

/** The file exists from the answer's first byte, and a failure leaves it behind. */
async function download(url: string, uri: string, { headers }: DownloadOptions) {
  // A connection that fails here leaves no entry, and that absence is how `downloadAsync` knows to
  // reject instead of staying pending.
  const response = await fetch(url, { headers });
  device.files.set(uri, { content: Buffer.alloc(0), size: 0 });
  const content = Buffer.from(await response.arrayBuffer());
  // The status is not checked: the body of a 404 is stored like any other, and the caller learns
  // of it from the returned `status`.
  device.files.set(uri, { content, size: content.length });
  return { uri, status: response.status };
}

export const fileSystem = {
  cacheDirectory: 'file:///cache/',
  // On Android a failure in mid-body is only logged, and this promise stays pending.
  downloadAsync: (url: string, uri: string, options: DownloadOptions) =>
    download(url, uri, options).catch((error: unknown) =>
      device.files.has(uri) ? new Promise(() => {}) : Promise.reject(error),
    ),
  // Unlike the plain `downloadAsync`, this one also rejects when the body fails midway, with the
  // partial entry still in place.
  createDownloadResumable: (url: string, uri: string, options: DownloadOptions) => ({
    downloadAsync: () => download(url, uri, options),
    cancelAsync: async () => {},
  }),
  deleteAsync: async (uri: string) => void device.files.delete(uri),
  // `size` is undefined for a missing file, and also for an entry stored without one, as
  // `unpackAsset` does.
  getInfoAsync: async (uri: string) => ({
    exists: device.files.has(uri),
    size: device.files.get(uri)?.size,
  }),
  readAsStringAsync: async (uri: string, { encoding }: { encoding: BufferEncoding }) =>
    fileAt(uri).content.toString(encoding),
  StorageAccessFramework: {
    async requestDirectoryPermissionsAsync() {
      if (isChoosingFolder) throw new Error('You have an unfinished permission request.');
      isChoosingFolder = true;
      // Giving up one turn keeps the flag raised long enough for a second, overlapping request to
      // throw.
      await Promise.resolve();
      isChoosingFolder = false;
      return { granted: device.choosesFolder, directoryUri: CHOSEN_FOLDER };
    },
  },
};

/** A folder that the user has chosen. */
export class Directory {
  constructor(private readonly uri: string) {}

  createFile(name: string, type: string) {
    if (this.uri !== CHOSEN_FOLDER) throw new Error(`No folder at ${this.uri}`);
    const file = { name, type, content: Buffer.alloc(0) };
    device.savedFiles.push(file);
    return {
      async write(content: string, { encoding }: { encoding: BufferEncoding }) {
        // Changes the object already in `device.savedFiles`, so a file that was created but never
        // written shows there with empty content.
        file.content = Buffer.from(content, encoding);
      },
    };
  }
}

/** An asset unpacked into the cache, holding its own name. */
export function unpackAsset(name: string) {
  const localUri = `file:///assets/${name}`;
  device.files.set(localUri, { content: Buffer.from(name) });
  return { localUri };
}

/** Android's network layer reads a `{ uri, name, type }` part from the disk; Node's would send "[object Object]". */
export function letFormsCarryLocalFiles() {
  // Taken before the replacement, which calls it for the real work; looking it up later would find
  // the replacement and recurse without end.
  const { append } = FormData.prototype;
  FormData.prototype.append = function (
    this: FormData,
    part: string,
    value: unknown,
    ...rest: unknown[]
  ) {
    if (typeof value !== 'object' || value === null || !('uri' in value)) {
      return Reflect.apply(append, this, [part, value, ...rest]);
    }
    const { uri, name, type } = value as { uri: string; name: string; type: string };
    // An address with no entry yields an empty file, not an error.
    const content = new Uint8Array(device.files.get(uri)?.content ?? []);
    return Reflect.apply(append, this, [part, new File([content], name, { type }), name]);
  };
}
