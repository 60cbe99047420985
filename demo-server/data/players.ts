/*
 * Seeds the children and the links to their guardians, both from the one `CHILDREN` list. A
 * child's id is its position there plus one, and the hand-written id lists and the `PLAYER`
 * constants depend on that. `seedPlayers` layers each row: blank profile first, then values
 * computed from the id and age, then the exceptions from `particularsOf`. `seedGuardianLinks`
 * walks the same list for the main guardians and then adds a few second ones.
 */
import type { DominantFoot, RelationshipType } from '@/api-client';

import { timestampOf } from '../core/clock';
import type { StoredFile } from '../core/files';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { portrait } from '../drawing/portrait';
import { GENDER, NIVELL, PLAYER, SCHOOL, USER } from '../ids';
import { categoryIdFor } from '../rules/players';
import { FIRST_OTHER_GUARDIAN_ID } from './users';

export type PlayerTableRow = Row & {
  first_name: string;
  last_name: string;
  /**
   * Year, month and day joined by hyphens, with the month and day padded to two digits.
   */
  birth_date: string;
  gender_id: number | null;
  category_id: number | null;
  position_id: number | null;
  nivell_id: number | null;
  school_id: number | null;
  nationality_id: number | null;
  dominant_foot: DominantFoot | null;
  dni: string | null;
  school_cycle: string | null;
  allergies: string | null;
  health_card_number: string | null;
  kit_size: string | null;
  important_notes: string | null;
  league_mixed_authorised: boolean;
  is_active: boolean;
  /**
   * True for the two children who are still waiting to be accepted; see `particularsOf`.
   */
  pending_validation: boolean;
  photo: StoredFile | null;
  created_at: string;
};

/** What a profile holds before anybody has filled it in. */
export const BLANK_PLAYER = {
  gender_id: null,
  category_id: null,
  position_id: null,
  nivell_id: null,
  school_id: null,
  nationality_id: null,
  dominant_foot: null,
  dni: null,
  school_cycle: null,
  allergies: null,
  health_card_number: null,
  kit_size: null,
  important_notes: null,
  league_mixed_authorised: false,
  is_active: true,
  pending_validation: false,
  photo: null,
} satisfies Partial<PlayerTableRow>;

/**
 * Short names that keep the table below readable. `GIRL` is also compared against in `seedPlayers`
 * to choose the portrait.
 */
const BOY = GENDER.masculi;
const GIRL = GENDER.femeni;

/** In id order, from 1. The age is the one reached in the year the season starts. */
const CHILDREN: [first: string, last: string, gender: number, age: number, guardianId: number][] = [
  ['Arnau', 'Mestre Bosch', BOY, 10, 20],
  ['Biel', 'Camps Duran', BOY, 11, 21],
  ['Carla', 'Simó Roca', GIRL, 10, 22],
  ['Èric', 'Font Alsina', BOY, 11, 23],
  ['Guillem', 'Bonet Vila', BOY, 10, 24],
  ['Júlia', 'Sala Ortiz', GIRL, 11, 25],
  ['Pau', 'Ferrer Puig', BOY, 10, USER.family],
  ['Laia', 'Ferrer Puig', GIRL, 8, USER.family],
  ['Nil', 'Casals Homs', BOY, 11, USER.singleChildFamily],
  ['Ona', 'Segura Blanch', GIRL, 9, USER.importedFamily],
  ['Adam', 'Haddad Amrani', BOY, 10, 26],
  ['Jan', 'Ribas Olivé', BOY, 11, 27],
  ['Martina', 'Gispert Costa', GIRL, 10, 28],
  ['Roger', 'Pujol Cano', BOY, 11, 29],
  ['Aina', 'Mestre Bosch', GIRL, 8, 20],
  ['Bruno', 'Llorens Rovira', BOY, 9, 30],
  ['Dídac', 'Esteve Pla', BOY, 8, 31],
  ['Emma', 'Vergés Comas', GIRL, 9, 32],
  ['Gael', 'Molina Artigas', BOY, 8, 33],
  ['Hugo', 'Camps Duran', BOY, 9, 21],
  ['Ivet', 'Subirà Parera', GIRL, 8, 34],
  ['Moussa', 'Diallo Serrat', BOY, 9, 35],
  ['Queralt', 'Bonet Vila', GIRL, 8, 24],
  ['Aleix', 'Carbó Guasch', BOY, 12, 36],
  ['Berta', 'Batlle Noguera', GIRL, 13, 37],
  ['Genís', 'Simó Roca', BOY, 12, 22],
  ['Iu', 'Fabra Nadal', BOY, 13, 38],
  ['Lluc', 'Ribas Olivé', BOY, 13, 27],
  ['Mariona', 'Tomàs Escolà', GIRL, 12, 39],
  ['Pol', 'Llorens Rovira', BOY, 13, 30],
  ['Samir', 'Haddad Amrani', BOY, 12, 26],
  ['Txell', 'Esteve Pla', GIRL, 13, 31],
  ['Bernat', 'Font Alsina', BOY, 6, 23],
  ['Cloe', 'Gispert Costa', GIRL, 7, 28],
  ['Max', 'Subirà Parera', BOY, 6, 34],
  ['Rita', 'Carbó Guasch', GIRL, 7, 36],
  ['Teo', 'Sala Ortiz', BOY, 6, 25],
  ['Unai', 'Fabra Nadal', BOY, 10, 38],
  ['Roc', 'Güell Marín', BOY, 10, 40],
  ['Vera', 'Planas Cortès', GIRL, 8, 41],
];

