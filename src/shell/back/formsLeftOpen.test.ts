/*
 * Checks when a half-filled form survives and when it goes. The tests start the whole app as one
 * role, type into a form, leave it by tabs, notifications or plain waiting, and come back by a
 * tab, a list or the system's back. The value is then read from the field itself, since a form
 * mounted afresh would not show what was typed. Sending a form, or leaving it by its back arrow,
 * has to end it.
 */
import type { TavmirRole } from '@/api-client';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';

import { ACTIVITY, GROUP, PLAYER, SESSION, USER } from '../../../demo-server/ids';
import { routes } from '../routes';

const HOME_SCORE = 'result-home-score';

async function openNotification(app: App, screen: string) {
  await device.tapNotification({ screen });
  await app.settle();
}

test.each([
  [
    'coach',
    routes.coach.publish({ sessionId: SESSION.wednesday }),
    'publicar-body',
    'publicar-send',
  ],
  ['admin', routes.admin.evaluatePlayer(PLAYER.pau), 'evaluate-notes', 'evaluate-save-btn'],
] as const)(
  'what the %s has sent does not come back, also after a look at other tabs',
  async (as, form, field, send) => {
    const app = await startApp('/', { as });
    await app.press(`tab-${as}`);
    await app.go(form);
    await app.type(field, 'Molt bé');
    // Leaves the form unsent first: it must still be there afterwards, so that its absence at the
    // end is due to the sending and not to the change of tab.
    await app.pressAll(['tab-index', 'tab-agenda', `tab-${as}`]);
    expect(await app.sees(field)).toHaveDisplayValue('Molt bé');
    await app.press(send);
    // Either wording confirms, so one body serves both forms. The anchors keep a longer label that
    // merely contains one of them from matching.
    await app.press(/^(OK|D'acord)$/);
    await app.press(`tab-${as}`);
    await app.seesNo(field);
  },
);

test.each([
  ['admin', routes.admin.notifications, 'notif-title', routes.admin.recoveries],
  ['coach', routes.coach.publish(), 'publicar-body', routes.coach.players],
] as const)(
  'what the %s has typed outlives a look at the home and a notification to the same tab',
  async (as, form, field, screen) => {
    const app = await startApp('/', { as });
    await app.go(form);
    await app.type(field, 'Molt bé');
    await app.press('tab-index');
    await openNotification(app, screen);
    await app.goBack();
    // Back from the notification's screen leads to the home, where the user was before it, and not
    // to the form in the same tab. Only the tab brings the form into view again.
    await app.isAt('/');
    await app.press(`tab-${as}`);
    expect(await app.sees(field)).toHaveDisplayValue('Molt bé');
  },
);

test.each([
  ['admin', routes.admin.evaluatePlayer(PLAYER.pau), 'evaluate-notes', routes.admin.recoveries],
  ['coach', routes.coach.publish(), 'publicar-body', routes.coach.players],
  [
    'tableOfficial',
    routes.admin.league.match(7),
    'result-home-score',
    routes.admin.league.match(8),
  ],
] as const)(
  'what the %s has typed outlives a second notification, to another screen of the same tab',
  async (as, form, field, screen) => {
    const app = await startApp('/', { as });
    await app.go(form);
    await app.type(field, '2');
    await openNotification(app, routes.home);
    await openNotification(app, screen);
    // By now the form's own tab has been led to another screen, yet back from the home must still
    // find the form.
    await app.press('tab-index');
    await app.goBack();
    expect(await app.sees(field)).toHaveDisplayValue('2');
  },
);

test.each([
  [routes.admin.notifications, 'notif-title', routes.admin.activities],
  [routes.admin.evaluatePlayer(PLAYER.pau), 'evaluate-notes', routes.admin.recoveries],
])(
  'what was typed at %s outlives a notification whose screen is opened again from the tab',
  async (form, field, screen) => {
    const app = await startApp('/', { as: 'admin' });
    await app.go(form);
    await app.type(field, 'Molt bé');
    await openNotification(app, screen);
    await app.press('tab-admin');
    // Pressing the tab from one of its own screens leads to the tab's root, not to the form.
    // Opening the same screen again and going back must reach the form all the same.
    await app.isAt('/admin');
    await app.go(screen);
    await app.goBack();
    expect(await app.sees(field)).toHaveDisplayValue('Molt bé');
  },
);

test.each([
  [routes.admin.evaluatePlayer(PLAYER.pau), 'evaluate-notes', 'tab-admin'],
  [routes.admin.league.match(7), HOME_SCORE, 'tab-admin'],
  [routes.admin.schedule(ACTIVITY.training, GROUP.aleviMonday), 'input-max-players', 'tab-admin'],
  [routes.account.home, 'account-first-name', 'tab-compte'],
])('what was typed at %s outlives six minutes on another tab', async (form, field, tab) => {
  const app = await startApp('/', { as: 'admin' });
  await app.go(form);
  if (form === routes.account.home) await app.press('Editar');
  await app.type(field, '2');
  await app.press('tab-agenda');
  // The wait is in milliseconds: 6 * 60_000 makes 360,000, the six minutes of the title. Time
  // alone must not discard a form.
  await app.wait(6 * 60_000);
  await app.press(tab);
  expect(await app.sees(field)).toHaveDisplayValue('2');
});

describe("a table official's half-typed result", () => {
  test.each<[string, TavmirRole[]]>([
    ['tab-index', ['table_official']],
    ['tab-agenda', ['guardian', 'table_official']],
    ['tab-taula', ['table_official']],
  ])('outlives a look at %s, but not its back arrow', async (tab, roles) => {
    const app = await startApp('/taula', {
      as: 'tableOfficial',
      prepare: ({ db }) => void db.users.update(USER.tableOfficial, { roles }),
    });
    await app.press('taula-match-7');
    await app.type(HOME_SCORE, '2');
    // In the last row this presses the same tab twice running, so pressing a tab already in view
    // must not empty the form either.
    await app.pressAll([tab, 'tab-taula', 'taula-match-7']);
    expect(await app.sees(HOME_SCORE)).toHaveDisplayValue('2');
    // Unlike a change of tab, the arrow ends the visit: the same match opened from the list
    // afterwards starts with an empty score.
    await app.press('Enrere');
    await app.isAt('/taula');
    await app.press('taula-match-7');
    expect(await app.sees(HOME_SCORE)).toHaveDisplayValue('');
  });

  test.each([routes.admin.home, routes.admin.league.rounds])(
    'outlives a notification that leads to %s, which is closed to officials',
    async (screen) => {
      const app = await startApp('/taula', { as: 'tableOfficial' });
      await app.press('taula-match-7');
      await app.type(HOME_SCORE, '2');
      await openNotification(app, screen);
      // The official is turned away to the home. That detour must leave no step of its own behind,
      // or the next back would meet the closed screen instead of the form.
      await app.isAt('/');
      await app.goBack();
      expect(await app.sees(HOME_SCORE)).toHaveDisplayValue('2');
    },
  );

  test('opens from the list as it was, also after another match', async () => {
    const app = await startApp('/taula', { as: 'tableOfficial' });
    await app.press('taula-match-7');
    await app.type(HOME_SCORE, '2');
    await openNotification(app, routes.home);
    // Match 8 is opened in between from the same list, so the form of match 7 must be neither
    // replaced by it nor confused with it.
    await app.pressAll(['tab-taula', 'taula-match-8', 'tab-taula', 'taula-match-7']);
    expect(await app.sees(HOME_SCORE)).toHaveDisplayValue('2');
  });
});
