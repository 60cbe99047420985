import { create } from 'zustand';

import {
  configureClient,
  type AuthToken,
  type AuthUser,
  type SessionIdentity,
  type TavmirRole,
} from '@/api-client';
import { buildSettings } from '@/platform/buildSettings';

import { useConfirmacioParticipacio } from './participation.store';
import { openPersistedEntry, type FailedWrite } from './persistedEntry';

const STORAGE_KEY = 'tavmir-auth';
/** After this long the app goes on as signed out; a read that ends later still takes effect. */
const READ_DEADLINE_MS = 4000;

type PersistedAuthState = {
  user: AuthUser | null;
  accessToken: string | null;
  refreshToken: string | null;
  isAuthenticated: boolean;
};

type UserNames = Pick<AuthUser, 'first_name' | 'last_name'>;

type AuthStore = PersistedAuthState & {
  /** The stored session has been read, or the app has stopped waiting for it. */
  isHydrated: boolean;
  /** Requests and writes note it when they are sent, and come to nothing once it has changed. */
  identity: SessionIdentity;
  setAuth: (token: AuthToken) => void;
  syncRoles: (roles: TavmirRole[]) => void;
  syncNames: (names: UserNames) => void;
  clearAuth: () => void;
  setHydrated: () => void;
};

type PersistReporter = (message: string, extra: FailedWrite) => void;

const SIGNED_OUT = {
  user: null,
  accessToken: null,
  refreshToken: null,
  isAuthenticated: false,
  identity: null,
};

function signedInWith(token: AuthToken): PersistedAuthState {
  return {
    user: token.user,
    accessToken: token.access_token,
    refreshToken: token.refresh_token,
    isAuthenticated: true,
  };
}

function sameRoles(a: TavmirRole[], b: TavmirRole[]): boolean {
  return a.length === b.length && [...a].sort().join() === [...b].sort().join();
}

export const useAuthStore = create<AuthStore>()((set, get) => ({
  ...SIGNED_OUT,
  isHydrated: false,

  setAuth: (token) => {
    const { user, identity } = get();
    // Biometrics renew the tokens of the session that is already there.
    const goesOn = identity !== null && user?.user_id === token.user.user_id;
    set({ ...signedInWith(token), identity: goesOn ? identity : Symbol('session') });
  },

  syncRoles: (roles) => {
    const { user } = get();
    if (user && !sameRoles(user.tavmir_roles ?? [], roles)) {
      set({ user: { ...user, tavmir_roles: roles } });
    }
  },

  syncNames: ({ first_name, last_name }) => {
    const { user } = get();
    if (user && (user.first_name !== first_name || user.last_name !== last_name)) {
      set({ user: { ...user, first_name, last_name } });
    }
  },

  clearAuth: () => {
    useConfirmacioParticipacio.getState().tanca();
    set(SIGNED_OUT);
  },

  setHydrated: () => {
    const { isAuthenticated, user } = get();
    set(isAuthenticated && !user ? { ...SIGNED_OUT, isHydrated: true } : { isHydrated: true });
  },
}));

/** A visitor's 401 has no session to end, and must not overwrite one that is still being read. */
function dropRefusedSession(): void {
  if (useAuthStore.getState().identity !== null) useAuthStore.getState().clearAuth();
}

// The getters read the store at each request, so the client follows every later change.
configureClient(
  buildSettings.apiBaseUrl,
  () => useAuthStore.getState().accessToken,
  (token) => useAuthStore.setState(signedInWith(token)),
  dropRefusedSession,
  () => useAuthStore.getState().refreshToken,
  () => useAuthStore.getState().identity,
);

let reportPersistFailure: PersistReporter = () => {};

export function configureAuthPersistReporter(reporter: PersistReporter): void {
  reportPersistFailure = reporter;
}

function reportLostSession(failure: FailedWrite): void {
  reportPersistFailure("[auth] la sessió NO s'ha pogut desar al keychain", failure);
}

/** For whoever cannot wait for `persistSession`. It says nothing of whether the tokens still hold. */
export async function hasStoredSession(): Promise<boolean> {
  const stored = await openPersistedEntry<PersistedAuthState>(STORAGE_KEY).read();
  return stored?.isAuthenticated === true;
}

/** Restores the stored session and stores every later change, until the result is called. */
export function persistSession(): () => void {
  const entry = openPersistedEntry<PersistedAuthState>(STORAGE_KEY);
  // The system can close the window of a running app and open it again, as when the text size
  // changes. What is in memory is newer than the entry then.
  const { setHydrated, isHydrated: isReopened } = useAuthStore.getState();
  const deadline = setTimeout(setHydrated, READ_DEADLINE_MS);

  const stopWriting = useAuthStore.subscribe(
    ({ user, accessToken, refreshToken, isAuthenticated }) => {
      const state = { user, accessToken, refreshToken, isAuthenticated };
      if (accessToken === null) entry.write(state);
      else entry.writeVerified(state, reportLostSession);
    },
  );

  entry.read().then(
    (stored) => {
      clearTimeout(deadline);
      // Somebody may have signed in before a slow read ends.
      const isNewer = isReopened || useAuthStore.getState().identity !== null;
      if (stored && !isNewer)
        useAuthStore.setState({ ...stored, identity: stored.user ? Symbol('session') : null });
      setHydrated();
    },
    // An unreadable entry is left to the deadline.
    () => {},
  );

  return () => {
    clearTimeout(deadline);
    stopWriting();
  };
}
