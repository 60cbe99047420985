/*
 * Lets an admin add or take a player's coins by hand and correct the notes on a movement. The
 * amount, author and origin of a recorded movement can't be edited here.
 */
import type { Api } from '../core/api';
import { Refusal } from '../core/errors';
import { moveCoins } from '../rules/coins';

export function adminPlayerCoinRoutes(api: Api) {
  api.post('/admin/coins/players/:id/movements', ({ db, user, id, body }) => {
    const amount = body.int('amount');
    // Zero alone is refused; a negative amount passes on to moveCoins.
    if (amount === 0) throw new Refusal(422, "L'import no pot ser zero.");
    // The id goes through the players table, so the movement belongs to a player that was looked
    // up, not to a bare number from the path.
    const owner = { subject: 'player', owner_id: db.players.get(id()).id } as const;
    return {
      data: moveCoins(db, owner, {
        amount,
        origin: 'manual',
        reason_id: body.optionalInt('reason_id'),
        author_id: user.id,
        observations: body.optionalText('observations'),
      }),
    };
  });

  api.patch('/admin/coins/movements/:id/observations', ({ db, id, body }) => {
    db.coinMovements.update(id(), { observations: body.optionalText('observations') });
  });
}
