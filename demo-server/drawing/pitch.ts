/*
 * Paints a pitch by asking, for each pixel, whether it falls on a player, then a marking, then a
 * stripe of grass.
 */
import type { StoredFile } from '../core/files';
import { type Colour, pngFile } from './png';

const [WIDTH, HEIGHT] = [640, 400];
const ASPECT = WIDTH / HEIGHT;
const CHALK: Colour = [240, 244, 238];
const LIGHT_GRASS: Colour = [66, 150, 84];
const DARK_GRASS: Colour = [56, 136, 76];
const HOME: Colour = [16, 42, 88];
const AWAY: Colour = [255, 139, 31];

/** A drill seen from above. The same seed always places the players alike. */
export function pitchPhoto(name: string, seed: number): StoredFile {
  // The remainders keep players inside the picture: x from 0.12 to 0.87, y from 0.15 to 0.84.
  const players = Array.from({ length: 10 }, (_, index) => ({
    x: 0.12 + ((seed * 13 + index * 29) % 76) / 100,
    y: 0.15 + ((seed * 31 + index * index * 17) % 70) / 100,
    shirt: index % 2 === 0 ? HOME : AWAY,
  }));

  return pngFile(name, WIDTH, HEIGHT, (x, y) => {
    // Scaling x by the aspect keeps the shirts round.
    const player = players.find((at) => Math.hypot((x - at.x) * ASPECT, y - at.y) < 0.03);
    if (player) return player.shirt;

    // The markings are symmetric, so only the distances from the centre spot matter.
    const along = Math.abs(x - 0.5) * ASPECT;
    const across = Math.abs(y - 0.5);
    // Each entry is zero on its marking: halfway line, centre circle, outer border, penalty areas.
    const fromLines = [
      along,
      Math.hypot(along, across) - 0.14,
      Math.max(along - 0.74, across - 0.44),
      Math.max(0.54 - along, across - 0.22),
    ];
    // Stops the halfway line and the area sides at the border.
    const isOnPitch = along < 0.745 && across < 0.445;
    if (isOnPitch && fromLines.some((distance) => Math.abs(distance) < 0.005)) return CHALK;
    return Math.floor(x * 12) % 2 === 0 ? LIGHT_GRASS : DARK_GRASS;
  });
}
