export { Dia } from './make-up-offers/Dia';
export { useChosenDays } from './make-up-offers/useChosenDays';
export { DayHeader } from './session-lists/DayHeader';
export { TimetableRow } from './session-lists/TimetableRow';
export { sessionsByDay } from './session-lists/sessionDays';
