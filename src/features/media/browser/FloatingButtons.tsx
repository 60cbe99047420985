/*
 * Draws round buttons pinned to the bottom right corner of their parent. Whether onUpload is given
 * decides the layout: with it the large button uploads and a smaller one above it makes a folder,
 * and without it the large button makes a folder and stands alone.
 */
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { Column, Icon, radius, space, T, Tappable, TOUCH_TARGET } from '@/ui';

/**
 * Sets both the button's size and the padding lists leave for it, so the two change together.
 */
const MAIN_SIZE = 56;

/** What a list has to leave under its last row for the buttons not to cover it. */
export const CLEAR_OF_FLOATING_BUTTONS = { paddingBottom: MAIN_SIZE + TOUCH_TARGET + 48 };

type FloatingButtonsProps = {
  onNewFolder: () => void;
  /** Given inside a folder, where it becomes the main button. */
  onUpload?: () => void;
};

export function FloatingButtons({ onNewFolder, onUpload }: FloatingButtonsProps) {
  return (
    <Column align="center" gap="md" style={styles.corner}>
      {onUpload ? (
        <Tappable
          label={t('media.folders.create')}
          onPress={onNewFolder}
          style={[styles.round, styles.minor]}
        >
          <Icon name="folder-plus" size={20} tone="accent" />
        </Tappable>
      ) : null}
      <Tappable
        testID="media-fab"
        label={t(onUpload ? 'media.upload.title' : 'media.folders.create')}
        onPress={onUpload ?? onNewFolder}
        style={[styles.round, styles.main]}
      >
        <Icon name={onUpload ? 'plus' : 'folder-plus'} size={24} tone="onAccent" />
      </Tappable>
    </Column>
  );
}

/**
 * With box-none the column itself takes no touches, so a press between the buttons reaches what
 * lies beneath.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', right: space.xl, bottom: space.xl, pointerEvents: 'box-none' },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    boxShadow: '0 4px 12px rgba(0,0,0,0.45)',
  },
  main: { width: MAIN_SIZE, height: MAIN_SIZE, backgroundColor: T.teal },
  minor: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderWidth: 1,
    borderColor: T.borderTeal,
    backgroundColor: T.surface2,
  },
});
