import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

/**
 * Fills its parent and shrinks to stay above the keyboard, since an edge-to-edge window does not.
 * It measures what stands above it (a navigator's header, a banner) instead of being told.
 */
export function KeyboardSafeView({ children }: { children: ReactNode }) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const [distanceFromTop, setDistanceFromTop] = useState(0);

  function measure() {
    frame.current?.measure((_x, _y, _width, _height, _pageX, pageY) =>
      setDistanceFromTop(pageY || 0),
    );
  }

  return (
    <View ref={frame} onLayout={measure} style={styles.fill}>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={distanceFromTop}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
