/*
 * Checks how marks are written and range-checked, and how evaluations become lists, radar axes and
 * highlights. The `mark` helper gives its items the same group and order unless `rest` overrides
 * them, so a case spells out only what it depends on.
 */
import { eixosDeGrup, grupsPresents, itemFluix, itemsDelDetall, itemTop } from './evaluationItems';
import { formatOvr, hiHaNotaForaDeRang } from './marks';

function mark(item_id: number, score: number | null, rest = {}) {
  return {
    item_id,
    name: '',
    label: `Ítem ${item_id}`,
    group: 'physical',
    sort_order: 1,
    score,
    ...rest,
  };
}

test('the overall score has at most one decimal, and is a dash when there is none', () => {
  expect([72.36, '70.00', 7.04, 0, '', 'alt', null].map(formatOvr)).toEqual([
    '72,4',
    '70',
    '7',
    '0',
    '–',
    '–',
    '–',
  ]);
});

test('only a mark above 100 is out of range', () => {
  // A blank text converts to 0 and undefined to NaN, and neither is greater than 100.
  expect(hiHaNotaForaDeRang({ 1: '100', 2: ' ', 3: undefined })).toBe(false);
  expect(hiHaNotaForaDeRang({ 1: '100', 2: '101' })).toBe(true);
});

test('flat fields are read only when there is no list of items', () => {
  const flat = { speed: 60, passing: 0, duels: null };
  // The ids come from places 2 and 7 of the factory list. The 0 survives, and the null of `duels`
  // does not.
  expect(itemsDelDetall(flat)).toMatchObject([
    { item_id: -2, label: 'Velocitat', score: 60 },
    { item_id: -7, label: 'Passada', score: 0 },
  ]);
  expect(itemsDelDetall({ ...flat, items: [] })).toEqual([]);
});

test('the radar has the items of both evaluations, under their current labels', () => {
  const current = { items: [mark(5, 50), mark(9, 90, { sort_order: 0 })] };
  const previous = {
    items: [mark(5, 40, { label: 'Antic' }), mark(2, 20), mark(7, 70, { group: 'technical' })],
  };

  expect(grupsPresents(current)).toEqual(['physical']);
  expect(grupsPresents(current, previous)).toEqual(['physical', 'technical']);
  // Item 9 leads with order 0; items 2 and 5 tie on 1, so the lower id goes first.
  expect(eixosDeGrup('physical', current, previous)).toEqual([
    { itemId: 9, label: 'Ítem 9', value: 90, previousValue: null },
    { itemId: 2, label: 'Ítem 2', value: null, previousValue: 20 },
    { itemId: 5, label: 'Ítem 5', value: 50, previousValue: 40 },
  ]);
  // `toEqual` treats an undefined property as absent, so only this check proves that the key is
  // left out.
  expect(eixosDeGrup('physical', current)[0]).not.toHaveProperty('previousValue');
});

test('the best and the weakest item skip those without a mark, and the first wins a tie', () => {
  const evaluation = { items: [mark(1, null), mark(2, 80), mark(3, 30), mark(4, 80), mark(5, 30)] };
  expect(itemTop(evaluation)).toEqual({ label: 'Ítem 2', value: 80 });
  expect(itemFluix(evaluation)).toEqual({ label: 'Ítem 3', value: 30 });
  expect(itemFluix({ items: [mark(1, null)] })).toBeNull();
});
