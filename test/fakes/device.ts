/** A file that the user picks. Sizes are in bytes; `null` is a detail that the picker does not give. */
export type FakeFile = {
  name?: string | null;
  type?: string | null;
  content?: string | Uint8Array;
  /** What both the picker and the file system report, in place of the length of `content`. */
  size?: number | null;
  uri?: string;
};

type Permission = 'granted' | 'denied';

type AppState = 'active' | 'background';

function freshDevice() {
  return {
    appState: 'active' as AppState,

    // What a test sets before it acts.
    secureStorage: new Map<string, string>(),
    locales: [{ languageTag: 'ca-ES', languageCode: 'ca' }],
    biometrics: { hardware: false, enrolled: false, accepts: true },
    /** How the user answers when asked. */
    permissions: { camera: 'granted', library: 'granted', notifications: 'granted' } as Record<
      'camera' | 'library' | 'notifications',
      Permission
    >,
    /** One answer for each picker that opens, in order. With none left, the user cancels. */
    picks: [] as (FakeFile | FakeFile[] | Error)[],
    choosesFolder: true,
    opensUrls: true,
    /** The data of the notification whose tap opened the app. */
    launchNotification: null as Record<string, unknown> | null,
    updates: { channel: null as string | null, isEmbeddedLaunch: true },

    // What the app did.
    biometricPrompts: [] as string[],
    pickersOpened: [] as {
      picker: 'camera' | 'library' | 'documents';
      options: Record<string, unknown>;
    }[],
    notificationChannels: [] as Record<string, unknown>[],
    hasLeftApp: false,
    openedUrls: [] as string[],
    sharedTexts: [] as string[],
    savedFiles: [] as { name: string; type: string; content: Buffer }[],
    /** The app's own files, by address. */
    files: new Map<string, { content: Buffer; size?: number }>(),
    /** The addresses that picture views asked the network for, as a server sees them. */
    picturesFetched: [] as string[],
    /** The pictures in memory, each with the number of views that show it. */
    picturesInMemory: new Map<string, number>(),
    pictureCachesCleared: [] as ('memory' | 'disk')[],
    /** What the app posted into its web views. */
    webViewMessages: [] as string[],
    /** The date dialog, while it is open. */
    datePicker: null as {
      value: Date;
      onValueChange: (event: object, date: Date) => void;
      onDismiss: () => void;
    } | null,
  };
}

function createEvent<Value>() {
  const listeners = new Set<(value: Value) => unknown>();
  return {
    listeners,
    listen(listener: (value: Value) => unknown) {
      listeners.add(listener);
      return { remove: () => void listeners.delete(listener) };
    },
  };
}

export const events = {
  appState: createEvent<string>(),
  network: createEvent<{ isConnected: boolean }>(),
  back: createEvent<void>(),
  notificationTapped: createEvent<object>(),
  notificationReceived: createEvent<object>(),
};

let notificationsSent = 0;
let launchIdentifier = '';

function newIdentifier() {
  notificationsSent += 1;
  return `notification-${notificationsSent}`;
}

function notificationWith(data: Record<string, unknown>, identifier = newIdentifier()) {
  return { request: { identifier, content: { data } } };
}

/** The same tap however often it is asked for, until the next test. */
export function launchResponse() {
  const data = device.launchNotification;
  return data && { notification: notificationWith(data, launchIdentifier) };
}

// Loaded late: importing the testing library registers hooks, which must not happen inside a mock's factory.
async function act(action: () => unknown): Promise<void> {
  await jest.requireActual('@testing-library/react-native').act(async () => action());
}

function emit<Value>({ listeners }: ReturnType<typeof createEvent<Value>>, value: Value) {
  return act(() => Array.from(listeners).forEach((listener) => listener(value)));
}

/** The phone that the app runs on in a test: set its state, make things happen, see what the app did. */
export const device = {
  ...freshDevice(),
  setAppState(state: AppState) {
    device.appState = state;
    return emit(events.appState, state);
  },
  setOnline: (isConnected: boolean) => emit(events.network, { isConnected }),
  receiveNotification: (data: Record<string, unknown>) =>
    emit(events.notificationReceived, notificationWith(data)),
  tapNotification: (data: Record<string, unknown>) =>
    emit(events.notificationTapped, { notification: notificationWith(data) }),
  /** As on Android, the newest handler is asked first. A modal takes the press by `requestClose` instead. */
  pressBack: () => act(() => [...events.back.listeners].reverse().some((handler) => handler())),
  /** Answers the open date dialog with a YYYY-MM-DD day, or dismisses it. */
  async pickDate(day: string | null) {
    const picker = device.datePicker;
    if (!picker) throw new Error('No date picker is open');
    device.datePicker = null;
    await act(() =>
      day ? picker.onValueChange({}, new Date(`${day}T00:00:00`)) : picker.onDismiss(),
    );
  },
};

export function resetDevice() {
  Object.assign(device, freshDevice());
  launchIdentifier = newIdentifier();
}
