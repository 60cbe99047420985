/*
 * Checks the parameter rules directly, then drives the whole screen against a fake back end. The
 * screen tests compare the PUT bodies that were sent with what the fields show, and hold, refuse
 * or intercept answers to reach the moments between a save, its answer and the reloaded list.
 */
import type { ConfigValueType, JsonValue } from '@/api-client';
import { json } from '@test/backEnd';
import { type App, startApp } from '@test/startApp';

import { editorFor, inputValue } from './parameterRules';

const PARAMETERS = '/admin/config-parameters';
/**
 * Needs something after the last slash, so it matches the saves of single parameters and not the
 * list.
 */
const ANY_PARAMETER = /^\/admin\/config-parameters\/./;
const FEE = 'param-input-matricula_alta_cents';
const DAY = 'param-input-billing_anchor_day';
const SWITCH = 'param-switch-club_pause_enabled';

const start = () => startApp('/admin/parametres', { as: 'admin' });
const saved = (app: App, key: string) => app.sent('PUT', `${PARAMETERS}/${key}`);
const valueOf = async (app: App, field: string) => (await app.sees(field)).props.value;

/**
 * Without `text` the field is only passed through: focus and blur, nothing typed.
 */
async function edit(app: App, field: string, text?: string) {
  await app.fire(field, 'focus');
  if (text !== undefined) await app.type(field, text);
  await app.fire(field, 'blur');
}

/**
 * Changes the fake database behind the app's back, as another administrator would. The screen
 * learns of it at its next fetch.
 */
function changeOnServer(app: App, param_key: string, value: JsonValue) {
  Object.assign(app.db.configParameters.first({ param_key }) ?? {}, { value });
}

// The first two rows fix the precedence: the type `bool` beats the key, and the key beats any
// other type.
test.each<[string, ConfigValueType, JsonValue, string]>([
  ['season_pause_months', 'bool', true, 'switch'],
  ['season_pause_months', 'text', '', 'months'],
  ['any', 'json', { a: 1 }, 'split'],
  ['any', 'json', [1], 'scale'],
  ['any', 'json', {}, 'readOnly'],
  ['any', 'json', [], 'readOnly'],
  ['any', 'json', [1, '12'], 'readOnly'],
  ['any', 'json', { a: { b: 1 } }, 'readOnly'],
  ['any', 'json', null, 'readOnly'],
])('%s of type %s holding %j is edited as %s', (param_key, value_type, value, editor) => {
  expect(editorFor({ param_key, value_type, value })).toBe(editor);
});

test.each<[ConfigValueType, string, unknown]>([
  ['decimal', '1,5', 1.5],
  ['int', '1,5', 2],
  ['int', '3.500', null],
  ['int', '-2.5', -2],
  ['int', '0', 0],
  ['decimal', '1,000.5', null],
  ['int', ' ', null],
  ['text', ' a ', ' a '],
  ['text', '', ''],
])('a %s input of "%s" saves %s', (type, text, value) => {
  expect(inputValue(type, text)).toBe(value);
});

test('an input saves on leaving it, and an unreadable one goes back to the stored value', async () => {
  const app = await start();
  await app.sees('reminder_channels');
  await app.sees('["push","email"]');

  await edit(app, FEE, '3500,4');
  await app.sees('Desat');
  expect(await valueOf(app, FEE)).toBe('3500');

  await edit(app, FEE, '');
  await app.sees(/^Valor numèric no vàlid/);
  expect(await valueOf(app, FEE)).toBe('3500');
  // "3500,4" was rounded before it was sent, and the emptied field sent nothing, so there is a
  // single save.
  expect(saved(app, 'matricula_alta_cents')).toEqual([{ value: 3500 }]);
});

test('a split only warns about its total and refuses a negative part, which a scale takes', async () => {
  const app = await start();
  const origin = 'param-split-league_origin_split-origin';
  await edit(app, origin, '60');
  await app.sees('Total: 90 % — es repartirà proporcionalment igualment');
  await edit(app, origin, '-1');
  expect(await valueOf(app, origin)).toBe('60');
  // 60 and 30 add up to 90 and are saved all the same. The -1 never reaches the server, and the
  // field returns to 60.
  expect(saved(app, 'league_origin_split')).toEqual([{ value: { origin: 60, league: 30 } }]);

  await edit(app, 'param-scale-league_refund_percents-1', '-2,5');
  await edit(app, 'param-scale-league_refund_percents-2', '');
  await edit(app, 'param-scale-league_refund_percents-1', '33.333');
  // Each save carries all three cells. The emptied last one was refused and went back to 25, which
  // is why the next save still holds it.
  expect(saved(app, 'league_refund_percents')).toEqual([
    { value: [100, -2.5, 25] },
    { value: [100, 33.333, 25] },
  ]);
});

