/*
 * Lists sessions, shows a single one and lets an administrator change one or several of a group.
 * Reading takes two separate decisions: `scopeOf` picks which sessions the caller gets, and
 * `viewFor` picks which children of the roster appear in each. An optional `player_id`, checked
 * once by `askedPlayerId`, narrows both to that child.
 */
import type { Session } from '@/api-client';

import type { Api, Call } from '../core/api';
import { forbidden, Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import { sortBy } from '../core/lists';
import type { SessionRow } from '../data/sessions';
import { childrenOf, hasRole, isGuardianOf, visiblePlayer } from '../rules/access';
import { groupIdsCoachedBy } from '../rules/groups';
import { inTimeOrder, rosterOf } from '../rules/sessions';
import { attendanceView, sessionView } from '../views/sessions';

/**
 * Null means that no child was asked for. A child the user may not see raises a 403 instead of
 * being ignored.
 */
function askedPlayerId({ db, user, query }: Call): number | null {
  const playerId = query.optionalInt('player_id');
  return playerId === null ? null : visiblePlayer(db, user, playerId).id;
}

/** Without a child or a scope, each role gets its own sessions. */
function scopeOf(call: Call, playerId: number | null): (session: SessionRow) => boolean {
  const { db, user, query } = call;
  const attendedBy = (playerIds: number[]) => (session: SessionRow) =>
    rosterOf(db, session).some((id) => playerIds.includes(id));
  // A child asked for takes precedence over both `scope` and the role.
  if (playerId !== null) return attendedBy([playerId]);

  const scope = query.optionalText('scope');
  if (scope === 'academy' || (scope === null && hasRole(user, 'admin'))) return () => true;
  // An administrator reaches this by asking for `coach`. A coach who is also a parent gets their
  // groups here, not their children's sessions; those need a `player_id`.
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
  // With a child asked for, the list holds at most that child's row, so the first is theirs; it is
  // undefined when the child is not on the roster.
  const my_attendance = playerId === null ? undefined : attendance[0];
  return { ...sessionView(db, session), attendance, my_attendance };
}

function changesOf(fields: Fields): Partial<SessionRow> {
  const changes = fields.pick<SessionRow>(['status', 'cancellation_reason']);
  for (const name of ['start_time', 'end_time'] as const) {
    const time = fields.optionalText(name);
    // A time that was not sent is left out of the changes, so the stored one stays.
    if (time === null) continue;
    // Takes 24-hour times with two-digit hours: `18:30` passes and is stored as `18:30:00`, while
    // `9:05` and `24:00` are refused.
    if (!/^([01]\d|2[0-3]):[0-5]\d$/.test(time)) throw new Refusal(422, "L'hora no és vàlida.");
    changes[name] = `${time}:00`;
  }
  return changes;
}

export function sessionRoutes(api: Api) {
  api.get('/sessions', (call) => {
    const [from, to] = [call.query.date('from'), call.query.date('to')];
    const playerId = askedPlayerId(call);
    const sessions = call.db.sessions
      .where(({ session_date }) => session_date >= from && session_date <= to)
      .filter(scopeOf(call, playerId));
    return { data: inTimeOrder(sessions).map((session) => viewFor(call, session, playerId)) };
  });

  api.get('/sessions/:id', (call) => {
    if (!hasRole(call.user, 'guardian', 'coach', 'admin')) throw forbidden();
    return { data: viewFor(call, call.db.sessions.get(call.id()), askedPlayerId(call)) };
  });

  api.as('admin').patch('/sessions/:id', ({ db, id, body }) => {
    const session = db.sessions.get(id());
    // The changes are read in full before the loop, so an invalid time is refused before any
    // session has been touched.
    const changes = changesOf(body.record('changes'));
    // The reach applies within the session's own group. `this_and_future` compares dates, so it
    // includes the session itself and any other on the same day, and leaves earlier ones alone.
    const reaches = {
      only_this: (other: SessionRow) => other.id === session.id,
      this_and_future: (other: SessionRow) => other.session_date >= session.session_date,
      all: () => true,
    }[body.oneOf('scope', ['only_this', 'this_and_future', 'all'])];

    for (const other of db.sessions.where({ schedule_id: session.schedule_id }).filter(reaches)) {
      db.sessions.update(other.id, changes);
    }
  });
}
