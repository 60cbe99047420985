import { type ComponentRef, type ReactNode, type Ref, useLayoutEffect } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { t } from '@/i18n';

import { noteOverlayChange } from '../primitives/doubleTap';
import { IconButton } from '../primitives/IconButton';
import { Column, Row } from '../primitives/layout';
import { Text } from '../primitives/Text';
import { FIXED_ROOM_SCALE } from '../primitives/textScale';
import { useInsets } from '../screen/insets';
import { radius, space, type Space } from '../theme/metrics';
import { T } from '../theme/palette';
import { Backdrop } from './Backdrop';
import { OverlayPortal } from './OverlayPortal';
import { useKeyboardShown } from './useKeyboardShown';
import { useSheetDrag } from './useSheetDrag';

const ONE_LINE = { numberOfLines: 1, maxScale: FIXED_ROOM_SCALE };

type Share = `${number}%`;

export type SheetScrollRef = ComponentRef<typeof ScrollView>;

type SheetProps = {
  /** May be left out by an owner that mounts the sheet only while it is open. */
  open?: boolean;
  /** Called on a drag down, a tap on the backdrop or the close button, and the system's back. */
  onClose: () => void;
  /** With a title comes the close button. */
  title?: string;
  subtitle?: string | null;
  children?: ReactNode;
  /** A fixed share of the screen; without it the sheet is as high as its content. */
  height?: Share;
  maxHeight?: Share;
  /** False for a body that scrolls by itself, such as a `FlatList`. */
  scroll?: boolean;
  /** The space between the children. */
  gap?: Space;
  bodyStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<SheetScrollRef>;
  /** On the panel. The backdrop and the close button add "-backdrop" and "-close" to it. */
  testID?: string;
  backdropTestID?: string;
  closeTestID?: string;
};

/**
 * The app's bottom sheet. Its content is mounted afresh at each opening. It pins no button: one
 * that stays in view can be pressed before what stands above it has been read.
 */
export function Sheet({ open = true, ...props }: SheetProps) {
  return open ? <OpenSheet {...props} /> : null;
}

function OpenSheet({
  onClose,
  title,
  subtitle,
  children,
  height,
  maxHeight = height ?? '90%',
  scroll = true,
  gap = 'lg',
  bodyStyle,
  scrollRef,
  testID,
  backdropTestID = testID && `${testID}-backdrop`,
  closeTestID = testID && `${testID}-close`,
}: Omit<SheetProps, 'open'>) {
  const insets = useInsets();
  const { offset, dragHandlers } = useSheetDrag(onClose);
  const content = [styles.content, { gap: space[gap] }, bodyStyle];
  const isTyping = useKeyboardShown();

  useLayoutEffect(() => {
    noteOverlayChange();
    return noteOverlayChange;
  }, []);

  // The keyboard covers the navigation bar and leaves little room, so the sheet takes all of it.
  // Android then scrolls the focused field into the smaller body by itself.
  const size: ViewStyle = isTyping
    ? { height: height && '100%', maxHeight: '100%' }
    : { height, maxHeight, paddingBottom: insets.bottom };

  return (
    <OverlayPortal onRequestClose={onClose}>
      <Backdrop onPress={onClose} testID={backdropTestID} />
      <KeyboardAvoidingView behavior="padding" style={styles.layer}>
        <View style={[styles.stage, { marginTop: insets.top }]}>
          <Animated.View
            testID={testID}
            style={[styles.panel, size, { transform: [{ translateY: offset }] }]}
          >
            <View {...dragHandlers}>
              <View style={styles.handle} />
              {title ? (
                <SheetTitle
                  title={title}
                  subtitle={subtitle}
                  isBrief={isTyping}
                  onClose={onClose}
                  closeTestID={closeTestID}
                />
              ) : null}
            </View>
            {scroll ? (
              <ScrollView
                ref={scrollRef}
                style={styles.body}
                contentContainerStyle={content}
                keyboardShouldPersistTaps="handled"
                showsVerticalScrollIndicator={false}
              >
                {children}
              </ScrollView>
            ) : (
              <View style={[styles.body, content]}>{children}</View>
            )}
          </Animated.View>
        </View>
      </KeyboardAvoidingView>
    </OverlayPortal>
  );
}

type SheetTitleProps = Pick<SheetProps, 'title' | 'subtitle' | 'onClose' | 'closeTestID'> & {
  /** One line only: above the keyboard, each further one would be taken from the fields. */
  isBrief: boolean;
};

function SheetTitle({ title, subtitle, isBrief, onClose, closeTestID }: SheetTitleProps) {
  return (
    <Row align="start" padX="xl" style={styles.titleRow}>
      <Column flex gap="xxs">
        <Text
          variant="title"
          size={18}
          weight={700}
          role="heading"
          selectable={false}
          {...(isBrief && ONE_LINE)}
        >
          {title}
        </Text>
        {subtitle && !isBrief ? <Text variant="small">{subtitle}</Text> : null}
      </Column>
      <View style={styles.close}>
        <IconButton
          icon="x"
          variant="plain"
          tone="secondary"
          size={40}
          label={t('common.close')}
          onPress={onClose}
          testID={closeTestID}
        />
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, pointerEvents: 'box-none' },
  stage: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  panel: {
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: T.borderStrong,
    backgroundColor: T.surface,
  },
  handle: {
    alignSelf: 'center',
    width: 38,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: T.borderStrong,
  },
  titleRow: { paddingTop: space.xs, paddingBottom: space.md },
  close: { marginVertical: -7, marginRight: -10 },
  body: { flexGrow: 1, flexShrink: 1 },
  content: { paddingHorizontal: space.xl, paddingBottom: 26 },
});
