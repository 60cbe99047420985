/*
 * Feeds plain objects shaped like the client's errors to two functions, to pin which text a league
 * screen shows for a failure and which failures count as final.
 */
import { esErrorTerminal, leagueErrorText } from './errors';

const refusal = (status: number, error?: unknown) => ({ response: { status, data: { error } } });
const TIME_OUT = { code: 'ECONNABORTED' };
const NOT_ELIGIBLE = 'Aquest jugador no pot entrar en aquest equip:';
const GENERIC = 'Hi ha hagut un error. Torna-ho a provar.';

test.each([
  [null, null],
  [refusal(422, { message: '  És massa gran. ' }), `${NOT_ELIGIBLE} És massa gran.`],
  [refusal(422, 'a bare text'), NOT_ELIGIBLE],
  [refusal(409, { message: 'Ja té equip.' }), 'Ja té equip.'],
  [refusal(500, { message: '  ' }), GENERIC],
  [refusal(500, { message: 7 }), GENERIC],
  [{ response: { status: 502, data: '<html>' } }, GENERIC],
  [TIME_OUT, GENERIC],
])('the league text of %j is %p', (error, text) => {
  // Only 422 has a screen text here, so the 409 shows the server's words alone, and a 500 whose
  // message is blank or no string gets the generic text.
  expect(leagueErrorText(error, { 422: 'league.squad.notEligible' })).toBe(text);
});

test.each([
  [refusal(404), true],
  [refusal(422), true],
  [refusal(429), false],
  [refusal(503), false],
  [TIME_OUT, false],
  [undefined, false],
])('%j is terminal: %p', (error, terminal) => {
  expect(esErrorTerminal(error)).toBe(terminal);
});
