/*
 * Merges two kinds of records into one list: every entry has an id, a key and a date, and `kind`
 * tells which other fields it carries.
 */
import type { Evaluation, Observation } from '@/api-client';
import { newestFirst } from '@/lib/collections';

export type FeedEntry = { id: number; key: string; date: string } & (
  | { kind: 'observation'; observation: Observation }
  | { kind: 'evaluation'; body: string; author: string }
);

/** Coaches' comments and the notes of evaluations that carry no mark, newest first. */
export function commentFeed(observations: Observation[], evaluations: Evaluation[]): FeedEntry[] {
  // The prefix keeps keys unique when both kinds share an id: 7 gives `obs-7` and `eval-7`.
  const entries: FeedEntry[] = observations.map((observation) => ({
    kind: 'observation',
    id: observation.id,
    key: `obs-${observation.id}`,
    date: observation.observation_date ?? '',
    observation,
  }));

  for (const { id, overall_score, notes, evaluation_date, evaluator_name } of evaluations) {
    const body = notes?.trim();
    // A score of 0 is still a mark, so that evaluation is left out; notes of only spaces trim to
    // nothing and are dropped too.
    if (overall_score != null || !body) continue;
    const author = evaluator_name ?? '';
    entries.push({
      kind: 'evaluation',
      id,
      key: `eval-${id}`,
      date: evaluation_date ?? '',
      body,
      author,
    });
  }
  return newestFirst(entries, (entry) => entry.date);
}
