import type { Player, RecoveryRequest } from '@/api-client';
import { t } from '@/i18n';
import { esMarcada } from '@/lib/attendanceMarks';

import { canRequestRecovery, requestedSessionIds } from '../make-up/makeUpRules';
import {
  nomesComAEntrenador,
  nomesDelClub,
  type AgendaFilter,
  type AgendaSession,
} from './agendaMerge';

type Child = Pick<Player, 'id' | 'first_name'>;

/** Who is looking at the agenda. Whoever is not a family gets the list of their own role. */
export type AgendaViewer = {
  isFamily: boolean;
  /** A family that also coaches. */
  alsoCoaches: boolean;
  children: readonly Child[];
  selectedChild: Child | null;
};

export function filterOptions({ alsoCoaches, children, selectedChild }: AgendaViewer) {
  const options: { value: AgendaFilter; label: string; shown: boolean }[] = [
    { value: 'meu', label: t('agenda.filterMine'), shown: alsoCoaches },
    { value: 'fill', label: selectedChild?.first_name ?? '', shown: selectedChild !== null },
    { value: 'fills', label: t('agenda.filterChildren'), shown: children.length > 1 },
    { value: 'entreno', label: t('agenda.filterCoach'), shown: alsoCoaches },
    { value: 'academia', label: t('agenda.filterAcademy'), shown: true },
  ];
  return options.filter(({ shown }) => shown);
}

export type SessionOffer = ReturnType<typeof sessionOffer>;

/** Which child a session's card speaks for, and what the family may do for that child. */
export function sessionOffer(
  session: AgendaSession,
  { isFamily, children, selectedChild }: AgendaViewer,
  requests: readonly RecoveryRequest[] | undefined,
  today: string,
) {
  const [attendee] = session.__origen.fills;
  const childId = attendee?.id ?? (isFamily ? selectedChild?.id : null) ?? null;
  const hasChild = childId !== null;
  const isChildsSession = hasChild && !nomesComAEntrenador(session) && !nomesDelClub(session);
  const isStillOpen =
    session.session_date >= today &&
    session.status !== 'cancelled' &&
    !esMarcada(session.my_attendance);

  return {
    childId,
    childName: children.length > 1 ? attendee?.nom : undefined,
    canDeclare: isChildsSession && isStillOpen,
    canRequestMakeUp:
      hasChild &&
      canRequestRecovery(session.my_attendance, session.id, requestedSessionIds(requests, childId)),
  };
}
