import { useQuery } from '@tanstack/react-query';

import { isFirstLoad } from '@/lib/loadState';
import { subscriptionsQuery } from '@/queries/subscriptions';
import { useIdParam } from '@/shell/routeParams';

/** The subscription that the route names. The back end only serves the family's whole list. */
export function useLinkedSubscription() {
  const id = useIdParam('subscriptionId');
  const list = useQuery({ ...subscriptionsQuery(), enabled: id !== null });

  return {
    subscription: list.data?.find((subscription) => subscription.id === id),
    isLoading: isFirstLoad(list),
  };
}
