/*
 * Shows a wallet through one shared view, either the user's own or that of a player they may see;
 * the `subject` keeps user and player ids apart.
 */
import type { Api } from '../core/api';
import { visiblePlayer } from '../rules/access';
import { walletView } from '../views/coins';
import { fullName } from '../views/names';

export function walletRoutes(api: Api) {
  api.get('/me/wallet', ({ db, user, query }) =>
    walletView(db, { subject: 'user', owner_id: user.id }, fullName(user), query),
  );

  api.get('/players/:id/wallet', ({ db, user, id, query }) => {
    const player = visiblePlayer(db, user, id());
    return walletView(db, { subject: 'player', owner_id: player.id }, fullName(player), query);
  });
}
