/** The seed's main records. Their ids never change, so tests may name them. */

export const USER = {
  admin: 1,
  coach: 2,
  tableOfficial: 3,
  otherCoach: 4,
  goalkeeperCoach: 5,
  formerCoach: 6,
  family: 10,
  singleChildFamily: 11,
  importedFamily: 12,
  newFamily: 13,
  familyPartner: 14,
  /** Arnau's second guardian, who has a card and so can take over his subscriptions. */
  partnerWithCard: 19,
  /** A guardian who also keeps the table at matches. */
  twoRoles: 15,
  inactive: 16,
} as const;

export const STAFF = { coach: 1, otherCoach: 2, goalkeeperCoach: 3, formerCoach: 4 } as const;

export const PLAYER = {
  arnau: 1,
  /** The two children of the `family` account. */
  pau: 7,
  laia: 8,
  /** The child of `singleChildFamily`. */
  nil: 9,
  /** The child of `importedFamily`, with no consent given. */
  ona: 10,
  inactive: 38,
  pendingBoy: 39,
  pendingGirl: 40,
} as const;

export const SEASON = { previous: 1, current: 2 } as const;
export const CATEGORY = { prebenjami: 1, benjami: 2, alevi: 3, infantil: 4, femeni: 5 } as const;
export const LOCATION = { municipal: 1, pavilion: 2, school: 3 } as const;
export const SCHOOL = { elsPins: 1, laRiera: 2, montclar: 3 } as const;
export const GENDER = { masculi: 1, femeni: 2, mixt: 3 } as const;
export const NIVELL = { beginner: 1, intermediate: 2, advanced: 3 } as const;
export const COACH_ROLE = { head: 1, assistant: 2 } as const;
export const CONSENT = { participation: 1, marketing: 2, images: 3 } as const;

export const ACTIVITY_TYPE = {
  training: 1,
  technique: 2,
  afterSchool: 3,
  campus: 4,
  clinic: 5,
  club: 6,
  league: 7,
  event: 8,
  preseason: 9,
} as const;

export const ACTIVITY = {
  training: 1,
  technique: 2,
  afterSchool: 3,
  campus: 4,
  clinic: 5,
  clubMatches: 6,
  clubFitness: 7,
  league: 8,
  openDay: 9,
  /** Has neither a group nor a plan, so it cannot be sold. */
  preseason: 10,
  /** Begins next month, so its first charge waits. */
  goalkeeping: 20,
  /** Sold by the week, with one group for each day. */
  skillsCamp: 21,
  /** Free, so a family enrolls in its week without the wizard. */
  sportsWeek: 25,
  /** No longer offered: it and its plan are switched off. */
  beach: 19,
} as const;

export const GROUP = {
  aleviMonday: 1,
  aleviWednesday: 2,
  benjamiTuesday: 3,
  benjamiThursday: 4,
  infantilTuesday: 5,
  infantilThursday: 6,
  aleviThursday: 7,
  /** Has no place left. */
  benjamiWednesday: 8,
  prebenjamiMonday: 9,
  techniqueFriday: 10,
  techniqueSaturday: 11,
  /** Admits the advanced level only. */
  techniqueAdvanced: 12,
  afterSchool: 13,
  campus: 14,
  clinic: 15,
  clubMatches: 16,
  clubFitness: 17,
  /** Its fixed seats are all taken. */
  clubFitnessTuesday: 60,
  /** Has no limit of places. */
  clubFitnessThursday: 61,
  openDay: 18,
  keepersMonday: 30,
  keepersWednesday: 31,
  keepersFriday: 32,
  /** The first of six days, three in each of two weeks. The others take the next ids. */
  skillsCamp: 33,
  /** Next Monday. The other four days of its week take the next ids. */
  sportsWeek: 50,
} as const;

export const PLAN = {
  training: 1,
  technique: 2,
  afterSchool: 3,
  campus: 4,
  clinic: 5,
  league: 6,
  club: 7,
  clubPlus: 8,
  clubSeat: 9,
  openDay: 10,
  combo: 11,
  goalkeeping: 20,
  skillsCamp: 21,
  beach: 19,
  nutrition: 22,
  /** Free for one school's pupils, who come in through the spreadsheet import. */
  schoolAgreement: 30,
  sportsWeek: 25,
} as const;

export const JUSTIFICATION = {
  notice: 1,
  school: 2,
  illness: 3,
  injury: 4,
  academyCancellation: 5,
} as const;

export const RECOVERY_REQUEST = {
  pauOptionsProposed: 1,
  nilAwaitingReview: 2,
  /** The automatic check broke down on its photo. */
  checkBrokeDown: 3,
  validated: 4,
  /** Its type needs no document. */
  approved: 5,
  optionSelected: 7,
} as const;

