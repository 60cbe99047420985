import { act } from '@testing-library/react-native';

import { useAuthStore } from '@/store/auth.store';

import type { DemoAccount } from '../demo-server/accounts';
import type { App } from './startApp';

/** Signs out and goes on as somebody else at `path`, against the same back end. */
export async function switchAccount(app: App, account: DemoAccount, path: string) {
  await act(async () => useAuthStore.getState().clearAuth());
  await app.settle();
  await act(async () => useAuthStore.getState().setAuth(app.server.signIn(account)));
  await app.settle();
  await app.go(path);
}
