/*
 * Draws a club's square badge at a given size. An image source made from `badgePath` wins; without
 * one, the colour description and the name decide the palette, and the name supplies the initials.
 * The name therefore matters even when no colours are given.
 */
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/platform/Picture';

import { useAuthImageSource } from '../pictures/authImageSource';
import { Text } from '../primitives/Text';
import { clubPalette } from './clubColors';
import { clubInicials } from './clubInitials';

type ClubBadgeProps = {
  name: string | null | undefined;
  /** The description of the club's colours, such as "vermell i blanc". */
  colors?: string | null;
  badgePath?: string | null;
  size?: number;
  testID?: string;
};

/** A club's uploaded badge or, without one, its initials on its colours. */
export function ClubBadge({ name, colors, badgePath, size = 24, testID }: ClubBadgeProps) {
  // The hook has to run before the early return below, so that React sees the same hooks on every
  // render.
  const source = useAuthImageSource(badgePath);
  const square = { width: size, height: size };
  if (source) {
    return (
      <Picture
        source={source}
        contentFit="contain"
        accessibilityLabel={name ?? undefined}
        testID={testID}
        style={square}
      />
    );
  }

  const { primary, secondary, onPrimary } = clubPalette(colors, name);
  // The proportions follow `size`, with a floor for the border and the text. At 24 the radius is
  // 6.72, the border 2 and the letters 10.
  const paint = {
    borderRadius: 0.28 * size,
    borderWidth: Math.max(1, Math.round(0.08 * size)),
    borderColor: secondary,
    backgroundColor: primary,
  };
  return (
    <View testID={testID} style={[styles.badge, square, paint]}>
      <Text
        size={Math.max(9, Math.round(0.42 * size))}
        weight={800}
        color={onPrimary}
        numberOfLines={1}
        ellipsizeMode="clip"
        allowFontScaling={false}
        style={styles.initials}
      >
        {clubInicials(name)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initials: { letterSpacing: -0.3 },
});
