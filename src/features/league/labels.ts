import type { LeagueRole, MatchPhase, TransferDuration, TransferKind } from '@/api-client';
import { t, tCode, type TextGroup } from '@/i18n';
import { joinFilled } from '@/lib/text';

type Label = (code: string | null | undefined) => string;

function labelsOf(group: TextGroup): Label {
  return (code) => tCode(group, code);
}

/** How a team plays: "Per carrera". */
export const modeLabel = labelsOf('league.mode');
/** What a family chose when it enrolled: "Carrera". */
export const enrolmentModeLabel = labelsOf('enroll.leagueModes');
export const roleLabel = labelsOf('league.role');
export const assignmentTypeLabel = labelsOf('league.assignmentType');
export const matchPhaseLabel = labelsOf('league.phase');
/** The status of a match or of a transfer. */
export const statusLabel = labelsOf('league.status');
export const kindLabel = labelsOf('league.kind');
export const durationLabel = labelsOf('league.duration');

export const LEAGUE_ROLES: readonly LeagueRole[] = ['president', 'directiu', 'entrenador'];

export const MATCH_PHASES: readonly MatchPhase[] = [
  'regular',
  'final_four',
  'consolation',
  'trial',
];

export const TRANSFER_KINDS: readonly TransferKind[] = [
  'transfer',
  'loan_full',
  'loan_half',
  'exchange',
  'freedom_card',
];

export const TRANSFER_DURATIONS: readonly TransferDuration[] = [
  'match',
  'matches',
  'league_phase',
  'full',
];

/** Codes as the options of a select, a segmented control or a row of chips. */
export function codeOptions<Code extends string>(codes: readonly Code[], labelOf: Label) {
  return codes.map((value) => ({ value, label: labelOf(value) }));
}

/** "Jornada 3" */
export function roundLabel(round: number | null | undefined): string {
  return joinFilled(' ', [t('league.rounds.round'), round]);
}
