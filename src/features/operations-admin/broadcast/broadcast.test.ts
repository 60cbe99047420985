/*
 * Sends notifications through the whole app and compares the request bodies with what was typed
 * and chosen. It covers the trimming of texts, the path made from a page's slug, what stays on
 * screen after success, cancelling and failure, and a page that has just been published.
 */
import { startApp, type App } from '@test/startApp';

const SEND = '/admin/notifications/send';

const open = () => startApp('/admin/notificacions', { as: 'admin' });

/**
 * The texts have spaces around them on purpose, to show that they are trimmed when sent. `answer`
 * is the button pressed in the confirmation dialog, so the same steps can also cancel.
 */
async function writeAndSend(app: App, answer = 'Enviar') {
  await app.type('notif-title', ' Torneig ');
  await app.type('notif-body', ' Dissabte a les 10 ');
  await app.press('notif-send-btn');
  await app.press(answer);
}

test('sends trimmed texts to a page, whose slug stays one segment', async () => {
  const app = await open();
  // Of these three, only the first can be a destination: ".." and a missing slug are dropped,
  // which is why "Enlloc" isn't seen.
  app.answer('GET', '/public/pages', {
    data: [
      { slug: '../compte?x=1', title: 'Normes' },
      { slug: '..', title: 'Enlloc' },
      { slug: null, title: 'Enlloc' },
    ],
  });
  app.answer('POST', SEND, { sent_push: 31, sent_email: 0 });
  await app.type('notif-title', 'Torneig');
  await app.type('notif-body', '  ');
  // A body of spaces counts as empty.
  expect(await app.sees('notif-send-btn')).toBeDisabled();
  // The pages are not asked for until the page chip is pressed.
  expect(app.requests('GET', '/public/pages')).toEqual([]);

  await app.press('Pàgina');
  await app.press('Normes');
  await app.seesNo('Enlloc');
  // Email is on by default, so one press turns it off.
  await app.press('notif-email-toggle');
  await writeAndSend(app);

  // The slash, question mark and equals sign of the slug arrive encoded, so they can't add a
  // segment or a query to the path.
  expect(app.sent('POST', SEND)).toEqual([
    {
      title: 'Torneig',
      body: 'Dissabte a les 10',
      target: 'all',
      screen: '/pagines/..%2Fcompte%3Fx%3D1',
      send_email: false,
      email_subject: 'Torneig',
    },
  ]);
  await app.sees('31 push enviades');
  // A successful send empties the title.
  expect(await app.sees('notif-title')).toHaveDisplayValue('');
});

test('a cancelled send keeps the last result; a failed one drops it and keeps the texts', async () => {
  const app = await open();
  await app.press('Agenda');
  await writeAndSend(app);
  await writeAndSend(app, 'Cancel·lar');
  await app.sees('notif-result');

  app.fail('POST', SEND, 500);
  // Changes from the agenda to a page without picking one, which must also forget the agenda's
  // path.
  await app.press('Pàgina');
  await writeAndSend(app);

  await app.sees("No s'ha pogut enviar la notificació.");
  await app.seesNo('notif-result');
  // The field keeps the text as typed, spaces included; trimming touches just the request.
  expect(await app.sees('notif-title')).toHaveDisplayValue(' Torneig ');
  // The cancelled send made no request, so the second body is that of the failed one.
  const [toAgenda, toNoPage] = app.sent('POST', SEND);
  expect(toAgenda).toMatchObject({ screen: '/(app)/agenda', send_email: true });
  expect(toNoPage).not.toHaveProperty('screen');
});

test('a draft can be a destination once it is published', async () => {
  const app = await startApp('/admin/pages', { as: 'admin' });
  const draft = app.db.contentPages.first({ is_published: false });
  await app.press(`page-row-${draft?.id}`);
  await app.press('Publicada');
  await app.press('Desar');
  await app.sees(`/${draft?.slug} · publicada`);

  // The page list must include the page published a moment ago.
  await app.go('/admin/notificacions');
  await app.press('Pàgina');
  await app.press(String(draft?.title));
  await writeAndSend(app);
  expect(app.sent('POST', SEND)).toMatchObject([{ screen: `/pagines/${draft?.slug}` }]);
});
