import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { T, withAlpha } from '../theme/palette';
import { LoadingState } from './states';

/** Dims its parent and takes its touches and the keyboard while a long write is under way. */
export function BusyVeil() {
  useEffect(() => Keyboard.dismiss(), []);

  return (
    <View style={[StyleSheet.absoluteFill, styles.veil]}>
      <LoadingState />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { justifyContent: 'center', backgroundColor: withAlpha(T.bg, 0.6) },
});
