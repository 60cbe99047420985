import { type ReactNode, use } from 'react';
import { Pressable, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { unlessDoubleTap } from './doubleTap';
import { FieldLock } from './FieldLock';

export type TappableProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> & {
  children?: ReactNode;
  /** Without it the content is static, so that one component serves both forms. */
  onPress?: () => void;
  disabled?: boolean;
  /** What a screen reader says when the content has no text of its own. */
  label?: string;
  pressedOpacity?: number;
  disabledOpacity?: number;
  style?: StyleProp<ViewStyle>;
};

/** Anything that can be pressed: it has a role, dims under the finger and dims when disabled. */
export function Tappable({
  children,
  onPress,
  disabled = false,
  label,
  role = 'button',
  pressedOpacity = 0.7,
  disabledOpacity = 0.5,
  style,
  testID,
  ...pressableProps
}: TappableProps) {
  const isLocked = use(FieldLock);
  const restingStyle = [disabled && { opacity: disabledOpacity }, style];

  if (!onPress && !pressableProps.onLongPress) {
    return (
      <View testID={testID} style={restingStyle}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      aria-label={label}
      {...pressableProps}
      role={role}
      testID={testID}
      disabled={disabled || isLocked}
      onPress={unlessDoubleTap(onPress)}
      style={({ pressed }) => [restingStyle, pressed && { opacity: pressedOpacity }]}
    >
      {children}
    </Pressable>
  );
}
