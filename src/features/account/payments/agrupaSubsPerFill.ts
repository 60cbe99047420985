import type { Player, Subscription } from '@/api-client';

/** `child` is null for the subscriptions of the account itself. */
export type ChildGroup = { child: Player | null; subscriptions: Subscription[] };

/** In the order of the children, with those of no known child last. No group is empty. */
export function agrupaSubsPerFill(subscriptions: Subscription[], children: Player[]): ChildGroup[] {
  const childOf = ({ player_id }: Subscription) =>
    children.find(({ id }) => id === player_id) ?? null;
  return [...children, null]
    .map((child) => ({
      child,
      subscriptions: subscriptions.filter((subscription) => childOf(subscription) === child),
    }))
    .filter((group) => group.subscriptions.length > 0);
}
