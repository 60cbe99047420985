import type { ConsentStatus } from '@/api-client';

/** The consent screen's path as the navigation reports it, without its route group. */
const CONSENT_ROUTE = '/consentiment';

const PARTICIPATION = 'participation';
const DISPLAY_ORDER = [PARTICIPATION, 'marketing', 'images'];

/** One question put to the family, with its answer once it has one. */
export type ConsentQuestion = { consent_type: string; accepted: boolean | undefined };

export type ConsentProgress = 'unanswered' | 'participationRefused' | 'ready';

/** A status that does not say `complete` counts as complete: nobody is locked out on a guess. */
export function owesConsent(status: ConsentStatus | null | undefined): boolean {
  return status?.complete === false;
}

/** Only families created by the spreadsheet import are held at the gate: they never saw the forms. */
export function isGated(status: ConsentStatus | null | undefined): boolean {
  return status?.comes_from_import_excel === true && owesConsent(status);
}

export function shouldRedirectToConsent(
  status: ConsentStatus | null | undefined,
  path: string,
): boolean {
  return path !== CONSENT_ROUTE && isGated(status);
}

/** Every question needs an answer; participation is the only one that needs a yes. */
export function consentProgress(questions: readonly ConsentQuestion[]): ConsentProgress {
  if (questions.some(({ accepted }) => accepted === undefined)) return 'unanswered';
  return questions.some((question) => isParticipation(question) && !question.accepted)
    ? 'participationRefused'
    : 'ready';
}

export function isParticipation(version: { consent_type: string }): boolean {
  return version.consent_type === PARTICIPATION;
}

/** Participation, marketing, images, then any other type in the order given. */
export function inDisplayOrder<Version extends { consent_type: string }>(
  versions: readonly Version[],
): Version[] {
  return [...versions].sort((a, b) => displayRank(a.consent_type) - displayRank(b.consent_type));
}

function displayRank(type: string): number {
  const rank = DISPLAY_ORDER.indexOf(type);
  return rank === -1 ? DISPLAY_ORDER.length : rank;
}

export function versionsOwedBy(status: ConsentStatus | null | undefined, playerId: number | null) {
  const child = status?.pending_by_player?.find(
    (entry) => Number(entry.player_id) === Number(playerId),
  );
  return child?.versions ?? [];
}
