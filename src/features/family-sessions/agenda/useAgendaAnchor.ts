import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { nowLocal, parseDate, toLocalISO } from '@/lib/dates';
import { useTextParam } from '@/shell/routeParams';

type AgendaNavigation = { setParams: (params: { m: string }) => void };

const BARE_DATE = /^\d{4}-\d{2}-\d{2}$/;

/** The date that picks the month or week. The route's `m` sets it once, and then follows it. */
export function useAgendaAnchor() {
  const navigation = useNavigation<AgendaNavigation>();
  const linked = useTextParam('m') ?? '';
  const [anchor, setAnchor] = useState(
    () => (BARE_DATE.test(linked) ? parseDate(linked) : null) ?? nowLocal(),
  );

  const m = toLocalISO(anchor);
  const follow = useEffectEvent(() => {
    if (m !== linked) navigation.setParams({ m });
  });
  useEffect(() => follow(), [m]);

  return [anchor, setAnchor] as const;
}
