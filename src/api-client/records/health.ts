/*
 * Describes a player's health records, the statuses on offer and the body that sets one. Only the
 * record has a runtime schema; the other shapes exist at compile time alone.
 */
import { z } from 'zod';

export const PlayerHealthSchema = z.object({
  id: z.int().positive(),
  /** The `name` of a health status. */
  status: z.string(),
  status_label: z.string(),
  status_color: z.string(),
  injury_type: z.string().nullable(),
  injury_date: z.string().nullable(),
  expected_return: z.string().nullable(),
  notes: z.string().nullable(),
  updated_by: z.string(),
  created_at: z.string(),
  updated_at: z.string(),
});
export type PlayerHealth = z.input<typeof PlayerHealthSchema>;

export type PlayerHealthFile = { current?: PlayerHealth | null; history?: PlayerHealth[] | null };

export type HealthStatus = {
  id: number;
  /** A code: "fit", "injured", "recovering", "unknown" and others. */
  name: string;
  label: string;
  color?: string | null;
  sort_order: number;
  is_active: boolean;
};

/**
 * Names the status by its numeric id, whereas a record carries the status `name`. Optional fields
 * are left out, not null.
 */
export type PlayerHealthBody = {
  health_status_id: number;
  injury_type?: string;
  injury_date?: string;
  expected_return?: string;
  notes?: string;
};
