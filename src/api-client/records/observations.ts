/*
 * Shapes the observations written about players, with runtime schemas for creating and updating
 * one. The update schema and the bulk body derive from the creation schema, so a change to a
 * shared field reaches them too.
 */
import { z } from 'zod';

import { OBSERVATION_CATEGORIES } from './codeLists';

export type ObservationCategory = (typeof OBSERVATION_CATEGORIES)[number];

export type Observation = {
  id: number;
  player_id: number;
  evaluation_id?: number | null;
  category: ObservationCategory;
  body: string;
  is_private: boolean;
  observation_date: string;
  author_name?: string | null;
  author_id?: number | null;
};

export const ObservationCreateSchema = z.object({
  player_id: z.int().positive(),
  evaluation_id: z.int().positive().nullish(),
  category: z.enum(OBSERVATION_CATEGORIES),
  body: z.string().min(1),
  is_private: z.boolean().optional(),
  observation_date: z.string(),
});
export type ObservationCreateBody = z.input<typeof ObservationCreateSchema>;

/**
 * `{}` passes because each field is optional, but an empty `body` still fails `min(1)`. A
 * `player_id` or date is stripped on parsing.
 */
export const ObservationUpdateSchema = ObservationCreateSchema.pick({
  category: true,
  body: true,
  is_private: true,
}).partial();
export type ObservationUpdateBody = z.input<typeof ObservationUpdateSchema>;

/**
 * Several players share one text; no evaluation can be linked.
 */
export type ObservationBulkBody = Omit<ObservationCreateBody, 'player_id' | 'evaluation_id'> & {
  player_ids: number[];
};

/** A child whom the user may write about. */
export type ObservationCandidate = { id: number; full_name: string };
export type ObservationCandidateFilter = { q?: string; player_ids?: readonly number[] };
