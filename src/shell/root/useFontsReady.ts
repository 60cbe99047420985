/*
 * Tells the root layout when it may draw text: as soon as the fonts are loaded, or after three
 * seconds without them.
 */
import { DMSans_400Regular } from '@expo-google-fonts/dm-sans/400Regular';
import { DMSans_500Medium } from '@expo-google-fonts/dm-sans/500Medium';
import { DMSans_700Bold } from '@expo-google-fonts/dm-sans/700Bold';
import { Outfit_600SemiBold } from '@expo-google-fonts/outfit/600SemiBold';
import { Outfit_700Bold } from '@expo-google-fonts/outfit/700Bold';
import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';

const PATIENCE_MS = 3000;

/** True once the fonts have loaded, or once the app would rather start with the system's. */
export function useFontsReady(): boolean {
  const [areLoaded] = useFonts({
    DMSans_400Regular,
    DMSans_500Medium,
    DMSans_700Bold,
    Outfit_600SemiBold,
    Outfit_700Bold,
  });
  const [isOverdue, setOverdue] = useState(false);

  useEffect(() => {
    // When the fonts arrive in time, the cleanup has already cancelled the timer. A failed load
    // never sets `areLoaded`, so the timer covers that case too.
    if (areLoaded) return;
    const timer = setTimeout(() => setOverdue(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [areLoaded]);

  return areLoaded || isOverdue;
}
