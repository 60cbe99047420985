/*
 * Seeds the activity catalogue: types, areas and the activities that point to both by id. Type ids
 * come from list positions and area ids from `numbered`, so the order of those two lists matters
 * to the activities below. Activities carry explicit ids instead, and each is laid over
 * `BLANK_ACTIVITY`, so an entry states only what differs from the defaults.
 */
import { numbered, type Row } from '../core/table';
import { ACTIVITY, ACTIVITY_TYPE, SCHOOL } from '../ids';

type ActivityTypeRow = Row & {
  name: string;
  label: string;
  description: string | null;
  /**
   * Derived from the `club_` prefix of the name, so renaming a type can change it. Only
   * `club_activitat` has it here.
   */
  is_club: boolean;
  is_season_long: boolean;
  /**
   * True for every seeded type but `pretemporada`.
   */
  is_system: boolean;
  is_active: boolean;
  default_min_notice_hours: number;
  sort_order: number;
};

export function seedActivityTypes(): ActivityTypeRow[] {
  // The order is data: a type's position sets both its id and its sort order. Add new types at the
  // end, because an insertion shifts every later id away from the `ACTIVITY_TYPE` constant that
  // activities use.
  const types: [name: string, label: string, seasonLong: boolean][] = [
    ['training', 'Entrenament', true],
    ['tecnificacio', 'Tecnificació', true],
    ['tecnificacio_escolar', 'Tecnificació escolar', true],
    ['campus', 'Campus', false],
    ['clinic', 'Clínic', false],
    ['club_activitat', 'Activitat del club', true],
    ['league', 'Lliga', false],
    ['event', 'Esdeveniment', false],
    ['pretemporada', 'Pretemporada', false],
  ];
  // Positions count from zero and ids from one, so `training` gets 1, `club_activitat` 6 and
  // `pretemporada` 9.
  return types.map(([name, label, is_season_long], index) => ({
    id: index + 1,
    name,
    label,
    description: null,
    is_club: name.startsWith('club_'),
    is_season_long,
    is_system: name !== 'pretemporada',
    is_active: true,
    default_min_notice_hours: 24,
    sort_order: index + 1,
  }));
}

type ActivityAreaRow = Row & {
  label: string;
  description: string | null;
  sort_order: number;
  is_system: boolean;
};

/**
 * These must match the ids that `numbered` gives the areas below. Reordering the areas without
 * changing this map would move activities to another area with no type error.
 */
const AREA = { training: 1, holidays: 2, club: 3 };

export function seedActivityAreas(): ActivityAreaRow[] {
  return numbered([
    { label: 'Formació', description: 'Tota la temporada', sort_order: 1, is_system: true },
    { label: 'Campus i jornades', description: null, sort_order: 2, is_system: false },
    { label: 'Club i competició', description: null, sort_order: 3, is_system: false },
  ]);
}

export type ActivityRow = Row & {
  name: string;
  description: string | null;
  activity_type_id: number;
  /**
   * Null when an entry names no area, as with the preseason stay and beach football.
   */
  area_id: number | null;
  /**
   * Set only for the after-school activity, which takes place at a school; the others inherit
   * null.
   */
  school_id: number | null;
  is_active: boolean;
  is_public: boolean;
  public_headline: string | null;
  public_schedule_note: string | null;
  min_notice_hours: number;
  /**
   * Null sets no number. Every seeded activity inherits it.
   */
  max_enrollments: number | null;
  attendance_confirmation_required: boolean;
  requires_matricula: boolean;
};

/**
 * Defaults for every field except `id`, `name` and `activity_type_id`, which each entry must give.
 * `satisfies` checks the values against `ActivityRow` while the constant keeps its own type; a
 * plain `Partial<ActivityRow>` annotation would make each field optional again, and the merged
 * rows would no longer count as complete.
 */
export const BLANK_ACTIVITY = {
  description: null,
  area_id: null,
  school_id: null,
  is_active: true,
  is_public: true,
  public_headline: null,
  public_schedule_note: null,
  min_notice_hours: 24,
  max_enrollments: null,
  attendance_confirmation_required: false,
  requires_matricula: false,
} satisfies Partial<ActivityRow>;

/**
 * The entry is spread after the defaults, so its own fields win. The preseason stay, for example,
 * sets `is_public` to false, keeps `is_active` true from the defaults and ends up with a null
 * area, description and headline.
 */