test.each([
  [422, 200, true],
  [200, 422, false],
])('after saves answered %i and %i, "Desat" shows: %s', async (first, second, isShown) => {
  const app = await start();
  const statuses = [first, second];
  const held = Promise.withResolvers<void>();
  app.intercept('PUT', ANY_PARAMETER, async () => {
    // The status is taken before waiting, so the answers follow the order in which the saves
    // arrived, though both are released together.
    const status = statuses.shift();
    await held.promise;
    return json({}, status);
  });
  await edit(app, FEE, '3100');
  await edit(app, FEE, '3200');
  await app.letThrough(held.resolve);
  expect(saved(app, 'matricula_alta_cents')).toEqual([{ value: 3100 }, { value: 3200 }]);
  // The mark follows the last save alone: an earlier refusal does not hide it, and an earlier
  // success does not bring it out.
  expect(app.all('Desat')).toHaveLength(Number(isShown));
});

// The draft "7" equals the first value sent, but the last one sent is "9", so the first answer
// must not mark it as saved. The second answer is for "9", which is not the draft. The text thus
// stays unsaved, and the blur sends it.
test('a value typed anew while another is being saved is saved after it', async () => {
  const app = await start();
  const answers = ['7', '9'].map(() => app.hold('PUT', ANY_PARAMETER));
  await edit(app, DAY, '7');
  await edit(app, DAY, '9');
  await app.fire(DAY, 'focus');
  await app.type(DAY, '7');
  for (const answer of answers) await app.letThrough(answer);
  await app.fire(DAY, 'blur');
  expect(saved(app, 'billing_anchor_day').at(-1)).toEqual({ value: 7 });
});

test('each month press saves the whole list, also while the last is being saved', async () => {
  const app = await start();
  const answer = app.hold('PUT', ANY_PARAMETER);
  await app.press('Jun');
  // The first save is still held, so July is taken out of the list just sent and not out of the
  // fetched one.
  await app.press('Jul');
  answer();
  await app.settle();
  expect(saved(app, 'season_pause_months')).toEqual([{ value: [6, 7, 8] }, { value: [6, 8] }]);
});

test('a field that is only tapped does not undo what somebody else has set since', async () => {
  const app = await start();
  changeOnServer(app, 'matricula_alta_cents', 4000);
  await edit(app, FEE);
  // The field still showed the old fee. Saving on every blur would have written it over the 4000.
  expect(saved(app, 'matricula_alta_cents')).toEqual([]);
});

test('a row at rest takes newly fetched values, and one in use keeps its own', async () => {
  const app = await start();
  await edit(app, FEE, '3100');
  await app.fire(DAY, 'focus');
  changeOnServer(app, 'matricula_alta_cents', 4000);
  changeOnServer(app, 'billing_anchor_day', 9);
  // Saving the switch reloads the list, which brings both changed values to the screen.
  await app.press(SWITCH);

  expect(await valueOf(app, DAY)).toBe('5');
  expect(await valueOf(app, FEE)).toBe('4000');

  // Its field loses the focus with the screen.
  await app.pressAll(['tab-index', 'tab-admin']);
  // Leaving the tab ends the focus without a blur event. Nothing was typed, so the day is not
  // saved and shows the fetched 9.
  expect(await valueOf(app, DAY)).toBe('9');
});

test.each([
  ['it is being saved', 'PUT', ANY_PARAMETER],
  ['the list is on its way', 'GET', PARAMETERS],
] as const)('a new value does not fall back to the old one while %s', async (_, method, path) => {
  const app = await start();
  app.hold(method, path);
  await edit(app, FEE, '3100');
  // "res" cannot be read, so the draft is dropped. What shows then is the value last sent while
  // the PUT is held, or the one last accepted while the list is.
  await edit(app, FEE, 'res');
  expect(await valueOf(app, FEE)).toBe('3100');
});

// A pressed value is shown only while it is being sent, whereas typed text stays marked as unsaved
// until a save succeeds.
test('a refused switch or month is taken back, while a typed text stays', async () => {
  const app = await start();
  const lift = app.fail('PUT', ANY_PARAMETER, 422);
  await app.press(SWITCH);
  await app.sees("No s'ha pogut desar.");
  expect(await app.sees(SWITCH)).not.toBeChecked();
  await app.press('Gen');
  await edit(app, FEE, '3100');
  await app.seesNo('Desat');

  lift();
  await app.press('Set');
  // January was refused, so September is added to [7, 8] and no 1 comes along.
  expect(saved(app, 'season_pause_months').at(-1)).toEqual({ value: [7, 8, 9] });
  expect(await valueOf(app, FEE)).toBe('3100');
});

test('leaving the screen saves the field being typed in, and no other', async () => {
  const app = await startApp('/admin/configuracio', { as: 'admin' });
  await app.press('Paràmetres de pagament');
  await edit(app, DAY, '6');
  await app.fire(FEE, 'focus');
  await app.type(FEE, '3100');
  await app.press('Enrere');
  await app.isAt('/admin/configuracio');
  // The fee never got a blur: the cleanup on leaving saves it. The day was no longer focused and
  // is not sent twice.
  expect(app.sent('PUT', ANY_PARAMETER)).toEqual([{ value: 6 }, { value: 3100 }]);
});
