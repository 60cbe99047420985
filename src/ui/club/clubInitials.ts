const STOP_WORDS = new Set([
  'fc',
  'cf',
  'cd',
  'ce',
  'ud',
  'c',
  'club',
  'real',
  'de',
  'del',
  'la',
  'el',
]);

/** Up to two letters that tell a club apart: "CF Estrella" is "ES", not "CE". */
export function clubInicials(name: string | null | undefined): string {
  const pieces = (name ?? '').split(/\s+/).filter(Boolean);
  const distinctive = pieces
    .map((piece) => piece.replace(/[^\p{L}\p{N}]/gu, ''))
    .filter((piece) => piece !== '' && !STOP_WORDS.has(piece.toLowerCase()));

  const [firstWord = '', secondWord] = distinctive.length > 0 ? distinctive : pieces;
  const [initial = '', ...rest] = firstWord;
  const [second = ''] = secondWord ?? rest.find((letter) => /\p{Lu}/u.test(letter)) ?? rest;
  return (initial + second).toUpperCase();
}
