/*
 * Holds the calendar's rules as pure functions, with no requests or state. Matches are first
 * gathered into groups, and those groups then feed the titles and the number proposed for the next
 * round. The rest turns a match or a server answer into text, treating absent fields as ordinary
 * input.
 */
import type {
  BracketReadiness,
  GeneratedBrackets,
  GeneratedMatches,
  LeagueMatch,
  MatchPhase,
} from '@/api-client';
import { t } from '@/i18n';
import { groupBy } from '@/lib/collections';
import { formatDayDate, formatTime } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

import { matchPhaseLabel, statusLabel } from '../labels';

export type MatchGroup = { key: string; phase: MatchPhase; round: number; matches: LeagueMatch[] };

const PHASE_ORDER: Partial<Record<MatchPhase, number>> = {
  regular: 0,
  final_four: 1,
  consolation: 2,
};
/**
 * Any phase without a rank sorts after the ranked ones, the trial phase among them.
 */
const OTHER_PHASES = 99;

/** One group per round of each phase, in the order in which they are played. */
export function groupMatches(matches: readonly LeagueMatch[]): MatchGroup[] {
  const orderOf = ({ phase }: MatchGroup) => PHASE_ORDER[phase] ?? OTHER_PHASES;
  // The key joins phase and round, so round 1 of the regular phase and round 1 of the consolation
  // stay apart. Sorting compares the rounds as numbers; by key, '10' would come before '2'.
  return [...groupBy(matches, ({ phase, round }) => `${phase}#${round}`)]
    .flatMap(([key, members]) =>
      members.slice(0, 1).map(({ phase, round }) => ({ key, phase, round, matches: members })),
    )
    .sort((a, b) => orderOf(a) - orderOf(b) || a.round - b.round);
}

/**
 * Regular rounds show the round alone; other phases put their name in front, as in "Final Four ·
 * Jornada 12".
 */
export function groupTitle({ phase, round }: MatchGroup): string {
  return joinWithDots(
    phase !== 'regular' && matchPhaseLabel(phase),
    t('league.calendar.round', { round }),
  );
}

export function nextRound(groups: readonly MatchGroup[]): number {
  const rounds = groups.filter(({ phase }) => phase === 'regular').map(({ round }) => round || 0);
  // The 0 covers a calendar without regular rounds, where Math.max of nothing would give
  // -Infinity. Regular rounds 2 and 10 give 11, and none gives 1.
  return Math.max(0, ...rounds) + 1;
}

export function matchHasResult({ home_score, away_score }: LeagueMatch): boolean {
  // The loose comparison rejects null and undefined but keeps 0, so a 0-0 counts as a result, and
  // so does a single score.
  return home_score != null || away_score != null;
}

export function matchMetaLine({ match_date, status }: LeagueMatch): string {
  return joinWithDots(formatDayDate(match_date), formatTime(match_date), statusLabel(status));
}

type GenerationAnswer = { data?: GeneratedMatches | null; meta?: GeneratedMatches | null };

export function readGeneratedCount(body: GenerationAnswer | null | undefined): number | null {
  // Number.isFinite does not convert its argument, so null and undefined are passed over while 0
  // is kept. Null comes back when neither place has a number.
  return [body?.data?.created, body?.meta?.created].find(Number.isFinite) ?? null;
}

export function bracketResultText(result: GeneratedBrackets | null | undefined): string {
  // An absent result reads as no notes and a count of 0. Several notes with the same ending add
  // their paragraph once.
  const notes = result?.notes ?? [];
  return joinFilled('\n\n', [
    t('league.rounds.bracketsDone', { count: result?.created ?? 0 }),
    notes.some((note) => note.endsWith('_finals_pending')) &&
      t('league.rounds.bracketsFinalsPending'),
    notes.includes('consolation_needs_eight_teams') && t('league.rounds.bracketsNoConsolation'),
  ]);
}

/** Why the brackets cannot be built yet. Null when they can, and while nobody knows. */
export function bracketsHint(readiness: BracketReadiness | null | undefined): string | null {
  // Unknown readiness gives no hint either, so a null here does not prove that the brackets can be
  // built.
  if (!readiness || readiness.ready) return null;
  return readiness.reason === 'pending_regular'
    ? t('league.rounds.bracketsPending', { count: readiness.pending_regular ?? 0 })
    : t('league.rounds.bracketsFewTeams', { count: readiness.teams ?? 0 });
}
