/*
 * Seeds eight clubs and draws a crest for the ones that have a badge path. The badges are built
 * from the rows of the `clubs` table, not from the list in the code, so that table has to be there
 * first. Paths and colours are set on the club, and the crest follows from them.
 */
import type { StoredFile } from '../core/files';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { type Colour, pngFile } from '../drawing/png';

type ClubRow = Row & { name: string; colors: string | null; badgePath: string | null };

export function seedClubs(): ClubRow[] {
  return numbered(
    [
      { name: 'Falcons del Turó', colors: 'blau i blanc' },
      { name: 'Llops de la Riera', colors: 'vermell i negre' },
      { name: 'Dracs de Montclar', colors: 'verd i blanc' },
      { name: 'Linxs dels Pins', colors: 'groc i negre' },
      { name: 'Taurons del Port', colors: 'blau i groc' },
      { name: 'Guineus de la Serra', colors: 'taronja i blanc' },
      { name: 'Isards del Coll', colors: 'blau i blanc', badgePath: '/clubs/oficials/isards.png' },
      { name: 'Óssos de la Vall', colors: 'vermell i groc', badgePath: '/clubs/pujats/ossos.png' },
    ].map((club) => ({ badgePath: null, ...club })),
  );
}

type ClubBadgeRow = Row & { path: string; file: StoredFile };

type Paints = readonly [field: Colour, ring: Colour];

const BLUE_AND_WHITE: Paints = [
  [30, 80, 170],
  [245, 245, 245],
];
const RED_AND_YELLOW: Paints = [
  [175, 35, 45],
  [250, 205, 60],
];

function crest([field, ring]: Paints): StoredFile {
  return pngFile('escut.png', 96, 96, (x, y) => {
    const distance = Math.hypot(x - 0.5, y - 0.5);
    // The ring is a band around the centre: (0.5, 0.13) lies 0.37 away and is on it. The diamond
    // sums both offsets, so (0.6, 0.6) gives 0.2 and is inside.
    const onRing = distance > 0.33 && distance < 0.41;
    const onDiamond = Math.abs(x - 0.5) + Math.abs(y - 0.5) < 0.22;
    return onRing || onDiamond ? ring : field;
  });
}

export function seedClubBadges({ clubs }: Db): ClubBadgeRow[] {
  return numbered(
    clubs.all().flatMap(({ badgePath, colors }) => {
      // Text without "blau", or no text, falls to red and yellow.
      const paints = colors?.includes('blau') ? BLUE_AND_WHITE : RED_AND_YELLOW;
      return badgePath ? [{ path: badgePath, file: crest(paints) }] : [];
    }),
  );
}
