/*
 * Holds the rules of the new child's form as pure functions, apart from React: when it may be
 * sent, when to warn, and how it becomes a request body.
 */
import type { ConsentVersion, RelationshipType } from '@/api-client';
import { isParticipation } from '@/shell/consent/consentRules';

export type ChildForm = {
  firstName: string;
  lastName: string;
  birthDate: string;
  genderId: number | null;
  relationship: RelationshipType;
  dni: string;
  /** The school's id, or empty for a school that is not in the list. */
  schoolId: string;
  schoolCycle: string;
  importantNotes: string;
};

export const EMPTY_CHILD_FORM: ChildForm = {
  firstName: '',
  lastName: '',
  birthDate: '',
  genderId: null,
  relationship: 'father',
  dni: '',
  schoolId: '',
  schoolCycle: '',
  importantNotes: '',
};

/**
 * `undefined` means not answered yet, while `false` is a given "no"; only the first blocks the
 * creation.
 */
export type AnsweredVersion = ConsentVersion & { accepted: boolean | undefined };

/** A "no" to participation does not stand in the way: the profile can exist without enrolments. */
export function canCreateChild(form: ChildForm, consents: readonly AnsweredVersion[]): boolean {
  return (
    form.firstName.trim() !== '' &&
    form.lastName.trim() !== '' &&
    form.birthDate !== '' &&
    form.genderId !== null &&
    areAllAnswered(consents)
  );
}

/**
 * Stays quiet until all is answered, so a half-filled form is not warned about.
 */
export function warnsAboutParticipation(consents: readonly AnsweredVersion[]): boolean {
  return areAllAnswered(consents) && consents.find(isParticipation)?.accepted !== true;
}

/**
 * The length check is needed because `every` is true for an empty list, which would let a form
 * without loaded consents through.
 */
function areAllAnswered(consents: readonly AnsweredVersion[]): boolean {
  return consents.length > 0 && consents.every(({ accepted }) => accepted !== undefined);
}

/**
 * Blank optional text becomes null and the rest is trimmed: `'  '` gives null, `' 3r '` gives
 * `'3r'`.
 */
export function childBody(form: ChildForm) {
  return {
    first_name: form.firstName,
    last_name: form.lastName,
    birth_date: form.birthDate,
    gender_id: form.genderId,
    relationship_type: form.relationship,
    dni: form.dni.trim() || null,
    school_id: form.schoolId ? Number(form.schoolId) : null,
    school_cycle: form.schoolCycle.trim() || null,
    important_notes: form.importantNotes.trim() || null,
  };
}
