/*
 * Runs the list of content pages and the page screen against the test back end. It covers odd
 * slugs, outages, withdrawn pages and where back leads, and above all that a page is called
 * missing only when that is known.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { routes } from '@/shell/routes';
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

const NO_SUCH_PAGE = 'Aquesta pàgina no existeix o no és pública.';
const LOAD_ERROR = "Alguna dada no s'ha pogut carregar.";
const PRIVACY = '/public/pages/politica-privacitat';

test('the list opens a page, whatever its slug holds, and back returns to the list', async () => {
  // The slug holds characters that have a meaning in addresses, and the body opens with a heading
  // that the page must leave out.
  const page = { slug: 'a/b?c=1', title: 'Normes', content: '# Repetit\nCal **puntualitat**.' };
  const app = await startApp(routes.public.pages, {
    prepare: ({ db }) => db.contentPages.insert({ ...page, is_published: true }),
  });
  await app.press('Normes');
  await app.sees('Cal puntualitat.');
  await app.seesNo('Repetit');
  await app.press('Enrere');
  await app.isAt('/pagines');
});

// A slug is encoded into one path segment, so the slashes in "../../me" do not lead to another
// endpoint. One or two dots would come through encoding unchanged, so they are not asked for at
// all.
test.each([
  ['normativa', ['/public/pages/normativa']],
  ['../../me', ['/public/pages/..%2F..%2Fme']],
  ['x?y=1', ['/public/pages/x%3Fy%3D1']],
  ['..', []],
  ['.', []],
])('the slug "%s" finds no page, and asks only for %j', async (slug, paths) => {
  const app = await startApp(routes.public.page('preus'), { as: 'family' });
  // Requests made before the slug changes are not counted.
  const earlier = app.log.length;
  await act(async () => router.setParams({ slug }));
  await app.settle();
  await app.sees(NO_SUCH_PAGE);
  expect(app.log.slice(earlier).map(({ path }) => path)).toEqual(paths);
});

test('an outage is not taken for a missing page, and the page comes once it is over', async () => {
  const app = await startApp(routes.public.pages);
  const recover = app.fail('GET', PRIVACY, 503);
  await app.press('Política de privacitat');
  await app.wait(8000);
  await app.sees(LOAD_ERROR);
  await app.seesNo(NO_SUCH_PAGE);

  recover();
  // Nothing is pressed here: the screen has to ask again by itself.
  await app.wait(6000);
  await app.sees('Els teus drets');
});

test.each([
  [routes.public.page('preus'), NO_SUCH_PAGE],
  [routes.public.activity(1), 'Aquesta activitat no està disponible.'],
])('%s is not called missing while it loads again after an outage', async (path, missing) => {
  const app = await startApp(path, { prepare: ({ fail }) => fail('GET', /./, 503) });
  await app.wait(8000);
  await device.setAppState('background');
  // Requests now hang, so the screen is caught in the midst of loading again, with the old error
  // behind it.
  app.hold('GET', /./);
  await device.setAppState('active');
  await app.settle();
  expect(app.texts()).not.toContain(missing);
});

test('a page that is withdrawn after being read goes, title and all', async () => {
  const app = await startApp(routes.public.pages);
  await app.press('Política de privacitat');
  await app.press('Enrere');
  app.fail('GET', PRIVACY, 404);
  // The wait lets the copy just read grow old enough to be asked for again.
  await app.wait(31_000);
  await app.press('Política de privacitat');
  await app.sees(NO_SUCH_PAGE);
  await app.sees('Pàgina');
});

// A path within the app is followed, while one that names another host gives way to "/".
test.each([
  ['/(app)/compte', '/compte'],
  ['//example.com', '/'],
])('opened with from=%s, back leads to %s', async (from, path) => {
  const app = await startApp(routes.public.page('politica-privacitat', { from }), { as: 'family' });
  await app.press('Enrere');
  await app.isAt(path);
});
