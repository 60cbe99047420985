/*
 * Gathers the Catalan texts, one JSON file per group, into a single object. `i18n/index.ts`
 * registers it as the `ca` resource, which is also the fallback when the Spanish texts lack a key.
 * `holdsText` looks for a key in this resource only, so a text missing here is not found even if
 * `es.json` has it, and the caller gets its fallback. `keys.ts` derives `TextKey` and `TextGroup`
 * from the type of this object, so adding, renaming or removing a text changes which keys compile
 * across the app.
 */
import account from './account.json';
import admin from './admin.json';
import adminCatalog from './adminCatalog.json';
import adminExport from './adminExport.json';
import adminHolidays from './adminHolidays.json';
import adminImport from './adminImport.json';
import adminMatricula from './adminMatricula.json';
import adminParams from './adminParams.json';
import adminPayments from './adminPayments.json';
import adminSchools from './adminSchools.json';
import agenda from './agenda.json';
import auth from './auth.json';
import biblioteca from './biblioteca.json';
import changeGroup from './changeGroup.json';
import changePlan from './changePlan.json';
import checkoutReturn from './checkoutReturn.json';
import club from './club.json';
import clubAdminNew from './clubAdminNew.json';
import coach from './coach.json';
import coins from './coins.json';
import common from './common.json';
import confirmDades from './confirmDades.json';
import consent from './consent.json';
import consentGate from './consentGate.json';
import days from './days.json';
import dominantFoot from './dominantFoot.json';
import enroll from './enroll.json';
import eventType from './eventType.json';
import gender from './gender.json';
import health from './health.json';
import home from './home.json';
import landing from './landing.json';
import league from './league.json';
import leagueGroup from './leagueGroup.json';
import leaguePlaces from './leaguePlaces.json';
import legal from './legal.json';
import me from './me.json';
import media from './media.json';
import modeChange from './modeChange.json';
import myPayments from './myPayments.json';
import nav from './nav.json';
import network from './network.json';
import nivell from './nivell.json';
import notFoundScreen from './notFoundScreen.json';
import observationCategory from './observationCategory.json';
import onboarding from './onboarding.json';
import payment from './payment.json';
import paymentMethod from './paymentMethod.json';
import places from './places.json';
import player from './player.json';
import playerComments from './playerComments.json';
import playerCustomFields from './playerCustomFields.json';
import playerEdit from './playerEdit.json';
import playerGuardians from './playerGuardians.json';
import players from './players.json';
import playerSessions from './playerSessions.json';
import profile from './profile.json';
import publicSite from './public.json';
import publicar from './publicar.json';
import publicCatalog from './publicCatalog.json';
import publicLeaguePlaces from './publicLeaguePlaces.json';
import recovery from './recovery.json';
import recoveryStatus from './recoveryStatus.json';
import register from './register.json';
import relationship from './relationship.json';
import roles from './roles.json';
import sessions from './sessions.json';
import stats from './stats.json';
import status from './status.json';
import subscriptions from './subscriptions.json';
import timeline from './timeline.json';
import upload from './upload.json';
import visorFitxer from './visorFitxer.json';

/**
 * Each property name is the first part of a key: `t('common.forcedDate')` reads `forcedDate` from
 * `common.json`. Renaming a property therefore breaks the keys that start with it. A new JSON file
 * needs both an import and an entry here. `public` is a reserved word in a module and cannot name
 * an import, so that file comes in as `publicSite`, while its keys still begin with `public.`. The
 * object has no type annotation on purpose of inference: a wide one such as a string record would
 * make `typeof ca` lose the names that `TextKey` is built from.
 */
export const ca = {
  account,
  admin,
  adminCatalog,
  adminExport,
  adminHolidays,
  adminImport,
  adminMatricula,
  adminParams,
  adminPayments,
  adminSchools,
  agenda,
  auth,
  biblioteca,
  changeGroup,
  changePlan,
  checkoutReturn,
  club,
  clubAdminNew,
  coach,
  coins,
  common,
  confirmDades,
  consent,
  consentGate,
  days,
  dominantFoot,
  enroll,
  eventType,
  gender,
  health,
  home,
  landing,
  league,
  leagueGroup,
  leaguePlaces,
  legal,
  me,
  media,
  modeChange,
  myPayments,
  nav,
  network,
  nivell,
  notFoundScreen,
  observationCategory,
  onboarding,
  payment,
  paymentMethod,
  places,
  player,
  playerComments,
  playerCustomFields,
  playerEdit,
  playerGuardians,
  playerSessions,
  players,
  profile,
  public: publicSite,
  publicCatalog,
  publicLeaguePlaces,
  publicar,
  recovery,
  recoveryStatus,
  register,
  relationship,
  roles,
  sessions,
  stats,
  status,
  subscriptions,
  timeline,
  upload,
  visorFitxer,
};
