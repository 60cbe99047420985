import { create } from 'zustand';

import { configureClient, type AuthToken, type AuthUser, type TavmirRole } from '@/api-client';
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

type AuthStore = PersistedAuthState & {
  /** The stored session has been read, or the app has stopped waiting for it. */
  isHydrated: boolean;
  setAuth: (token: AuthToken) => void;
  syncRoles: (roles: TavmirRole[]) => void;
  clearAuth: () => void;
  setHydrated: () => void;
};

type PersistReporter = (message: string, extra: FailedWrite) => void;

const SIGNED_OUT: PersistedAuthState = {
  user: null,
  accessToken: null,
  refreshToken: null,
  isAuthenticated: false,
};

function sameRoles(a: TavmirRole[], b: TavmirRole[]): boolean {
  return a.length === b.length && [...a].sort().join() === [...b].sort().join();
}

export const useAuthStore = create<AuthStore>()((set, get) => ({
  ...SIGNED_OUT,
  isHydrated: false,

  setAuth: (token) =>
    set({
      user: token.user,
      accessToken: token.access_token,
      refreshToken: token.refresh_token,
      isAuthenticated: true,
    }),

  syncRoles: (roles) => {
    const { user } = get();
    if (user && !sameRoles(user.tavmir_roles ?? [], roles)) {
      set({ user: { ...user, tavmir_roles: roles } });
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

export function sessionUserId(): number | null {
  return useAuthStore.getState().user?.user_id ?? null;
}

/** A refresh that ends after the user has signed out must not sign them in again. */
function acceptRefreshedSession(token: AuthToken): void {
  if (token.user.user_id === sessionUserId()) useAuthStore.getState().setAuth(token);
}

/** A visitor's 401 has no session to end, and must not overwrite one that is still being read. */
function dropRefusedSession(): void {
  if (sessionUserId() !== null) useAuthStore.getState().clearAuth();
}

// The getters read the store at each request, so the client follows every later change.
configureClient(
  buildSettings.apiBaseUrl,
  () => useAuthStore.getState().accessToken,
  acceptRefreshedSession,
  dropRefusedSession,
  () => useAuthStore.getState().refreshToken,
);

let reportPersistFailure: PersistReporter = () => {};

export function configureAuthPersistReporter(reporter: PersistReporter): void {
  reportPersistFailure = reporter;
}

function reportLostSession(failure: FailedWrite): void {
  reportPersistFailure("[auth] la sessió NO s'ha pogut desar al keychain", failure);
}

/** Restores the stored session and stores every later change, until the result is called. */
export function persistSession(): () => void {
  const entry = openPersistedEntry<PersistedAuthState>(STORAGE_KEY);
  const { setHydrated } = useAuthStore.getState();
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
      if (stored) useAuthStore.setState(stored);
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
