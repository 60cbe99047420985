type Piece = string | number | false | null | undefined;

/** Joins the pieces that say something; absent, false and blank ones leave no stray separator. */
export function joinFilled(separator: string, pieces: readonly Piece[]): string {
  return pieces
    .map((piece) => (piece === false ? '' : String(piece ?? '').trim()))
    .filter(Boolean)
    .join(separator);
}

/** "Dilluns · 17:00–18:00 · Camp 2" */
export function joinWithDots(...pieces: Piece[]): string {
  return joinFilled(' · ', pieces);
}

type Named = { first_name?: string | null; last_name?: string | null };

export function fullName(person: Named | null | undefined): string {
  return joinFilled(' ', [person?.first_name, person?.last_name]);
}

export function stripAccents(text: string): string {
  return text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
}

/** The form in which typed texts are compared: no accents, no capitals, single spaces. */
export function foldText(text: string | null | undefined): string {
  return stripAccents(text ?? '')
    .toLowerCase()
    .replace(/\s+/g, ' ')
    .trim();
}

export function capitalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** "1 sessió", "3 sessions": for literal texts, since the catalogue has plural forms of its own. */
export function counted(count: number, one: string, other: string): string {
  return `${count} ${count === 1 ? one : other}`;
}

export function nomesDigits(text: string): string {
  return text.replace(/\D/g, '');
}
