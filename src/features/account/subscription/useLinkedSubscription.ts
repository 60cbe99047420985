import { useQuery } from '@tanstack/react-query';

import { subscriptionsQuery } from '@/queries/subscriptions';
import { useIdParam } from '@/shell/routeParams';

/** The subscription that the route names. The back end only serves the family's whole list. */
export function useLinkedSubscription() {
  const id = useIdParam('subscriptionId');
  const list = useQuery({ ...subscriptionsQuery(), enabled: id !== null });

  const subscription = list.data?.find((listed) => listed.id === id);
  return {
    subscription,
    // A new one may be missing from a list that was loaded before.
    isLoading: !subscription && (list.data ? list.isFetching : list.isLoading),
  };
}
