/*
 * Lists the screens that the sweeps open, with the account, the parameters and a sign of success
 * for each. The coverage test compares the files named here with those under `src/app`, so a new
 * screen needs a row and a removed one must lose its own. The misbehaving sweeps open the rows
 * under each fault, and the access test takes the signed-in ones to try them as a visitor. A file
 * may have several rows where roles or records lead to different content, as the home screen has
 * for family, coach and admin. Ids must exist in the demo data.
 */
import type { DemoAccount } from '../../demo-server/accounts';
import { GROUP, PLAYER, RECOVERY_REQUEST, SESSION, SUBSCRIPTION } from '../../demo-server/ids';

/**
 * One opening of a screen. For `(app)/jugadors/[id]/sessions/baixa/[scheduleId]` with `id: 7`,
 * `scheduleId: 10` and a `name`, the first two fill the brackets and the name goes to the query.
 * Rows with `params` are the only ones the garbage faults use, and there every value is replaced,
 * those of the query too; a bracketed file therefore needs all its names present. A plain string
 * in `shows` names one text or test id, while a pattern such as `/^payment-row-/` fits rows whose
 * ids aren't fixed here.
 */
export type RouteRow = {
  /** The route's file below src/app. */
  file: string;
  /** A role that may see it; without one, a visitor. */
  as?: DemoAccount;
  /** The values of the file's bracketed segments; the rest make the query. */
  params?: Record<string, string | number>;
  /** A text or test id that shows once the screen has its data. */
  shows: string | RegExp;
};

