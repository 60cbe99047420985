import { useMemo, useRef, useState } from 'react';

import { useScreenChild } from '@/shell/family/screenChild';
import { useIsAdmin, useIsCoach, useIsGuardian } from '@/shell/roles';
import { useToday } from '@/shell/useWhenSeen';
import { usePlayerStore } from '@/store/player.store';

import { useDiesFestius } from '../holidays/useDiesFestius';
import { useRecoveryRequests } from '../make-up/useRecoveryRequests';
import type { AgendaFilter, AgendaSession } from './agendaMerge';
import {
  agendaDays,
  endOfWindow,
  periodRows,
  startOfWindow,
  type AgendaView,
} from './agendaPeriod';
import { sessionOffer, type AgendaViewer } from './agendaViewer';
import { useAgendaAnchor } from './useAgendaAnchor';
import { useAgendaSessions } from './useAgendaSessions';

function useAgendaViewer(): AgendaViewer {
  const isGuardian = useIsGuardian();
  const isAdmin = useIsAdmin();
  const isCoach = useIsCoach();
  const children = usePlayerStore((state) => state.players);
  const selectedChild = useScreenChild();

  const isFamily = isGuardian && !isAdmin && children.length > 0;
  const alsoCoaches = isFamily && isCoach;
  return useMemo(
    () => ({ isFamily, alsoCoaches, children, selectedChild }),
    [isFamily, alsoCoaches, children, selectedChild],
  );
}

export type Agenda = ReturnType<typeof useAgenda>;

/** The period and the filter on show, and everything that falls in them. */
export function useAgenda() {
  const viewer = useAgendaViewer();
  const today = useToday();
  const [view, setView] = useState<AgendaView>('month');
  const [anchor, setAnchor] = useAgendaAnchor();
  const chosen = useRef({ view, anchor });
  const [chosenFilter, setFilter] = useState<AgendaFilter | null>(null);
  const filter = chosenFilter ?? (viewer.alsoCoaches ? 'meu' : 'fill');

  const range = { from: startOfWindow(anchor, view), to: endOfWindow(anchor, view) };
  const { sessions, ...loading } = useAgendaSessions(viewer, filter, range);
  const holidays = useDiesFestius(range.from, range.to);
  const requests = useRecoveryRequests(viewer.isFamily);

  const days = useMemo(() => agendaDays(sessions, holidays.diesFestius), [sessions, holidays]);
  const rows = useMemo(() => periodRows(days, anchor, view), [days, anchor, view]);

  const methods = useMemo(
    () => ({
      setView(newView: AgendaView) {
        chosen.current.view = newView;
        setView(newView);
      },
      setAnchor(date: Date) {
        // From the month or the week that is about to give way to the other.
        if (chosen.current.view !== view) return;
        chosen.current.anchor = date;
        setAnchor(date);
      },
      /** Not for a moment after a tap on another period, while the days and the cards are still those of the last. */
      isChosen: () => chosen.current.view === view && chosen.current.anchor === anchor,
      sessionsOn: (date: string) => days.sessionsByDay.get(date) ?? [],
      offerFor: (session: AgendaSession) => sessionOffer(session, viewer, requests, today),
    }),
    [view, anchor, setAnchor, days, viewer, requests, today],
  );

  return {
    viewer,
    view,
    anchor,
    filter,
    setFilter,
    ...range,
    ...loading,
    holidays,
    days,
    rows,
    ...methods,
  };
}
