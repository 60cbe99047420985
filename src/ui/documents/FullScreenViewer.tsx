import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';

import { IconButton } from '../primitives/IconButton';
import { useInsets } from '../screen/insets';
import { ScreenModal } from '../sheets/ScreenModal';
import { radius, space, TOUCH_TARGET } from '../theme/metrics';

type FullScreenViewerProps = {
  /** Called by the system's back too. */
  onClose: () => void;
  /** Floats a close button with this test id over the content. Without it the content brings its own. */
  closeTestID?: string;
  /** Lets the content reach under the system's bars. */
  edgeToEdge?: boolean;
  testID?: string;
  children: ReactNode;
};

/** A black stage over the whole screen, for as long as it is mounted. */
export function FullScreenViewer({
  onClose,
  closeTestID,
  edgeToEdge,
  testID,
  children,
}: FullScreenViewerProps) {
  const { top, bottom } = useInsets();

  return (
    <ScreenModal
      testID={testID}
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={[styles.stage, !edgeToEdge && { paddingTop: top, paddingBottom: bottom }]}>
        {children}
        {closeTestID ? (
          <View style={[styles.close, { top: top + space.md }]}>
            <IconButton
              icon="x"
              variant="plain"
              tone="primary"
              size={TOUCH_TARGET}
              label={t('common.close')}
              testID={closeTestID}
              onPress={onClose}
            />
          </View>
        ) : null}
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: 'black' },
  close: {
    position: 'absolute',
    right: space.lg,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
