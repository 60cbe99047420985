export { HoursFields, WeeklyFields } from './group-form/calendarFields';
export { DateListEditor } from './group-form/DateListEditor';
export {
  defaultSeason,
  deriveSpecificDatesRange,
  NO_DATES,
  RECURRENCE_TYPE_ID,
  type DateList,
} from './group-form/groupCalendar';
export { LocationField, SeasonField } from './group-form/groupFields';
export { KindCard } from './group-form/KindCard';
