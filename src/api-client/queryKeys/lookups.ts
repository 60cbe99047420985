/*
 * Names the cache entries for lookup lists, in two groups. `genders` and `nivells` stand in both
 * groups under different families, so refreshing one copy leaves the other.
 */
import { keyFamily } from './keyFamily';

export const ref = {
  locations: keyFamily('ref-locations'),
  activityTypes: keyFamily('ref-activity-types'),
  // The first element is the bare 'ref', which is not a prefix of 'ref-locations' or its
  // neighbours, since whole elements are compared.
  activityAreas: () => ['ref', 'activity-areas'] as const,
  evaluationItems: keyFamily('ref-evaluation-items'),
  coachRoles: keyFamily('ref-coach-roles'),
  attendanceStatuses: keyFamily('ref-attendance-statuses'),
  nivells: keyFamily('ref-nivells'),
  genders: keyFamily('ref-genders'),
  playerFieldLabels: keyFamily('ref-player-field-labels'),
};

/** The lookups of the forms that describe a person. */
export const reference = {
  positions: keyFamily('reference-positions'),
  categories: keyFamily('reference-categories'),
  genders: keyFamily('reference-genders'),
  nivells: keyFamily('reference-nivells'),
  provinces: keyFamily('reference-provinces'),
  schools: keyFamily('schools'),
  healthStatuses: keyFamily('health-statuses'),
};
