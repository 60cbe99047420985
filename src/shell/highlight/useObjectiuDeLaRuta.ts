import { useFocusEffect, useNavigation, useRoute } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

import { useTextParam } from '../routeParams';

const TARGET_LIFETIME_MS = 10_000;

/**
 * The id of the row that the link to this screen points at, for ten seconds. The parameter is
 * taken off the route, so coming back to the screen does not highlight the row again.
 */
export function useObjectiuDeLaRuta(parameter: string): number | null {
  const linkedId = Number(useTextParam(parameter)) || null;
  const { params } = useRoute();
  const navigation = useNavigation<{ replaceParams: (params: object) => void }>();
  // A fresh object for each link, so that a second link to the same row restarts the timer.
  const [target, setTarget] = useState<{ id: number } | null>(null);

  useFocusEffect(
    useCallback(() => {
      if (linkedId === null) return;
      setTarget({ id: linkedId });
      // Left on the route as undefined, it would take the place of the next link's own parameter.
      const others = Object.entries(params ?? {}).filter(([name]) => name !== parameter);
      navigation.replaceParams(Object.fromEntries(others));
    }, [linkedId, navigation, parameter, params]),
  );

  useEffect(() => {
    if (!target) return;
    const end = () => setTarget((latest) => (latest === target ? null : latest));
    const timer = setTimeout(end, TARGET_LIFETIME_MS);
    return () => {
      clearTimeout(timer);
      // Covered meanwhile, the screen would flash the row again when it is next seen.
      end();
    };
  }, [target]);

  return target?.id ?? null;
}
