import type { DemoAccount } from '../../demo-server/accounts';
import { GROUP, PLAYER, RECOVERY_REQUEST, SESSION, SUBSCRIPTION } from '../../demo-server/ids';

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

  // Coaching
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

  // Operations administration
  { file: '(app)/admin/index', as: 'admin', shows: 'admin-card-Avui' },

  // Club

  // League

  // Public site
  { file: '(public)/index', shows: 'landing-title' },
];
