/**
 * Builds the addresses of the app's screens as strings, gathered in one nested object; it neither
 * navigates nor keeps any state. A screen with a fixed address is a plain string, and one that
 * takes an id or a query is a function. Ids go through the path tag, which encodes them, and
 * queries through withQuery, which adds the parameters that have a value. The query keys enter the
 * link as they are spelled here, so a screen must read the same names.
 */
type Query = Record<string, string | number | null | undefined>;
/** Where the opened screen's back button leads. */
type ReturnPath = { from?: string | null };
/**
 * The evaluate builders of players, sessions, coach and admin share this shape. The key itself
 * lands in the link, as in ?evalId=5, so renaming it changes what all four screens receive.
 */
type EvaluationQuery = { evalId?: number };

/** A payment's outcome and a preselection act when their link is opened, and not on coming back. */
export const ONE_SHOT_PARAMS = ['setup', 'cancel', 'plan_id', 'price_id', 'activity_id', 'typeId'];

/**
 * Null and undefined are dropped, while 0 and an empty string are kept: { player_id: null, tx: 0 }
 * yields ?tx=0. Only the values are encoded, so a name must be plain text already. The path must
 * not hold a query yet, because a second question mark would be added.
 */
export function withQuery(path: string, query: Query = {}): string {
  const pairs = Object.entries(query).flatMap(([name, value]) =>
    value === undefined || value === null ? [] : [`${name}=${encodeURIComponent(value)}`],
  );
  // With no pair left the path returns bare, so an absent query and one full of nulls give the
  // same address.
  return pairs.length > 0 ? `${path}?${pairs.join('&')}` : path;
}

/** Encodes every interpolated value, so that it can only ever be one segment. */
function path(literals: TemplateStringsArray, ...segments: (number | string)[]): string {
  // The literal parts stay as written and only the values between them are encoded: a slug a/b
  // becomes a%2Fb, while the template's own slashes still separate segments. The index that map
  // passes along is ignored by encodeURIComponent.
  return String.raw(literals, ...segments.map(encodeURIComponent));
}

const publicSite = {
  landing: '/(public)',
  about: '/(public)/about',
  activities: '/(public)/activitats',
  activity: (id: number) => path`/(public)/activitats/${id}`,
  calendar: '/(public)/calendar',
  club: '/(public)/club',
  league: '/(public)/competicio',
  feed: '/(public)/continguts',
  pages: '/(public)/pagines',
  // The return path travels as an encoded value, so its own slashes and query cannot mix with
  // those of this link.
  page: (slug: string, query?: ReturnPath) => withQuery(path`/(public)/pagines/${slug}`, query),
  pricing: '/(public)/pricing',
} as const;

const account = {
  home: '/(app)/compte',
  notifications: '/(app)/compte/notificacions',
  payments: '/(app)/compte/pagaments',
  // Leaving setup out is how to say no, since withQuery would write a 0 into the link. The name
  // also stands in ONE_SHOT_PARAMS, so the two must change together.
  paymentMethod: (query?: { setup?: 1 }) => withQuery('/(app)/compte/metode-pagament', query),
  subscription: (subscriptionId: number) => path`/(app)/compte/subscripcio/${subscriptionId}`,
  changePlan: (subscriptionId: number) => path`/(app)/compte/canviar-pla/${subscriptionId}`,
} as const;

