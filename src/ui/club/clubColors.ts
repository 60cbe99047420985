type ClubPalette = {
  /** The badge's fill. */
  primary: string;
  /** The badge's border. */
  secondary: string;
  /** The colour of the initials. */
  onPrimary: string;
};

const WHITE = '#FFFFFF';
const BLACK = '#111827';

const COLOR_WORDS: readonly (readonly [word: string, color: string])[] = [
  ['blau marí', '#14306B'],
  ['blau cel', '#66C2E8'],
  ['blau fosc', '#14306B'],
  ['verd fosc', '#14532D'],
  ['celeste', '#66C2E8'],
  ['turquesa', '#16B3AC'],
  ['granat', '#6E1023'],
  ['taronja', '#F27321'],
  ['vermell', '#D62828'],
  ['groc', '#F2C21B'],
  ['verd', '#1E8A4C'],
  ['blau', '#1F5FD0'],
  ['blanc', WHITE],
  ['negre', BLACK],
  ['lila', '#7B4BC9'],
  ['morat', '#5B2A86'],
  ['rosa', '#E75A9B'],
  ['marró', '#7A4A21'],
  ['plata', '#C0C4CC'],
  ['gris', '#8A94A6'],
  ['or', '#D4A017'],
];

// "blau marí" has to claim its place in the text before "blau" can.
const LONGEST_WORDS_FIRST = [...COLOR_WORDS].sort(([a], [b]) => b.length - a.length);

const FALLBACK_PAIRS = [
  ['#1F5FD0', WHITE],
  ['#D62828', BLACK],
  ['#1E8A4C', '#F2C21B'],
  ['#7B4BC9', WHITE],
  ['#F27321', '#14306B'],
  ['#16B3AC', BLACK],
  ['#6E1023', '#D4A017'],
  ['#14306B', '#66C2E8'],
  ['#5B2A86', '#F2C21B'],
  [BLACK, '#C0C4CC'],
] as const;

/**
 * The colours that a Catalan description names, in order of appearance.
 * Words match as substrings, which is what catches "vermella" and "blanca".
 */
export function colorsDelText(text: string | null | undefined): string[] {
  const description = (text ?? '').toLowerCase();
  const found: { start: number; color: string }[] = [];

  for (const [word, color] of LONGEST_WORDS_FIRST) {
    const start = description.indexOf(word);
    if (start < 0) continue;
    const claimed = found.some(
      (other) => start >= other.start && start < other.start + word.length,
    );
    if (!claimed) found.push({ start, color });
  }

  return [...new Set(found.sort((a, b) => a.start - b.start).map(({ color }) => color))];
}

/** A club that names no colour gets a pair from its name, so that it always looks the same. */
export function clubPalette(
  colors: string | null | undefined,
  name: string | null | undefined,
): ClubPalette {
  const named = colorsDelText(colors);
  const [primary, secondary] = named[0] ? [named[0], named[1]] : fallbackPair(name ?? '');
  const onPrimary = isLight(primary) ? BLACK : WHITE;
  return { primary, secondary: secondary ?? onPrimary, onPrimary };
}

function fallbackPair(name: string) {
  let seed = 0;
  for (let index = 0; index < name.length; index++) {
    seed = (seed * 31 + name.charCodeAt(index)) >>> 0;
  }
  return FALLBACK_PAIRS[seed % FALLBACK_PAIRS.length] ?? FALLBACK_PAIRS[0];
}

function isLight(hex: string): boolean {
  const channel = (start: number) => parseInt(hex.slice(start, start + 2), 16);
  return (299 * channel(1) + 587 * channel(3) + 114 * channel(5)) / 1000 > 150;
}
