/*
 * Follows the landing's controls to their pages, and checks what the landing does with a signed-in
 * user.
 */
import { rutaAnterior } from '@/shell/back';
import { startApp } from '@test/startApp';

test.each([
  ['btn-landing-login', '/login'],
  ['btn-landing-register', '/register'],
  ['btn-landing-calendar', '/calendar'],
  ['btn-landing-activities', '/activitats'],
  ['btn-landing-league', '/competicio'],
  ['btn-landing-continguts', '/continguts'],
  ['link-pages', '/pagines'],
])('%s opens %s', async (control, path) => {
  const app = await startApp('/');
  await app.press(control);
  await app.isAt(path);
});

test.each([
  ['/(public)/about', '/pagines/sobre-tavmir'],
  ['/(public)/pricing', '/pagines/preus'],
])('%s leads to %s, and going back skips it', async (route, page) => {
  // Starting at the landing gives the history a page to go back to.
  const app = await startApp('/');
  await app.go(route);
  await app.isAt(page);
  // The redirect must replace its own entry: otherwise going back would reach it and be sent
  // forward again.
  expect(rutaAnterior()).toBe('/');
});

test('a signed-in user is sent home from the landing', async () => {
  const app = await startApp('/(public)', { as: 'coach' });
  expect(app.segments()).toEqual(['(app)']);
  await app.seesNo('landing-title');
});

test('the landing beneath a public page leaves a signed-in user on that page', async () => {
  const app = await startApp('/(public)/pagines', { as: 'coach' });
  // The second gives a wrong redirect from the landing underneath time to happen.
  await app.wait(1000);
  await app.isAt('/pagines');
});
