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

  // People administration

  // Operations administration
  { file: '(app)/admin/index', as: 'admin', shows: 'admin-card-Avui' },

  // Club

  // League

  // Public site
  { file: '(public)/index', shows: 'landing-title' },
];
