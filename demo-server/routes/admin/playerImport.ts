/*
 * Serves the import template and simulates a player import. The uploaded file's name decides
 * between refusal, partial success and full success; the form supplies the school and the offer.
 * Accepted pupils whose email is not yet known are then registered one by one, each with a player,
 * a guardian account, a link between them and a subscription.
 */
import type { ImportRowError, PlayerImportResult } from '@/api-client';

import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { fileResponse } from '../../core/files';
import { BLANK_PLAYER } from '../../data/players';
import { newUser } from '../../data/users';
import type { Db } from '../../db';
import { xlsxFile } from '../../drawing/xlsx';
import { categoryIdFor } from '../../rules/players';
import { readOffer, subscribe } from '../../rules/purchases';

const TEMPLATE = [
  ['Nom', 'Cognoms', 'Data de naixement', 'Nom del tutor', 'Cognoms del tutor', 'Correu'],
  ['Aina', 'Serra Vidal', '14/03/2017', 'Rosa', 'Vidal Pons', 'rosa.vidal@example.com'],
];

type Pupil = [firstName: string, lastName: string, guardian: string, email: string];

/** The demo reads no spreadsheet: every file holds these pupils, and its name picks the outcome. */
const PUPILS: Pupil[] = [
  ['Iu', 'Carbonell Mas', 'Neus', 'neus.carbonell@example.com'],
  ['Gala', 'Torrent Vives', 'Adrià', 'adria.torrent@example.com'],
  ['Teo', 'Miralles Cano', 'Lídia', 'lidia.miralles@example.com'],
];

const INVALID_ROWS: ImportRowError[] = [
  { row: null, message: "Encara hi ha la fila d'exemple." },
  { row: 3, column: 'Correu', value: 'neus@', message: 'No és una adreça de correu vàlida.' },
  { row: 4, column: 'Data de naixement', message: 'Aquesta dada és obligatòria.' },
];

const FAILED_ROW: ImportRowError = { row: 4, message: 'El grup ja no té places.' };

/** What the form enrols every pupil in. */
function readEnrolment(call: Call) {
  // The school is looked up here, so it is resolved before any pupil is written.
  return { ...readOffer(call), school_id: call.db.schools.get(call.body.int('school_id')).id };
}

/**
 * It does not check for an existing account: the caller must filter out known emails first, or the
 * same guardian would be inserted twice.
 */
function register(
  db: Db,
  { school_id, plan, price, groups }: ReturnType<typeof readEnrolment>,
  [first_name, last_name, guardian, email]: Pupil,
) {
  // The date moves with the season so that the pupils keep their age: season year 2025 gives
  // 2016-05-12. The category is derived from the same date.
  const birth_date = `${db.clock.seasonYear() - 9}-05-12`;
  const player_id = db.players.insert({
    ...BLANK_PLAYER,
    first_name,
    last_name,
    birth_date,
    category_id: categoryIdFor(db, birth_date),
    school_id,
    created_at: db.clock.timestamp(),
  }).id;
  // The guardian takes the pupil's whole last_name, as a Pupil has no separate surname for the
  // guardian.
  const account = { ...newUser(guardian, last_name, email), comes_from_import_excel: true };
  // Player and user must be inserted first, since the link and the subscription both need their
  // ids.
  const ids = { user_id: db.users.insert(account).id, player_id };
  db.guardianLinks.insert({ ...ids, relationship_type: 'tutor', is_primary: true, can_edit: true });
  subscribe(db, { ids: { ...ids, plan_id: plan.id }, plan, price, groups });
}

export function adminPlayerImportRoutes(api: Api) {
  api.get('/admin/players/import/template.xlsx', () =>
    fileResponse(xlsxFile('template.xlsx', TEMPLATE)),
  );

  api.post('/admin/players/import', (call): { data: PlayerImportResult } => {
    const { name } = call.body.file('file');
    // Upper and lower case are alike here. This test comes before the form is read, so such a file
    // is refused whatever else was sent.
    if (/error/i.test(name)) {
      throw new Refusal(422, "L'Excel té errors.", {
        reason: 'import_validation_failed',
        details: INVALID_ROWS,
      });
    }
    const enrolment = readEnrolment(call);
    const failures = /parcial/i.test(name) ? [FAILED_ROW] : [];
    // One failure drops the last pupil: slice(0, 3 - 1) keeps the first two. With no failures all
    // three stay.
    const accepted = PUPILS.slice(0, PUPILS.length - failures.length);
    // Importing the full file twice gives rows_ok 3 both times, but emails_sent falls from 3 to 0
    // once all three addresses exist.
    const newcomers = accepted.filter(([, , , email]) => !call.db.users.has({ email }));
    for (const pupil of newcomers) register(call.db, enrolment, pupil);
    return {
      data: {
        rows_ok: accepted.length,
        rows_failed: failures.length,
        emails_sent: newcomers.length,
        failures,
      },
    };
  });
}
