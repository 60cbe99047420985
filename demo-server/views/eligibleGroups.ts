/*
 * Describes a group as one child would find it, by laying the child's place, the club terms and
 * the activity over the group's row. The order of the spreads matters: a key from placeIn or
 * clubTermsView replaces a column of the same name. The club keys are present only when the
 * activity's type is a club.
 */
import type { EligibleSchedule } from '@/api-client';

import type { PlayerTableRow } from '../data/players';
import type { ScheduleRow } from '../data/schedules';
import type { Db } from '../db';
import { clubFeeOf } from '../rules/club';
import { placeIn } from '../rules/enrollments';
import { namedRef } from './names';

function clubTermsView(db: Db, activityId: number, playerId: number) {
  const terms = db.clubTerms.first({ activity_id: activityId });
  // Missing terms and terms without a non-member price both give null, which blocks a child
  // without a club fee. A price of 0 does not block.
  const nonMemberPrice = terms?.non_member_price_cents ?? null;
  const isMember = clubFeeOf(db, playerId) !== undefined;
  return {
    is_club: true,
    club_member_price_cents: terms?.member_price_cents ?? null,
    club_non_member_price_cents: nonMemberPrice,
    enroll_blocked_reason: nonMemberPrice === null && !isMember ? 'members_only' : null,
  };
}

/** A group as it is offered to one child. */
export function eligibleGroupView(
  db: Db,
  group: ScheduleRow,
  child: PlayerTableRow,
): EligibleSchedule {
  const activity = db.activities.get(group.activity_id);
  const type = db.activityTypes.get(activity.activity_type_id);
  return {
    ...group,
    ...placeIn(db, group, child),
    ...(type.is_club && clubTermsView(db, activity.id, child.id)),
    location: namedRef(db.locations.get(group.location_id)),
    activity: {
      id: activity.id,
      name: activity.name,
      type: { name: type.name },
      type_id: type.id,
      type_name: type.name,
      school_id: activity.school_id,
    },
  };
}
