/*
 * Checks the texts a family reads about siblings, settled mode changes and group sizes, with real
 * translations rather than keys, so a changed wording fails here too.
 */
import type { LeagueGroupDetail, ModeChangeRequest } from '@/api-client';

import { familyStatus, groupSubtitle } from './groupRules';
import { lastAnswer } from './modeChangeRules';

// Neither row has a group, so the answer depends on `can_form_group` first and on the paid mode
// only after that.
test.each([
  [{ can_form_group: true, paid_mode: 'carrera' }, 'encara no és a cap grup'],
  [{ can_form_group: false, paid_mode: 'jugador' }, 'mode individual, no cal grup'],
] as const)('a sibling with %j reads "%s"', (row, text) => {
  expect(familyStatus({ player_id: 1, ...row })).toBe(text);
});

test.each<[ModeChangeRequest['status'][], string | null]>([
  [['pending'], null],
  [['pending', 'accepted', 'rejected'], 'Canvi acceptat: ara hi participa en Carrera.'],
  [['expired'], 'Aquella sol·licitud va caducar. Si encara el voleu, torneu-lo a demanar.'],
])('the last answer of %j is %j', (statuses, text) => {
  // The list order stands for the history order: with pending, accepted, rejected, the pending one
  // is skipped and the accepted one wins over the older entry behind it.
  const history = statuses.map((status, id) => ({
    id,
    status,
    requested_mode: 'carrera' as const,
  }));
  expect(lastAnswer(history)).toBe(text);
});

test("each size of the mode wins over the group's own limit", () => {
  const group = { mode: 'temporada', min_players: 8, max_players: 10 } as LeagueGroupDetail;
  expect(groupSubtitle(group, {})).toBe('Mode Temporada · de 8 a 10 jugadors/es');
  expect(groupSubtitle(group, { temporada: { min: 9, max: 12 } })).toContain('de 9 a 12');
});
