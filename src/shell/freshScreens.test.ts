/*
 * Checks that a screen shows fresh counts after a write made elsewhere: an admin opens a page,
 * reads a count, presses the steps in order and must then see it changed, from 20 to 19 events
 * after a deletion.
 */
import { startApp } from '@test/startApp';
import type { Target } from '@test/user';

test.each<[string, string, string, Target[], string]>([
  [
    "a tab of a child's file",
    '/(app)/jugadors/7/timeline',
    '20 esdeveniments',
    [
      'tab-profile-galeria',
      'media-individual',
      /^Obrir: /,
      /^Eliminar: /,
      'app-dialog-btn-1',
      'tab-profile-timeline',
    ],
    '19 esdeveniments',
  ],
  [
    'an earlier choice on a screen',
    '/(app)/admin/assistencia',
    '76 marcades',
    ['Sense confirmar', /Aleví dimecres/, 'Present', 'Enrere', 'Mètriques'],
    '77 marcades',
  ],
])('%s shows what a write elsewhere has changed', async (_, page, before, steps, after) => {
  const app = await startApp(page, { as: 'admin' });
  await app.sees(before);
  await app.pressAll(steps);
  await app.sees(after);
});
