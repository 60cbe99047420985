import { useQuery } from '@tanstack/react-query';

import { subscriptionsQuery } from '@/queries/subscriptions';
import { useIdParam } from '@/shell/routeParams';

/** The subscription that the route names. The back end only serves the family's whole list. */
export function useLinkedSubscription() {
  const id = useIdParam('subscriptionId');
  const { data, isFetched } = useQuery({ ...subscriptionsQuery(), enabled: id !== null });

  return {
    subscription: data?.find((subscription) => subscription.id === id),
    isLoading: id !== null && !isFetched,
  };
}
