export { DeclareButtons } from './attendance/DeclareButtons';
export { declaredIntent } from './attendance/declaredIntent';
export { IntentBanner } from './attendance/IntentBanner';
export { useAbsenceSheet } from './attendance/useAbsenceSheet';
export { useDeclareWillCome } from './attendance/useDeclareWillCome';
export {
  esperaLAdmin,
  esperaLaFamilia,
  invalidaRecuperacions,
  MAX_OPCIONS_RECUPERACIO,
  rutaDeRecuperacio,
  sessionAllowsRecovery,
} from './make-up/makeUpRules';
export { HolidayBadge } from './holidays/HolidayBadge';
export { HolidayDayCard } from './holidays/HolidayDayCard';
export { isHolidaySession, nomDelFestiu, teAlgunaSessioFestiva } from './holidays/holidayRows';
export { useDiesFestius } from './holidays/useDiesFestius';
