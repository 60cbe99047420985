import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { useIdParam, useTextParam } from '@/shell/routeParams';

export const ACTIVITY_TABS = ['upcoming', 'past', 'recoveries', 'available'] as const;
export type ActivityTab = (typeof ACTIVITY_TABS)[number];

type TabNavigation = { setParams: (params: { tab: ActivityTab }) => void };

/**
 * The selected tab: null until a link names one or `defaultTab` is known. The route's `tab` follows
 * the user's choice, so that the link that first opened the screen applies again.
 */
export function useActivityTab(defaultTab: ActivityTab | null) {
  const navigation = useNavigation<TabNavigation>();
  const param = useTextParam('tab');
  const linkedTab = ACTIVITY_TABS.find((key) => key === param) ?? null;
  const [appliedTab, setAppliedTab] = useState(linkedTab);
  const [tab, setTab] = useState(linkedTab);

  if (linkedTab && linkedTab !== appliedTab) {
    setAppliedTab(linkedTab);
    setTab(linkedTab);
  } else if (!tab && defaultTab) {
    setTab(defaultTab);
  }

  function selectTab(chosen: ActivityTab) {
    setTab(chosen);
    navigation.setParams({ tab: chosen });
  }

  return { tab, selectTab };
}

/** The last activity that a link asked to bring forward. A later link without one keeps it. */
export function useFeaturedActivity(): number | null {
  const linked = useIdParam('activity_id');
  const [featured, setFeatured] = useState(linked);
  if (linked !== null && linked !== featured) setFeatured(linked);
  return featured;
}
