export { Dia } from './make-up-offers/Dia';
export { useChosenDays } from './make-up-offers/useChosenDays';
export { DayHeader } from './session-lists/DayHeader';
export { DaySessions } from './session-lists/DaySessions';
export { sessionsByDay, type SessionDay } from './session-lists/sessionDays';
