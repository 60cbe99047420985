export { HoursFields, WeeklyFields } from './group-form/calendarFields';
export { CreationScreen } from './group-form/CreationScreen';
export { DateListEditor } from './group-form/DateListEditor';
export {
  defaultSeason,
  specificDatesCalendar,
  UNSCHEDULED,
  withSeasonDefaults,
  type Scheduling,
} from './group-form/groupCalendar';
export { LocationField, SeasonField } from './group-form/groupFields';
export { KindChoice, type KindOption } from './group-form/KindChoice';
