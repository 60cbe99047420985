/*
 * Checks what a visitor can do in the public feed: play an open video, and get the invitation to
 * register from a locked post or from the summary.
 */
import { startApp } from '@test/startApp';

const INVITATION = 'Contingut per a usuaris registrats';

function openFeed(locked: object) {
  return startApp('/(public)/continguts', {
    prepare: (backEnd) => backEnd.answer('GET', '/public/library/locked', { data: locked }),
  });
}

test('a video plays in its card, and whatever is locked leads to registration', async () => {
  const folders = [{ name: 'Exercicis' }, { name: 'Notícies' }];
  const app = await openFeed({ total: 9, photo: 2, video: 3, document: 4, folders });
  await app.press(/^feed-play-/);
  await app.sees('video-player');
  await app.seesNo(INVITATION);

  // Cancelling this first invitation leaves the feed in place, so the summary can be tried next.
  await app.press(/^feed-pany-/);
  await app.sees(INVITATION);
  await app.press('Cancel·lar');

  await app.sees(/^Hi ha 2 fotos, 3 vídeos i 4 documents/);
  expect(app.texts('life-pany-carpetes')).toEqual(['Exercicis 🔒 · Notícies 🔒']);
  await app.press('life-pany-resum');
  await app.press('Crear el compte');
  await app.isAt('/register');
});

test('with nothing locked there is no summary', async () => {
  // The two photos show that the total alone decides whether the summary appears.
  const app = await openFeed({ total: 0, photo: 2 });
  await app.sees(/^feed-post-/);
  await app.seesNo('life-pany-resum');
});
