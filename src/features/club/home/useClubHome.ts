/*
 * Gathers what the club's home shows: memberships, activities, reservations and the plans of the
 * current child. Plans are reduced to one offer per activity, and each activity is then joined
 * with its offer and a press handler to make a row. The rest of the result tells loading, failure
 * and childlessness apart.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { unwrapList } from '@/api-client';
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import {
  clubActivitiesQuery,
  clubMembershipQuery,
  clubPlansQuery,
  clubReservationsQuery,
} from '@/queries/club';
import { useScreenChildId } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';

import { membershipOf } from '../members/memberStatus';
import { contractableOffer, planOffersOf } from './planOffers';

export type ClubHome = ReturnType<typeof useClubHome>;

/** However fresh: a place may have been taken or freed by another family. */
const AT_EACH_LOOK = { refetchOnMount: 'always' } as const;

export function useClubHome() {
  const childId = useScreenChildId() ?? undefined;
  const memberships = useQuery({ ...clubMembershipQuery(), ...AT_EACH_LOOK });
  const activities = useQuery({ ...clubActivitiesQuery(), ...AT_EACH_LOOK });
  const reservations = useQuery({ ...clubReservationsQuery(), ...AT_EACH_LOOK });
  // The 0 merely fills the argument while there is no child; the query stays disabled until there
  // is one.
  const plans = useQuery({ ...clubPlansQuery(childId ?? 0), enabled: childId !== undefined });

  // Until the plans arrive this map is empty, so the rows show their session prices and open the
  // activity's page.
  const planOffers = planOffersOf(plans.data);
  const rows = (activities.data ?? []).map((activity) => {
    const planOffer = contractableOffer(activity, planOffers);
    // A row leads to the wizard when it has both an offer and a child to enrol. The "from"
    // parameter passes the club's home along as the place of origin.
    const href =
      planOffer && childId !== undefined
        ? routes.enroll(childId, { plan_id: planOffer.planId, from: routes.club.home })
        : routes.club.activity(activity.id);
    return { activity, planOffer, onPress: () => router.push(href) };
  });

  return {
    isLoading: isFirstLoad(memberships) || isFirstLoad(activities),
    areActivitiesLoading: activities.isLoading,
    childId,
    // There is a membership for each child, and the children's own list may come later.
    isChildless: childId === undefined && !memberships.data?.length,
    membership: membershipOf(memberships.data, childId),
    isMembershipUnknown: hasLoadFailed(memberships),
    offer: unwrapList(reservations.data?.waitlist).find(({ status }) => status === 'offered'),
    rows,
  };
}