const players = {
  list: '/(app)/jugadors',
  file: (id: number, query?: ReturnPath) => withQuery(path`/(app)/jugadors/${id}`, query),
  gallery: (id: number, query?: { asset?: number }) =>
    withQuery(path`/(app)/jugadors/${id}/galeria`, query),
  health: (id: number, query?: ReturnPath & { health?: number }) =>
    withQuery(path`/(app)/jugadors/${id}/salut`, query),
  stats: (id: number, query?: ReturnPath & { eval?: number; obs?: number }) =>
    withQuery(path`/(app)/jugadors/${id}/stats`, query),
  timeline: (id: number, query?: ReturnPath) =>
    withQuery(path`/(app)/jugadors/${id}/timeline`, query),
  activity: (
    id: number,
    query?: ReturnPath & {
      tab?: 'upcoming' | 'past' | 'recoveries' | 'available';
      /**
       * Spelled as in ONE_SHOT_PARAMS, unlike the activityId of changeGroup, which that list does
       * not name.
       */
      activity_id?: number | null;
    },
  ) => withQuery(path`/(app)/jugadors/${id}/sessions`, query),
  unenroll: (id: number, scheduleId: number, query?: { ids?: string; name?: string | null }) =>
    withQuery(path`/(app)/jugadors/${id}/sessions/baixa/${scheduleId}`, query),
  changeGroup: (
    id: number,
    scheduleId: number,
    query?: { activityId?: number | null; name?: string | null },
  ) => withQuery(path`/(app)/jugadors/${id}/sessions/canviar-grup/${scheduleId}`, query),
  // Takes the id of a recovery, whereas newRecovery takes that of a session. Both are plain
  // numbers, so the compiler cannot notice one passed for the other.
  recovery: (id: number, recoveryId: number) =>
    path`/(app)/jugadors/${id}/sessions/recuperacio/${recoveryId}`,
  newRecovery: (id: number, sessionId: number, query?: { typeId?: number | null }) =>
    withQuery(path`/(app)/jugadors/${id}/sessions/recuperar/${sessionId}`, query),
  evaluate: (id: number, query?: EvaluationQuery) =>
    withQuery(path`/(app)/jugadors/avaluar/${id}`, query),
} as const;

const sessions = {
  list: '/(app)/sessions',
  /** A family's session is shown for the child that the link names, else for the selected one. */
  detail: (id: number, query?: ReturnPath & { player_id?: number | null }) =>
    withQuery(path`/(app)/sessions/${id}`, query),
  // The id is a player's, although the address lies under sessions.
  evaluate: (playerId: number, query?: EvaluationQuery) =>
    withQuery(path`/(app)/sessions/avaluar/${playerId}`, query),
  // The query object is required, but each of its fields may be missing or null; an empty object
  // gives the bare gallery address.
  gallery: (query: { scheduleId?: number | null; name?: string | null; date?: string | null }) =>
    withQuery('/(app)/sessions/galeria', query),
  publish: (query?: { sessionId?: number }) => withQuery('/(app)/sessions/publicar', query),
} as const;

const coach = {
  home: '/(app)/coach',
  players: '/(app)/coach/jugadors',
  session: (id: number) => path`/(app)/coach/sessions/${id}`,
  evaluate: (playerId: number, query?: EvaluationQuery) =>
    withQuery(path`/(app)/coach/avaluar/${playerId}`, query),
  publish: (query?: { sessionId?: number }) => withQuery('/(app)/coach/sessions/publicar', query),
} as const;

const club = {
  home: '/(app)/club',
  reservations: '/(app)/club/reserves',
  activity: (id: number) => path`/(app)/club/activitats/${id}`,
} as const;

const league = {
  home: '/(app)/league',
  actives: '/(app)/league/actius',
  group: '/(app)/league/grup',
  proposals: '/(app)/league/propostes',
} as const;

const adminLeague = {
  teams: '/(app)/admin/league',
  // The id stands where sibling addresses have a word such as grups or mercat. A whole number
  // cannot spell one of those, so the two kinds do not clash.
  team: (id: number) => path`/(app)/admin/league/${id}`,
  modeChanges: '/(app)/admin/league/canvis-modalitat',
  standings: '/(app)/admin/league/classificacio',
  groups: '/(app)/admin/league/grups',
  rounds: '/(app)/admin/league/jornades',
  market: '/(app)/admin/league/mercat',
  marketWindow: (windowId: number) => path`/(app)/admin/league/mercat/${windowId}`,
  match: (id: number) => path`/(app)/admin/league/partit/${id}`,
  places: '/(app)/admin/league/places',
  tableOfficials: '/(app)/admin/league/taula',
} as const;

