/*
 * Drives the comments screen as an administrator and checks both the bodies sent and the rows
 * shown. One test takes a new comment through a lost connection to the top of the list; the other
 * edits a private comment.
 */
import { screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { startApp } from '@test/startApp';

import { OBSERVATION, PLAYER } from '../../../../demo-server/ids';

const SCREEN = `/admin/jugadors/${PLAYER.pau}/comentaris`;
const COMMENTS = `/players/${PLAYER.pau}/observations`;

test("a new comment is trimmed, takes the server's date at that moment and survives a failed save", async () => {
  const app = await startApp(SCREEN, { as: 'admin', dayOffset: 2 });
  // Midnight passes with the list on screen.
  jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  // The draft gets its date at this press, after the clock has moved on by a day, and not when the
  // screen was opened.
  await app.press('Crear');
  await app.type('comment-body', '   ');
  expect(screen.getByRole('button', { name: 'Desar' })).toBeDisabled();
  await app.type('comment-body', ' Molt atent. ');
  await app.press('comment-category-mental');

  const lift = app.drop('POST', COMMENTS);
  await app.press('Desar');
  await app.sees(t('common.errorUnanswered'));
  await app.press("D'acord");
  lift();
  await app.press('Desar');

  // The last body is that of the second try. It equals what was typed before the connection
  // failed, without the blanks around it.
  expect(app.sent('POST', COMMENTS).at(-1)).toEqual({
    player_id: PLAYER.pau,
    category: 'mental',
    body: 'Molt atent.',
    is_private: false,
    observation_date: '2026-11-21',
  });
  await app.seesNo('comment-body');
  expect(app.all(/^comment-row-/)[0]).toHaveTextContent(
    /^Molt atent.21\/11\/2026 · Mental · Montse/,
  );
});

test('an edit keeps the date and can make a private comment public', async () => {
  const app = await startApp(SCREEN, { as: 'admin' });
  const row = `comment-row-${OBSERVATION.pauPrivate}`;
  // Read before the save, so the body sent is compared with the values from before the edit.
  const { category, body } = app.db.observations.get(OBSERVATION.pauPrivate);
  expect(await app.sees(row)).toHaveTextContent(/Privat/);

  await app.press(row);
  await app.seesNo('comment-date');
  await app.press('comment-private');
  await app.press('Desar');

  // The body has no observation_date, so the comment's date cannot be changed by an edit.
  expect(app.sent('PATCH', `${COMMENTS}/${OBSERVATION.pauPrivate}`)).toEqual([
    { category, body, is_private: false },
  ]);
  expect(await app.sees(row)).not.toHaveTextContent(/Privat/);
});