/** Every screen of the app, by feature. */
export const ROUTE_TABLE: RouteRow[] = [
  // Shell
  { file: 'index', as: 'family', shows: 'tab-index' },
  { file: '(app)/consentiment', as: 'importedFamily', shows: 'consent-accept' },
  { file: '+not-found', shows: 'not-found-home' },

  // Sign-in
  { file: '(auth)/login', shows: 'Inicia sessió' },
  { file: '(auth)/register', shows: 'Crea el teu compte' },
  { file: '(onboarding)/create-player', as: 'newFamily', shows: 'consent-participation' },

  // Enrolment
  {
    file: '(app)/inscripcio/[playerId]',
    as: 'family',
    params: { playerId: 7 },
    shows: 'plan-row-1',
  },
  { file: '(app)/checkout-retorn', as: 'family', shows: 'checkout-processing' },
  { file: '(public)/competicio', shows: 'public-standings-table' },

  // Account
  { file: '(app)/monedes', as: 'family', shows: 'coin-history-balance' },
  { file: '(app)/compte/index', as: 'family', shows: 'account-billing' },
  { file: '(app)/compte/notificacions', as: 'coach', shows: 'Activat' },
  { file: '(app)/compte/metode-pagament', as: 'family', shows: 'method-card' },
  { file: '(app)/compte/pagaments', as: 'family', shows: /^payment-row-/ },
  {
    file: '(app)/compte/subscripcio/[subscriptionId]',
    as: 'family',
    params: { subscriptionId: SUBSCRIPTION.pauTraining },
    shows: 'detail-cancel',
  },
  {
    file: '(app)/compte/canviar-pla/[subscriptionId]',
    as: 'family',
    params: { subscriptionId: SUBSCRIPTION.pauTraining },
    shows: /^plan-choice-/,
  },

  // Family sessions
  {
    file: '(app)/jugadors/[id]/sessions/index',
    as: 'family',
    params: { id: 8 },
    shows: 'puntual-bookings',
  },
  {
    file: '(app)/jugadors/[id]/sessions/baixa/[scheduleId]',
    as: 'family',
    params: { id: 7, scheduleId: 10, name: 'Tecnificació' },
    shows: 'unenroll-blocked',
  },
  {
    file: '(app)/jugadors/[id]/sessions/canviar-grup/[scheduleId]',
    as: 'family',
    params: { id: 7, scheduleId: 1 },
    shows: 'Aleví dijous',
  },
  { file: '(app)/agenda/index', as: 'family', shows: /^agenda-session-/ },
  { file: '(app)/agenda/index', as: 'coach', shows: /^agenda-session-/ },
  {
    file: '(app)/jugadors/[id]/sessions/recuperar/[sessionId]',
    as: 'family',
    params: { id: PLAYER.pau, sessionId: SESSION.pauAbsent },
    shows: 'Malaltia',
  },
  {
    file: '(app)/jugadors/[id]/sessions/recuperacio/[recoveryId]',
    as: 'family',
    params: { id: PLAYER.pau, recoveryId: RECOVERY_REQUEST.pauOptionsProposed },
    shows: 'Opcions proposades',
  },

  // Activities administration
  { file: '(app)/admin/nova-activitat', as: 'admin', shows: 'form-mensual' },
  {
    file: '(app)/admin/activitats/[id]/schedules/[scheduleId]',
    as: 'admin',
    params: { id: 1, scheduleId: 1 },
    shows: 'Pau Ferrer Puig',
  },
  {
    file: '(app)/admin/activitats/[id]/schedules/new',
    as: 'admin',
    params: { id: 1 },
    shows: 'season-2',
  },
  { file: '(app)/admin/activitats/index', as: 'admin', shows: 'activity-row-1' },
  { file: '(app)/admin/activitats/[id]', as: 'admin', params: { id: 1 }, shows: 'activity-plan-1' },
  { file: '(app)/admin/schedules-global', as: 'admin', shows: 'schedule-row-1' },
  { file: '(app)/admin/arees', as: 'admin', shows: 'Formació' },
  { file: '(app)/admin/cataleg', as: 'admin', shows: 'plan-row-1' },
  {
    file: '(app)/admin/cataleg/[planId]',
    as: 'admin',
    params: { planId: 11 },
    shows: 'allowance-row-1',
  },

  // Media
  { file: '(app)/biblioteca', as: 'family', shows: 'Campions del torneig de tardor' },
  { file: '(app)/admin/biblioteca', as: 'admin', shows: 'Millors moments' },
  {
    file: '(app)/admin/activitats/galeria',
    as: 'admin',
    params: { scheduleId: GROUP.aleviWednesday, name: 'Aleví' },
    shows: 'Tornejos',
  },
  {
    file: '(app)/admin/jugadors/[id]/galeria',
    as: 'admin',
    params: { id: PLAYER.pau },
    shows: `media-session-${SESSION.lastWednesday}`,
  },

  // Home
  { file: '(app)/index', as: 'family', shows: 'see-upcoming' },
  { file: '(app)/index', as: 'coach', shows: 'Pròxima sessió assignada' },
  { file: '(app)/index', as: 'admin', shows: 'Perfils a validar' },

  // Player file
  { file: '(app)/jugadors/index', as: 'family', shows: 'Pau Ferrer Puig' },
  {
    file: '(app)/jugadors/[id]/index',
    as: 'family',
    params: { id: 7 },
    shows: 'section-guardians',
  },
  { file: '(app)/jugadors/[id]/salut', as: 'family', params: { id: 7 }, shows: 'health-current' },
  { file: '(app)/jugadors/[id]/stats', as: 'coach', params: { id: 7 }, shows: 'radar-physical' },
  {
    file: '(app)/jugadors/[id]/galeria',
    as: 'family',
    params: { id: 7 },
    shows: /^media-session-/,
  },
  {
    file: '(app)/jugadors/[id]/timeline',
    as: 'family',
    params: { id: 7 },
    shows: /^timeline-open-/,
  },

  // Coaching
  { file: '(app)/coach/jugadors', as: 'coach', shows: /^coach-player-\d/ },
  ...['(app)/sessions/publicar', '(app)/coach/sessions/publicar'].map((file): RouteRow => ({
    file,
    as: 'coach',
    params: { sessionId: SESSION.wednesday },
    shows: 'publicar-player-7',
  })),
  ...['(app)/coach/avaluar/[id]', '(app)/sessions/avaluar/[id]', '(app)/jugadors/avaluar/[id]'].map(
    (file): RouteRow => ({ file, as: 'coach', params: { id: 7 }, shows: 'evaluate-skill-speed' }),
  ),
  {
    file: '(app)/admin/jugadors/[id]/avaluar',
    as: 'admin',
    params: { id: 7, evalId: 9 },
    shows: 'evaluate-skill-speed',
  },
  {
    file: '(app)/admin/jugadors/[id]/avaluacions',
    as: 'admin',
    params: { id: 7 },
    shows: 'eval-row-9',
  },
  { file: '(app)/admin/items-avaluacio', as: 'admin', shows: 'item-row-1' },
  { file: '(app)/coach/index', as: 'coach', shows: /^coach-session-/ },
  {
    file: '(app)/coach/sessions/[id]',
    as: 'coach',
    params: { id: SESSION.wednesday },
    shows: 'session-player-7-present',
  },
  { file: '(app)/sessions/index', as: 'family', shows: /^session-row-/ },
  {
    file: '(app)/sessions/[id]',
    as: 'family',
    params: { id: SESSION.nextWednesday },
    shows: 'Vindrà',
  },
  {
    file: '(app)/sessions/[id]',
    as: 'admin',
    params: { id: SESSION.cancelled },
    shows: 'cancelled-recovery-pick-days',
  },
  {
    file: '(app)/sessions/galeria',
    as: 'coach',
    params: { scheduleId: GROUP.aleviWednesday },
    shows: 'Tornejos',
  },

  // People administration
  { file: '(app)/admin/camps-jugador', as: 'admin', shows: 'camp-row-1' },
  { file: '(app)/admin/validacions', as: 'admin', shows: `validacio-${PLAYER.pendingBoy}` },
  { file: '(app)/admin/importar', as: 'admin', shows: 'Escola Els Pins' },
  { file: '(app)/admin/staff', as: 'admin', shows: 'Marc Soler Vives' },
  { file: '(app)/admin/usuaris/index', as: 'admin', shows: /^user-row-/ },
  { file: '(app)/admin/usuaris/[id]', as: 'admin', params: { id: 10 }, shows: 'user-player-7' },
  { file: '(app)/admin/jugadors/index', as: 'admin', shows: /^player-row-/ },
  {
    file: '(app)/admin/jugadors/[id]/index',
    as: 'admin',
    params: { id: PLAYER.pau },
    shows: 'player-coin-balance',
  },
  {
    file: '(app)/admin/jugadors/[id]/editar',
    as: 'admin',
    params: { id: PLAYER.pau },
    shows: 'admin-edit-custom-club_federat',
  },
  {
    file: '(app)/admin/jugadors/[id]/comentaris',
    as: 'admin',
    params: { id: PLAYER.pau },
    shows: /^comment-row-/,
  },
  {
    file: '(app)/admin/jugadors/[id]/regalar',
    as: 'admin',
    params: { id: PLAYER.pau },
    shows: /^grant-plan-/,
  },

  // Operations administration
  { file: '(app)/admin/index', as: 'admin', shows: 'admin-card-Avui' },
  { file: '(app)/admin/avui/index', as: 'admin', shows: `session-row-${SESSION.wednesday}` },
  { file: '(app)/admin/assistencia/index', as: 'admin', shows: 'Per jugador' },
  { file: '(app)/admin/configuracio/index', as: 'admin', shows: /tokens$/ },
  { file: '(app)/admin/pagaments', as: 'admin', shows: 'admin-payments-pager' },
  { file: '(app)/admin/recuperacions/index', as: 'admin', shows: 'Nil Casals Homs' },
  {
    file: '(app)/admin/recuperacions/[id]',
    as: 'admin',
    params: { id: RECOVERY_REQUEST.nilAwaitingReview },
    shows: 'view-document',
  },
  { file: '(app)/admin/notificacions', as: 'admin', shows: 'notif-send-btn' },
  { file: '(app)/admin/monedes-motius', as: 'admin', shows: 'coin-reason-row-1' },
  { file: '(app)/admin/monedes', as: 'admin', shows: 'league-pager' },
  { file: '(app)/admin/parametres', as: 'admin', shows: 'pause-month-7' },
  { file: '(app)/admin/categories', as: 'admin', shows: /^category-row-/ },
  { file: '(app)/admin/escoles', as: 'admin', shows: /^school-row-/ },
  { file: '(app)/admin/pages', as: 'admin', shows: /^page-row-/ },
  { file: '(app)/admin/posicions', as: 'admin', shows: /^position-row-/ },
  { file: '(app)/admin/rols-entrenador', as: 'admin', shows: /^coach-role-row-/ },
  { file: '(app)/admin/seus', as: 'admin', shows: /^location-row-/ },
  { file: '(app)/admin/temporades', as: 'admin', shows: /^season-active-/ },
  { file: '(app)/admin/tipus-activitats', as: 'admin', shows: 'TEMPORADA' },
  { file: '(app)/admin/tipus-justificants', as: 'admin', shows: /^justification-type-row-/ },
  { file: '(app)/admin/clubs', as: 'admin', shows: 'club-row-1' },
  { file: '(app)/admin/festius', as: 'admin', shows: 'Festa local' },

  // Club
  { file: '(app)/club/index', as: 'family', shows: 'offer-banner' },
  { file: '(app)/club/activitats/[id]', as: 'family', params: { id: 6 }, shows: 'seat-card' },
  {
    file: '(app)/club/activitats/[id]',
    as: 'singleChildFamily',
    params: { id: 7 },
    shows: 'plus-active',
  },
  { file: '(app)/club/reserves', as: 'family', shows: 'Pagament pendent' },
  { file: '(app)/admin/club/activitats', as: 'admin', shows: 'club-sessions-filters' },
  { file: '(app)/admin/club/activitats/nova', as: 'admin', shows: /^club-type-/ },
  { file: '(app)/admin/club/socis', as: 'admin', shows: /^member-/ },

  // League
  { file: '(app)/league/index', as: 'family', shows: 'league-standings-row-1' },
  { file: '(app)/league/grup', as: 'family', shows: 'league-group-code' },
  { file: '(app)/league/actius', as: 'family', shows: 'nomination-1' },
  { file: '(app)/admin/league/mercat/index', as: 'admin', shows: 'market-window-card-2' },
  {
    file: '(app)/admin/league/mercat/[windowId]',
    as: 'admin',
    params: { windowId: 2 },
    shows: 'market-transfer-row-1',
  },
  { file: '(app)/league/propostes', as: 'family', shows: 'proposal-1-accept' },
  { file: '(app)/admin/league/jornades', as: 'admin', shows: 'league-rounds-new' },
  {
    file: '(app)/admin/league/partit/[id]',
    as: 'tableOfficial',
    params: { id: 1 },
    shows: 'result-goals-7',
  },
  { file: '(app)/admin/league/taula', as: 'admin', shows: 'table-official-revoke-3' },
  { file: '(app)/taula/index', as: 'tableOfficial', shows: 'taula-match-7' },
  { file: '(app)/admin/league/index', as: 'admin', shows: 'league-team-row-1' },
  { file: '(app)/admin/league/[id]', as: 'admin', params: { id: 1 }, shows: 'league-squad-row-1' },
  { file: '(app)/admin/league/canvis-modalitat', as: 'admin', shows: 'mode-change-1-fits' },
  { file: '(app)/admin/league/grups', as: 'admin', shows: 'admin-group-1' },
  { file: '(app)/admin/league/places', as: 'admin', shows: 'league-places-1' },
  { file: '(app)/admin/league/classificacio', as: 'admin', shows: 'league-standings-pick' },

  // Public site
  { file: '(public)/index', shows: 'landing-title' },
  { file: '(public)/about', shows: 'Com treballem' },
  { file: '(public)/pricing', shows: 'Activitats de temporada' },
  { file: '(public)/activitats/index', shows: 'public-activity-1' },
  { file: '(public)/activitats/[id]', params: { id: 1 }, shows: 'public-group-1' },
  { file: '(public)/calendar', shows: /^public-session-/ },
  { file: '(public)/club/index', shows: /^pub-member-/ },
  { file: '(public)/continguts', shows: 'life-pany-resum' },
  { file: '(public)/pagines/index', shows: 'public-page-preus' },
  {
    file: '(public)/pagines/[slug]',
    params: { slug: 'politica-privacitat' },
    shows: 'Els teus drets',
  },
];
