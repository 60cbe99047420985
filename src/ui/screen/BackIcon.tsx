import { StyleSheet } from 'react-native';

import { t } from '@/i18n';

import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { touchSlop } from '../theme/metrics';
import { T } from '../theme/palette';
import { useBackAction } from './backAction';

const SIZE = 36;

/** The round back button. The system's back does the same while it is in view. */
export function BackIcon({ onPress }: { onPress?: () => void }) {
  useBackAction(onPress);

  return (
    <Tappable
      onPress={onPress}
      label={t('common.back')}
      pressedOpacity={0.6}
      hitSlop={touchSlop(SIZE)}
      style={styles.button}
    >
      <Text size={26} weight={700} tone="accent" allowFontScaling={false} style={styles.mark}>
        ‹
      </Text>
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.surface,
  },
  // The mark sits low on its line.
  mark: { marginTop: -3 },
});
