/*
 * Builds a player's record at three depths. playerView is the base; playerDetailView adds the
 * guardians, the answered custom fields and whether the viewer may manage media, and
 * adminPlayerView adds the image consent. Both spread the base, so a field added to playerView
 * appears in all three. The stored photo value is taken out there, and the address made by
 * photoUrl goes in its place.
 */
import type { Player, PlayerCustomField, PlayerDetail, PlayerEnrollment } from '@/api-client';

import { inOrder } from '../core/lists';
import type { PlayerTableRow } from '../data/players';
import type { EnrollmentRow } from '../data/schedules';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { CONSENT } from '../ids';
import { isStaffOf } from '../rules/access';
import { consentAnswer, lacksParticipation } from '../rules/consent';
import { enrollmentsOf } from '../rules/groups';
import { fullName, namedRef } from './names';

/** Every active field, with the child's value or null. */
export function customFieldsOf(db: Db, playerId: number): PlayerCustomField[] {
  // The value is null both when no answer is stored and when the stored answer is itself null, so
  // callers cannot tell the two apart.
  return inOrder(db.customFields.where({ is_active: true })).map(
    ({ id, is_active: _isActive, ...field }) => ({
      ...field,
      field_id: id,
      value: db.customFieldValues.first({ player_id: playerId, field_id: id })?.value ?? null,
    }),
  );
}

export function photoUrl(player: PlayerTableRow): string | null {
  // The photo value only decides whether there is an address; the address itself is built from the
  // player's id.
  return player.photo && `/api/v1/players/${player.id}/photo/file`;
}

/**
 * Follows the enrollment to its group, and from there to the activity, its type and the location.
 * The times go out as the group holds them, without the trimming of hoursOf.
 */
function enrollmentView(db: Db, enrollment: EnrollmentRow): PlayerEnrollment {
  const schedule = db.schedules.get(enrollment.schedule_id);
  const activity = db.activities.get(schedule.activity_id);
  return {
    id: enrollment.id,
    schedule_id: schedule.id,
    name: schedule.name,
    activity_id: activity.id,
    activity_name: activity.name,
    activity_type_label: db.activityTypes.get(activity.activity_type_id).label,
    location_name: db.locations.get(schedule.location_id).name,
    day_of_week: schedule.day_of_week,
    start_time: schedule.start_time,
    end_time: schedule.end_time,
  };
}

export function playerView(db: Db, player: PlayerTableRow): Player {
  const { photo: _photo, ...fields } = player;
  // The school is reduced to its name and the category to id and name, while position, nivell and
  // gender go out as whole rows.
  return {
    ...fields,
    photo_url: photoUrl(player),
    school_name: db.schools.find(player.school_id)?.name ?? null,
    category: namedRef(db.categories.find(player.category_id)),
    position: db.positions.find(player.position_id),
    nivell: db.nivells.find(player.nivell_id),
    gender: db.genders.find(player.gender_id),
    enrollments: enrollmentsOf(db, player.id).map((row) => enrollmentView(db, row)),
    participation_missing: lacksParticipation(db, player.id),
  };
}

export function guardiansView(db: Db, player_id: number) {
  return db.guardianLinks.where({ player_id }).map((link) => {
    const guardian = db.users.get(link.user_id);
    return { ...link, full_name: fullName(guardian), email: guardian.email };
  });
}

export function playerDetailView(db: Db, player: PlayerTableRow, viewer: UserRow): PlayerDetail {
  // Fields without an answer are dropped here, although customFieldsOf lists them. Only null
  // counts as unanswered: an empty text or a 0 stays.
  return {
    ...playerView(db, player),
    guardians: guardiansView(db, player.id),
    custom_fields: customFieldsOf(db, player.id).filter(({ value }) => value !== null),
    can_manage_media: isStaffOf(db, viewer, player.id),
  };
}

export function adminPlayerView(db: Db, player: PlayerTableRow): Player {
  const images = consentAnswer(db, player.id, CONSENT.images);
  // A null answer also gives 'no' at this point, so the null check below is what keeps a missing
  // answer from being shown as a refusal.
  const answered = images ? 'yes' : 'no';
  return { ...playerView(db, player), image_consent: images === null ? 'unanswered' : answered };
}
