/*
 * Brings both shapes of an evaluation to one list of marks and derives from it the groups, the
 * radar axes and the highest and lowest mark. The other functions read an evaluation through
 * `itemsDelDetall`, so none of them needs to know which shape it came in. Two evaluations are
 * matched by `item_id`, not by name or label. Nothing is kept between calls, and a missing
 * evaluation counts as one without marks.
 */
import { uniqueBy } from './collections';

const ITEM_GROUPS = ['physical', 'technical'] as const;
export type ItemGroup = (typeof ITEM_GROUPS)[number];

/**
 * The position in this list gives a flat mark its id, so moving an entry changes that id: `speed`,
 * the second, is -2.
 */
export const ITEMS_DE_FABRICA = [
  { name: 'acceleration', label: 'Acceleració', group: 'physical', sort_order: 1 },
  { name: 'speed', label: 'Velocitat', group: 'physical', sort_order: 2 },
  { name: 'coordination', label: 'Coordinació', group: 'physical', sort_order: 3 },
  { name: 'duels', label: 'Duels', group: 'physical', sort_order: 4 },
  { name: 'direction_changes', label: 'Canvis de direcció', group: 'physical', sort_order: 5 },
  { name: 'ball_control', label: 'Control', group: 'technical', sort_order: 6 },
  { name: 'passing', label: 'Passada', group: 'technical', sort_order: 7 },
  { name: 'dribbling', label: 'Conducció', group: 'technical', sort_order: 8 },
  { name: 'dribble_control', label: 'Regat', group: 'technical', sort_order: 9 },
  { name: 'finishing', label: 'Finalització', group: 'technical', sort_order: 10 },
] as const;

export type ItemMark = {
  item_id: number;
  name: string;
  label: string;
  group: string;
  sort_order: number;
  score?: number | null;
};

/** Older evaluations have no `items`: each factory item's mark is a field of its own. */
type Marked =
  | ({ items?: readonly ItemMark[] | null } & Partial<
      Record<(typeof ITEMS_DE_FABRICA)[number]['name'], unknown>
    >)
  | null
  | undefined;

export type RadarAxis = {
  itemId: number;
  label: string;
  value: number | null;
  /** Left out when no evaluation is compared. */
  previousValue?: number | null;
};

type Highlight = { label: string; value: number };

export function itemsDelDetall(evaluation: Marked): readonly ItemMark[] {
  if (!evaluation) return [];
  // An empty list is still a list, so flat fields beside it are not read.
  if (Array.isArray(evaluation.items)) return evaluation.items;
  return ITEMS_DE_FABRICA.flatMap((item, index) => {
    // A mark of 0 is kept, while null, a text or a missing field drops the item.
    const score = evaluation[item.name];
    // Negative ids cannot clash with those of the server's items.
    return typeof score === 'number' ? [{ ...item, item_id: -(index + 1), score }] : [];
  });
}

/**
 * The current marks must come first, because the first mark with an id supplies the label and the
 * order of its axis.
 */
function marksOfBoth(current: Marked, previous: Marked): ItemMark[] {
  return [...itemsDelDetall(current), ...itemsDelDetall(previous)];
}

export function grupsPresents(current: Marked, previous?: Marked): ItemGroup[] {
  const marks = marksOfBoth(current, previous);
  // The result follows the order of `ITEM_GROUPS`, not that of the marks, and a group outside that
  // list is left out.
  return ITEM_GROUPS.filter((group) => marks.some((mark) => mark.group === group));
}

/**
 * Null stands both for an item that is absent and for one without a mark; a 0 stays 0.
 */
function scoreOf(evaluation: Marked, itemId: number): number | null {
  return itemsDelDetall(evaluation).find((mark) => mark.item_id === itemId)?.score ?? null;
}

/** One axis for each item of either evaluation; where both have it, the current label and order win. */
export function eixosDeGrup(group: ItemGroup, current: Marked, previous?: Marked): RadarAxis[] {
  const marks = marksOfBoth(current, previous).filter((mark) => mark.group === group);
  return uniqueBy(marks, (mark) => mark.item_id)
    .sort((a, b) => a.sort_order - b.sort_order || a.item_id - b.item_id)
    .map(({ item_id, label }) => ({
      itemId: item_id,
      label,
      value: scoreOf(current, item_id),
      ...(previous && { previousValue: scoreOf(previous, item_id) }),
    }));
}

/** The first item wins a tie, and one left without a mark takes no part. */
function outstanding(
  evaluation: Marked,
  beats: (score: number, best: number) => boolean,
): Highlight | null {
  let best: Highlight | null = null;
  for (const { label, score } of itemsDelDetall(evaluation)) {
    if (score != null && (!best || beats(score, best.value))) best = { label, value: score };
  }
  return best;
}

export function itemTop(evaluation: Marked): Highlight | null {
  // The comparison is strict so that an equal score does not replace the first: of 80, 30, 80 the
  // first 80 stays.
  return outstanding(evaluation, (score, best) => score > best);
}

export function itemFluix(evaluation: Marked): Highlight | null {
  return outstanding(evaluation, (score, best) => score < best);
}
