/*
 * Pins down the make-up rules as pure functions: tables of attendances, flags and statuses go in,
 * and booleans or a route come out. The one stateful case fills a real query cache and looks at
 * which entries a change leaves valid. No component is rendered and no request is sent.
 */
import { QueryClient } from '@tanstack/react-query';

import type { SessionAttendance } from '@/api-client';

import {
  avisaSenseRecuperacio,
  canRequestRecovery,
  esperaLAdmin,
  esperaLaFamilia,
  invalidaRecuperacions,
  rutaDeRecuperacio,
  sessionAllowsRecovery,
} from './makeUpRules';

/**
 * Two independent ways to miss a session: the first through the family's no, the second through
 * the status name alone, with no recovery_eligible verdict.
 */
const declared = { intent_to_attend: false, recovery_eligible: true };
const markedAbsent = { status: { id: 3, name: 'absent', label: 'Absent' } };

test.each<[string, SessionAttendance | null, { offer: boolean; note: boolean }]>([
  ['a declared absence', declared, { offer: true, note: true }],
  [
    'a no-show after saying yes',
    { ...markedAbsent, intent_to_attend: true, recovery_eligible: true },
    { offer: true, note: true },
  ],
  ['an absence without the verdict', markedAbsent, { offer: false, note: true }],
  ['a missed make-up', { ...declared, is_recovery: true }, { offer: false, note: false }],
  ['nothing declared', { recovery_eligible: true }, { offer: false, note: false }],
  ['no attendance', null, { offer: false, note: false }],
])('the make-up offer and the no-make-ups note for %s', (_, attendance, { offer, note }) => {
  // A request for session 344 does not stand in the way of 345, but one for 345 itself withdraws
  // the offer in every row.
  expect(canRequestRecovery(attendance, 345, new Set([344]))).toBe(offer);
  expect(canRequestRecovery(attendance, 345, new Set([345]))).toBe(false);
  expect(avisaSenseRecuperacio(attendance, false)).toBe(note);
  expect(avisaSenseRecuperacio(attendance, undefined)).toBe(false);
});

// Null falls through to the activity's flag, so null with false gives false, while null with null
// still allows make-ups.
test.each([
  [true, false, true],
  [false, true, false],
  [null, false, false],
  [null, null, true],
])('a session with the flag %s in an activity with %s allows make-ups: %s', (own, its, allows) => {
  const activity = { id: 1, name: 'Entrenament', allows_recovery: its };
  expect(sessionAllowsRecovery({ allows_recovery: own, activity })).toBe(allows);
});

test('the request route carries the declared reason, when there is one', () => {
  const route = '/(app)/jugadors/12/sessions/recuperar/345';
  const withType = (id: number) => ({ justification_type: { id, label: 'Malaltia' } });

  expect(rutaDeRecuperacio(12, 345, withType(7))).toBe(`${route}?typeId=7`);
  // An id of 0 is falsy and becomes null, so the route gets no typeId.
  expect(rutaDeRecuperacio(12, 345, withType(0))).toBe(route);
  expect(rutaDeRecuperacio(12, 345)).toBe(route);
});

test.each([
  ['ai_rejected', true, false],
  ['document_requested', false, true],
  ['admin_rejected', false, false],
  ['PENDING_AI', false, false],
])('"%s" waits for the administrator: %s, for the family: %s', (status, admin, family) => {
  expect([esperaLAdmin(status), esperaLaFamilia(status)]).toEqual([admin, family]);
});

// Without an id both admin request details go stale; with id 1, the detail of request 2 stays
// fresh. The family's own recovery/1 is left alone in both cases.
test.each([
  [1, ['admin-recovery-request/2', 'recovery/1']],
  [undefined, ['recovery/1']],
])('a change to request %s leaves only %j fresh', (requestId, fresh) => {
  // With an infinite gcTime no collection timer is set for these unobserved entries.
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const keys = [
    ['admin-recovery-request', 1],
    ['admin-recovery-request', 2],
    ['admin-recovery-requests'],
    ['admin-home', 'recoveries'],
    ['recovery-list', 'recoverable'],
    ['admin-cancelled-session-recovery', 9],
    ['recovery', 1],
  ];
  for (const key of keys) cache.setQueryData(key, []);

  invalidaRecuperacions(cache, requestId);

  const untouched = keys.filter((key) => !cache.getQueryState(key)?.isInvalidated);
  expect(untouched.map((key) => key.join('/'))).toEqual(fresh);
});
