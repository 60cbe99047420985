/*
 * Seeds the people who can sign in, together with their phones and two tables that start empty.
 * `person` turns a full name into a row on top of the `newUser` defaults, and `account` adds the
 * address that a demo account signs in with. Main users have ids from `USER`, while the other
 * guardians are numbered by their place in a list. Phones are read off the users table, so a new
 * user gets one without further work.
 */
import type { NotificationPreferences, TavmirRole } from '@/api-client';

import { DEMO_ACCOUNTS, type DemoAccount } from '../accounts';
import { numbered, type Row } from '../core/table';
import { slugOf } from '../core/text';
import type { Db } from '../db';
import { USER } from '../ids';

type SavedCard = { brand: string; last4: string; exp_month: number; exp_year: number };

export type UserRow = Row & {
  first_name: string;
  last_name: string;
  email: string;
  roles: TavmirRole[];
  is_active: boolean;
  comes_from_import_excel: boolean;
  dni: string | null;
  address_line: string | null;
  postal_code: string | null;
  city: string | null;
  province_id: number | null;
  card: SavedCard | null;
  /** The reminders that the user has changed. */
  preferences?: Partial<NotificationPreferences>;
};

/** The fields of an account that has given nothing but its name. */
export function newUser(first_name: string, last_name: string, email: string): Omit<UserRow, 'id'> {
  return {
    first_name,
    last_name,
    email,
    roles: ['guardian'],
    is_active: true,
    comes_from_import_excel: false,
    dni: null,
    address_line: null,
    postal_code: null,
    city: null,
    province_id: null,
    card: null,
  };
}

/**
 * Must stay above the highest id in `USER`, which is 19. The 22 names in the list take 20 to 41,
 * so a name put in the middle shifts the ids of those after it.
 */
export const FIRST_OTHER_GUARDIAN_ID = 20;

/** The families without a demo account, in id order. */
const OTHER_GUARDIANS = [
  'Anna Bosch Riera',
  'David Camps Oliva',
  'Sílvia Roca Pons',
  'Xavier Font Mas',
  'Gemma Vila Prat',
  'Albert Sala Coll',
  'Fàtima Amrani Torres',
  'Josep Ribas Grau',
  'Mireia Costa Valls',
  'Sergi Pujol Mir',
  'Cristina Rovira Gil',
  'Ramon Esteve Bou',
  'Judit Comas Badia',
  'Enric Molina Sans',
  'Irene Parera Llull',
  'Omar Diallo Reig',
  'Teresa Guasch Pi',
  'Lluís Batlle Orts',
  'Raquel Nadal Cros',
  'Ferran Tomàs Rius',
  'Alícia Marín Dalmau',
  'Ignasi Planas Jové',
];

/**
 * The first word is the first name and the rest are the surnames, so a compound first name would
 * be split wrongly. The email uses only the first surname: two people who share it and a first
 * name would share an address too, unless `fields` sets another.
 */
function person(id: number, name: string, fields: Partial<UserRow> = {}): UserRow {
  const [first = '', surname = '', ...rest] = name.split(' ');
  const email = `${slugOf(first)}.${slugOf(surname)}@example.com`;
  return { id, ...newUser(first, [surname, ...rest].join(' '), email), ...fields };
}

/**
 * The shared account address replaces the one made from the name, and `fields` could still replace
 * both.
 */
function account(key: DemoAccount, name: string, fields: Partial<UserRow> = {}): UserRow {
  return person(USER[key], name, { email: DEMO_ACCOUNTS[key].email, ...fields });
}

/**
 * Card years are counted from the season's year, so the cards don't expire as real time passes.
 */
export function seedUsers({ clock }: Db): UserRow[] {
  return [
    account('admin', 'Montse Aguilar Ferré', { roles: ['admin'] }),
    account('coach', 'Marc Soler Vives', { roles: ['coach'] }),
    account('tableOfficial', 'Quim Barceló Amat', { roles: ['table_official'] }),
    person(USER.otherCoach, 'Clara Domènech Ros', { roles: ['coach'] }),
    person(USER.goalkeeperCoach, 'Oriol Santacana Bru', { roles: ['coach'] }),
    person(USER.formerCoach, 'Eloi Farràs Munt', { roles: ['coach'], is_active: false }),
    account('family', 'Marta Puig Serra', {
      dni: '00000010X',
      address_line: 'Carrer de les Oliveres, 14',
      postal_code: '08999',
      city: 'Vilanova del Turó',
      province_id: 1,
      card: { brand: 'visa', last4: '4242', exp_month: 9, exp_year: clock.seasonYear() + 3 },
    }),
    account('singleChildFamily', 'Jordi Casals Mora'),
    account('importedFamily', 'Núria Blanch Tort', { comes_from_import_excel: true }),
    account('newFamily', 'Pere Llobet Arnau'),
    person(USER.familyPartner, 'Toni Ferrer Vidal'),
    person(USER.twoRoles, 'Berta Llopis Vendrell', { roles: ['guardian', 'table_official'] }),
    person(USER.inactive, 'Carles Ventura Soto', { is_active: false }),
    person(USER.partnerWithCard, 'Ricard Mestre Gual', {
      card: { brand: 'visa', last4: '1881', exp_month: 4, exp_year: clock.seasonYear() + 2 },
    }),
    ...OTHER_GUARDIANS.map((name, index) => person(FIRST_OTHER_GUARDIAN_ID + index, name)),
  ];
}

type PhoneRow = Row & { user_id: number; phone: string; label: string | null; is_primary: boolean };

/**
 * `newFamily` is left without a phone. The others get a number that ends in their id, so numbers
 * differ: user 7 ends in 007.
 */
export function seedPhones(db: Db): PhoneRow[] {
  return numbered(
    db.users
      .where(({ id }) => id !== USER.newFamily)
      .map(({ id }) => ({
        user_id: id,
        phone: `600 000 ${String(id).padStart(3, '0')}`,
        label: 'mòbil',
        is_primary: true,
      })),
  );
}

type PushTokenRow = Row & {
  user_id: number;
  deviceId: string;
  expoToken: string;
  platform: string;
};

/**
 * Starts empty, with the return type giving the table its row type.
 */
export function seedPushTokens(): PushTokenRow[] {
  return [];
}

/**
 * The time is a number of milliseconds, unlike the text timestamps of other seeds.
 */
type CodeRequestRow = Row & { email: string; requested_at_ms: number };

export function seedRegisterCodeRequests(): CodeRequestRow[] {
  return [];
}
