import type { ComponentRef, ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { space, type Space } from '../theme/metrics';
import { T } from '../theme/palette';
import { useBottomInset, useTopPadding } from './insets';
import { KeyboardSafeView } from './KeyboardSafeView';
import { PullToRefresh } from './PullToRefresh';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { LoadingState } from './states';
import { useKeptData } from './useKeptData';

export type ScreenScrollRef = ComponentRef<typeof ScrollView>;

export type ScreenProps = Omit<ScreenHeaderProps, 'style' | 'testID'> & {
  children?: ReactNode;
  /** Stays in view under the header: tabs, filters, a search box. */
  toolbar?: ReactNode;
  /** A bar that stays in view at the foot. Not for a form's button, which comes after its fields. */
  footer?: ReactNode;
  /** Shows a spinner in place of the body and the footer. */
  loading?: boolean;
  /** False for a body that scrolls by itself, such as a `ScreenList`. Such a body has no padding. */
  scroll?: boolean;
  /** A pull fetches again every query in use. */
  refreshable?: boolean;
  /** The space between the children. */
  gap?: Space;
  /** For a screen inside a frame that already keeps clear of the status bar. */
  embedded?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<ScreenScrollRef>;
  /** On the body. */
  testID?: string;
  loadingTestID?: string;
};

/** The frame of a screen: header, body and footer, clear of the system bars and the keyboard. */
export function Screen({
  children,
  toolbar,
  footer,
  loading = false,
  scroll = true,
  refreshable = false,
  gap = scroll ? 'lg' : 'none',
  embedded = false,
  contentStyle,
  scrollRef,
  testID,
  loadingTestID,
  ...header
}: ScreenProps) {
  useKeptData();
  const topPadding = useTopPadding();
  const bottomInset = useBottomInset();
  const hasHeader = Boolean(
    header.title || header.largeTitle || header.onBack || header.leftIcon || header.rightSlot,
  );
  const content = [scroll && screenContent, { gap: space[gap] }, contentStyle];

  const body = scroll ? (
    <ScrollView
      ref={scrollRef}
      testID={testID}
      style={styles.fill}
      contentContainerStyle={[styles.grow, content]}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      refreshControl={refreshable ? <PullToRefresh /> : undefined}
    >
      {children}
    </ScrollView>
  ) : (
    <View testID={testID} style={[styles.fill, content]}>
      {children}
    </View>
  );

  return (
    <View
      style={[
        styles.screen,
        { paddingTop: hasHeader || embedded ? 0 : topPadding, paddingBottom: bottomInset },
      ]}
    >
      {hasHeader ? <ScreenHeader {...header} style={embedded && styles.embeddedHeader} /> : null}
      {toolbar ? <View style={styles.toolbar}>{toolbar}</View> : null}
      <KeyboardSafeView>
        {loading ? <LoadingState testID={loadingTestID} /> : body}
        {footer && !loading ? <View style={styles.footer}>{footer}</View> : null}
      </KeyboardSafeView>
    </View>
  );
}

/** The padding of a screen's body, for a list that does its own scrolling. */
export const screenContent: ViewStyle = {
  paddingHorizontal: space.lg,
  paddingTop: space.sm,
  paddingBottom: 40,
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: T.bg },
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  embeddedHeader: { paddingTop: space.md },
  toolbar: {
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingTop: space.xs,
    paddingBottom: space.sm,
  },
  footer: {
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: T.borderSubtle,
  },
});
