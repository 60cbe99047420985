/*
 * Checks the pure rules behind the profile and its form without starting the app: which edits are
 * sent, which required fields are missing, how extra fields and enrollments are arranged, and how
 * a photo's address becomes a file to upload.
 */
import type { PlayerCustomField, PlayerDetail, PlayerEnrollment } from '@/api-client';

import {
  changedCustomValues,
  changedFields,
  draftOf,
  missingFields,
  storedValues,
  type ProfileDraft,
} from '../editing/profileChanges';
import { photoFile } from '../photo/photoFile';
import { groupEnrollments } from './groupEnrollments';
import { ordenaCampsPropis } from './profileRules';

const player: PlayerDetail = {
  id: 7,
  first_name: 'Pau',
  last_name: 'Ferrer',
  birth_date: '2016-08-08',
  photo_url: null,
  dominant_foot: 'right',
  nationality_id: null,
  is_active: true,
  school_id: 2,
  gender: { id: 1, code: 'masculi', label: 'Masculí' },
  kit_size: '8',
  allergies: 'Ou',
};

// Text is trimmed before it is compared, so " Pau " is no change while " 10 " is sent as "10".
// Blank text becomes null. The school is text in the draft and a number in the body, so "3" is
// sent as 3. An emptied gender is not sent at all.
test.each<[Partial<ProfileDraft>, object]>([
  [{}, {}],
  [{ first_name: ' Pau ', kit_size: ' 10 ' }, { kit_size: '10' }],
  [{ allergies: '  ' }, { allergies: null }],
  [
    { dominant_foot: null, school_id: '' },
    { dominant_foot: null, school_id: null },
  ],
  [
    { school_id: '3', gender_id: 2 },
    { school_id: 3, gender_id: 2 },
  ],
  [{ gender_id: null }, {}],
])('editing %j sends %j', (edits, body) => {
  expect(changedFields({ ...draftOf(player), ...edits }, storedValues(player))).toEqual(body);
});

test('an extra field is sent as typed, as null when blank, and not at all when unchanged', () => {
  const stored = [
    { field_id: 2, value: '36' },
    { field_id: 3, value: 'Sí' },
  ];
  // Field 1 has nothing stored and goes out with its spaces, 2 is blanked and so becomes null, 3
  // equals what is stored, and 4 is empty with nothing stored, so neither of the last two is sent.
  const customEdits = { 1: ' CE Mar ', 2: '  ', 3: 'Sí', 4: '' };
  expect(changedCustomValues({ customEdits }, stored)).toEqual([
    { field_id: 1, value: ' CE Mar ' },
    { field_id: 2, value: null },
  ]);
});

test('the missing fields are named in the order of the form', () => {
  // A name made only of spaces counts as missing.
  const draft = { ...draftOf(player), last_name: ' ', birth_date: '', gender_id: null };
  expect(missingFields(draft)).toBe('Cognoms, Data de naixement, Sexe');
});

test('extra fields are ordered by their place, then by id', () => {
  const fields = [
    { sort_order: 2, field_id: 9 },
    { sort_order: 1, field_id: 8 },
    { sort_order: 1, field_id: 3 },
  ] as PlayerCustomField[];
  expect(ordenaCampsPropis(fields).map(({ field_id }) => field_id)).toEqual([3, 8, 9]);
});

test("the days of a camp's week share a row, and any other group has its own", () => {
  // The cast allows a group with just the fields that the grouping reads.
  const group = (activity_name: string, name: string | null, day_of_week: number | null = null) =>
    ({
      activity_name,
      name,
      day_of_week,
      location_name: 'Pista 2',
      start_time: '09:00:00',
      end_time: '13:00:00',
    }) as PlayerEnrollment;

  // The two days of week 1 are apart in the list, yet they share the row at the place of the
  // first. Day 0 and a missing name give a dash and a title without a separator.
  expect(
    groupEnrollments([
      group('Campus', 'Setmana 1 — dia 1'),
      group('Escola', 'Aleví', 3),
      group('Campus', 'Setmana 2 — dia 1'),
      group('Campus', 'Setmana 1 — dia 2'),
      group('Clínic', null, 0),
    ]),
  ).toEqual([
    { title: 'Campus · Setmana 1', meta: '2 dies · 09:00:00–13:00:00 · Pista 2' },
    { title: 'Escola · Aleví', meta: 'Pista 2 · Dc 09:00:00–13:00:00' },
    { title: 'Campus · Setmana 2', meta: '1 dies · 09:00:00–13:00:00 · Pista 2' },
    { title: 'Clínic', meta: 'Pista 2 · — 09:00:00–13:00:00' },
  ]);
});

// The name is the last part of the address, or photo.jpg when that is empty. The type follows the
// extension in either case of letters, and is JPEG when there is none.
test.each([
  ['file:///cache/a.b.JPG', 'a.b.JPG', 'image/jpeg'],
  ['file:///cache/a.png', 'a.png', 'image/png'],
  ['content://media.images/42', '42', 'image/jpeg'],
  ['file:///cache/', 'photo.jpg', 'image/jpeg'],
])('the photo at %s travels as %s, %s', (uri, name, type) => {
  expect(photoFile(uri)).toEqual({ uri, name, type });
});
