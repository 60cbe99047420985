/*
 * Seeds the groups, their coaches and their enrollments, with dates counted in weeks from the demo
 * clock so that the data moves with today. A group row starts from shared defaults, and partial
 * rows are laid over it: one gives a weekday or a set of dates, others adjust places, activity or
 * location. Group ids are fixed by `GROUP`, and the coach and enrollment seeds reach groups
 * through those ids without reading the schedules table. Their own rows get ids from `numbered`.
 */
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import {
  ACTIVITY,
  CATEGORY,
  COACH_ROLE,
  GENDER,
  GROUP,
  LOCATION,
  NIVELL,
  PLAYER,
  SEASON,
  STAFF,
} from '../ids';

/** A group. It meets weekly on `day_of_week`, or on `dates` when that is null. */
export type ScheduleRow = Row & {
  activity_id: number;
  name: string | null;
  season_id: number;
  location_id: number;
  day_of_week: number | null;
  /**
   * Empty for a weekly group. The session seed tells the two kinds apart by `day_of_week` alone.
   */
  dates: string[];
  start_date: string;
  end_date: string;
  start_time: string;
  end_time: string;
  /**
   * Null means no limit of places.
   */
  max_players: number | null;
  /**
   * The earlier birth year, so the oldest children; `birth_year_to` bounds the youngest. Groups on
   * chosen dates leave both null.
   */
  birth_year_from: number | null;
  birth_year_to: number | null;
  gender_id: number | null;
  nivell_ids: number[];
  allows_recovery: boolean;
  accepts_recoveries: boolean | null;
  is_active: boolean;
};

// The weekly groups run around today, whatever the month, so that there is always a past to
// look at and a future to plan.
export const FIRST_WEEK = -8;
/**
 * Session ids give each group a block of 100 with index 0 at 50, so week numbers used as indexes
 * must stay between -50 and 49. Week 20 gives 70.
 */
const LAST_WEEK = 20;

type GroupKey = keyof typeof GROUP;

/**
 * Reads `db.categories`, which seeds that table on demand. The category seed must therefore not
 * read the schedules, or the two would call each other without end.
 */
