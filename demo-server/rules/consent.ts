import { Refusal } from '../core/errors';
import type { Db } from '../db';
import { CONSENT } from '../ids';

/** The family's answer to a document, or null while there is none. */
export function consentAnswer(db: Db, playerId: number, versionId: number): boolean | null {
  const key = { player_id: playerId, consent_version_id: versionId };
  return db.consentAnswers.first(key)?.accepted ?? null;
}

export function recordConsent(db: Db, playerId: number, versionId: number, accepted: boolean) {
  const key = { player_id: playerId, consent_version_id: db.consentVersions.get(versionId).id };
  db.consentAnswers.removeWhere(key);
  db.consentAnswers.insert({ ...key, accepted });
}

export function lacksParticipation(db: Db, playerId: number): boolean {
  return consentAnswer(db, playerId, CONSENT.participation) !== true;
}

/** Participation is owed until it is accepted; the other documents, until they are answered. */
export function owedVersions(db: Db, playerId: number) {
  return db.consentVersions.where(({ id }) =>
    id === CONSENT.participation
      ? lacksParticipation(db, playerId)
      : consentAnswer(db, playerId, id) === null,
  );
}

/** Nothing is sold to a child, nor is a place given, without the participation consent. */
export function requireParticipation(db: Db, playerId: number): void {
  if (!lacksParticipation(db, playerId)) return;
  throw new Refusal(422, "Cal acceptar l'autorització de participació.", {
    reason: 'participation_consent_missing',
    player_id: playerId,
  });
}
