import { toLocalISO } from '@/lib/dates';

/** Reads 2025-9-1 or 1/9/2025 as 2025-09-01. Null for a day that does not exist. */
export function parseUiDate(text: string): string | null {
  const typed = text.trim();
  const parts =
    /^(\d{4})-(\d\d?)-(\d\d?)$/.exec(typed)?.slice(1) ??
    /^(\d\d?)\/(\d\d?)\/(\d{4})$/.exec(typed)?.slice(1).reverse();
  if (!parts) return null;
  const written = parts.map((part) => part.padStart(2, '0')).join('-');
  // An impossible day rolls over into the next month, and so no longer reads the same.
  return toLocalISO(new Date(`${written}T12:00:00`)) === written ? written : null;
}

/** Reads 9:05 as 09:05. */
export function parseUiTime(text: string): string | null {
  const typed = text.trim();
  return /^([01]?\d|2[0-3]):[0-5]\d$/.test(typed) ? typed.padStart(5, '0') : null;
}
