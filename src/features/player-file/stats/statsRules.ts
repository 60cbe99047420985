import type { Evaluation } from '@/api-client';
import { formatDate } from '@/lib/dates';
import { formatOvr } from '@/lib/marks';
import { tierBadge, tierIndex } from '@/lib/scoreTiers';
import { joinWithDots } from '@/lib/text';

import type { FeedEntry } from '../comments/commentFeed';

const TREND_LENGTH = 6;

export function isScored(evaluation: Evaluation): boolean {
  return evaluation.overall_score != null;
}

export function overallOf(evaluation: Evaluation): number {
  return Number(evaluation.overall_score) || 0;
}

export function evaluationOption({ id, evaluation_date, overall_score }: Evaluation) {
  const label = joinWithDots(formatDate(evaluation_date), `${formatOvr(overall_score)} OVR`);
  return { value: String(id), label };
}

export type Trend = { values: number[]; text: string; isFalling: boolean };

/** How the newest mark stands to the one before it, whichever evaluation is shown. */
export function trendOf(scored: Evaluation[]): Trend | null {
  const values = scored.slice(0, TREND_LENGTH).map(overallOf);
  const [newest, previous] = values;
  if (newest === undefined || previous === undefined) return null;

  const change = newest - previous;
  const text = `${change > 0 ? '+' : ''}${change.toFixed(1)}`;
  return { values: values.reverse(), text, isFalling: change < 0 };
}

/** The celebration that is due while the newest evaluation is shown and has reached a higher tier. */
export function tierUpOf(playerId: number, [newest, previous]: Evaluation[], shownId: string) {
  if (!newest || !previous || String(newest.id) !== shownId) return null;
  if (tierIndex(overallOf(newest)) <= tierIndex(overallOf(previous))) return null;
  return { key: `${playerId}:${newest.id}`, label: tierBadge(overallOf(newest)).label };
}

type Targets = { evalId: number | null; obsId: number | null };

/** What a link to the tab asks for: an evaluation to show, or a comment to highlight. */
export function objectiuStats(
  { evalId, obsId }: Targets,
  scored: Evaluation[],
  feed: FeedEntry[],
): { selectId?: number; highlightKey?: string } {
  const keyInFeed = (key: string) => feed.find((entry) => entry.key === key)?.key;

  const observationKey = keyInFeed(`obs-${obsId}`);
  if (observationKey) return { highlightKey: observationKey };
  if (evalId === null) return {};
  if (scored.some(({ id }) => Number(id) === evalId)) return { selectId: evalId };
  return { highlightKey: keyInFeed(`eval-${evalId}`) };
}
