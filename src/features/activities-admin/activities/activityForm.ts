/*
 * Turns an activity record into the text and switches that a form edits, and turns the edited form
 * back into the body of an update. Ids, hours and the limit are held as text, with the empty text
 * for a missing value, and are parsed again on the way out. The checks and option lists here work
 * on that same text form, so a chosen id is compared as text.
 */
import type { Activity, ActivityArea, ActivityType, UpdateActivityBody } from '@/api-client';
import { t } from '@/i18n';
import { readPlainNumber, readWholeNumber, valueOrNull, zeroIfBlank } from '@/lib/numbers';
import { lookupOptions, idOrNull, idText } from '@/lib/options';

/** The largest limit that the server can store. */
const MAX_ENROLLMENTS = 32767;

export type ActivityForm = ReturnType<typeof activityToForm>;

export function activityToForm(activity: Activity) {
  return {
    name: activity.name ?? '',
    description: activity.description ?? '',
    noticeHours: String(activity.min_notice_hours ?? ''),
    isActive: activity.is_active ?? true,
    isPublic: activity.is_public ?? false,
    headline: activity.public_headline ?? '',
    scheduleNote: activity.public_schedule_note ?? '',
    maxEnrollments: String(activity.max_enrollments ?? ''),
    schoolId: idText(activity.school),
    confirmsAttendance: activity.attendance_confirmation_required ?? false,
    requiresMatricula: activity.requires_matricula ?? true,
    typeId: idText(activity.activity_type),
    areaId: idText(activity.area),
  };
}

/**
 * Blank texts go out as null, but blank notice hours go out as 0, and hours that can't be read as
 * null. An unset area is sent as null, while an unset type becomes undefined, so the body never
 * carries a null type.
 */
export function activityFormToBody(form: ActivityForm): UpdateActivityBody {
  return {
    name: form.name,
    description: form.description || null,
    min_notice_hours: zeroIfBlank(readPlainNumber(form.noticeHours)),
    is_active: form.isActive,
    is_public: form.isPublic,
    public_headline: form.headline || null,
    public_schedule_note: form.scheduleNote.trim() || null,
    max_enrollments: parseMaxEnrollments(form.maxEnrollments),
    school_id: idOrNull(form.schoolId),
    attendance_confirmation_required: form.confirmsAttendance,
    requires_matricula: form.requiresMatricula,
    activity_type_id: idOrNull(form.typeId) ?? undefined,
    area_id: idOrNull(form.areaId),
  };
}

/** Null means no limit. */
export function parseMaxEnrollments(text: string): number | null {
  const limit = valueOrNull(readWholeNumber(text));
  // Both 0 and an unreadable or too large number end as null, so null alone does not tell "no
  // limit" from a slip; isMaxEnrollmentsMistyped separates them.
  return limit !== null && limit >= 1 && limit <= MAX_ENROLLMENTS ? limit : null;
}

/** Only an empty field or 0 asks for no limit; a slip must not erase the one there is. */
export function isMaxEnrollmentsMistyped(text: string): boolean {
  // "32768" parses to null yet reads as a whole number other than 0, so it is a slip; "" and "0"
  // both come to 0 and are not.
  return parseMaxEnrollments(text) === null && zeroIfBlank(readWholeNumber(text)) !== 0;
}

/** A retired type is on offer only while it is the chosen one. */
export function typeOptions(types: ActivityType[], chosenId: string) {
  return lookupOptions(types.filter((type) => type.is_active || idText(type) === chosenId));
}

/** Likewise a retired area. */
export function areaOptions(areas: ActivityArea[], chosenId: string) {
  return lookupOptions(
    areas.filter((area) => area.is_active !== false || idText(area) === chosenId),
    t('admin.activityDetail.areaNone'),
  );
}
