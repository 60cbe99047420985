import 'expo-router/testing-library';

type Listener = (event: { url: string }) => unknown;

const listeners = new Set<Listener>();

// The router's test set-up replaces the module with one that never reports a link.
jest.requireMock('expo-linking').addEventListener = (_: 'url', listener: Listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
};

/** Hands a link to the running app as the system does, which is not how the app's own links travel. */
export function deliverLink(url: string): void {
  for (const listener of listeners) void listener({ url });
}
