import { roundToTenth, withDecimalComma } from './numbers';

/** Marks are whole numbers from 0 to this. */
export const MAX_NOTA = 100;

export function notaForaDeRang(text: string | undefined): boolean {
  return Number(text) > MAX_NOTA;
}

export function hiHaNotaForaDeRang(marks: Record<string | number, string | undefined>): boolean {
  return Object.values(marks).some(notaForaDeRang);
}

/** The overall score, which the server may send as a text: "72,4", "70", or a dash without one. */
export function formatOvr(overall: number | string | null | undefined): string {
  if (overall == null || overall === '') return '–';
  const score = Number(overall);
  return Number.isFinite(score) ? withDecimalComma(roundToTenth(score)) : '–';
}
