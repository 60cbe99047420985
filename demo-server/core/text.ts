/** Without case or accents. */
export function fold(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
}

export function slugOf(text: string): string {
  return (fold(text).match(/[a-z0-9]+/g) ?? []).join('-');
}

/** The code that a label is stored under. */
export function codeOf(label: string): string {
  return slugOf(label).replaceAll('-', '_');
}
