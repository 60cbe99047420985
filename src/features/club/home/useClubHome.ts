import { useQuery } from '@tanstack/react-query';
import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { unwrapList } from '@/api-client';
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import {
  clubPlansQuery,
  useClubActivities,
  useClubMembership,
  useClubReservations,
} from '@/queries/club';
import { useScreenChildId } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';

import { membershipOf } from '../members/memberStatus';
import { contractableOffer, planOffersOf } from './planOffers';

export type ClubHome = ReturnType<typeof useClubHome>;

export function useClubHome() {
  const childId = useScreenChildId() ?? undefined;
  const memberships = useClubMembership();
  const activities = useClubActivities();
  const reservations = useClubReservations();
  const plans = useQuery({ ...clubPlansQuery(childId ?? 0), enabled: childId !== undefined });

  const { refetch: refetchMemberships } = memberships;
  const { refetch: refetchReservations } = reservations;
  const { refetch: refetchActivities } = activities;
  useFocusEffect(
    useCallback(() => {
      void refetchMemberships();
      void refetchReservations();
      void refetchActivities();
    }, [refetchMemberships, refetchReservations, refetchActivities]),
  );

  const planOffers = planOffersOf(plans.data);
  const rows = (activities.data ?? []).map((activity) => {
    const planOffer = contractableOffer(activity, planOffers);
    const href =
      planOffer && childId !== undefined
        ? routes.enroll(childId, { plan_id: planOffer.planId, from: routes.club.home })
        : routes.club.activity(activity.id);
    return { activity, planOffer, onPress: () => router.push(href) };
  });

  return {
    isLoading: isFirstLoad(memberships) || isFirstLoad(activities),
    childId,
    // There is a membership for each child, and the children's own list may come later.
    isChildless: childId === undefined && !memberships.data?.length,
    membership: membershipOf(memberships.data, childId),
    isMembershipUnknown: hasLoadFailed(memberships),
    offer: unwrapList(reservations.data?.waitlist).find(({ status }) => status === 'offered'),
    rows,
  };
}
