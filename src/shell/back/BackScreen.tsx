import { Screen, type ScreenProps } from '@/ui';

import { useTornarEnrere } from './useTornarEnrere';

export type BackScreenProps = Omit<ScreenProps, 'onBack'> & {
  /** Where back leads when the user has been nowhere else; the home by default. */
  fallback?: string;
};

/** A `Screen` whose header has the app's back button. */
export function BackScreen({ fallback, ...screen }: BackScreenProps) {
  return <Screen {...screen} onBack={useTornarEnrere(fallback)} />;
}
