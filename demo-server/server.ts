import type { AuthToken } from '@/api-client';

import { DEFAULT_SIGN_IN_CODE, type DemoAccount } from './accounts';
import { createApp } from './core/app';
import { createClock } from './core/clock';
import { createTokens } from './core/tokens';
import { createDb, type Db } from './db';
import { USER } from './ids';
import * as routes from './routes';

export type DemoServerOptions = {
  now?: () => Date;
  /** The code that signs in and registers. */
  code?: string;
  /** Runs the academy this many days away from `now`, as a forced test date does. */
  dayOffset?: number;
};

export type DemoServer = {
  fetch: (request: Request) => Promise<Response>;
  db: Db;
  signIn: (account: DemoAccount) => AuthToken;
  expireAccessTokens: () => void;
  revokeRefreshTokens: () => void;
};

// Routes hold no state, so every server shares one router.
const app = createApp(Object.values(routes));

export function createDemoServer({
  now = () => new Date(),
  code = DEFAULT_SIGN_IN_CODE,
  dayOffset = 0,
}: DemoServerOptions = {}): DemoServer {
  const db = createDb(createClock(now, dayOffset));
  const tokens = createTokens(db);

  return {
    fetch: async (request) => app.fetch(request, { db, tokens, signInCode: code }),
    db,
    signIn: (account) => tokens.issue(db.users.get(USER[account])),
    expireAccessTokens: tokens.expireAccessTokens,
    revokeRefreshTokens: tokens.revokeRefreshTokens,
  };
}
