/*
 * Lists, shows, creates and edits activities for administrators. A creation starts from the blank
 * activity and takes its notice hours from the chosen type, while an edit lays the editable fields
 * over the stored row. Before an edit is stored, the old and new versions are compared in light of
 * the children enrolled in the activity's groups. A change that affects them is refused with 409
 * and the warning text, until the request comes back with `confirm` set.
 */
import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import { type ActivityRow, BLANK_ACTIVITY } from '../../data/activities';
import type { Db } from '../../db';
import { enrollmentsIn } from '../../rules/groups';
import { adminActivityView } from '../../views/activities';

const EDITABLE = [
  'name',
  'activity_type_id',
  ...(Object.keys(BLANK_ACTIVITY) as (keyof typeof BLANK_ACTIVITY)[]),
] as const;

/** What a change would do to the children who are enrolled, if anything. */
function warningAbout(db: Db, activity: ActivityRow, changed: ActivityRow): string | null {
  // The Set counts a child once, even when enrolled in two groups of the activity.
  const enrolled = new Set(
    db.schedules
      .where({ activity_id: activity.id })
      .flatMap((schedule) => enrollmentsIn(db, schedule.id))
      .map((enrollment) => enrollment.player_id),
  ).size;
  const limit = changed.max_enrollments;

  // Only a changed limit warns: with 12 enrolled, lowering 15 to 10 does, but saving an unchanged
  // 10 does not.
  if (limit !== null && limit !== activity.max_enrollments && limit < enrolled) {
    return `L'activitat té ${enrolled} inscrits, per sobre del nou màxim de ${limit}.`;
  }
  if (enrolled > 0 && changed.activity_type_id !== activity.activity_type_id) {
    return 'Canviar el tipus afecta les recuperacions i els abonaments dels inscrits.';
  }
  return null;
}

export function adminActivityRoutes(api: Api) {
  api.get('/admin/activities', ({ db }) => ({
    data: db.activities.all().map((activity) => adminActivityView(db, activity)),
  }));

  api.get('/admin/activities/:id', ({ db, id }) => ({
    data: adminActivityView(db, db.activities.get(id())),
  }));

  api.post('/admin/activities', ({ db, body }) => {
    const type = db.activityTypes.get(body.int('activity_type_id'));
    const activity = db.activities.insert({
      ...BLANK_ACTIVITY,
      name: body.text('name'),
      description: body.optionalText('description'),
      is_public: body.flag('is_public'),
      activity_type_id: type.id,
      min_notice_hours: type.default_min_notice_hours,
    });
    return { data: adminActivityView(db, activity) };
  });

  api.patch('/admin/activities/:id', ({ db, id, body }) => {
    const activity = db.activities.get(id());
    const changed = { ...activity, ...body.pick<ActivityRow>(EDITABLE), name: body.text('name') };
    const hours = body.int('min_notice_hours');
    // Comes before the warning, so `confirm` cannot get past the range.
    if (hours < 1 || hours > 72) throw new Refusal(400, "El preavís ha de ser d'1 a 72 hores.");
    const warning = warningAbout(db, activity, changed);
    if (!body.optionalFlag('confirm') && warning) throw new Refusal(409, warning);
    return { data: adminActivityView(db, db.activities.update(activity.id, changed)) };
  });
}
