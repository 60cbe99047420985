import type { Session } from '@/api-client';
import { routes } from '@/shell/routes';

type Child = { id: number; nom: string };
type Sessions = readonly Session[] | null;

/** The lists in which a session came. */
type Origin = {
  comAPare: boolean;
  comAEntrenador: boolean;
  deLAcademia: boolean;
  fills: Child[];
};

export type AgendaSession = Session & { __origen: Origin };

export type AgendaFilter = 'meu' | 'fill' | 'fills' | 'entreno' | 'academia';

type AgendaSources = {
  perFill?: readonly (Child & { sessions?: Sessions })[];
  dEntrenador?: Sessions;
  deLAcademia?: Sessions;
  delRolPropi?: Sessions;
};

/** One list without duplicates. The children are read first, so their attendance is the one kept. */
export function mesclaAgenda(sources: AgendaSources): AgendaSession[] {
  const merged = new Map<string, AgendaSession>();

  function add(sessions: Sessions | undefined, mark?: (origin: Origin) => unknown) {
    for (const session of sessions ?? []) {
      if (session.id == null) continue;
      const kept = merged.get(String(session.id)) ?? {
        ...session,
        __origen: { comAPare: false, comAEntrenador: false, deLAcademia: false, fills: [] },
      };
      merged.set(String(session.id), kept);
      mark?.(kept.__origen);
    }
  }

  for (const { id, nom, sessions } of sources.perFill ?? []) {
    add(sessions, (origin) => {
      origin.comAPare = true;
      if (!origin.fills.some((child) => child.id === id)) origin.fills.push({ id, nom });
    });
  }
  add(sources.dEntrenador, (origin) => (origin.comAEntrenador = true));
  add(sources.deLAcademia, (origin) => (origin.deLAcademia = true));
  add(sources.delRolPropi);
  return [...merged.values()];
}

export function filtraAgenda(
  sessions: readonly AgendaSession[],
  filter: AgendaFilter,
  selectedChildId: number | null,
): AgendaSession[] {
  return sessions.filter(({ __origen: { comAPare, comAEntrenador, fills } }) => {
    if (filter === 'academia') return true;
    if (filter === 'meu') return comAPare || comAEntrenador;
    if (filter === 'entreno') return comAEntrenador;
    if (filter === 'fills' || selectedChildId === null) return comAPare;
    return fills.some((child) => child.id === selectedChildId);
  });
}

/** The user coaches it, and none of their children attends. */
export function nomesComAEntrenador({ __origen: origin }: AgendaSession): boolean {
  return origin.comAEntrenador && !origin.comAPare;
}

/** The academy offers it, and the user has no part in it. */
export function nomesDelClub({ __origen: origin }: AgendaSession): boolean {
  return origin.deLAcademia && !origin.comAPare && !origin.comAEntrenador;
}

/** The activities that a child can still join, with the given one first. */
export function rutaPerApuntarSHi(playerId: number, activityId?: number | null): string {
  return routes.players.activity(playerId, { tab: 'available', activity_id: activityId });
}
