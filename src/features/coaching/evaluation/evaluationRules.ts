import type { Evaluation, EvaluationUpdateBody } from '@/api-client';
import { type ItemMark, ITEMS_DE_FABRICA, itemsDelDetall } from '@/lib/evaluationItems';
import { MAX_NOTA } from '@/lib/marks';
import { clamp, readPlainNumber, roundToTenth, sum, valueOrNull } from '@/lib/numbers';

export type SkillItem = Omit<ItemMark, 'item_id' | 'score'> & { id: number };

export type SkillRow = SkillItem & {
  /** Marked in the evaluation being edited, but no longer offered. */
  isInactive: boolean;
  /** One of the academy's own items, in an evaluation that is sent flat and has no field for it. */
  isLocked: boolean;
  /** The mark as it stands in its field. */
  text: string;
};

/** They stand in when the academy's items fail to load. Their ids mean nothing to the server. */
export const FACTORY_ITEMS: readonly SkillItem[] = ITEMS_DE_FABRICA.map((item, index) => ({
  ...item,
  id: -(index + 1),
}));

export function parseSkill(text: string): number | null {
  const value = valueOrNull(readPlainNumber(text));
  return value === null ? null : clamp(Math.round(value), 0, MAX_NOTA);
}

/**
 * One row for each item, filled with its saved mark, and one for each mark that has no item.
 * Factory items and older evaluations carry no real ids, so a mark also finds its item by name.
 */
export function skillRows(items: readonly SkillItem[], saved: Evaluation | null): SkillRow[] {
  const marks = itemsDelDetall(saved);
  const strays = marks.filter((mark) => !items.some(({ id }) => id === mark.item_id));
  const textOf = (mark: ItemMark | undefined) => String(mark?.score ?? '');

  const offered = items.map((item) => {
    const mark =
      marks.find(({ item_id }) => item_id === item.id) ??
      strays.find(({ name }) => name === item.name);
    return { ...item, isInactive: false, text: textOf(mark) };
  });
  const retired = strays
    .filter((mark) => !items.some(({ name }) => name === mark.name))
    .map((mark) => ({ ...mark, id: mark.item_id, isInactive: true, text: textOf(mark) }));
  const rows = [...offered, ...retired];
  const isFlat = rows.some(lacksId);

  return rows
    .map((row) => ({ ...row, isLocked: isFlat && !isFactoryItem(row) }))
    .sort((a, b) => a.sort_order - b.sort_order || a.id - b.id);
}

/** A stand-in for the academy's items, or an older evaluation's mark on an item since deactivated. */
function lacksId({ id }: SkillItem): boolean {
  return !(id > 0);
}

function isFactoryItem({ name }: SkillItem): boolean {
  return FACTORY_ITEMS.some((item) => item.name === name);
}

export function marksOf(rows: readonly SkillRow[]): number[] {
  return rows.flatMap(({ text }) => parseSkill(text) ?? []);
}

/** A blank is left out of the mean: it is not a zero. */
export function overallOf(marks: readonly number[]): number | null {
  if (marks.length === 0) return null;
  return roundToTenth(sum(marks) / marks.length);
}

type Draft = { rows: readonly SkillRow[]; notes: string; isPublished: boolean };

/** The server takes the marks by id or by name, never both: when one has no id, all go by name. */
export function evaluationBody({ rows, notes, isPublished }: Draft): EvaluationUpdateBody {
  const sent = rows.filter(({ isLocked }) => !isLocked);
  const marks = sent.some(lacksId)
    ? Object.fromEntries(sent.map(({ name, text }) => [name, parseSkill(text)]))
    : { items: sent.map(({ id, text }) => ({ item_id: id, score: parseSkill(text) })) };
  return { ...marks, notes: notes.trim() || null, is_published: isPublished };
}
