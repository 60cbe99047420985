/*
 * Checks the timeline from its two pure helpers up to the rendered screen. The tables feed
 * dataIHoraDelRecorregut and timelineDesti directly, and the last test starts the app with a
 * prepared answer to see which titles appear and which rows can be opened.
 */
import type { TimelineEventType } from '@/api-client';
import { startApp } from '@test/startApp';

import { dataIHoraDelRecorregut } from './dataIHoraDelRecorregut';
import { timelineDesti } from './timelineDesti';

// Each row holds event_date, created_at, event_params and the expected `quan` and `deDomini`. A
// date at midnight gives way to created_at, so the second row shows 06/03 09:15, but it stays when
// created_at is unreadable, as with 'mai'. data_real outranks des_de: when it equals the shown day
// the result is null, even though des_de names an earlier one.
test.each([
  ['2025-03-05', '2025-03-05T18:30:00', null, '05/03/2025 18:30', null],
  ['2025-03-05T00:00:00', '2025-03-06T09:15:00', null, '06/03/2025 09:15', null],
  ['2025-03-05', 'mai', null, '05/03/2025 00:00', null],
  ['2025-03-05T10:00:00', '', { data_real: '2025-03-03' }, '05/03/2025 10:00', '03/03'],
  [
    '2025-03-05T10:00:00',
    '',
    { data_real: '2025-03-05', des_de: '2025-03-01' },
    '05/03/2025 10:00',
    null,
  ],
  [
    '2025-03-05T10:00:00',
    '',
    { data_real: null, des_de: '2025-03-01' },
    '05/03/2025 10:00',
    '01/03',
  ],
  ['', 'mai', { data_real: '2025-03-03' }, '', null],
])(
  'an event of %j recorded at %j with %j',
  (event_date, created_at, event_params, quan, deDomini) => {
    expect(dataIHoraDelRecorregut({ event_date, created_at, event_params })).toEqual({
      quan,
      deDomini,
    });
  },
);

// Ids may come as text or as numbers. One that is no valid id, such as '../1' or 0, is left out of
// the query while the screen itself still opens.
test.each<[string, object | null, string | null]>([
  ['evaluation', { evaluation_id: '4' }, '/(app)/jugadors/7/stats?eval=4'],
  ['note', { observation_id: 5 }, '/(app)/jugadors/7/stats?obs=5'],
  ['milestone', { health_id: 6 }, '/(app)/jugadors/7/salut?health=6'],
  ['injury', { health_id: '../1' }, '/(app)/jugadors/7/salut'],
  ['document', { asset_id: 12 }, '/(app)/jugadors/7/galeria?asset=12'],
  ['tc_transaction', { transaction_id: 3 }, '/(app)/monedes?scope=jugador&player_id=7&tx=3'],
  ['tc_transaction', { transaction_id: 0 }, '/(app)/monedes?scope=jugador&player_id=7'],
  ['attendance', null, '/(app)/jugadors/7/sessions'],
  ['trophy', { health_id: 6 }, null],
])('a %s event with %j opens %s', (type, event_params, destination) => {
  expect(timelineDesti({ event_type: type as TimelineEventType, event_params }, 7)).toBe(
    destination,
  );
});

test('a title comes from the catalogue when its key names a text, else from the server', async () => {
  // The first event's params include names that the translation library reads as options, `lng`
  // and `defaultValue`, and '+5 TC' must appear regardless. The second key names a group of texts
  // and the third has no text, so both show the server's title.
  const data = [
    { event_key: 'tc.earned', event_params: { amount: 5, lng: 'cimode', defaultValue: 'X' } },
    { event_key: 'evaluation', title: 'Un grup de textos' },
    { event_key: 'trophy.won', title: 'Trofeu', event_type: 'trophy' },
  ].map((event, index) => ({ id: index + 1, event_type: 'note', title: 'Servidor', ...event }));
  const app = await startApp('/(app)/jugadors/7/timeline', {
    as: 'family',
    prepare: ({ answer }) => answer('GET', '/players/7/timeline', { data }),
  });

  expect(app.texts('timeline-list')).toEqual(
    expect.arrayContaining(['3 esdeveniments', '+5 TC', 'Un grup de textos', 'Trofeu']),
  );
  // Two of the three rows open: the first two keep the default type 'note', while 'trophy' has no
  // destination.
  expect(app.all(/^timeline-open-/)).toHaveLength(2);
});
