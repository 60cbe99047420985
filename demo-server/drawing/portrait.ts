/*
 * Draws a face from circles tested front to back: the first match gives the colour, so the order
 * of the tests decides what covers what.
 */
import type { StoredFile } from '../core/files';
import { type Colour, pngFile } from './png';

type Look = { wall: Colour; skin: Colour; hair: Colour };

const SIZE = 256;
const SHIRT: Colour = [16, 42, 58];
const FEATURES: Colour = [52, 36, 32];
const LOOKS: [Look, ...Look[]] = [
  { wall: [94, 200, 190], skin: [244, 204, 172], hair: [92, 58, 36] },
  { wall: [246, 190, 96], skin: [198, 142, 100], hair: [34, 28, 28] },
  { wall: [134, 170, 236], skin: [250, 218, 192], hair: [206, 150, 66] },
  { wall: [238, 146, 132], skin: [146, 98, 66], hair: [28, 24, 24] },
  { wall: [168, 208, 130], skin: [232, 184, 146], hair: [150, 72, 38] },
];

/** A child's head and shoulders. The same seed always draws the same child. */
export function portrait(seed: number, longHair: boolean): StoredFile {
  // A negative seed finds no look and falls back to the first.
  const { wall, skin, hair } = LOOKS[seed % LOOKS.length] ?? LOOKS[0];

  return pngFile('photo.png', SIZE, SIZE, (x, y) => {
    // The face is symmetric, so only the distance from its middle matters.
    const side = Math.abs(x - 0.5);
    const within = (cx: number, cy: number, radius: number) =>
      Math.hypot(side - cx, y - cy) < radius;

    if (within(0.075, 0.45, 0.018)) return FEATURES;
    // The mouth is the lower part of a thin ring, between radius 0.07 and 0.085.
    if (y > 0.535 && within(0, 0.49, 0.085) && !within(0, 0.49, 0.07)) return FEATURES;
    // The hairline slopes: skin starts at y 0.32 in the middle and 0.37 at side 0.2.
    if (within(0, 0.45, 0.2) && y > 0.32 + side * 0.25) return skin;
    if (within(0, 0.41, 0.22)) return hair;
    if (y > 0.6 && (within(0, 0.7, 0.075) || (side < 0.07 && y < 0.7))) return skin;
    // The circle's centre lies below the picture, so only its top shows as shoulders.
    if (within(0, 1.08, 0.39)) return SHIRT;
    return longHair && side < 0.22 && y > 0.41 && y < 0.7 ? hair : wall;
  });
}
