/*
 * Converts between staff records, the form's values and the request bodies, and words the group
 * lines and options. These are plain functions without state, so the hooks and components call
 * them freely. Text in the form is never null: empty strings stand for absent values and are
 * turned back when a body is built.
 */
import type { Schedule, StaffChanges, StaffCreateBody, StaffMember } from '@/api-client';
import { weekdayAbbreviation } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

export const EMPTY_STAFF_FORM = {
  email: '',
  firstName: '',
  lastName: '',
  speciality: '',
  bio: '',
  globalAccess: false,
};

export type StaffForm = typeof EMPTY_STAFF_FORM;

/**
 * The e-mail and the names stay blank here because `changesBody` does not send them.
 */
export function staffForm(member: StaffMember): StaffForm {
  return {
    ...EMPTY_STAFF_FORM,
    speciality: member.speciality ?? '',
    bio: member.bio ?? '',
    globalAccess: Boolean(member.global_player_access),
  };
}

/**
 * The e-mail is trimmed before the check, so one made of spaces counts as missing.
 */
export function canCreate({ email, firstName, lastName }: StaffForm): boolean {
  return Boolean(email.trim() && firstName && lastName);
}

/**
 * An empty optional field becomes undefined, which JSON leaves out, so the request does not
 * mention it.
 */
export function createBody(form: StaffForm): StaffCreateBody {
  return {
    email: form.email.trim(),
    first_name: form.firstName,
    last_name: form.lastName,
    staff_type: 'entrenador',
    speciality: form.speciality || undefined,
    bio: form.bio || undefined,
  };
}

/**
 * Here an empty field becomes null instead of undefined: it has to appear in the request for the
 * stored text to be cleared.
 */
export function changesBody(form: StaffForm): StaffChanges {
  return {
    speciality: form.speciality || null,
    bio: form.bio || null,
    global_player_access: form.globalAccess,
  };
}

/** The second line of a group that the member leads. */
export function assignmentLine(group: Schedule): string {
  const hours = joinFilled('–', [group.start_time, group.end_time]);
  return joinWithDots(
    group.name,
    joinFilled(' ', [weekdayAbbreviation(group.day_of_week), hours]),
    group.coach_role?.label,
  );
}

/** The active groups that the member does not lead yet. */
export function groupOptions(activeGroups: Schedule[], ownGroups: Schedule[]) {
  // Groups are compared by id: with active groups 1, 2 and 3 and own group 2, the options are 1
  // and 3.
  return activeGroups
    .filter(({ id }) => !ownGroups.some((own) => own.id === id))
    .map((group) => ({
      value: group.id,
      label: [
        group.activity?.name,
        group.name,
        `${weekdayAbbreviation(group.day_of_week)} ${group.start_time ?? ''}`,
      ].join(' · '),
    }));
}
