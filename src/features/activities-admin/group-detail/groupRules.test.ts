/*
 * Checks the rules of the group edit form and the texts about its sessions, without rendering
 * anything. The form cases start from `form`, a minimal record passed through `groupValuesOf`, and
 * override only the fields they are about. Several expectations are literal Catalan texts compared
 * with what `t` returns, so they depend on Catalan being the active language.
 */
import { t } from '@/i18n';

import {
  buildUpdateBody,
  canSaveGroup,
  groupValuesOf,
  NO_DATE_CHANGES,
  type GroupEditForm,
} from './groupEditRules';
import {
  deactivationQuestion,
  impactTexts,
  saveResultMessage,
  touchesSessions,
} from './sessionImpact';

const SAFE_NOTE = t('admin.scheduleEdit.deletedSafeNote');

function form(changes: Partial<GroupEditForm> = {}): GroupEditForm {
  const stored = groupValuesOf({
    id: 1,
    start_time: '17:30:00',
    end_time: '19:00:00',
    max_players: 0,
  });
  return { ...stored, ...NO_DATE_CHANGES, ...changes };
}

// Fields that a row leaves out keep the valid 17:30:00 and 19:00:00, so a refusal comes from the
// field named. The second character of `1o` is a letter.
test.each<[Partial<GroupEditForm>, boolean]>([
  [{ startTime: '7:30', endTime: ' 07:45 ' }, true],
  [{ startTime: '24:00' }, false],
  [{ endTime: '17:3' }, false],
  [{ endTime: '' }, false],
  [{ maxPlayers: ' 0 ', birthFrom: ' ' }, true],
  [{ maxPlayers: '1o' }, false],
  [{ birthFrom: '2014.5' }, false],
  [{ birthTo: '-1' }, false],
])('the form with %j can be saved: %s', (changes, expected) => {
  expect(canSaveGroup(form(changes))).toBe(expected);
});

test('empty texts travel as null, and a typed 0 as 0', () => {
  // The record's `max_players` of 0 becomes null, while a 0 typed into `birthFrom` stays 0. The
  // recurrence id is the weekly one, because the record has no recurrence type.
  expect(buildUpdateBody(form({ birthFrom: '0' }))).toMatchObject({
    name: null,
    max_players: null,
    birth_year_from: 0,
    birth_year_to: null,
    recurrence_type_id: 1,
  });
});

// The last row has no `will_generate`, and that gap alone asks for the confirmation.
test.each([
  [{ will_delete: 0, will_generate: 0, kept_with_attendance: 2 }, false],
  [{ will_delete: 0, will_generate: 4 }, true],
  [{ will_delete: 0 }, true],
])('the preview %j asks for a confirmation: %s', (preview, expected) => {
  expect(touchesSessions(preview)).toBe(expected);
});

test('a preview that deletes hides what it generates', () => {
  expect(impactTexts({ will_delete: 3, will_generate: 5, kept_with_attendance: 1 })).toEqual({
    summary: "En desar, s'esborraran 3 sessions que queden fora del nou rang de dates.",
    kept: '1 es conservarà perquè ja té assistència marcada.',
    safeNote: SAFE_NOTE,
  });
  // With no counts the summary falls back to generation and names 0.
  expect(impactTexts({})).toEqual({
    summary: expect.stringContaining('0 sessions noves'),
    kept: null,
    safeNote: null,
  });
});

test('the result names each count in order, and reassures only after a change to existing sessions', () => {
  const everything = saveResultMessage({
    sessions_reconciled: { generated: 1, deleted: 2, kept_with_attendance: 3 },
    sessions_start_reconciled: { deleted: 4 },
    sessions_retimed: 5,
    sessions_recurrence_purged: 6,
    dates_removed: 7,
    sessions_removed_with_dates: 8,
  });
  // Each part starts with its count, so the digits prove the order, and the N is the start of the
  // closing note. This works only while no single text contains a full stop followed by a space.
  expect(everything.split('. ').map((part) => part[0])).toEqual([...'12345678N']);
  expect(saveResultMessage({ sessions_retimed: 2 })).toContain(SAFE_NOTE);
  // New sessions and removed dates alone bring no note.
  expect(saveResultMessage({ sessions_reconciled: { generated: 1 }, dates_removed: 2 })).toBe(
    '1 sessió nova. 2 dates tretes',
  );
  expect(saveResultMessage({})).toBe('Grup actualitzat');
});

test('the question before deactivating counts sessions only when some will go', () => {
  expect(deactivationQuestion({ will_delete: 4, kept_with_attendance: 2 })).toMatch(
    /4 sessions futures.*conserven\. 2 s'han conservat perquè ja tenien assistència marcada\.$/,
  );
  expect(deactivationQuestion({ will_delete: 0, kept_with_attendance: 2 })).toBe(
    t('admin.scheduleEdit.deactivateConfirm'),
  );
});
