/*
 * Serves attendance for one session: the reasons still open for an absence, the intent declared
 * for a child, and the marks set by a coach or admin. Both writing routes pass each player through
 * requireExpected before recordAttendance stores anything for that player, so only players on the
 * roster of a scheduled session get a record. The intent route answers with the attendance view,
 * while the marking route returns nothing.
 */
import type { Api } from '../core/api';
import { forbidden, Refusal } from '../core/errors';
import { inOrder } from '../core/lists';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { hasRole, ownChild } from '../rules/access';
import { eligibleJustifications, recordAttendance } from '../rules/attendance';
import { groupIdsCoachedBy } from '../rules/groups';
import { activityOf, hoursUntilStart, rosterOf } from '../rules/sessions';
import { attendanceView } from '../views/sessions';

function requireExpected(db: Db, session: SessionRow, playerId: number): void {
  if (session.status !== 'scheduled') throw new Refusal(409, 'Aquesta sessió no es fa.');
  if (!rosterOf(db, session).includes(playerId)) {
    throw new Refusal(422, 'El jugador no està inscrit en aquesta sessió.');
  }
}

export function attendanceRoutes(api: Api) {
  api.get('/sessions/:id/attendance/justification-types', ({ db, id }) => ({
    data: inOrder(eligibleJustifications(db, db.sessions.get(id()))),
  }));

  api.post('/sessions/:id/attendance/declare-intent', ({ db, user, id, body }) => {
    const session = db.sessions.get(id());
    const child = ownChild(db, user, body.int('player_id'));
    requireExpected(db, session, child.id);

    const willAttend = body.flag('will_attend');
    // A reason sent along with will_attend true is dropped unread. Null skips the eligibility
    // check below, so an absence without a reason is accepted too.
    const reasonId = willAttend ? null : body.optionalInt('justification_type_id');
    if (reasonId !== null && !eligibleJustifications(db, session).some((t) => t.id === reasonId)) {
      throw new Refusal(422, "Ja no s'és a temps d'al·legar aquest motiu.");
    }

    const activity = activityOf(db, session);
    // The reason's own notice period wins; without a reason the activity's applies. With 24 hours
    // required, declaring 30 hours ahead is on time and 10 hours ahead is late, while exactly 24
    // still counts.
    const { min_notice_hours } = db.justificationTypes.find(reasonId) ?? activity;
    recordAttendance(db, session.id, child.id, {
      intent_to_attend: willAttend,
      justification_type_id: reasonId,
      notice_was_on_time: willAttend ? null : hoursUntilStart(db, session) >= min_notice_hours,
    });
    return { data: attendanceView(db, session, child.id) };
  });

  api.as('coach', 'admin').post('/sessions/:id/attendance', ({ db, user, id, body }) => {
    const session = db.sessions.get(id());
    // An admin may mark any session; a coach needs the session's schedule among the groups they
    // coach.
    if (!hasRole(user, 'admin') && !groupIdsCoachedBy(db, user).includes(session.schedule_id)) {
      throw forbidden();
    }

    const statuses = db.attendanceStatuses.all().map((status) => status.name);
    for (const entry of body.records('entries')) {
      const playerId = entry.int('player_id');
      requireExpected(db, session, playerId);
      recordAttendance(db, session.id, playerId, {
        status: entry.oneOf('status_name', statuses),
        marked_at: db.clock.timestamp(),
      });
    }
  });
}