export function seedActivities(): ActivityRow[] {
  // Entries may be reordered without breaking references, since each one names its id. The ids
  // must stay unique, as nothing here checks for duplicates.
  return [
    {
      id: ACTIVITY.training,
      name: 'Escola de futbol',
      description: 'Entrenaments en grups reduïts, per edats, amb seguiment de cada jugador.',
      public_headline: 'Aprendre jugant, cada setmana',
      activity_type_id: ACTIVITY_TYPE.training,
      area_id: AREA.training,
      attendance_confirmation_required: true,
      requires_matricula: true,
    },
    {
      id: ACTIVITY.technique,
      name: 'Tecnificació',
      description: 'Control, passada, regat i finalització, amb moltes repeticions per jugador.',
      public_headline: 'El detall que marca la diferència',
      activity_type_id: ACTIVITY_TYPE.technique,
      area_id: AREA.training,
      attendance_confirmation_required: true,
      requires_matricula: true,
    },
    {
      id: ACTIVITY.afterSchool,
      name: 'Extraescolar Els Pins',
      description: "Futbol en sortir de classe, a la pista de l'escola.",
      activity_type_id: ACTIVITY_TYPE.afterSchool,
      area_id: AREA.training,
      school_id: SCHOOL.elsPins,
    },
    {
      id: ACTIVITY.campus,
      name: 'Campus de vacances',
      description: 'Cinc matins de futbol, jocs i tallers.',
      public_schedule_note: 'Acollida gratuïta des de les 8:30.',
      activity_type_id: ACTIVITY_TYPE.campus,
      area_id: AREA.holidays,
    },
    {
      id: ACTIVITY.clinic,
      name: 'Clínic de porters',
      description: 'Un matí de blocatges, sortides i joc amb els peus.',
      activity_type_id: ACTIVITY_TYPE.clinic,
      area_id: AREA.holidays,
    },
    {
      id: ACTIVITY.clubMatches,
      name: 'Partits del club',
      description: 'Partits amistosos entre socis, amb equips diferents cada setmana.',
      activity_type_id: ACTIVITY_TYPE.club,
      area_id: AREA.club,
    },
    {
      id: ACTIVITY.clubFitness,
      name: 'Preparació física',
      description: 'Coordinació, velocitat i prevenció de lesions.',
      activity_type_id: ACTIVITY_TYPE.club,
      area_id: AREA.club,
    },
    {
      id: ACTIVITY.league,
      name: 'Lliga Tavmir',
      description: "La lliga de l'acadèmia, amb draft, mercat de fitxatges i fase final.",
      activity_type_id: ACTIVITY_TYPE.league,
      area_id: AREA.club,
    },
    {
      id: ACTIVITY.openDay,
      name: 'Jornada de portes obertes',
      description: "Vine a conèixer l'acadèmia i entrena amb nosaltres.",
      activity_type_id: ACTIVITY_TYPE.event,
      area_id: AREA.holidays,
    },
    {
      id: ACTIVITY.preseason,
      name: 'Estada de pretemporada',
      activity_type_id: ACTIVITY_TYPE.preseason,
      is_public: false,
    },
    {
      id: ACTIVITY.goalkeeping,
      name: 'Escola de porters',
      description: 'Entrenament específic sota pals, en grups de vuit.',
      activity_type_id: ACTIVITY_TYPE.technique,
      area_id: AREA.training,
      requires_matricula: true,
    },
    {
      id: ACTIVITY.skillsCamp,
      name: 'Campus de tecnificació',
      description: 'Tres matins per setmana de treball tècnic intensiu.',
      activity_type_id: ACTIVITY_TYPE.campus,
      area_id: AREA.holidays,
    },
    {
      id: ACTIVITY.sportsWeek,
      name: "Setmana de l'esport",
      description: 'Cinc tardes gratuïtes de jocs i circuits, obertes a tota la base.',
      activity_type_id: ACTIVITY_TYPE.event,
      area_id: AREA.holidays,
    },
    {
      id: ACTIVITY.beach,
      name: 'Futbol platja',
      activity_type_id: ACTIVITY_TYPE.event,
      is_active: false,
      is_public: false,
    },
  ].map((activity) => ({ ...BLANK_ACTIVITY, ...activity }));
}