const admin = {
  home: '/(app)/admin',
  today: '/(app)/admin/avui',
  attendance: '/(app)/admin/assistencia',

  activities: '/(app)/admin/activitats',
  activity: (id: number) => path`/(app)/admin/activitats/${id}`,
  newActivity: '/(app)/admin/nova-activitat',
  activityGallery: (query: { scheduleId: number; name?: string | null }) =>
    withQuery('/(app)/admin/activitats/galeria', query),
  // The activity comes first: schedule(3, 8) gives /(app)/admin/activitats/3/schedules/8. Swapped
  // arguments would still compile, as both are numbers.
  schedule: (activityId: number, scheduleId: number) =>
    path`/(app)/admin/activitats/${activityId}/schedules/${scheduleId}`,
  // Here the word new takes the place of the schedule's id: newSchedule(3, { duplicateFrom: 8 })
  // ends in /3/schedules/new?duplicateFrom=8.
  newSchedule: (activityId: number, query?: { duplicateFrom?: number }) =>
    withQuery(path`/(app)/admin/activitats/${activityId}/schedules/new`, query),
  allSchedules: '/(app)/admin/schedules-global',
  activityAreas: '/(app)/admin/arees',
  catalog: '/(app)/admin/cataleg',
  plan: (planId: number) => path`/(app)/admin/cataleg/${planId}`,

  players: '/(app)/admin/jugadors',
  player: (id: number) => path`/(app)/admin/jugadors/${id}`,
  playerEvaluations: (id: number) => path`/(app)/admin/jugadors/${id}/avaluacions`,
  evaluatePlayer: (id: number, query?: EvaluationQuery) =>
    withQuery(path`/(app)/admin/jugadors/${id}/avaluar`, query),
  playerComments: (id: number) => path`/(app)/admin/jugadors/${id}/comentaris`,
  editPlayer: (id: number) => path`/(app)/admin/jugadors/${id}/editar`,
  playerGallery: (id: number) => path`/(app)/admin/jugadors/${id}/galeria`,
  playerGifts: (id: number) => path`/(app)/admin/jugadors/${id}/regalar`,
  playerFields: '/(app)/admin/camps-jugador',
  importPlayers: '/(app)/admin/importar',
  validations: '/(app)/admin/validacions',
  users: '/(app)/admin/usuaris',
  user: (id: number) => path`/(app)/admin/usuaris/${id}`,
  staff: '/(app)/admin/staff',

  payments: '/(app)/admin/pagaments',
  recoveries: '/(app)/admin/recuperacions',
  recovery: (id: number) => path`/(app)/admin/recuperacions/${id}`,
  coins: '/(app)/admin/monedes',
  coinReasons: '/(app)/admin/monedes-motius',
  notifications: '/(app)/admin/notificacions',
  library: '/(app)/admin/biblioteca',
  pages: '/(app)/admin/pages',

  config: '/(app)/admin/configuracio',
  parameters: '/(app)/admin/parametres',
  activityTypes: '/(app)/admin/tipus-activitats',
  categories: '/(app)/admin/categories',
  clubs: '/(app)/admin/clubs',
  coachRoles: '/(app)/admin/rols-entrenador',
  evaluationItems: '/(app)/admin/items-avaluacio',
  holidays: '/(app)/admin/festius',
  justificationTypes: '/(app)/admin/tipus-justificants',
  locations: '/(app)/admin/seus',
  positions: '/(app)/admin/posicions',
  schools: '/(app)/admin/escoles',
  seasons: '/(app)/admin/temporades',

  clubActivities: '/(app)/admin/club/activitats',
  newClubActivity: '/(app)/admin/club/activitats/nova',
  clubMembers: '/(app)/admin/club/socis',
  league: adminLeague,
} as const;

/**
 * Every screen's address: a text, or a function where the screen reads parameters.
 * They name their group because "/" and "/club" each stand for more than one screen.
 */
export const routes = {
  root: '/',
  login: '/(auth)/login',
  register: '/(auth)/register',
  createPlayer: (query?: { mode?: 'add' }) => withQuery('/(onboarding)/create-player', query),

  home: '/(app)',
  consent: '/(app)/consentiment',
  library: '/(app)/biblioteca',
  tableOfficial: '/(app)/taula',
  agenda: (query?: { m?: string }) => withQuery('/(app)/agenda', query),
  // The three ids are named in ONE_SHOT_PARAMS and from is not. An id that is null stays out of
  // the link, so a caller can pass what it has without checking first.
  enroll: (
    playerId: number,
    query?: {
      plan_id?: number | null;
      price_id?: number | null;
      activity_id?: number | null;
    } & ReturnPath,
  ) => withQuery(path`/(app)/inscripcio/${playerId}`, query),
  checkoutReturn: (query?: { cancel?: 1; league?: 1 }) =>
    withQuery('/(app)/checkout-retorn', query),
  coins: (query?: { scope?: string; player_id?: number | null; tx?: number | null }) =>
    withQuery('/(app)/monedes', query),

  account,
  admin,
  club,
  coach,
  league,
  players,
  public: publicSite,
  sessions,
} as const;
