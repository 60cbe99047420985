/*
 * Defines the club queries for families, admins and the public, and reduces the children's
 * memberships to one family status. Each query pairs a key with a request whose answer goes
 * through `bodyOf`, and an id goes into both. Three hooks wrap the family's queries for use in
 * components.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';

import {
  clubAdminApi,
  clubApi,
  plansApi,
  publicClubApi,
  queryKeys,
  type ClubMembership,
  type ClubMemberStatus,
} from '@/api-client';

import { bodyOf } from './payload';

export const clubMembershipQuery = () =>
  queryOptions({
    queryKey: queryKeys.club.membership(),
    queryFn: () => bodyOf(clubApi.membership()),
  });

export const clubActivitiesQuery = () =>
  queryOptions({
    queryKey: queryKeys.club.activities(),
    queryFn: () => bodyOf(clubApi.activities()),
  });

/**
 * The 'always' setting refetches on focus even while the entry still counts as fresh, which `true`
 * would skip.
 */
export const clubReservationsQuery = () =>
  queryOptions({
    queryKey: queryKeys.club.reservations(),
    queryFn: () => bodyOf(clubApi.reservations()),
    // The family may have paid in the browser meanwhile, and must not be offered the same again.
    refetchOnWindowFocus: 'always',
  });

/** A child's plans, for the club activities that are sold as a plan. */
export const clubPlansQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.club.plans(playerId),
    queryFn: () => bodyOf(plansApi.list(playerId)),
  });

export const clubSessionWaitlistQuery = (sessionId: number) =>
  queryOptions({
    queryKey: queryKeys.club.adminSessionWaitlist(sessionId),
    queryFn: () => bodyOf(clubAdminApi.sessionWaitlist(sessionId)),
  });

/**
 * Takes an activity's id, unlike the waiting list above, which takes a session's. Both are plain
 * numbers, so the compiler will not catch a mix-up.
 */
export const clubSeatWatchesQuery = (activityId: number) =>
  queryOptions({
    queryKey: queryKeys.club.adminSeatWatches(activityId),
    queryFn: () => bodyOf(clubAdminApi.activitySeatWatches(activityId)),
  });

export const publicClubActivitiesQuery = () =>
  queryOptions({
    queryKey: queryKeys.club.publicActivities(),
    queryFn: () => bodyOf(publicClubApi.activities()),
  });

export const publicPlansQuery = () =>
  queryOptions({
    queryKey: queryKeys.club.publicPlans(),
    queryFn: () => bodyOf(publicClubApi.plans()),
  });

/**
 * Components that use this hook at the same time share one cache entry, because they share its
 * key.
 */
export function useClubMembership() {
  return useQuery(clubMembershipQuery());
}

export function useClubActivities() {
  return useQuery(clubActivitiesQuery());
}

export function useClubReservations() {
  return useQuery(clubReservationsQuery());
}

/** One child in good standing makes the whole family a member. */
export function familyClubStatus(
  memberships?: readonly Pick<ClubMembership, 'status'>[] | null,
): ClubMemberStatus {
  // For null or undefined the optional chain yields undefined, and a Set built from that is empty,
  // so the result is 'none'.
  const statuses = new Set(memberships?.map(({ status }) => status));
  // The order of the checks is the ranking: ['overdue', 'active'] returns here, before 'overdue'
  // is looked at.
  if (statuses.has('active')) return 'active';
  return statuses.has('overdue') ? 'overdue' : 'none';
}
