import { useMemo, useState } from 'react';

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
  return { isFamily, alsoCoaches: isFamily && isCoach, children, selectedChild };
}

export type Agenda = ReturnType<typeof useAgenda>;

/** The period and the filter on show, and everything that falls in them. */
export function useAgenda() {
  const viewer = useAgendaViewer();
  const today = useToday();
  const [view, setView] = useState<AgendaView>('month');
  const [anchor, setAnchor] = useAgendaAnchor();
  const [chosenFilter, setFilter] = useState<AgendaFilter | null>(null);
  const filter = chosenFilter ?? (viewer.alsoCoaches ? 'meu' : 'fill');

  const range = { from: startOfWindow(anchor, view), to: endOfWindow(anchor, view) };
  const { sessions, ...loading } = useAgendaSessions(viewer, filter, range);
  const holidays = useDiesFestius(range.from, range.to);
  const requests = useRecoveryRequests(viewer.isFamily);

  const days = useMemo(() => agendaDays(sessions, holidays.diesFestius), [sessions, holidays]);
  const rows = useMemo(() => periodRows(days, anchor, view), [days, anchor, view]);

  return {
    viewer,
    view,
    setView,
    anchor,
    setAnchor,
    filter,
    setFilter,
    range,
    ...loading,
    holidays,
    days,
    rows,
    sessionsOn: (date: string) => days.sessionsByDay.get(date) ?? [],
    offerFor: (session: AgendaSession) => sessionOffer(session, viewer, requests, today),
  };
}
