/*
 * Plays a celebration over the surrounding view: a card springs in on a dimmed backdrop, stays for
 * a moment and fades out by itself. `useCelebration` owns the animated values and their timing,
 * and the component only binds them to styles. Touches pass through to what lies beneath, so the
 * overlay cannot be tapped away.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { HAS_NATIVE_DRIVER } from '@/platform/animation';
import { SHELL_BACKGROUND } from '@/shell/shellBackground';
import { Eyebrow, radius, space, Text, withAlpha } from '@/ui';

/**
 * Counted from the start of the entrance, not its end: the fade-out begins at 1900 ms and takes
 * 280, so `onDismiss` comes after about 2180 ms.
 */
const SHOWN_MS = 1900;

type Props = {
  tierLabel: string;
  tierColor: string;
  /** Called once the celebration has played out, and not when it is cut short. */
  onDismiss: () => void;
};

export function TierUpOverlay({ tierLabel, tierColor, onDismiss }: Props) {
  const { opacity, scale } = useCelebration(onDismiss);
  const paint = { backgroundColor: tierColor, boxShadow: `0 0 24px ${withAlpha(tierColor, 0.6)}` };

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity }]} testID="tier-up">
      <Animated.View style={[styles.card, paint, { transform: [{ scale }] }]}>
        <Eyebrow color={withAlpha(SHELL_BACKGROUND, 0.7)}>{t('stats.tierUpLabel')}</Eyebrow>
        <Text variant="display" size={40} color={SHELL_BACKGROUND}>
          {tierLabel.toUpperCase()}!
        </Text>
        <Text weight={500} align="center" color={withAlpha(SHELL_BACKGROUND, 0.85)}>
          {t('stats.tierUpBody')}
        </Text>
      </Animated.View>
    </Animated.View>
  );
}

function useCelebration(onDismiss: () => void) {
  // The state initialiser runs once, so the same animated value serves every render.
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(0.6));
  // Reaches the latest `onDismiss` without making it a dependency of the effect, so a parent that
  // passes a new function on each render does not restart the celebration.
  const dismiss = useEffectEvent(onDismiss);

  useEffect(() => {
    const useNativeDriver = HAS_NATIVE_DRIVER;
    const fade = (toValue: number, duration: number, easing: (share: number) => number) =>
      Animated.timing(opacity, { toValue, duration, easing, useNativeDriver });
    const entrance = Animated.parallel([
      fade(1, 350, Easing.out(Easing.cubic)),
      Animated.spring(scale, { toValue: 1, friction: 5, tension: 80, useNativeDriver }),
    ]);

    entrance.start();
    const timer = setTimeout(
      () => fade(0, 280, Easing.in(Easing.cubic)).start(() => dismiss()),
      SHOWN_MS,
    );
    // When the overlay unmounts before the timer fires, the fade-out never starts.
    return () => {
      clearTimeout(timer);
      entrance.stop();
    };
  }, [opacity, scale]);

  return { opacity, scale };
}

const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xxxl,
    backgroundColor: withAlpha(SHELL_BACKGROUND, 0.55),
    pointerEvents: 'none',
  },
  card: { alignItems: 'center', gap: space.xs, padding: space.xxl, borderRadius: radius.sheet },
});
