export { DateListEditor } from './group-form/DateListEditor';
export {
  defaultSeason,
  deriveSpecificDatesRange,
  NO_DATES,
  RECURRENCE_TYPE_ID,
  type DateList,
} from './group-form/groupCalendar';
export {
  FieldPair,
  LimitInput,
  LocationField,
  SeasonField,
  TimeInput,
  WeekdayField,
} from './group-form/groupFields';
export { isLimitText, limitOf } from './group-form/groupLimits';
export { KindCard } from './group-form/KindCard';
