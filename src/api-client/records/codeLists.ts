// Apart from their records, whose schemas would come with them into the app's start-up.

export const TAVMIR_ROLES = ['guardian', 'coach', 'admin', 'table_official'] as const;

/** In the order in which pickers offer them; the first is preselected. */
export const RELATIONSHIP_TYPES = ['father', 'mother', 'tutor', 'couple', 'other'] as const;

/** In the order in which pickers offer them. */
export const MATRICULA_TYPES = [
  'enrollment_new',
  'reincorporation',
  'renewal',
  'zero_matricula',
] as const;

/** In the order in which pickers offer them; the first is preselected. */
export const OBSERVATION_CATEGORIES = [
  'general',
  'technical',
  'tactical',
  'physical',
  'mental',
] as const;
