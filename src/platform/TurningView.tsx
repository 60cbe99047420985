import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

const TURN_MS = 900;

/** Turns round and round on the native driver, and so also while the script is busy. */
export function TurningView({ style }: { style: StyleProp<ViewStyle> }) {
  const [turn] = useState(() => new Animated.Value(0));
  const [rotate] = useState(() =>
    turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }),
  );

  useEffect(() => {
    const spin = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: true,
      }),
    );
    // Where it stopped, out of sight, would otherwise be the start of every turn.
    turn.setValue(0);
    spin.start();
    return () => spin.stop();
  }, [turn]);

  return <Animated.View style={[style, { transform: [{ rotate }] }]} />;
}
