/*
 * Checks the rules behind the new request and the request detail with hand-made data, through
 * tables of input and expected result. The expected texts are in Catalan, so a change of wording
 * can fail these tests too.
 */
import type { RecoveryStatus, Session } from '@/api-client';

import { refusesMakeUp, sendFailureText } from './newRequestRules';
import { checkOutcome, detailBlocks, windowText } from './requestDetailRules';

// One false among the three flags refuses, even when the session itself says true; null in a flag
// refuses nothing.
test.each<[Partial<Session>, boolean]>([
  [{ allows_recovery: true, activity: { id: 1, name: 'Club', allows_recovery: false } }, true],
  [{ allows_recovery: false }, true],
  [{ my_attendance: { recovery_eligible: false } }, true],
  [{ allows_recovery: null, my_attendance: { recovery_eligible: null } }, false],
])('a session with %j refuses a make-up: %p', (fields, refuses) => {
  expect(refusesMakeUp({ id: 1, session_date: '2025-03-12', ...fields })).toBe(refuses);
});

// A 413 and an aborted connection read alike, a 409 keeps the server's own message, and an error
// without a response gets the fallback.
test.each([
  [{ response: { status: 413, data: { error: 'Too large' } } }, /o pesa massa/],
  [{ code: 'ECONNABORTED' }, /o pesa massa/],
  [{ response: { status: 409, data: { error: 'Ja existeix.' } } }, /^Ja existeix/],
  [new Error('Network Error'), /^No s'ha pogut crear/],
])('the failed send %j reads %p', (error, text) => {
  expect(sendFailureText(error)).toMatch(text);
});

test.each<[RecoveryStatus, string[]]>([
  ['pending_ai', ['cancel']],
  ['ai_validated', ['cancel']],
  ['ai_rejected', ['resubmit']],
  ['document_requested', ['resubmit']],
  ['admin_approved', []],
  ['options_proposed', ['proposed', 'cancel']],
  ['option_selected', ['scheduled']],
  ['cancelled', []],
  ['expired', ['expired']],
])('a request in %s shows %p', (status, shown) => {
  // The sole option has no selected_at, so scheduled is an empty array; that is truthy and still
  // counts as a shown block.
  const blocks = Object.entries(detailBlocks({ status, options: [{ id: 1 }] }));
  expect(blocks.filter(([, block]) => block).map(([name]) => name)).toEqual(shown);
});

// A valid of null is not true, hence invalid, and 0 without a confidence. A technical error
// outranks a valid of true and drops the percentage.
test.each([
  [{ valid: true, confidence: 0.873 }, 'docValid', 87],
  [{ valid: null }, 'docInvalid', 0],
  [{ valid: true, confidence: 0.9, technical_error: true }, 'docManualReview', null],
])('the automatic check %j reads %s at %p', (result, label, percent) => {
  expect(checkOutcome(result)).toMatchObject({ label: `recovery.detail.${label}`, percent });
});

// In the first row the fixed date wins over the 4 weeks.
test.each([
  ['2025-04-09', 4, 'Fins al Dimecres 09/04/2025'],
  [null, 1, '1 setmana'],
  [null, null, null],
])('a window until %p, of %p weeks, reads %p', (window_until, recovery_window_weeks, text) => {
  const justification_type = { id: 1, name: 'illness', label: 'Malaltia', recovery_window_weeks };
  expect(windowText({ id: 1, status: 'pending_ai', window_until, justification_type })).toBe(text);
});
