import type { Session } from '@/api-client';

import type { Api, Call } from '../core/api';
import { forbidden } from '../core/errors';
import { sortBy } from '../core/lists';
import type { SessionRow } from '../data/sessions';
import { childrenOf, hasRole, isGuardianOf, visiblePlayer } from '../rules/access';
import { groupIdsCoachedBy } from '../rules/groups';
import { rosterOf } from '../rules/sessions';
import { attendanceView, sessionView } from '../views/sessions';

function askedPlayerId({ db, user, query }: Call): number | null {
  const playerId = query.optionalInt('player_id');
  return playerId === null ? null : visiblePlayer(db, user, playerId).id;
}

/** Without a child or a scope, each role gets its own sessions. */
function scopeOf(call: Call, playerId: number | null): (session: SessionRow) => boolean {
  const { db, user, query } = call;
  const attendedBy = (playerIds: number[]) => (session: SessionRow) =>
    rosterOf(db, session).some((id) => playerIds.includes(id));
  if (playerId !== null) return attendedBy([playerId]);

  const scope = query.optionalText('scope');
  if (scope === 'academy' || (scope === null && hasRole(user, 'admin'))) return () => true;
  if (scope === 'coach' || hasRole(user, 'coach')) {
    const groupIds = groupIdsCoachedBy(db, user);
    return (session) => groupIds.includes(session.schedule_id);
  }
  return attendedBy(childrenOf(db, user).map((child) => child.id));
}

/** Staff see the whole roster; a family, only its own children. */
function viewFor({ db, user }: Call, session: SessionRow, playerId: number | null): Session {
  const isStaff = hasRole(user, 'coach', 'admin');
  const shown = rosterOf(db, session).filter((id) =>
    playerId === null ? isStaff || isGuardianOf(db, user, id) : id === playerId,
  );
  const attendance = sortBy(
    shown.map((id) => attendanceView(db, session, id)),
    (row) => row.player?.full_name ?? '',
  );
  const my_attendance = playerId === null ? undefined : attendance[0];
  return { ...sessionView(db, session), attendance, my_attendance };
}

export function sessionRoutes(api: Api) {
  api.get('/sessions', (call) => {
    const [from, to] = [call.query.date('from'), call.query.date('to')];
    const playerId = askedPlayerId(call);
    const sessions = call.db.sessions
      .where(({ session_date }) => session_date >= from && session_date <= to)
      .filter(scopeOf(call, playerId));
    const inTimeOrder = sortBy(sessions, (session) => session.session_date + session.start_time);
    return { data: inTimeOrder.map((session) => viewFor(call, session, playerId)) };
  });

  api.get('/sessions/:id', (call) => {
    if (!hasRole(call.user, 'guardian', 'coach', 'admin')) throw forbidden();
    return { data: viewFor(call, call.db.sessions.get(call.id()), askedPlayerId(call)) };
  });
}
