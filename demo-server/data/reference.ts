/*
 * Seeds the lookup tables that other demo rows point at, such as seasons, age categories, schools,
 * positions and levels. Seasons and categories are worked out from the clock's season year, and
 * the rest are fixed lists. Ids mostly follow list order, so append new entries instead of
 * inserting them.
 */
import { numbered, type Row } from '../core/table';
import { slugOf } from '../core/text';
import type { Db } from '../db';
import { LOCATION } from '../ids';

type SeasonRow = Row & {
  name: string;
  start_date: string;
  end_date: string;
  is_active: boolean;
};

/**
 * Creates last season and the current one, and only the current one is active. A season runs from
 * 1 July to 30 June, so the two meet without overlapping: for season year 2030 they are
 * '2029-2030' and '2030-2031'.
 */
export function seedSeasons({ clock }: Db): SeasonRow[] {
  const current = clock.seasonYear();
  return numbered(
    [current - 1, current].map((year) => ({
      name: `${year}-${year + 1}`,
      start_date: `${year}-07-01`,
      end_date: `${year + 1}-06-30`,
      is_active: year === current,
    })),
  );
}

export type CategoryRow = Row & {
  name: string;
  description: string | null;
  sort_order: number;
  /**
   * Both birth years are inclusive: an age range of two years, such as 10 to 11, gives two
   * consecutive birth years.
   */
  birth_year_from: number | null;
  birth_year_to: number | null;
  is_female: boolean;
};

/**
 * The bounds swap over, because the oldest children have the earliest birth year. With season year
 * 2030, ages 10 to 11 become 2019 to 2020. 'Femení' covers 10 to 13 and so overlaps two other
 * categories, which means a birth year alone can match more than one row. Its flag is set by
 * comparing the name, so a rename has to be made in both places.
 */
export function seedCategories({ clock }: Db): CategoryRow[] {
  const year = clock.seasonYear();
  const ages: [name: string, youngest: number, oldest: number][] = [
    ['Prebenjamí', 6, 7],
    ['Benjamí', 8, 9],
    ['Aleví', 10, 11],
    ['Infantil', 12, 13],
    ['Femení', 10, 13],
  ];
  return ages.map(([name, youngest, oldest], index) => ({
    id: index + 1,
    name,
    description: `De ${youngest} a ${oldest} anys`,
    sort_order: index + 1,
    birth_year_from: year - oldest,
    birth_year_to: year - youngest,
    is_female: name === 'Femení',
  }));
}

type LocationRow = Row & { name: string; address: string | null };

export function seedLocations(): LocationRow[] {
  return numbered([
    { name: 'Camp Municipal de la Riera', address: "Avinguda de l'Esport, 12" },
    { name: 'Pavelló del Turó', address: 'Carrer del Turó, 5' },
    { name: 'Pista Escola Els Pins', address: 'Camí dels Pins, 30' },
  ]);
}

export type SchoolRow = Row & {
  name: string;
  slug: string;
  is_active: boolean;
  location_id: number | null;
};

/**
 * Only the first school has a location of its own, chosen by index, so it must stay first.
 */
export function seedSchools(): SchoolRow[] {
  return ['Escola Els Pins', 'Escola La Riera', 'Col·legi Montclar'].map((name, index) => ({
    id: index + 1,
    name,
    slug: slugOf(name),
    is_active: true,
    location_id: index === 0 ? LOCATION.school : null,
  }));
}

type PositionRow = Row & { name: string; short_name: string; sort_order: number };

/**
 * `seedPlayers` hands out position ids 1 to 5 by remainder, so removing a row here would leave
 * some children pointing at a missing position.
 */
export function seedPositions(): PositionRow[] {
  return numbered([
    { name: 'Porter', short_name: 'POR', sort_order: 1 },
    { name: 'Defensa', short_name: 'DEF', sort_order: 2 },
    { name: 'Migcampista', short_name: 'MIG', sort_order: 3 },
    { name: 'Extrem', short_name: 'EXT', sort_order: 4 },
    { name: 'Davanter', short_name: 'DAV', sort_order: 5 },
  ]);
}

type GenderRow = Row & { code: 'masculi' | 'femeni' | 'mixt'; label: string };

/**
 * The ids are written out by hand, so unlike most lists here the order can change without
 * affecting them.
 */
export function seedGenders(): GenderRow[] {
  return [
    { id: 1, code: 'masculi', label: 'Masculí' },
    { id: 2, code: 'femeni', label: 'Femení' },
    { id: 3, code: 'mixt', label: 'Mixt' },
  ];
}

/**
 * `name` holds the unaccented code and `label` the text to show.
 */
export function seedNivells() {
  return numbered([
    { name: 'iniciacio', label: 'Iniciació' },
    { name: 'intermedi', label: 'Intermedi' },
    { name: 'avancat', label: 'Avançat' },
  ]);
}

type CoachRoleRow = Row & {
  label: string;
  description: string | null;
  sort_order: number;
  is_system: boolean;
};

export function seedCoachRoles(): CoachRoleRow[] {
  return numbered([
    { label: 'Entrenador principal', description: null, sort_order: 1, is_system: true },
    { label: 'Ajudant', description: null, sort_order: 2, is_system: true },
    { label: 'Entrenador de porters', description: null, sort_order: 3, is_system: false },
  ]);
}

/**
 * Each name is wrapped in an object so that `numbered` has a row to give an id to.
 */
export function seedProvinces() {
  return numbered(['Barcelona', 'Girona', 'Lleida', 'Tarragona'].map((name) => ({ name })));
}