export function seedSchedules(db: Db): ScheduleRow[] {
  const { clock } = db;
  // From a Monday to a Sunday, both weeks included: -8 to 20 is 29 whole weeks, so each weekday
  // falls equally often.
  const start_date = clock.weekday(FIRST_WEEK, 1);
  const end_date = clock.weekday(LAST_WEEK, 7);

  // `hours` must have the exact form `HH:MM-HH:MM`, because it is cut by position: '17:30-19:00'
  // gives '17:30:00' and '19:00:00'.
  const group = (key: GroupKey, name: string, hours: string, ...parts: Partial<ScheduleRow>[]) => {
    const row: ScheduleRow = {
      id: GROUP[key],
      activity_id: ACTIVITY.training,
      name,
      season_id: SEASON.current,
      location_id: LOCATION.municipal,
      day_of_week: null,
      dates: [],
      start_date,
      end_date,
      start_time: `${hours.slice(0, 5)}:00`,
      end_time: `${hours.slice(6)}:00`,
      max_players: 14,
      birth_year_from: null,
      birth_year_to: null,
      gender_id: GENDER.mixt,
      nivell_ids: [],
      allows_recovery: true,
      accepts_recoveries: null,
      is_active: true,
    };
    // Later parts win, field by field, and may even replace the id. `benjamiWednesday` starts with
    // 14 places and ends with 6. An array such as `nivell_ids` is replaced whole, not joined.
    return parts.reduce<ScheduleRow>((whole, part) => ({ ...whole, ...part }), row);
  };
  // Older children have earlier birth years, so the lower bound comes from the oldest category and
  // the upper one from the youngest. `weekly(5, alevi, infantil)` runs from the first year of
  // infantil to the last of alevi; swapped arguments would turn the range round.
  const weekly = (day_of_week: number, youngest: number, oldest = youngest) => ({
    day_of_week,
    birth_year_from: db.categories.get(oldest).birth_year_from,
    birth_year_to: db.categories.get(youngest).birth_year_to,
  });
  // Leaves `day_of_week` null, which marks the group as one on chosen dates. `first` is a weekday
  // from 1, Monday: the campus, with week 5, first 1 and 5 days, gets Monday to Friday and ends on
  // day 1 + 5 - 1 = 5.
  const oneOff = (activity_id: number, week: number, first: number, days = 1) => ({
    activity_id,
    dates: Array.from({ length: days }, (_, index) => clock.weekday(week, first + index)),
    start_date: clock.weekday(week, first),
    end_date: clock.weekday(week, first + days - 1),
    max_players: 30,
    allows_recovery: false,
  });

  const { prebenjami, benjami, alevi, infantil } = CATEGORY;
  const technique = {
    activity_id: ACTIVITY.technique,
    location_id: LOCATION.pavilion,
    max_players: 8,
  };
  // A null `max_players` must be passed on as it is, since it lifts the default limit of 14.
  const fitness = (weekday: number, max_players: number | null) => ({
    ...weekly(weekday, benjami, infantil),
    activity_id: ACTIVITY.clubFitness,
    location_id: LOCATION.pavilion,
    max_players,
    allows_recovery: false,
  });
  // The later start replaces the shared one, while the end stays that of the other weekly groups.
  const keepers = (weekday: number) => ({
    ...weekly(weekday, benjami, infantil),
    activity_id: ACTIVITY.goalkeeping,
    start_date: `${clock.month(1)}-01`,
    max_players: 8,
  });
  // Six groups of one day share a key, so each must replace the id that the key gives. Week 2,
  // Wednesday is 33 + 1 * 3 + 2 = 38. The camp's weeks are 18 and 19 on the clock, inside the
  // range of the weekly groups.
  const skillsCampDays = [1, 2].flatMap((week) =>
    ['Dilluns', 'Dimarts', 'Dimecres'].map((day, index) =>
      group('skillsCamp', `Setmana ${week} — ${day}`, '09:30-13:00', {
        ...oneOff(ACTIVITY.skillsCamp, 17 + week, index + 1),
        id: GROUP.skillsCamp + (week - 1) * 3 + index,
      }),
    ),
  );
  // Takes ids 50 to 54, Monday to Friday of next week. The null limit has to follow the `oneOff`
  // spread, which would otherwise set 30 places.
  const sportsWeekDays = ['Dilluns', 'Dimarts', 'Dimecres', 'Dijous', 'Divendres'].map(
    (day, index) =>
      group('sportsWeek', `Setmana 1 — ${day}`, '16:00-17:00', {
        ...oneOff(ACTIVITY.sportsWeek, 1, index + 1),
        id: GROUP.sportsWeek + index,
        max_players: null,
      }),
  );

  return [
    group('aleviMonday', 'Aleví dilluns', '17:30-19:00', weekly(1, alevi)),
    group('aleviWednesday', 'Aleví dimecres', '17:30-19:00', weekly(3, alevi)),
    group('benjamiTuesday', 'Benjamí dimarts', '17:30-18:45', weekly(2, benjami)),
    group('benjamiThursday', 'Benjamí dijous', '17:30-18:45', weekly(4, benjami)),
    group('infantilTuesday', 'Infantil dimarts', '19:00-20:30', weekly(2, infantil)),
    group('infantilThursday', 'Infantil dijous', '19:00-20:30', weekly(4, infantil)),
    group('aleviThursday', 'Aleví dijous', '19:00-20:30', weekly(4, alevi)),
    group('benjamiWednesday', 'Benjamí dimecres', '17:30-18:45', weekly(3, benjami), {
      max_players: 6,
    }),
    group('prebenjamiMonday', 'Prebenjamí dilluns', '17:15-18:15', weekly(1, prebenjami)),
    group(
      'techniqueFriday',
      'Tècnica divendres',
      '18:00-19:15',
      weekly(5, alevi, infantil),
      technique,
    ),
    group(
      'techniqueSaturday',
      'Tècnica dissabte',
      '10:00-11:15',
      weekly(6, benjami, alevi),
      technique,
    ),
    group(
      'techniqueAdvanced',
      'Alt rendiment',
      '19:15-20:30',
      weekly(1, alevi, infantil),
      technique,
      {
        nivell_ids: [NIVELL.advanced],
      },
    ),
    group('afterSchool', 'Els Pins divendres', '16:30-17:30', weekly(5, prebenjami, alevi), {
      activity_id: ACTIVITY.afterSchool,
      location_id: LOCATION.school,
      allows_recovery: false,
    }),
    group('campus', 'Primera setmana', '09:00-13:30', oneOff(ACTIVITY.campus, 5, 1, 5)),
    group('clinic', 'Matí de porters', '10:00-13:00', oneOff(ACTIVITY.clinic, 2, 7)),
    group('clubMatches', 'Diumenge al matí', '10:00-11:30', weekly(7, benjami, infantil), {
      activity_id: ACTIVITY.clubMatches,
      allows_recovery: false,
    }),
    group('clubFitness', 'Dissabte al migdia', '12:00-13:00', weekly(6, benjami, infantil), {
      activity_id: ACTIVITY.clubFitness,
      location_id: LOCATION.pavilion,
      max_players: 10,
      allows_recovery: false,
    }),
    group('clubFitnessTuesday', 'Dimarts al vespre', '19:30-20:30', fitness(2, 3)),
    group('clubFitnessThursday', 'Dijous al vespre', '19:30-20:30', fitness(4, null)),
    group('openDay', 'Portes obertes', '16:00-18:00', oneOff(ACTIVITY.openDay, 4, 6)),
    group('keepersMonday', 'Porters dilluns', '19:15-20:15', keepers(1)),
    group('keepersWednesday', 'Porters dimecres', '19:15-20:15', keepers(3)),
    group('keepersFriday', 'Porters divendres', '16:45-17:45', keepers(5)),
    ...skillsCampDays,
    ...sportsWeekDays,
  ];
}

