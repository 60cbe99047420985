/*
 * Lists the groups open to a child and moves children in, out and between them. Reading the list
 * goes through visiblePlayer, while changes go through ownChild. Each change runs its checks
 * before the first write, because a refusal is thrown and must leave the enrollment as it was. The
 * preview route and the deletion share unenrollCheck, so both follow the same rule.
 */
import type { Api } from '../core/api';
import { Refusal } from '../core/errors';
import { ownChild, visiblePlayer } from '../rules/access';
import { requireParticipation } from '../rules/consent';
import {
  ACADEMY_CONTACT,
  eligibleGroups,
  joinGroup,
  leaveGroup,
  requireCover,
  requireFreePlace,
  unenrollCheck,
} from '../rules/enrollments';
import { eligibleGroupView } from '../views/eligibleGroups';

const GROUP_CHANGES_PER_SEASON = 2;

export function enrollmentRoutes(api: Api) {
  api.get('/schedules/eligible', ({ db, user, query }) => {
    const child = visiblePlayer(db, user, query.int('player_id'));
    return {
      data: eligibleGroups(db, child).map((group) => eligibleGroupView(db, group, child)),
      meta: ACADEMY_CONTACT,
    };
  });

  api.post('/schedules/:id/enroll', ({ db, user, id, body }) => {
    const child = ownChild(db, user, body.int('player_id'));
    const group = db.schedules.get(id());
    requireParticipation(db, child.id);
    requireFreePlace(db, group, child);
    requireCover(db, child.id, group);
    return { data: joinGroup(db, group.id, child.id) };
  });

  api.get('/schedules/:id/enrollments/:playerId/unenroll-check', ({ db, user, id }) => ({
    data: unenrollCheck(db, ownChild(db, user, id('playerId')).id, db.schedules.get(id())),
  }));

  api.delete('/schedules/:id/enrollments/:playerId', ({ db, user, id }) => {
    const child = ownChild(db, user, id('playerId'));
    const { allowed, message } = unenrollCheck(db, child.id, db.schedules.get(id()));
    if (!allowed) throw new Refusal(409, message ?? '');
    leaveGroup(db, id(), child.id);
  });

  api.post('/enrollments/:id/transfer', ({ db, user, id, body }) => {
    const { player_id, schedule_id } = db.enrollments.get(id());
    const destination = db.schedules.get(body.int('destination_schedule_id'));
    // Evaluating ownChild as an argument also stops a transfer of somebody else's child before
    // anything is written.
    requireFreePlace(db, destination, ownChild(db, user, player_id));
    // Two rows for the child refuse a third transfer.
    if (db.groupChanges.where({ player_id }).length >= GROUP_CHANGES_PER_SEASON) {
      throw new Refusal(409, "Ja ha fet tots els canvis de grup d'aquesta temporada.");
    }
    db.groupChanges.insert({ player_id });
    // The old place is given up before the new one is taken. Both ids were read at the start, so
    // they do not depend on the enrollment after this call.
    leaveGroup(db, schedule_id, player_id);
    return { data: joinGroup(db, destination.id, player_id) };
  });
}
