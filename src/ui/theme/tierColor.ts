import { markBand } from '@/lib/scoreTiers';

import { T } from './palette';

const BAND_COLORS = { low: T.red, middle: T.orange, high: T.teal };

/** The colour of an evaluation's mark. */
export function tierColor(mark: number): string {
  return BAND_COLORS[markBand(mark)];
}