/** Turns `{ group: [a, b] }` into one `[groupId, a]` pair for each member. */
function membersOf(lists: Partial<Record<GroupKey, number[]>>) {
  // The position in the list is kept because the coach seed reads a role from it. A key stands for
  // one id, so `skillsCamp` or `sportsWeek` would reach the first day only.
  return (Object.entries(lists) as [GroupKey, number[]][]).flatMap(([key, ids]) =>
    ids.map((memberId, position) => ({ groupId: GROUP[key], memberId, position })),
  );
}

export type ScheduleCoachRow = Row & {
  schedule_id: number;
  staff_id: number;
  coach_role_id: number;
  assigned_at: string;
  /**
   * Null while the coach still leads the group.
   */
  unassigned_at: string | null;
};

export function seedScheduleCoaches({ clock }: Db): ScheduleCoachRow[] {
  const { coach, otherCoach, goalkeeperCoach } = STAFF;
  const assigned_at = clock.weekday(FIRST_WEEK, 1);
  // Order matters: the first coach of a list becomes head and those after are assistants. On
  // `aleviWednesday`, `coach` is head and `goalkeeperCoach` assists.
  const current = membersOf({
    aleviMonday: [coach],
    aleviWednesday: [coach, goalkeeperCoach],
    benjamiTuesday: [coach],
    benjamiThursday: [coach],
    infantilTuesday: [otherCoach],
    infantilThursday: [otherCoach],
    aleviThursday: [goalkeeperCoach],
    benjamiWednesday: [otherCoach],
    prebenjamiMonday: [otherCoach],
    techniqueFriday: [coach],
    techniqueSaturday: [coach],
    techniqueAdvanced: [otherCoach],
    afterSchool: [goalkeeperCoach],
    campus: [otherCoach, goalkeeperCoach],
    clinic: [goalkeeperCoach],
    clubMatches: [goalkeeperCoach],
    clubFitness: [otherCoach],
  });

  // The former coach is added by hand because rows built from the lists have no end date. This one
  // closed on the Friday four weeks ago.
  return numbered([
    ...current.map(({ groupId, memberId, position }) => ({
      schedule_id: groupId,
      staff_id: memberId,
      coach_role_id: position === 0 ? COACH_ROLE.head : COACH_ROLE.assistant,
      assigned_at,
      unassigned_at: null,
    })),
    {
      schedule_id: GROUP.aleviMonday,
      staff_id: STAFF.formerCoach,
      coach_role_id: COACH_ROLE.assistant,
      assigned_at,
      unassigned_at: clock.weekday(-4, 5),
    },
  ]);
}

export type EnrollmentRow = Row & {
  schedule_id: number;
  player_id: number;
  enrolled_at: string;
  /**
   * Null while the player is in the group.
   */
  unenrolled_at: string | null;
};

export function seedEnrollments({ clock }: Db): EnrollmentRow[] {
  const { pau, laia, nil, ona } = PLAYER;
  const enrolled_at = clock.weekday(FIRST_WEEK, 1);
  // Bare numbers are player ids. The six in `benjamiWednesday` fill its `max_players` of 6
  // exactly, so adding or removing one changes the case of a full group.
  const current = membersOf({
    aleviMonday: [pau, 1, 2, 3, 4, 5, 6, 11],
    aleviWednesday: [pau, 1, 2, 3, 4, 12, 13, 14],
    benjamiTuesday: [laia, 15, 16, 17, 18, 19, 20],
    benjamiThursday: [laia, 15, 16, 17, 21],
    infantilTuesday: [24, 25, 26, 27, 28, 29, 30, 31, 32],
    infantilThursday: [24, 25, 26, 27, 28, 29],
    aleviThursday: [nil, 5, 6, 12],
    benjamiWednesday: [18, 19, 20, 21, 22, 23],
    prebenjamiMonday: [33, 34, 35, 36, 37],
    techniqueFriday: [pau, 1, 3, 13, 25, 27],
    techniqueSaturday: [laia, 16, 19, 22],
    techniqueAdvanced: [2, 24, 26, 30],
    afterSchool: [ona, 21, 23, 35],
    campus: [4, 12, 17, 28],
    clinic: [5, 30],
    openDay: [33, 36],
  });

  // The inactive player's row is closed in week -5, two weeks and some days after the enrollment
  // date in week -8.
  return numbered([
    ...current.map(({ groupId, memberId }) => ({
      schedule_id: groupId,
      player_id: memberId,
      enrolled_at,
      unenrolled_at: null,
    })),
    {
      schedule_id: GROUP.aleviMonday,
      player_id: PLAYER.inactive,
      enrolled_at,
      unenrolled_at: clock.weekday(-5, 3),
    },
  ]);
}

/** One row for each change of group that a family has made this season. */
export function seedGroupChanges(): (Row & { player_id: number })[] {
  // The seed has to exist even without rows, since `createDb` makes a table for each exported
  // seed. The declared return type gives that table its row type.
  return [];
}
