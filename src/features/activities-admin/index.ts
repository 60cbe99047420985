export { HoursFields, SeasonAndLocationFields, WeeklyFields } from './group-form/calendarFields';
export { CreationForm } from './group-form/CreationForm';
export { DateListEditor } from './group-form/DateListEditor';
export {
  defaultSeason,
  specificDatesCalendar,
  UNSCHEDULED,
  withSeasonDefaults,
  type Scheduling,
} from './group-form/groupCalendar';
export { KindChoice, type KindOption } from './group-form/KindChoice';
