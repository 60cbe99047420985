/*
 * Pins when the participation sheet takes a refusal over from the screen, and which server text
 * can be shown.
 */
import { elFullDeParticipacioSEnFaCarrec, missatgeDelServidor } from './refusals';

const reason = 'participation_consent_missing';
const refusal = (error: unknown) => ({ response: { status: 409, data: { error } } });

test.each([
  [refusal({ reason, player_id: 8, message: 'Cal autoritzar' }), true, 'Cal autoritzar'],
  [refusal({ reason, player_id: '8' }), false, null],
  [refusal({ reason: 'no_subscription', player_id: 8, message: 7 }), false, null],
  [refusal(' Sense places '), false, ' Sense places '],
  [refusal('  '), false, null],
  [new Error('Network Error'), false, null],
])('%j: the sheet takes it %s, and its message is %j', (error, isTakenBySheet, message) => {
  // The reason alone is not enough: with `player_id` as the text '8' the sheet stays away.
  expect(elFullDeParticipacioSEnFaCarrec(error)).toBe(isTakenBySheet);
  // Blank text counts as none, but other text keeps its outer spaces.
  expect(missatgeDelServidor(error)).toBe(message);
});
