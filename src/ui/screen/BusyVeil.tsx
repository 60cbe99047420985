import { StyleSheet, View } from 'react-native';

import { T, withAlpha } from '../theme/palette';
import { LoadingState } from './states';

/** Dims its parent and takes its touches while a long write is under way. */
export function BusyVeil() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.veil]}>
      <LoadingState />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { justifyContent: 'center', backgroundColor: withAlpha(T.bg, 0.6) },
});
