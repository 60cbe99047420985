import type { ModeChangeRequest } from '@/api-client';

import { familyStatus } from './groupRules';
import { lastAnswer } from './modeChangeRules';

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
  const history = statuses.map((status, id) => ({
    id,
    status,
    requested_mode: 'carrera' as const,
  }));
  expect(lastAnswer(history)).toBe(text);
});
