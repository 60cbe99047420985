/*
 * Draws what takes the place of content: a spinner, an empty message or a failed load.
 * `LoadFailedState` is an `EmptyState` with a fixed icon and tone, so both share one layout. In
 * all of them `compact` picks smaller sizes and tighter padding.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';

import { Button } from '../primitives/Button';
import { Icon, type IconName } from '../primitives/Icon';
import { Column } from '../primitives/layout';
import { SafeSpinner } from '../primitives/SafeSpinner';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import { T, type Tone } from '../theme/palette';

type StateProps = {
  /** Small and in the flow, for one card or section; otherwise it is centred in the free space. */
  compact?: boolean;
  testID?: string;
};

/**
 * `color` is a plain colour value, unlike the named `tone` of an `EmptyState`.
 */
type LoadingStateProps = StateProps & { text?: string; color?: string };

/**
 * Without `text` only the spinner shows, which is how `Screen` uses it.
 */
export function LoadingState({ text, color = T.teal, compact, testID }: LoadingStateProps) {
  return (
    <View testID={testID} style={[styles.state, compact ? styles.compact : styles.roomy]}>
      <SafeSpinner size={compact ? '$3' : '$6'} color={color} />
      {text ? (
        <Text tone="secondary" align="center">
          {text}
        </Text>
      ) : null}
    </View>
  );
}

type EmptyStateProps = StateProps & {
  icon?: IconName;
  /** The icon's tone. */
  tone?: Tone;
  title?: string;
  text?: string;
  /** What the user can do about it, as a rule a button. */
  children?: ReactNode;
};

/** Says that there is nothing to show, or how something ended. */
export function EmptyState({
  icon,
  tone = 'tertiary',
  title,
  text,
  children,
  compact,
  testID,
}: EmptyStateProps) {
  // Each part is left out when its prop is missing or empty, so an empty `text` draws no line.
  return (
    <View testID={testID} style={[styles.state, compact ? styles.compact : styles.roomy]}>
      {icon ? <Icon name={icon} tone={tone} size={compact ? 20 : 28} /> : null}
      <Column gap="xs" style={styles.texts}>
        {title ? (
          <Text variant={compact ? 'heading' : 'title'} role="heading" align="center">
            {title}
          </Text>
        ) : null}
        {text ? (
          <Text variant={compact ? 'small' : 'body'} tone="secondary" align="center">
            {text}
          </Text>
        ) : null}
      </Column>
      {children ? <Column style={styles.actions}>{children}</Column> : null}
    </View>
  );
}

/**
 * `icon` and `tone` are taken out because the component sets them itself. `onRetry` takes
 * precedence over `children`: with both given, only the retry button is drawn.
 */
type LoadFailedStateProps = Omit<EmptyStateProps, 'icon' | 'tone'> & { onRetry?: () => void };

/** Stands in for content whose load failed and left no data. */
export function LoadFailedState({
  text = t('common.loadError'),
  onRetry,
  children,
  ...props
}: LoadFailedStateProps) {
  // The spread comes first so that the fixed icon and tone win, while `title`, `compact` and
  // `testID` pass through. The default text is looked up at each render that gets no `text`, not
  // once when the module loads.
  return (
    <EmptyState {...props} icon="alert-circle" tone="warning" text={text}>
      {onRetry ? (
        <Button variant="outline" size="sm" icon="refresh-cw" full onPress={onRetry}>
          {t('network.retry')}
        </Button>
      ) : (
        children
      )}
    </EmptyState>
  );
}

/**
 * `roomy` can only centre its content if the parent has height to spare, which is why it grows;
 * `compact` takes just its own height. `texts` stops long lines at 320 on wide screens.
 */
const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  roomy: { flexGrow: 1, paddingVertical: 40 },
  compact: { paddingVertical: space.lg },
  texts: { maxWidth: 320 },
  actions: { marginTop: space.xs },
});
