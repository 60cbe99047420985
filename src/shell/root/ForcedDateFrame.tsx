/*
 * Puts a warning bar above the app while the server clock is forced. The notice is read from that
 * clock as an external store, so the bar comes and goes when the clock reports a change. The
 * screens below get their safe-area insets from here, adjusted for the bar.
 */
import { useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { clockOffsetDays, isClockForced, subscribeServerClock } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, todayLocalISO } from '@/lib/dates';
import { FixedRoom, Text } from '@/ui';

/**
 * Serves as the store's snapshot. It returns a string or null, which compare by value; a new
 * object on each call would make React redraw without end.
 */
function forcedDateNotice(): string | null {
  if (!isClockForced()) return null;

  const offset = clockOffsetDays();
  // The sign picks the wording and the count drops it: an offset of -1 gives the "behind" text
  // with a count of 1.
  const distanceKey = offset > 0 ? 'common.forcedDateAhead' : 'common.forcedDateBehind';
  return [
    t('common.forcedDate', { date: formatDate(todayLocalISO()) }),
    t(distanceKey, { count: Math.abs(offset) }),
  ].join('  ·  ');
}

/**
 * Shows a red bar over every screen while the back end runs on a test date. The tree keeps its
 * shape with and without the bar, so that its arrival does not remount the navigator.
 */
export function ForcedDateFrame({ children }: { children: ReactNode }) {
  const notice = useSyncExternalStore(subscribeServerClock, forcedDateNotice);
  const insets = useSafeAreaInsets();
  // The bar already fills the top inset, so the screens get 0 there and do not leave the same
  // space twice.
  const insetsBelowBar = useMemo(() => ({ ...insets, top: 0 }), [insets]);

  return (
    <View style={styles.fill}>
      {notice !== null && (
        <View style={[styles.bar, { paddingTop: insets.top + 5 }]} testID="forced-date-banner">
          <FixedRoom>
            <Text size={12} weight={700} align="center" numberOfLines={2}>
              {notice}
            </Text>
            <Text size={10} align="center" numberOfLines={2}>
              {t('common.forcedDateStripe')}
            </Text>
          </FixedRoom>
        </View>
      )}
      <SafeAreaInsetsContext value={notice === null ? insets : insetsBelowBar}>
        <View style={styles.fill}>{children}</View>
      </SafeAreaInsetsContext>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { zIndex: 1, paddingHorizontal: 12, paddingBottom: 5, backgroundColor: '#C81E1E' },
});
