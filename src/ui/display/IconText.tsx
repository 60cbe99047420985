import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../primitives/Icon';
import { Text, type TextProps } from '../primitives/Text';

type IconTextProps = TextProps & { icon: IconName };

/** A small line of detail after its glyph: a place, a time, a coach. */
export function IconText({ icon, style, ...textProps }: IconTextProps) {
  return (
    <View style={styles.line}>
      <Icon name={icon} size={13} tone={textProps.tone ?? 'tertiary'} color={textProps.color} />
      <Text variant="small" {...textProps} style={[styles.text, style]} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  text: { flexShrink: 1 },
});
