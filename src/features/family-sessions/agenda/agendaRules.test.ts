import type { Session } from '@/api-client';
import { T } from '@/ui';

import { filtraAgenda, mesclaAgenda } from './agendaMerge';
import { agendaDays, endOfWindow, periodRows, startOfWindow } from './agendaPeriod';
import { sessionOffer } from './agendaViewer';
import { clauEtiquetaTipus } from './sessionLabels';

const TODAY = '2025-03-12';
const session = (id: number, fields?: Partial<Session>): Session => ({
  id,
  session_date: TODAY,
  ...fields,
});
const marked = (color: string) => ({ status: { id: 1, name: 'present', label: '', color } });

const AGENDA = mesclaAgenda({
  perFill: [
    { id: 7, nom: 'Pau', sessions: [session(1, { my_attendance: marked('pau') })] },
    { id: 8, nom: 'Laia', sessions: [session(1, { my_attendance: marked('laia') }), session(2)] },
    { id: 8, nom: 'Laia', sessions: [session(1)] },
  ],
  dEntrenador: [session(2), session(3)],
  deLAcademia: [session(1), session(3), session(4), session(5, { status: 'cancelled' })],
});

test.each([
  ['2025-03-15', 'month', '2025-02-24', '2025-04-06'],
  ['2025-09-10', 'month', '2025-09-01', '2025-10-12'],
  ['2025-03-16', 'week', '2025-03-10', '2025-03-16'],
  ['2025-12-31', 'week', '2025-12-29', '2026-01-04'],
] as const)('around %s the %s runs from %s to %s', (day, view, from, to) => {
  const anchor = new Date(`${day}T23:30:00`);
  expect([startOfWindow(anchor, view), endOfWindow(anchor, view)]).toEqual([from, to]);
});

test('a session is kept once, whichever way its id is written, and names each child once', () => {
  const odd = [session(7), { id: '7' }, { id: null }] as Session[];
  expect(mesclaAgenda({ delRolPropi: odd }).map(({ id }) => id)).toEqual([7]);
  expect(AGENDA[0]?.__origen.fills.map(({ nom }) => nom)).toEqual(['Pau', 'Laia']);
});

test.each([
  ['academia', 7, [1, 2, 3, 4, 5]],
  ['meu', 7, [1, 2, 3]],
  ['entreno', 7, [2, 3]],
  ['fills', 7, [1, 2]],
  ['fill', 7, [1]],
  ['fill', 8, [1, 2]],
  ['fill', null, [1, 2]],
] as const)('the filter %s with child %p shows %p', (filter, childId, ids) => {
  expect(filtraAgenda(AGENDA, filter, childId).map(({ id }) => id)).toEqual(ids);
});

test("a dot tells whose session it is, and the club's cancelled ones have none", () => {
  expect(agendaDays(AGENDA, new Set()).dotsByDay.get(TODAY)).toEqual([
    { id: 1, statusColor: 'pau' },
    { id: 2, statusColor: T.sPendent },
    { id: 3, statusColor: T.sEntreno },
    { id: 4, statusColor: T.sClub, delClub: true },
  ]);
});

test("a month's list holds its own days in time order, each holiday first", () => {
  const delRolPropi = [
    session(1, { start_time: '18:00' }),
    session(2, { start_time: '09:00' }),
    session(3, { session_date: '2025-02-28' }),
    session(4, { session_date: '2025-03-03', status: 'holiday' }),
  ];
  const days = agendaDays(mesclaAgenda({ delRolPropi }), new Set([TODAY, '2025-04-01']));

  const rows = periodRows(days, new Date(2025, 2, 1), 'month');
  expect(rows.map(({ key, opensDay }) => [key, opensDay])).toEqual([
    ['festiu-2025-03-03', true],
    [`festiu-${TODAY}`, true],
    ['2', false],
    ['1', false],
  ]);
});

test.each<[string, Partial<Session>, boolean]>([
  ['today', {}, true],
  ['yesterday', { session_date: '2025-03-11' }, false],
  ['cancelled', { status: 'cancelled' }, false],
  ['marked by staff', { my_attendance: { marked_at: `${TODAY}T09:00:00Z` } }, false],
])('a family may declare for a session (%s): %#', (_case, fields, expected) => {
  const child = { id: 7, first_name: 'Pau' };
  const viewer = { isFamily: true, alsoCoaches: false, children: [child], selectedChild: child };
  const merged = mesclaAgenda({ perFill: [{ id: 7, nom: 'Pau', sessions: [session(1, fields)] }] });
  expect(merged.map((one) => sessionOffer(one, viewer, [], TODAY).canDeclare)).toEqual([expected]);
});

test.each([
  [{ is_club: true, is_season_long: true }, 'club'],
  [{ is_club: false, is_season_long: true }, 'temporada'],
  [null, 'puntual'],
])('an activity of type %p is badged %s', (type, kind) => {
  expect(clauEtiquetaTipus(type)).toBe(`agenda.typeBadge.${kind}`);
});
