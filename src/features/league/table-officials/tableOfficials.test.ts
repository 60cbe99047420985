/*
 * Runs the administrator's list of grants and the table official's list of matches through the
 * whole app, with a demo back end behind them. The first test follows a grant from giving to
 * revoking; the others replace or fail the matches answer, or sign in as another role, to check
 * what the table shows and who may open it.
 */
import { t } from '@/i18n';
import { startApp, type App } from '@test/startApp';

import { USER } from '../../../../demo-server/ids';

const OFFICIALS = '/admin/league/table-officials';

async function grant(app: App, search: string, userId: number) {
  await app.press('table-official-add');
  // This also guards the second grant in a test: if the first had left its person in the form, the
  // button would already be enabled here.
  expect(await app.sees('table-official-save')).toBeDisabled();
  await app.type('Cercar', search);
  await app.wait(300);
  await app.press('table-official-user');
  await app.press(`table-official-user-option-${userId}`);
  await app.press('Desar');
}

test('the permission is granted, not granted twice, and revoked', async () => {
  const app = await startApp('/admin/league/taula', {
    as: 'admin',
    // The role is given before the app starts, so the first list already holds a grant whose
    // account is deactivated.
    prepare: ({ db }) => db.users.update(USER.formerCoach, { roles: ['table_official'] }),
  });
  await app.sees('Compte desactivat');

  await grant(app, 'Soler', USER.coach);
  await app.sees('Permís donat.');
  await app.sees("L'hi va donar Montse Aguilar Ferré el 18/11/2026");
  await app.press("D'acord");
  // This person already holds the permission. The request is still sent and succeeds, and only the
  // message differs.
  await grant(app, 'Quim', USER.tableOfficial);
  await app.sees('Aquesta persona ja el tenia.');
  await app.press("D'acord");
  expect(app.sent('POST', OFFICIALS)).toEqual([
    { user_id: USER.coach },
    { user_id: USER.tableOfficial },
  ]);

  // The first press is cancelled to show that no DELETE of any path leaves before the question is
  // confirmed.
  const revoke = `table-official-revoke-${USER.formerCoach}`;
  await app.press(revoke);
  await app.press('Cancel·lar');
  expect(app.requests('DELETE', /./)).toEqual([]);
  await app.press(revoke);
  await app.press('Treure el permís');
  await app.sees('Permís tret.');
  await app.seesNo(revoke);
});

test('the table leaves out a cancelled match, unless it has a score', async () => {
  const match = {
    round: 1,
    phase: 'regular',
    status: 'cancelled',
    home_team_name: 'Llops',
    away_team_name: 'Dracs',
  };
  // Three cases: cancelled without a score appears nowhere, cancelled with 0–1 is listed as done,
  // and scheduled without a score is pending.
  const data = [
    { ...match, id: 1 },
    { ...match, id: 2, home_score: 0, away_score: 1 },
    {
      ...match,
      id: 3,
      status: 'scheduled',
      phase: 'final_four',
      match_date: '2026-11-21T09:00:00Z',
    },
  ];
  const app = await startApp('/taula', {
    as: 'admin',
    prepare: (backEnd) => backEnd.answer('GET', '/admin/league/matches', { data }),
  });
  await app.seesNo('taula-match-1');
  // The slice drops the introductory text at the head of the list. The match at 09:00 UTC reads
  // 10:00 because times are shown in local time, one hour ahead in November.
  expect(app.texts('taula-list').slice(1)).toEqual([
    'Per omplir',
    'Llops · Dracs',
    'Jornada 1 · 21/11/2026 · 10:00 · Final Four',
    'Ja entrats',
    'Llops · Dracs',
    'Jornada 1',
    '0–1',
  ]);
});

test("a season's matches are drawn as the table scrolls to them", async () => {
  // None of the forty has a score, so all are pending and the empty card of the done group comes
  // after the last of them.
  const data = Array.from({ length: 40 }, (_, index) => ({ id: index + 1, status: 'scheduled' }));
  const app = await startApp('/taula', {
    as: 'tableOfficial',
    prepare: (backEnd) => backEnd.answer('GET', '/admin/league/matches', { data }),
  });
  await app.sees('taula-match-1');
  // Absent because its row has not been drawn yet, not because it was filtered out; it appears
  // after the scroll.
  await app.seesNo('taula-match-40');
  await app.scrollToEnd();
  await app.sees('taula-match-40');
  await app.sees(t('league.tableOfficial.emptyDone'));
});

test('a failed load does not tell the table that there is nothing to fill in', async () => {
  const app = await startApp('/taula', {
    as: 'tableOfficial',
    prepare: (backEnd) => backEnd.fail('GET', '/admin/league/matches', 404),
  });
  await app.sees(t('common.loadError'));
  await app.seesNo(t('league.tableOfficial.empty'));
});

test('a family that opens the table is sent home', async () => {
  const app = await startApp('/taula', { as: 'singleChildFamily' });
  await app.isAt('/');
  // The guard turns the family away before the matches are requested, so no match data is fetched
  // for it.
  expect(app.requests('GET', '/admin/league/matches')).toEqual([]);
});