export const PAYMENT = { noPlace: 901, noPlaceUnexplained: 902, pending: 903 } as const;

export const SUBSCRIPTION = {
  /** Two days a week. */
  pauTraining: 10,
  pauTechnique: 11,
  /** Its last charge failed. */
  laiaTechnique: 13,
} as const;

export const WALLET = {
  league: 1,
  pau: 2,
  laia: 3,
  /** Has no movement. */
  nil: 4,
  family: 5,
  /** Has no movement. */
  singleChildFamily: 6,
} as const;

export const COIN_REASON = {
  fairPlay: 1,
  effort: 2,
  shop: 3,
  teamAward: 4,
  volunteer: 5,
  /** No longer active. */
  summer: 6,
  lateness: 7,
  /** The monthly bonus is filed under it, so it cannot be deleted. */
  monthlyBonus: 8,
} as const;

/** A plan's prices are numbered from 1, in the order of its seed. */
export function priceId(planId: number, position = 1): number {
  return planId * 10 + position;
}

/**
 * A weekly group's session `index` weeks from this one (negative: past), or the session of a
 * group on chosen dates at that position, from 0.
 */
export function sessionId(groupId: number, index = 0): number {
  return groupId * 100 + 50 + index;
}

export const SESSION = {
  /** Pau's Wednesday of this week, which the demo coach leads. Nothing is declared for him. */
  wednesday: sessionId(GROUP.aleviWednesday),
  nextWednesday: sessionId(GROUP.aleviWednesday, 1),
  /** Pau was present. */
  lastWednesday: sessionId(GROUP.aleviWednesday, -1),
  /** Pau was absent and has not asked for a make-up yet. */
  pauAbsent: sessionId(GROUP.aleviMonday, -1),
  /** Pau was ill, and has a make-up request. */
  pauIll: sessionId(GROUP.aleviWednesday, -2),
  /** Nil was injured, and has a make-up request. */
  nilInjured: sessionId(GROUP.aleviThursday, -1),
  cancelled: sessionId(GROUP.techniqueFriday, -2),
  holiday: sessionId(GROUP.aleviMonday, 3),
} as const;

export const FOLDER = {
  /** The club's library: for members, for any account, and for everybody. */
  memberDrills: 1,
  news: 2,
  highlights: 3,
  /** Inside `memberDrills`. */
  goalkeeping: 4,
  /** Pau's Wednesday group. */
  groupSessions: 5,
  groupTournaments: 6,
  /** Inside `groupTournaments`, and empty. */
  autumnTournament: 7,
  /** Pau's own. Laia has no material. */
  pauDocuments: 8,
  pauPhotos: 9,
  /** Locked to a family that is not a member of the club. */
  pauAnalysis: 10,
} as const;

/** Pau's are 1 to 9, oldest first, and Laia's follow. */
export const EVALUATION = {
  /** Its marks travel in the older shape, one field for each item. */
  pauFlat: 1,
  /** Has notes and no mark. */
  pauCommentOnly: 5,
  pauPrevious: 8,
  /** Takes him from silver to gold. */
  pauLatest: 9,
  laiaDraft: 11,
  /** Of player 1. It holds a mark for an item that is no longer offered. */
  withInactiveItem: 12,
} as const;

export const OBSERVATION = { pauTechnical: 1, pauPrivate: 2 } as const;

export const CUSTOM_FIELD = { club: 1, shoeSize: 2, checkUp: 3, goesHome: 4, inactive: 5 } as const;

export const HEALTH_STATUS = { fit: 1, injured: 2, recovering: 3, unknown: 4 } as const;

export const TEAM = {
  /** Aleví, mid-league. Pau plays here, the demo coach leads it and `family` holds two of its offices. */
  pau: 1,
  rival: 2,
  /** Aleví, below the minimum squad. */
  short: 4,
  /** Benjamí, the demo coach's second team. */
  coachSecond: 5,
  /** Last season's Aleví. Nil played here and has no team now. */
  nilPast: 9,
  /** The first of four in Infantil, whose regular phase is over. */
  infantil: 13,
  /** The first of three in Femení, which have no calendar, squad or staff. */
  female: 17,
} as const;

export const LEAGUE_GROUP = { pau: 1, short: 2, full: 3 } as const;

export const MODE_CHANGE = {
  fits: 1,
  doesNotFit: 2,
  accepted: 3,
  rejected: 4,
  expired: 5,
} as const;

/** The academy's own items. The standard ones are 1 to 10. */
export const EVALUATION_ITEM = {
  /** Takes the last place of the technical block. */
  vision: 11,
  /** No longer active. */
  stamina: 12,
} as const;

/** Last season's window, the one that is open and has moves, and the one still to come. */
export const MARKET_WINDOW = { past: 1, open: 2, next: 3 } as const;