/**
 * Plain numbers are positions in `CHILDREN`, counted from 1, so inserting a child in the middle of
 * that list would send these to somebody else.
 */
const ELS_PINS_PUPILS = [PLAYER.ona, 21, 23, 35];
/**
 * Positions in `CHILDREN` as well. These children would otherwise get the intermediate level,
 * being 11 to 13 years old.
 */
const ADVANCED = [2, 24, 26, 30];

/** One of the waiting families has filled in every optional field. */
const FULL_SIGN_UP = {
  school_cycle: '5è de primària',
  allergies: 'Lactosa',
  important_notes: "Porta inhalador per a l'asma.",
  health_card_number: 'GUMA0000000001',
  kit_size: '10',
};

/**
 * Returns only what differs from the computed row, and the first matching case wins: an id listed
 * in both `ELS_PINS_PUPILS` and `ADVANCED` would get the school but not the level. An empty object
 * leaves the computed values alone.
 */
function particularsOf(db: Db, id: number): Partial<PlayerTableRow> {
  if (id === PLAYER.pau) {
    return { allergies: 'Fruits secs', kit_size: '12', school_cycle: '5è de primària' };
  }
  if (id === PLAYER.inactive) return { is_active: false };
  // The nulls are needed, because this result is spread over a row that already has a level, a
  // position and perhaps a photo. `created_at` moves from 120 days ago to 2. For the girl, the
  // spread of `false` adds nothing, so only the boy gets `FULL_SIGN_UP`.
  if (id === PLAYER.pendingBoy || id === PLAYER.pendingGirl) {
    return {
      pending_validation: true,
      nivell_id: null,
      position_id: null,
      photo: null,
      created_at: timestampOf(db.clock.day(-2)),
      ...(id === PLAYER.pendingBoy && FULL_SIGN_UP),
    };
  }
  if (ELS_PINS_PUPILS.includes(id)) return { school_id: SCHOOL.elsPins };
  return ADVANCED.includes(id) ? { nivell_id: NIVELL.advanced } : {};
}

/**
 * Everything derives from the id, the age and the clock, without randomness, so the same clock
 * gives the same children.
 */
export function seedPlayers(db: Db): PlayerTableRow[] {
  const year = db.clock.seasonYear();
  const created_at = timestampOf(db.clock.day(-120));
  const twoDigits = (value: number) => String(value).padStart(2, '0');

  return CHILDREN.map(([first_name, last_name, gender_id, age], index) => {
    const id = index + 1;
    // Subtracting the age from the season's year gives the birth year, and the id scatters the
    // months and days. Id 7 with age 10 gives month 7 % 12 + 1 = 8 and day 35 % 28 + 1 = 8. Days
    // stay within 1 to 28, so the date exists in any month.
    const birth_date = `${year - age}-${twoDigits((id % 12) + 1)}-${twoDigits(((id * 5) % 28) + 1)}`;
    // The order of the spreads matters: `BLANK_PLAYER` must come first and `particularsOf` last.
    // The remainders spread the values over the children: `position_id` runs from 1 to 5, in line
    // with the five rows of `seedPositions`, and ids divisible by 3 get the Montclar school and no
    // photo. Id 12 is also divisible by 4 and so left-footed.
    return {
      ...BLANK_PLAYER,
      id,
      first_name,
      last_name,
      birth_date,
      gender_id,
      category_id: categoryIdFor(db, birth_date),
      position_id: (id % 5) + 1,
      nivell_id: age < 8 ? NIVELL.beginner : NIVELL.intermediate,
      school_id: id % 3 === 0 ? SCHOOL.montclar : SCHOOL.laRiera,
      dominant_foot: id % 4 === 0 ? 'left' : 'right',
      photo: id % 3 === 0 ? null : portrait(id, gender_id === GIRL),
      created_at,
      ...particularsOf(db, id),
    };
  });
}

type GuardianLinkRow = Row & {
  user_id: number;
  player_id: number;
  relationship_type: RelationshipType;
  is_primary: boolean;
  can_edit: boolean;
};

/** The other families' guardians alternate, a mother first. */
function relationshipOf(userId: number): RelationshipType {
  // Even ids give 'mother' and odd ones 'father'. The ids below this bound are the named accounts,
  // which the next line settles one by one.
  if (userId >= FIRST_OTHER_GUARDIAN_ID) return userId % 2 === 0 ? 'mother' : 'father';
  return userId === USER.family || userId === USER.importedFamily ? 'mother' : 'father';
}

/**
 * Gives each child one primary link, to the guardian in its `CHILDREN` entry, and adds three
 * secondary links for partners. Siblings repeat the same guardian id: 20 stands at positions 1 and
 * 15, so that guardian gets two links.
 */
export function seedGuardianLinks(): GuardianLinkRow[] {
  const link = (user_id: number, player_id: number, is_primary: boolean) => ({
    user_id,
    player_id,
    relationship_type: relationshipOf(user_id),
    is_primary,
    can_edit: true,
  });
  return numbered([
    ...CHILDREN.map(([, , , , guardianId], index) => link(guardianId, index + 1, true)),
    link(USER.familyPartner, PLAYER.pau, false),
    link(USER.familyPartner, PLAYER.laia, false),
    link(USER.partnerWithCard, PLAYER.arnau, false),
  ]);
}
