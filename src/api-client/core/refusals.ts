import { errorDetail, errorPayload, errorReason } from './errors';

const MOTIU_FALTA_PARTICIPACIO = 'participation_consent_missing';

export function faltaAutoritzacioDeParticipacio(error: unknown): boolean {
  return errorReason(error) === MOTIU_FALTA_PARTICIPACIO;
}

/** The child that a refusal is about. */
export function playerIdDelConflicte(error: unknown): number | null {
  const playerId = errorDetail(error)?.player_id;
  return typeof playerId === 'number' && Number.isFinite(playerId) ? playerId : null;
}

/** The participation sheet opens by itself for this error, so the screen shows nothing of its own. */
export function elFullDeParticipacioSEnFaCarrec(error: unknown): boolean {
  return faltaAutoritzacioDeParticipacio(error) && playerIdDelConflicte(error) !== null;
}

/** What the server said, in either form of its error body; null when it said nothing. */
export function missatgeDelServidor(error: unknown): string | null {
  const message = errorDetail(error)?.message ?? errorPayload(error);
  return typeof message === 'string' && message.trim() ? message : null;
}
