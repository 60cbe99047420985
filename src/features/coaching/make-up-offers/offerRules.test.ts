/*
 * Checks the rules behind the make-up offer as plain functions, without starting the app: who can
 * be sent days, which rows are listed and ticked, how days are ordered and what the report says.
 * Small builders make a child and a recovery request with just the fields that a rule reads.
 */
import type { CancelledSessionPlayer, RecoveryStatus } from '@/api-client';

import { esPotEnviar, inTimeOrder, offerListOf, sentReport } from './offerRules';

const request = (status: RecoveryStatus, academy?: boolean) => ({
  recovery_request: { id: 1, status, academy },
});
const child = (player_id: number, fields?: Partial<CancelledSessionPlayer>) => ({
  player_id,
  full_name: 'Pau',
  ...fields,
});
/**
 * A child who came to this session to make up another one, the only kind that can still be sent
 * days when the session has no make-ups.
 */
const MAKING_UP = { is_recovery: true, ...request('option_selected') };

// Each row gives the child's fields, whether the session has make-ups, and the expected answer. An
// expired request counts only with `academy` set, and for a child on a make-up only
// `option_selected` does, whatever the session allows.
test.each<[Partial<CancelledSessionPlayer>, boolean, boolean]>([
  [{}, true, true],
  [{}, false, false],
  [request('cancelled'), true, true],
  [request('ai_validated'), true, true],
  [request('admin_approved'), true, true],
  [request('options_proposed'), true, false],
  [request('option_selected'), true, false],
  [request('expired'), true, false],
  [request('expired', true), true, true],
  [MAKING_UP, false, true],
  [{ is_recovery: true }, true, false],
  [{ is_recovery: true, ...request('admin_approved') }, true, false],
])('%j at a session with make-ups %s can be sent: %s', (fields, recoverable, sendable) => {
  expect(esPotEnviar(child(1, fields), recoverable)).toBe(sendable);
});

// Child 2 came for a make-up but cannot be sent days, so alone it leaves the list empty. Once
// child 3 can be sent them, both are listed and only 3 is ticked.
test('a session without make-ups lists only those who came for one, if any can be sent', () => {
  const stuck = child(2, { is_recovery: true });
  const owed = child(3, MAKING_UP);

  expect(offerListOf({ recoverable: false, players: [child(1), stuck] }).rows).toEqual([]);
  expect(offerListOf({ recoverable: false, players: [child(1), stuck, owed] })).toMatchObject({
    rows: [stuck, owed],
    defaultSelection: [3],
  });
});

// Both rows of child 1 can be sent days and child 2 already has options, so the ticked ids 1 and 1
// shrink to a single 1.
test('a child listed twice is one family', () => {
  const players = [child(1), child(2, request('options_proposed')), child(1, MAKING_UP)];
  expect(offerListOf({ players }).defaultSelection).toEqual([1]);
});

// Ids 4 and 3 share date and time and arrive in the wrong order, so only the comparison by id puts
// 3 first.
test('days go by date, time and id', () => {
  const days = [
    { id: 1, session_date: '2026-11-20', start_time: '09:00' },
    { id: 2, session_date: '2026-11-19', start_time: '18:00' },
    { id: 4, session_date: '2026-11-19', start_time: '17:00' },
    { id: 3, session_date: '2026-11-19', start_time: '17:00' },
  ];
  expect(inTimeOrder(days).map(({ id }) => id)).toEqual([3, 4, 2, 1]);
});

// Child 2 is proposed twice and also skipped, yet counts once as proposed; child 3 counts as
// without options. That leaves only child 4 as skipped.
test('the report counts each child under one outcome', () => {
  const ids = (...list: number[]) => list.map((player_id) => ({ player_id }));
  const result = { proposed: ids(1, 2, 2), without_options: ids(3), skipped: ids(2, 3, 4) };

  expect(sentReport(result).split('\n\n')).toEqual([
    '2 famílies ja poden triar el dia de recuperació.',
    expect.stringMatching(/^1 nen no té cap/),
    expect.stringMatching(/^1 nen no s'ha tocat/),
  ]);
  // Without a result the first paragraph still appears, with a count of zero, and the other two
  // are left out.
  expect(sentReport(null)).toBe('0 famílies ja poden triar el dia de recuperació.');
});
