import type { LeagueMatch } from '@/api-client';
import { formatDayDateShort, formatTime } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';

/** Keeps the calendar's order: a round that comes back after another one opens a new group. */
export function groupByRound<Match extends Pick<LeagueMatch, 'round'>>(matches: readonly Match[]) {
  const groups: { round: number; matches: Match[] }[] = [];
  for (const match of matches) {
    const last = groups.at(-1);
    if (last && last.round === match.round) last.matches.push(match);
    else groups.push({ round: match.round, matches: [match] });
  }
  return groups;
}

export function matchWhen(dateTime: string): string {
  return joinWithDots(formatDayDateShort(dateTime), formatTime(dateTime));
}

type Score = Pick<LeagueMatch, 'home_score' | 'away_score'>;

/** "2 - 1", or null until both sides have a score. */
export function scoreText({ home_score, away_score }: Score): string | null {
  return home_score == null || away_score == null ? null : `${home_score} - ${away_score}`;
}

export function scoreLabel(match: Score): string {
  return scoreText(match) ?? '—';
}
