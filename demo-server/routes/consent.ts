/*
 * Shows which consent versions a guardian's children still owe and records the answers. The status
 * view is built from owedVersions and the answers go to recordConsent, so after accept-terms the
 * view is worked out afresh and shows what is left. The list of versions can be read without a
 * token.
 */
import type { ConsentStatus } from '@/api-client';

import type { Api } from '../core/api';
import type { Fields } from '../core/fields';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { childrenOf, ownChild } from '../rules/access';
import { owedVersions, recordConsent } from '../rules/consent';
import { fullName } from '../views/names';

function consentStatusView(db: Db, user: UserRow): ConsentStatus {
  const owing = childrenOf(db, user)
    .map((child) => ({ child, owed: owedVersions(db, child.id) }))
    .filter(({ owed }) => owed.length > 0);

  // The pending list names an owed version once, in the order of consentVersions, while
  // pending_by_player repeats it per child: two children owing version 4 give one entry in the
  // first and two in the second.
  return {
    complete: owing.length === 0,
    comes_from_import_excel: user.comes_from_import_excel,
    pending: db.consentVersions
      .where((version) => owing.some(({ owed }) => owed.includes(version)))
      .map(({ id, ...version }) => ({ consent_version_id: id, ...version })),
    pending_by_player: owing.map(({ child, owed }) => ({
      player_id: child.id,
      player_name: fullName(child),
      versions: owed.map(({ id, title, consent_type }) => ({
        consent_version_id: id,
        title,
        consent_type,
      })),
    })),
  };
}

function answer(db: Db, user: UserRow, playerId: number, fields: Fields) {
  const child = ownChild(db, user, playerId);
  recordConsent(db, child.id, fields.int('consent_version_id'), fields.flag('accepted'));
}

export function consentRoutes(api: Api) {
  api.open.get('/consent/current', ({ db }) => db.consentVersions.all());

  api.get('/me/consent-status', ({ db, user }) => ({ data: consentStatusView(db, user) }));

  api.post('/me/accept-terms', ({ db, user, body }) => {
    // The listed versions are accepted for all of the user's children. The separate answers come
    // afterwards, each naming one child, and may also refuse.
    for (const child of childrenOf(db, user)) {
      for (const id of body.ints('consent_version_ids')) recordConsent(db, child.id, id, true);
    }
    for (const entry of body.records('answers')) answer(db, user, entry.int('player_id'), entry);
    return { data: consentStatusView(db, user) };
  });

  api.post('/players/:id/consent', ({ db, user, id, body }) => answer(db, user, id(), body));
}
