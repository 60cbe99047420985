import { router } from 'expo-router';

import { routes } from '@/shell/routes';

import { useAbsenceSheet } from '../attendance/useAbsenceSheet';
import { useDeclareWillCome } from '../attendance/useDeclareWillCome';
import type { LiveActivity } from '../holidays/holidayCalendar';
import { rutaDeRecuperacio, sessionAllowsRecovery } from '../make-up/makeUpRules';
import { nomesDelClub, rutaPerApuntarSHi, type AgendaSession } from './agendaMerge';
import type { Agenda } from './useAgenda';

const SHEET_CLOSE_MS = 350;

export type AgendaActions = {
  /** A "Vindrà" is on its way, for whichever session. */
  busy: boolean;
  open: (session: AgendaSession) => void;
  willCome: (session: AgendaSession, playerId: number) => void;
  willNotCome: (session: AgendaSession, playerId: number) => void;
  requestMakeUp: (session: AgendaSession, playerId: number) => void;
  /** Missing while there is no child to sign up. */
  joinActivity?: (activity: LiveActivity) => void;
};

/** Closes a sheet and lets it leave the screen before the next sheet or route opens. */
function tancaSheetIDespres(close: () => void, then: () => void): void {
  close();
  setTimeout(then, SHEET_CLOSE_MS);
}

/**
 * What the cards do: at once from the list, and from the day sheet once it has closed. Those of a
 * period that is about to go do nothing, since the calendar already names the next.
 */
export function useAgendaActions({ viewer, isChosen }: Agenda, closeDaySheet: () => void) {
  const selectedChildId = viewer.selectedChild?.id;
  const declaration = useDeclareWillCome();
  const absence = useAbsenceSheet();

  function routeOf(session: AgendaSession): string {
    return selectedChildId && nomesDelClub(session)
      ? rutaPerApuntarSHi(selectedChildId)
      : routes.sessions.detail(session.id, {
          from: '/agenda',
          player_id: session.__origen.fills[0]?.id,
        });
  }

  function actionsThat(leaveFor: (step: () => void) => void): AgendaActions {
    const leave: typeof leaveFor = (step) => {
      if (isChosen()) leaveFor(step);
    };
    const go = (route: string) => leave(() => router.push(route));
    return {
      busy: declaration.isPending,
      open: (session) => go(routeOf(session)),
      willCome({ id }, playerId) {
        if (isChosen()) declaration.mutate({ sessionId: id, playerId });
      },
      willNotCome(session, playerId) {
        const allowsRecovery = sessionAllowsRecovery(session);
        leave(() => absence.open({ sessionId: session.id, playerId, allowsRecovery }));
      },
      requestMakeUp: ({ id, my_attendance }, playerId) =>
        go(rutaDeRecuperacio(playerId, id, my_attendance)),
      joinActivity: selectedChildId
        ? (activity) => go(rutaPerApuntarSHi(selectedChildId, activity.id))
        : undefined,
    };
  }

  return {
    fromList: actionsThat((step) => step()),
    fromSheet: actionsThat((step) => tancaSheetIDespres(closeDaySheet, step)),
    absenceSheet: absence.sheet,
  };
}
