/*
 * Draws the logo in the middle of the shell's background, for the waits before the first screen.
 */
import { Image, StyleSheet, View } from 'react-native';

import { useAppWidth } from '@/platform/appWindow';
import logo from '@assets/logo.png';

import { SHELL_BACKGROUND } from '../shellBackground';

const LOGO_SHARE_OF_WIDTH = 0.7;
/**
 * Height over width, 1.25: an app 400 wide gives a box of 280 by 350, and `contain` fits the logo
 * inside undistorted.
 */
const LOGO_BOX_RATIO = 1350 / 1080;

export function Splash() {
  const width = useAppWidth() * LOGO_SHARE_OF_WIDTH;

  return (
    <View style={styles.page} testID="splash">
      <Image
        source={logo}
        style={{ width, height: width * LOGO_BOX_RATIO }}
        resizeMode="contain"
        accessibilityLabel="Tavmir Sports"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHELL_BACKGROUND,
  },
});
