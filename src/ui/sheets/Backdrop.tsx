import { Pressable, StyleSheet } from 'react-native';

import { unlessDoubleTap } from '../primitives/doubleTap';
import { BACKDROP_COLOR } from '../theme/palette';

type BackdropProps = { onPress: () => void; testID?: string };

/** The dimmed screen behind a sheet or a dialog. Screen readers leave by the back action instead. */
export function Backdrop({ onPress, testID }: BackdropProps) {
  return (
    <Pressable
      accessible={false}
      importantForAccessibility="no"
      tabIndex={-1}
      testID={testID}
      onPress={unlessDoubleTap(onPress)}
      style={[StyleSheet.absoluteFill, styles.backdrop]}
    />
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: BACKDROP_COLOR, outlineStyle: 'solid', outlineWidth: 0 },
});
