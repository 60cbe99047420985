/*
 * Checks that a child linked to the family while the app is running can be acted for at once. Each
 * test adds the guardian link directly to the demo database, reaches the child's file or session,
 * and then looks at the player_id in the request sent. That id must be Nil's, not that of the
 * child who was selected before.
 */
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { GROUP, PLAYER, sessionId, USER } from '../../../demo-server/ids';

/** The other parent adds the user as Nil's guardian while the app is open. */
async function openWithNewChild() {
  const app = await startApp('/', { as: 'family' });
  // Inserted after the start, so the children loaded at that point do not include Nil.
  app.db.guardianLinks.insert({
    user_id: USER.family,
    player_id: PLAYER.nil,
    relationship_type: 'couple',
    is_primary: false,
    can_edit: true,
  });
  // Ten minutes in the background, after which the app returns and has the occasion to load its
  // children again.
  await app.comeBackLater(600_000);
  return app;
}

const SESSION = sessionId(GROUP.clubMatches, 5);

// Both ways end on Nil's file; the steps from there to the booking are shared.
test.each<[string, (app: App) => Promise<unknown>]>([
  [
    'a notification',
    (app) =>
      device
        .tapNotification({ screen: `/(app)/jugadors/${PLAYER.nil}`, playerId: PLAYER.nil })
        .then(app.settle),
  ],
  [
    'the list of children',
    async (app) => {
      await app.go('/jugadors');
      await app.press(`player-item-${PLAYER.nil}`);
    },
  ],
])(
  'a club session opened from the file of a child just added, through %s, is booked for them',
  async (_, open) => {
    const app = await openWithNewChild();
    await open(app);
    await app.isAt(`/jugadors/${PLAYER.nil}`);
    await app.press('tab-profile-sessions');
    await app.press('Disponibles');
    await app.press(/^club-cta-/);
    await app.press(`book-${SESSION}`);
    expect(app.sent('POST', /^\/club/)).toMatchObject([{ player_id: PLAYER.nil }]);
  },
);

test('a session of a child just added, opened from its notification, is answered for them', async () => {
  const app = await openWithNewChild();
  const session_id = sessionId(GROUP.aleviThursday, 1);
  await device.tapNotification({ session_id, playerId: PLAYER.nil });
  await app.settle();
  await app.isAt(`/sessions/${session_id}`);
  // Query values travel as text, hence the String; the body checked below carries the id as a
  // number.
  expect(app.requests('GET', `/sessions/${session_id}`)[0]?.query).toMatchObject({
    player_id: String(PLAYER.nil),
  });
  await app.press('Vindrà');
  expect(app.sent('POST', /declare-intent$/)).toMatchObject([{ player_id: PLAYER.nil }]);
});

test('a session of a child just added is answered for them although the children load late', async () => {
  const app = await startApp('/', { as: 'family' });
  const links = { relationship_type: 'couple', is_primary: false, can_edit: true } as const;
  // Here the app does not go to the background after the link is added, so only a later load of
  // the children can bring Nil in.
  app.db.guardianLinks.insert({ ...links, user_id: USER.family, player_id: PLAYER.nil });
  app.db.enrollments.insert({
    schedule_id: GROUP.aleviMonday,
    player_id: PLAYER.nil,
    enrolled_at: '2026-09-21',
    unenrolled_at: null,
  });
  // The list of children fails from here until recover is called, so the notification opens the
  // session while Nil is still unknown to the app.
  const recover = app.drop('GET', '/guardians/me/players');
  await device.tapNotification({
    session_id: sessionId(GROUP.aleviMonday, 1),
    playerId: PLAYER.nil,
  });
  await app.settle();
  recover();
  // Leaves ten seconds for the list to be requested again before the answer is given.
  await app.wait(10_000);
  await app.press('Vindrà');
  expect(app.sent('POST', /declare-intent$/)).toMatchObject([{ player_id: PLAYER.nil }]);
});
