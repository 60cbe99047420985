/*
 * Issues and resolves the demo server's sign-in tokens, held in two in-memory maps that last as
 * long as one `createTokens` result. `issue` fills both maps, `userOf` reads the access side, and
 * `rotate` trades a refresh token for a new pair. Both lookups fetch the user again through
 * `activeUser`, so deactivating a user takes effect on the next call.
 */
import { randomUUID } from 'node:crypto';

import type { AuthToken } from '@/api-client';

import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { authUserView } from '../views/users';
import { unauthorized } from './errors';

const ACCESS_SECONDS = 3600;

type Grant = { userId: number; refreshToken: string; expiresAtMs: number };

export type Tokens = ReturnType<typeof createTokens>;

export function createTokens(db: Db) {
  const grants = new Map<string, Grant>();
  const refreshOwners = new Map<string, number>();

  function activeUser(userId: number | undefined): UserRow | null {
    const user = db.users.find(userId);
    return user?.is_active ? user : null;
  }

  function issue(user: UserRow): AuthToken {
    const accessToken = `access-${randomUUID()}`;
    const refreshToken = `refresh-${randomUUID()}`;
    const expiresAtMs = db.clock.nowMs() + ACCESS_SECONDS * 1000;
    grants.set(accessToken, { userId: user.id, refreshToken, expiresAtMs });
    refreshOwners.set(refreshToken, user.id);
    return {
      access_token: accessToken,
      refresh_token: refreshToken,
      expires_in: ACCESS_SECONDS,
      user: authUserView(db, user),
    };
  }

  return {
    issue,
    userOf(accessToken: string): UserRow | null {
      const grant = grants.get(accessToken);
      // The expiry moment itself is already too late: a token issued at 0 ms works at 3,599,999 ms
      // and gives null at 3,600,000.
      return grant && grant.expiresAtMs > db.clock.nowMs() ? activeUser(grant.userId) : null;
    },
    /** A refresh token serves once. */
    rotate(refreshToken: string): AuthToken {
      const user = activeUser(refreshOwners.get(refreshToken));
      if (!user) throw unauthorized();
      // Deleted before the new pair is issued, so a second call with this token finds no owner and
      // throws.
      refreshOwners.delete(refreshToken);
      return issue(user);
    },
    signOut(accessToken: string): void {
      refreshOwners.delete(grants.get(accessToken)?.refreshToken ?? '');
      grants.delete(accessToken);
    },
    expireAccessTokens: () => grants.clear(),
    revokeRefreshTokens: () => refreshOwners.clear(),
  };
}
