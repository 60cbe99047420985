/*
 * Draws the logo centred at the given width, with the height to match.
 */
import { Image } from 'react-native';

import logo from '@assets/logo.png';

/**
 * This is 1.25, so a width of 132 gives a height of 165.
 */
const HEIGHT_PER_WIDTH = 1350 / 1080;

export function TavmirLogo({ size = 132 }: { size?: number }) {
  return (
    <Image
      source={logo}
      resizeMode="contain"
      accessibilityLabel="Tavmir Sports"
      style={{ alignSelf: 'center', width: size, height: Math.round(size * HEIGHT_PER_WIDTH) }}
    />
  );
}
