/*
 * Gathers one activity, the child's membership and the family's reservations from three queries
 * into a single view. Failed loads are reported apart from missing data, so that the screen does
 * not take one for the other.
 */
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { useClubActivities, useClubMembership, useClubReservations } from '@/queries/club';
import { useScreenChild } from '@/shell/family/screenChild';

import { membershipOf } from '../members/memberStatus';

export type ClubActivityView = ReturnType<typeof useClubActivity>;

/** One club activity, as it stands for the selected child. */
export function useClubActivity(activityId: number | null) {
  const child = useScreenChild();
  const activities = useClubActivities();
  const memberships = useClubMembership();
  // Left out of `isLoading`: the activity can be read before the reservations arrive, and
  // `Offering` blocks its buttons until then.
  const reservations = useClubReservations();

  return {
    isLoading: isFirstLoad(activities) || isFirstLoad(memberships),
    activity: activities.data?.find(({ id }) => activityId !== null && id === activityId),
    isActivityUnknown: hasLoadFailed(activities),
    child,
    isMember: membershipOf(memberships.data, child?.id)?.status === 'active',
    isMembershipUnknown: hasLoadFailed(memberships),
    reservations: reservations.data,
    areReservationsUnknown: hasLoadFailed(reservations),
  };
}
