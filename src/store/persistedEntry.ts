import { secureStorage } from '@/platform/secureStorage';

/** The waits before each try of a verified write. */
const TRY_DELAYS_MS = [0, 300, 1000];

export type FailedWrite = { clau: string; bytes: number; error: string };

export type PersistedEntry<State> = {
  /** Null when nothing is stored. Rejects when the storage fails or the text is unreadable. */
  read: () => Promise<Partial<State> | null>;
  /** Tries once; a failure is dropped, since the next change writes the entry again. */
  write: (state: State) => void;
  /** Reads the text back and tries again, unless a newer write has taken its place. */
  writeVerified: (state: State, onFailure: (failure: FailedWrite) => void) => void;
};

function serialize(state: unknown): string {
  return JSON.stringify({ state, version: 0 });
}

function wait(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

/** A store's entry in the secure storage. It always ends up holding the latest state written. */
export function openPersistedEntry<State>(key: string): PersistedEntry<State> {
  let lastAccess: Promise<unknown> = Promise.resolve();
  let latestWrite = 0;

  /** The storage promises no order among overlapping calls, so they go one at a time. */
  function inTurn(access: () => Promise<void>): Promise<void> {
    const result = lastAccess.then(access);
    lastAccess = result.catch(() => {});
    return result;
  }

  async function storeAndCheck(text: string) {
    await secureStorage.setItem(key, text);
    if ((await secureStorage.getItem(key)) !== text) throw new Error('read-back mismatch');
  }

  async function writeVerified(state: State, onFailure: (failure: FailedWrite) => void) {
    const thisWrite = ++latestWrite;
    const text = serialize(state);
    let lastError: unknown;

    for (const delay of TRY_DELAYS_MS) {
      if (delay > 0) await wait(delay);
      if (thisWrite !== latestWrite) return;
      try {
        return await inTurn(() => storeAndCheck(text));
      } catch (error) {
        lastError = error;
      }
    }
    onFailure({ clau: key, bytes: text.length, error: String(lastError) });
  }

  return {
    async read() {
      const text = await secureStorage.getItem(key);
      if (!text) return null;
      const entry = JSON.parse(text) as { state?: Partial<State> };
      return entry.state ?? null;
    },
    write(state) {
      latestWrite += 1;
      void inTurn(() => secureStorage.setItem(key, serialize(state)));
    },
    writeVerified: (state, onFailure) => void writeVerified(state, onFailure),
  };
}
