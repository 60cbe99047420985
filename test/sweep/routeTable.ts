import type { DemoAccount } from '../../demo-server/accounts';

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

  // Family sessions

  // Activities administration

  // Media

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
