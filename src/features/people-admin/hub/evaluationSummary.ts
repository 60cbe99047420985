/*
 * Condenses a player's evaluations into the text and badge of one menu row.
 */
import type { Evaluation } from '@/api-client';
import { t } from '@/i18n';
import { newestFirst } from '@/lib/collections';
import { formatOvr } from '@/lib/marks';

type Scored = Pick<Evaluation, 'evaluation_date' | 'overall_score'>;

export type EvaluationSummary = { sub: string; badge?: string };

/** How many evaluations a player has, and the overall of the latest. */
export function evaluationSummary(evaluations: readonly Scored[]): EvaluationSummary {
  // The input needs no order. With 50 in September and 72.4 and 60 on the same November day, 72.4
  // is taken: on a tie the earlier item in the list wins.
  const [latest] = newestFirst(evaluations, ({ evaluation_date }) => evaluation_date);
  if (!latest) return { sub: t('admin.noEvaluationsYet') };
  return {
    sub: t('admin.evaluationsCountSummary', { count: evaluations.length }),
    badge: `${formatOvr(latest.overall_score)} ${t('stats.overallAbbrev')}`,
  };
}
