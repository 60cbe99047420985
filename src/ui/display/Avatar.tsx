/*
 * Draws a person as a round photo, or as initials on a coloured circle when `useAuthImageSource`
 * gives no source. Both components share the circle and the initials helper. They differ in their
 * colours and in whether the name comes whole or as first and last name.
 */
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/platform/Picture';

import { useAuthImageSource } from '../pictures/authImageSource';
import { Text } from '../primitives/Text';
import { T } from '../theme/palette';
import { EXTRA_DARK, theme } from '../theme/themeConfig';

function initialsOf(words: readonly (string | null | undefined)[]): string {
  // A null, undefined or empty word adds nothing, so 'Anna' with a null last name gives 'A'.
  return words
    .map((word) => word?.charAt(0) ?? '')
    .join('')
    .toUpperCase();
}

function circle(size: number) {
  // Half the size as radius makes the square round: a size of 48 gets a radius of 24.
  return [styles.circle, { width: size, height: size, borderRadius: size / 2 }];
}

type AvatarProps = {
  /** A picture's path or full URL. */
  src?: string | null;
  /**
   * Only the first two words count, so 'Anna Maria Puig' gives 'AM'.
   */
  name?: string | null;
  size?: number;
  /**
   * Replaces the thin border of 1 with one of 2 in this colour.
   */
  ringColor?: string;
  testID?: string;
};

/** A person's photo or, without one, the initials of the first two words of the name. */
export function Avatar({ src, name, size = 32, ringColor, testID }: AvatarProps) {
  const source = useAuthImageSource(src);
  return (
    <View
      testID={testID}
      style={[
        circle(size),
        styles.soft,
        ringColor ? { borderWidth: 2, borderColor: ringColor } : null,
      ]}
    >
      {source ? (
        <Picture source={source} style={styles.photo} />
      ) : (
        <Text size={size * 0.42} weight={700} tone="accent" allowFontScaling={false}>
          {initialsOf((name ?? '').split(' ', 2))}
        </Text>
      )}
    </View>
  );
}

type PlayerAvatarProps = {
  photoUrl?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  /**
   * The initials scale with it: 48 gives text of 48 × 0.38 = 18.24, which ignores the system's
   * font scaling so that it still fits the circle.
   */
  size?: number;
  testID?: string;
};

/** A child's photo or initials, as in the child's file and in lists of children. */
export function PlayerAvatar({
  photoUrl,
  firstName,
  lastName,
  size = 48,
  testID,
}: PlayerAvatarProps) {
  const source = useAuthImageSource(photoUrl);
  return (
    <View
      testID={testID}
      style={[circle(size), { backgroundColor: source ? T.surface2 : theme.blue }]}
    >
      {source ? (
        <Picture source={source} style={styles.photo} />
      ) : (
        <Text size={size * 0.38} weight={600} color={EXTRA_DARK} allowFontScaling={false}>
          {initialsOf([firstName, lastName])}
        </Text>
      )}
    </View>
  );
}

/**
 * The hidden overflow is what cuts the square photo to the circle.
 */
const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  soft: { borderWidth: 1, borderColor: T.borderSubtle, backgroundColor: T.tealSoft },
  photo: { width: '100%', height: '100%' },
});
