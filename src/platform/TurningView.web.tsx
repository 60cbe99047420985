import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type * as Android from './TurningView';

/** The browser itself turns it: frames drawn by the script would slow down the load it stands for. */
export function TurningView({ style }: ComponentProps<typeof Android.TurningView>) {
  return <View style={[style, styles.turning]} />;
}

// Only the browser's styles have an animation, so React Native's types do not know it.
const turning: object = {
  animationDuration: '900ms',
  animationIterationCount: 'infinite',
  animationKeyframes: {
    from: { transform: 'rotate(0deg)' },
    to: { transform: 'rotate(360deg)' },
  },
  animationTimingFunction: 'linear',
};

const styles = StyleSheet.create({ turning });
