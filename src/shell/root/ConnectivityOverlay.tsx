/*
 * Draws a full page over the app while `useHealthProbe` reports an outage, and nothing otherwise.
 * The kind of outage picks the icon and texts. The system's back leaves the app from here, since
 * the screens underneath are of no use without the back end.
 */
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { leaveApp } from '@/platform/hardwareBack';
import { Button, Column, OverlayPortal, space, Text } from '@/ui';

import { APP_VERSION } from '../appVersion';
import { SHELL_BACKGROUND } from '../shellBackground';
import { useHealthProbe } from './useHealthProbe';

/**
 * The keys are the values of `Outage`, which index this table directly. A new kind of outage needs
 * an entry here.
 */
const NOTICES = {
  'no-internet': {
    icon: '📡',
    title: 'network.noConnectionTitle',
    message: 'network.noConnectionMessage',
  },
  'server-down': {
    icon: '🔧',
    title: 'network.serverDownTitle',
    message: 'network.serverDownMessage',
  },
} as const;

/** Covers the app, open sheets included, when the back end cannot be reached after start-up. */
export function ConnectivityOverlay() {
  // `retry` clears the outage, so the page goes at once, before any answer. If the back end is
  // still down, it returns after three more failed probes, at least two minutes later.
  const { outage, retry } = useHealthProbe();
  if (!outage) return null;

  const { icon, title, message } = NOTICES[outage];
  return (
    <OverlayPortal onRequestClose={leaveApp}>
      <View style={styles.page}>
        <Column gap="lg" align="center" style={styles.notice}>
          <Text size={56} allowFontScaling={false} aria-hidden>
            {icon}
          </Text>
          <Text variant="title" role="heading" align="center">
            {t(title)}
          </Text>
          <Text tone="secondary" align="center">
            {t(message)}
          </Text>
          <Button full size="lg" testID="connectivity-retry" onPress={retry}>
            {t('network.retry')}
          </Button>
          <Text variant="caption" tone="tertiary">{`v${APP_VERSION}`}</Text>
        </Column>
      </View>
    </OverlayPortal>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xxl,
    backgroundColor: SHELL_BACKGROUND,
  },
  notice: { maxWidth: 340 },
});
