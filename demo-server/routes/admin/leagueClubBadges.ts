/*
 * Stores, serves and unlinks club badges. The path ties the two tables together: the club holds it
 * as badgePath, and the file is looked up by it.
 */
import type { Api } from '../../core/api';
import { orNotFound, Refusal } from '../../core/errors';
import { fileResponse } from '../../core/files';

const MAX_BYTES = 5 * 1_048_576;

export function adminLeagueClubBadgeRoutes(api: Api) {
  api.files('/clubs/:folder/:name', ({ db, param }) => {
    const badge = orNotFound(
      db.clubBadges.first({ path: `/clubs/${param('folder')}/${param('name')}` }),
    );
    return fileResponse(badge.file);
  });

  api.post('/admin/clubs/:id/badge', ({ db, id, body }) => {
    const club = db.clubs.get(id());
    const file = body.file('badge');
    if (file.read().length > MAX_BYTES) throw new Refusal(413, "L'escut és massa gran.");
    // The path depends only on the club id, so a new upload replaces the old one. Removing the old
    // row first keeps one file per path, which the lookup with `first` relies on.
    const path = `/clubs/pujats/club-${club.id}`;
    db.clubBadges.removeWhere({ path });
    db.clubBadges.insert({ path, file });
    return db.clubs.update(club.id, { badgePath: path });
  });

  api.delete('/admin/clubs/:id/badge', ({ db, id }) => {
    db.clubs.update(id(), { badgePath: null });
  });
}
