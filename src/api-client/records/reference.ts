/**
 * Describes the small lookup records, such as seasons, categories, venues and schools, that other
 * records refer to by id. Most have a matching body type made by omitting the id, so a field added
 * to the record is accepted in the body too.
 */
export type Season = {
  id: number;
  name: string;
  start_date: string;
  end_date: string;
  is_active: boolean;
};
export type SeasonBody = Omit<Season, 'id'>;

/** An age category. */
export type Category = {
  id: number;
  name: string;
  description?: string | null;
  sort_order?: number | null;
  birth_year_from?: number | null;
  birth_year_to?: number | null;
  is_female?: boolean | null;
};
export type CategoryBody = Omit<Category, 'id'>;

export type Location = { id: number; name: string; address?: string | null };
export type LocationBody = Omit<Location, 'id'>;

export type Position = {
  id: number;
  name: string;
  short_name?: string | null;
  sort_order?: number | null;
};
export type PositionBody = Omit<Position, 'id'>;

export type School = {
  id: number;
  name: string;
  slug?: string | null;
  is_active?: boolean | null;
  location?: { name: string } | null;
};
/**
 * Written out instead of derived from School: `is_active` becomes required, the slug cannot be
 * null, and `location` is not part of it.
 */
export type SchoolBody = { name: string; is_active: boolean; slug?: string };

/** "mixt" describes a group, and is never offered for a child. */
export type Gender = { id: number; code: 'masculi' | 'femeni' | 'mixt'; label: string };

/** A player's level. */
export type Nivell = { id: number; name: string; label: string };

export type CoachRole = {
  id: number;
  label: string;
  description?: string | null;
  sort_order?: number | null;
  is_system?: boolean | null;
};
/**
 * `is_system` is dropped along with the id, so it can be read but is not a field of the body.
 */
export type CoachRoleBody = Omit<CoachRole, 'id' | 'is_system'>;

export type Province = { id: number; name: string };
