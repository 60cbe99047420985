/*
 * Checks that screens visited earlier show the new state after a write elsewhere in the app, by
 * going back to them instead of starting afresh. The writes go through the app's own buttons, so
 * what is seen on return depends on the app refreshing its data.
 */
import type { Session } from '@/api-client';
import { startApp } from '@test/startApp';

import { ACTIVITY, CONSENT, GROUP, PLAYER, sessionId } from '../../../demo-server/ids';

const MATCH = sessionId(GROUP.clubMatches, 1);
const BOOKING = { session_id: MATCH, player_id: PLAYER.pau };
const ON_AGENDA = `agenda-session-${MATCH}`;

test.each([
  {
    change: 'booked',
    before: 0,
    path: `/(app)/club/activitats/${ACTIVITY.clubMatches}`,
    presses: [`book-${MATCH}`],
  },
  {
    change: 'cancelled',
    before: 1,
    path: '/(app)/club/reserves',
    presses: [/^cancel-/, /^Sí, cancel·la/],
  },
])('the agenda shows a club session as it is, $change meanwhile', async (row) => {
  const app = await startApp('/agenda?m=2026-11-29', {
    as: 'family',
    // The /sessions answer gains the match only while the booking is in the database, so the
    // agenda can follow the booking.
    prepare({ db, edit }) {
      db.clubBookings.removeWhere(() => true);
      const terms = { status: 'confirmed', price_cents_charged: 0, expires_at: null } as const;
      if (row.before) db.clubBookings.insert({ ...BOOKING, ...terms });
      edit<{ data: Session[] }>('GET', '/sessions', ({ data }) => {
        if (db.clubBookings.has(BOOKING)) data.push({ id: MATCH, session_date: '2026-11-29' });
      });
    },
  });
  await app.press('Setmana');
  expect(app.all(ON_AGENDA)).toHaveLength(row.before);
  await app.go(row.path);
  await app.pressAll([...row.presses, 'tab-agenda']);
  // The count flips: 0 before booking becomes 1, and 1 before cancelling becomes 0.
  expect(app.all(ON_AGENDA)).toHaveLength(1 - row.before);
});

test("a participation that was authorised meanwhile is no longer missing in the child's file", async () => {
  // Starting on the child's file loads it before the consent is given, so the return meets data
  // that has since gone out of date.
  const app = await startApp(`/jugadors/${PLAYER.ona}`, { as: 'importedFamily' });
  for (const version of Object.values(CONSENT))
    await app.press(`consent-${PLAYER.ona}-${version}-si`);
  await app.pressAll(['consent-accept', 'Continuar', 'tab-jugadors']);
  await app.isAt(`/jugadors/${PLAYER.ona}`);
  await app.seesNo('fitxa-falta-participacio');
});
