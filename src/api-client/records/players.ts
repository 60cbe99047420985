/*
 * Describes a child's profile as it is read, created and changed, along with the guardians and the
 * result of an import. PlayerSchema is the base: the detail schema extends it, and the Player type
 * adds fields that the schema does not list. The bodies for creating and changing a profile mostly
 * pick their fields from Player, so a change to a field's type there reaches them as well. Types
 * come from `z.input`, the shape before parsing, which here matches the parsed shape because no
 * field is transformed or given a default.
 */
import { z } from 'zod';

import { RELATIONSHIP_TYPES } from './codeLists';
import { PlayerCustomFieldSchema } from './playerFields';

const id = z.int().positive();

const DominantFootSchema = z.enum(['left', 'right', 'both']);
export type DominantFoot = z.input<typeof DominantFootSchema>;

export type RelationshipType = (typeof RELATIONSHIP_TYPES)[number];

/**
 * The enrolment's own `id` may be absent, but `schedule_id` is required, so the group can be
 * identified in every entry.
 */
const PlayerEnrollmentSchema = z.object({
  id: id.optional(),
  schedule_id: id,
  name: z.string().nullable(),
  activity_id: id.optional(),
  activity_name: z.string(),
  activity_type_label: z.string().optional(),
  location_name: z.string(),
  /** 1 is Monday; null for a group on a list of dates. */
  day_of_week: z.int().min(1).max(7).nullable(),
  start_time: z.string(),
  end_time: z.string(),
});
export type PlayerEnrollment = z.input<typeof PlayerEnrollmentSchema>;

/**
 * Names must have at least one character, though a single space passes. `birth_date` is any
 * string: its format is not checked here.
 */
export const PlayerSchema = z.object({
  id,
  first_name: z.string().min(1),
  last_name: z.string().min(1),
  birth_date: z.string(),
  photo_url: z.string().nullable(),
  dominant_foot: DominantFootSchema.nullable(),
  nationality_id: id.nullable(),
  school_id: id.nullish(),
  school_name: z.string().nullish(),
  is_active: z.boolean(),
  category: z.object({ id, name: z.string() }).nullish(),
  position: z.object({ id, name: z.string(), short_name: z.string().optional() }).nullish(),
  enrollments: z.array(PlayerEnrollmentSchema).optional(),
  nivell: z.object({ id, name: z.string() }).nullish(),
  gender: z.object({ id, code: z.string(), label: z.string() }).nullish(),
  custom_fields: z.array(PlayerCustomFieldSchema).optional(),
  dni: z.string().nullish(),
  school_cycle: z.string().nullish(),
});

/**
 * The fields added below are known to the compiler only. PlayerSchema does not list them, so its
 * parsed output leaves them out.
 */
export type Player = z.input<typeof PlayerSchema> & {
  /** Only true counts. */
  pending_validation?: boolean | null;
  /** Only true counts. */
  participation_missing?: boolean | null;
  /** Only false counts: a coach sees the child in the list but may not open the file. */
  full_access?: boolean | null;
  allergies?: string | null;
  health_card_number?: string | null;
  kit_size?: string | null;
  important_notes?: string | null;
  league_mixed_authorised?: boolean | null;
  /** On administration's list: "no", "unanswered", or any other value for images allowed. */
  image_consent?: string | null;
};

/**
 * An unknown `relationship_type` in one guardian fails the whole detail record. Use `user_id` to
 * identify a guardian, since `id` may be missing.
 */
const PlayerDetailGuardianSchema = z.object({
  id: id.optional(),
  user_id: id,
  full_name: z.string(),
  relationship_type: z.enum(RELATIONSHIP_TYPES),
  is_primary: z.boolean(),
  can_edit: z.boolean(),
});
export type PlayerDetailGuardian = z.input<typeof PlayerDetailGuardianSchema> & {
  email?: string | null;
};

/**
 * Keeps every rule of PlayerSchema. `current_health` is unknown, so code must narrow it before
 * reading anything from it.
 */
export const PlayerDetailSchema = PlayerSchema.extend({
  guardians: z.array(PlayerDetailGuardianSchema).optional(),
  current_health: z.unknown().optional(),
  can_manage_media: z.boolean().optional(),
});
/**
 * The Omit leaves only `current_health` and `can_manage_media` from the schema. `guardians` is
 * taken out and declared again so that its entries can carry `email`.
 */
export type PlayerDetail = Player &
  Omit<z.input<typeof PlayerDetailSchema>, keyof Player | 'guardians'> & {
    guardians?: PlayerDetailGuardian[];
  };

/**
 * Includes the birth date, so a body built on this type carries it along with the two names.
 */
type PlayerName = Pick<Player, 'first_name' | 'last_name' | 'birth_date'>;

/**
 * Pick keeps the optional marks, so each of these may be absent as well as null.
 */
type PlayerNotes = Pick<
  Player,
  'dni' | 'school_cycle' | 'health_card_number' | 'allergies' | 'important_notes' | 'kit_size'
>;

/** A profile that a family has created and administration has yet to validate. */
export type PendingPlayer = PlayerName &
  PlayerNotes & {
    id: number;
    /** The bare code, such as "femeni". */
    gender?: string | null;
    school_name?: string | null;
    created_at?: string | null;
    guardians?: { full_name: string; email?: string | null; phone?: string | null }[] | null;
  };

/**
 * `gender_id` must be given, even if null, whereas the notes and the school may be left out.
 */
export type PlayerCreateBody = PlayerName &
  Pick<Player, 'dni' | 'school_cycle' | 'important_notes' | 'school_id'> & {
    relationship_type: RelationshipType;
    gender_id: number | null;
  };

/** Only the fields that changed; null clears one. */
export type PlayerChanges = Partial<PlayerName & Pick<Player, 'dominant_foot' | 'school_id'>> &
  PlayerNotes & { gender_id?: number | null };

/**
 * Has no names, birth date or school, unlike PlayerChanges, but adds position, category, level and
 * the two switches.
 */
export type AdminPlayerChanges = PlayerNotes & {
  position_id?: number | null;
  category_id?: number | null;
  nivell_id?: number | null;
  gender_id?: number | null;
  dominant_foot?: DominantFoot | null;
  /**
   * Like `is_active`, this takes no null: it can be set to true or false, or left out, but not
   * cleared.
   */
  league_mixed_authorised?: boolean;
  is_active?: boolean;
};

/** A guardian of a child, as the family sees them. */
export type GuardianPlayer = {
  user_id: number;
  player_id?: number | null;
  full_name: string;
  email?: string | null;
  relationship_type: RelationshipType;
  is_primary: boolean;
  can_edit: boolean;
  left_at?: string | null;
  phones?: { phone: string; label?: string | null }[] | null;
};

export type AdminPlayerGuardian = {
  user_id: number;
  first_name: string;
  last_name: string;
  payment_method_saved?: boolean | null;
};

export type RelationshipBody = { relationship_type: RelationshipType };
/**
 * Adds a required email to the relationship, so it can be passed wherever a RelationshipBody is
 * expected.
 */
export type GuardianBody = RelationshipBody & { email: string };

export type ImportRowError = {
  /** Absent when the error concerns the whole file. */
  row?: number | null;
  column?: string | null;
  value?: string | null;
  message: string;
};

/**
 * Both row counts are required, but `failures` may be absent even when `rows_failed` is above 0,
 * so do not take the count from its length.
 */
export type PlayerImportResult = {
  rows_ok: number;
  rows_failed: number;
  emails_sent?: number | null;
  failures?: ImportRowError[] | null;
};
