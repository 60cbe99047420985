/*
 * Plays a video in a web frame, using a small HTML page built around the player's address, and
 * covers it with a loading state until the frame reports that loading has ended.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { WebFrame } from '@/platform/WebFrame';
import { LoadingState } from '@/ui';

import { playerAddress, type Video } from '../assets/videoAddresses';
import { htmlDelReproductor, ORIGEN_DEL_REPRODUCTOR } from './embedPage';

export function ReproductorEmbed({ video }: { video: Video }) {
  const [loaded, setLoaded] = useState(false);

  return (
    <View style={styles.box}>
      <WebFrame
        testID="video-player"
        title={t('media.video')}
        html={htmlDelReproductor(playerAddress(video))}
        baseUrl={ORIGEN_DEL_REPRODUCTOR}
        onLoadEnd={() => setLoaded(true)}
      />
      {loaded ? null : (
        <View style={styles.waiting}>
          <LoadingState />
        </View>
      )}
    </View>
  );
}

/**
 * The box takes its height from its width, so 320 wide gives 180. The waiting layer lets touches
 * through to the frame.
 */
const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: 16 / 9, backgroundColor: 'black' },
  waiting: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
