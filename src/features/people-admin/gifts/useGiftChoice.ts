import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { toggled } from '@/lib/collections';
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { planSchedulesQuery, plansQuery } from '@/queries/plans';

import { enrols, optionsOf } from './giftRules';

type Choice = { planId?: number; priceId?: number; groupIds: number[] };

export type GiftChoice = ReturnType<typeof useGiftChoice>;

/** The plan, option and groups to give. They are held by id, so a refetch keeps them. */
export function useGiftChoice(playerId: number) {
  const [{ planId, priceId, groupIds: picked }, setChoice] = useState<Choice>({ groupIds: [] });

  const plansLoad = useQuery(plansQuery(playerId));
  const plans = unwrapList(plansLoad.data);
  const plan = plans.find(({ id }) => id === planId);
  const options = optionsOf(plan);
  const price = options.find(({ id }) => id === priceId);

  const needsGroups = enrols(price);
  const groupsLoad = useQuery({
    ...planSchedulesQuery(planId ?? 0, playerId),
    enabled: needsGroups,
  });
  const groups = unwrapList(groupsLoad.data);
  // A refresh can take a picked group away, and with it the row to unpick it on.
  const groupIds = picked.filter((id) => groups.some((group) => group.id === id));
  // No groups means all of them, which is not what was picked.
  const isPickGone = picked.length > 0 && groupIds.length === 0;

  return {
    isLoading: isFirstLoad(plansLoad),
    arePlansLoading: plansLoad.isLoading,
    plans,
    noPlansText: t(hasLoadFailed(plansLoad) ? 'common.loadError' : 'admin.grant.noPlans'),
    plan,
    options,
    price,
    needsGroups,
    areGroupsLoading: groupsLoad.isLoading,
    groups,
    noGroupsText: t(hasLoadFailed(groupsLoad) ? 'common.loadError' : 'admin.grant.noGroups'),
    groupIds,
    offer: plan && price && !isPickGone ? { plan, price, groupIds } : null,
    choosePlan: (id: number) => setChoice({ planId: id, groupIds: [] }),
    chooseOption: (id: number) => setChoice({ planId, priceId: id, groupIds: [] }),
    toggleGroup: (id: number) =>
      setChoice((choice) => ({ ...choice, groupIds: toggled(choice.groupIds, id) })),
  };
}
