import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useHandOver } from './useTornarEnrere';

/**
 * Sends the user on to `href` once in view. Unlike the router's own, it drops its entry from the
 * history: back would land on it, and be sent forward again.
 */
export function Redirect({ href }: { href: string }): null {
  const handOver = useHandOver();
  useFocusEffect(useCallback(() => handOver(href), [handOver, href]));
  return null;
}
