/*
 * Runs the admin side of the transfer market: windows, the transfers proposed in them, and the
 * marks that make a person active for a team. Transfers and marks both hang from a window by
 * market_window_id. A transfer is stored as 'proposed' and then approved or rejected, each time
 * after checkUndecided. Transfers and marks can concern a player or a member of staff, and the
 * readers fill one of the two ids and set the other to null.
 */
import type { BelowMinimumTeam, MarketActive, MarketWindow } from '@/api-client';

import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import { resourceWrites } from '../../core/resource';
import type { MarketWindowRow, Move } from '../../data/leagueMarket';
import { currentStaffOf, liveSquadOf } from '../../rules/league';
import {
  checkMove,
  checkUndecided,
  completeTransfer,
  readKindAndDuration,
} from '../../rules/leagueMarket';
import { previewView, transferView } from '../../views/leagueMarket';
import { leagueTeamView } from '../../views/leagueTeams';
import { fullName } from '../../views/names';

/**
 * Serves both creating and editing. On an edit the season and the open flag come from the stored
 * row, so neither can be changed this way; a new window starts closed and is opened by its own
 * route.
 */
function readWindow({ db, body }: Call, stored?: MarketWindowRow) {
  return {
    season_id: stored?.season_id ?? db.seasons.get(body.int('season_id')).id,
    is_open: stored?.is_open ?? false,
    name: body.text('name'),
    window_number: body.int('window_number'),
    is_main: body.flag('is_main'),
    opens_at: body.optionalText('opens_at'),
    closes_at: body.optionalText('closes_at'),
  };
}

function windowRoutes(api: Api) {
  // Without a season filter each row's season is compared with itself, so all rows pass. The
  // highest season id comes first, then the window number upwards: season 3 window 1, season 3
  // window 2, season 2 window 1.
  api.get('/admin/league/market-windows', ({ db, query }): { data: MarketWindow[] } => ({
    data: db.marketWindows
      .where(({ season_id }) => (query.optionalInt('season_id') ?? season_id) === season_id)
      .sort((a, b) => b.season_id - a.season_id || a.window_number - b.window_number)
      .map((row) => ({ ...row, season_name: db.seasons.find(row.season_id)?.name })),
  }));

  // Registers two routes with one body; is_open becomes true for 'open' and false for 'close', so
  // repeating a call changes nothing more.
  for (const action of ['open', 'close']) {
    api.post(`/admin/league/market-windows/:id/${action}`, ({ db, id }) => ({
      data: db.marketWindows.update(id(), { is_open: action === 'open' }),
    }));
  }

  resourceWrites(api, '/admin/league/market-windows', 'marketWindows', {
    read: readWindow,
    // One transfer is enough to count as use, whatever its status, rejected ones included.
    inUse: (db, id) => db.marketTransfers.has({ market_window_id: id }),
    inUseMessage: '',
    // Marks do not keep a window from being removed. They go with it, so none is left pointing to
    // a window that is gone.
    onRemove: (db, id) => db.marketActives.removeWhere({ market_window_id: id }),
  });
}

/**
 * Preview and creation share this reader, so a move that fails checkMove is refused in both. A
 * coach id is asked for only when no player id is given, and the window and the receiving team are
 * looked up before their ids are used.
 */
function readMove({ db, body }: Call): Move & { market_window_id: number } {
  const player_id = body.optionalInt('player_id');
  const move = {
    market_window_id: db.marketWindows.get(body.int('market_window_id')).id,
    player_id,
    coach_user_id: player_id === null ? body.int('coach_user_id') : null,
    from_team_id: body.optionalInt('from_team_id'),
    to_team_id: db.leagueTeams.get(body.int('to_team_id')).id,
    ...readKindAndDuration(body),
  };
  checkMove(move);
  return move;
}

function transferRoutes(api: Api) {
  // The window is required and the status optional: with no status in the query, each row is
  // compared with its own and passes.
  api.get('/admin/league/transfers', ({ db, query }) => ({
    data: db.marketTransfers
      .where({ market_window_id: query.int('market_window_id') })
      .filter(({ status }) => (query.optionalText('status') ?? status) === status)
      .map((transfer) => transferView(db, transfer)),
  }));

  api.get('/admin/league/transfers/:id', ({ db, id }) => {
    const transfer = db.marketTransfers.get(id());
    return { data: { ...transferView(db, transfer), preview: previewView(db, transfer) } };
  });

  api.post('/admin/league/transfers/preview', (call) => ({
    data: previewView(call.db, readMove(call)),
  }));

  api.post('/admin/league/transfers', (call) => {
    const { db, user } = call;
    const move = readMove(call);
    // Only a new proposal needs an open window. Previewing does not ask for one, and the approve
    // and reject handlers carry no such test of their own, so closing a window does not by itself
    // strand its proposals.
    if (!db.marketWindows.get(move.market_window_id).is_open) {
      throw new Refusal(409, 'La finestra de mercat està tancada.');
    }
    const transfer = db.marketTransfers.insert({
      ...move,
      status: 'proposed',
      initiated_by: user.id,
      votes: {},
    });
    return { data: transferView(db, transfer) };
  });

  api.post('/admin/league/transfers/:id/approve', ({ db, id }) => {
    const transfer = db.marketTransfers.get(id());
    // This has to come before completeTransfer, so that a transfer already settled is not carried
    // out a second time.
    checkUndecided(transfer);
    completeTransfer(db, transfer);
    return { data: transferView(db, transfer) };
  });

  api.post('/admin/league/transfers/:id/reject', ({ db, id, body }) => {
    // The reason may be sent, but it is not kept: only the status changes.
    body.ignore('reason');
    checkUndecided(db.marketTransfers.get(id()));
    return { data: transferView(db, db.marketTransfers.update(id(), { status: 'rejected' })) };
  });
}

function activeRoutes(api: Api) {
  api.get('/admin/league/market-active', ({ db, query }): { data: MarketActive[] } => ({
    data: db.marketActives
      .where({ market_window_id: query.int('market_window_id') })
      .filter(({ team_id }) => (query.optionalInt('team_id') ?? team_id) === team_id)
      .map(({ id, team_id, player_id, staff_user_id }) => ({
        id,
        team_id,
        player_name: player_id === null ? null : fullName(db.players.get(player_id)),
        staff_name: staff_user_id === null ? null : fullName(db.users.get(staff_user_id)),
      })),
  }));

  api.post('/admin/league/market-active', ({ db, body }) => {
    const player_id = body.optionalInt('player_id');
    const mark = {
      market_window_id: db.marketWindows.get(body.int('market_window_id')).id,
      team_id: db.leagueTeams.get(body.int('team_id')).id,
      player_id,
      staff_user_id: player_id === null ? body.int('staff_user_id') : null,
    };
    // The whole mark is the key, so a repeat means the same window, team and person. The same
    // person can still be marked in another window.
    if (db.marketActives.has(mark)) throw new Refusal(409, 'Aquesta persona ja és activa.');
    return { data: db.marketActives.insert(mark) };
  });

  api.delete('/admin/league/market-active/:id', ({ db, id }) => {
    db.marketActives.remove(id());
  });

  // A team with a squad and a coach owes the market one of each.
  api.get('/admin/league/market-active/below-minimum', ({ db, query }) => {
    const { id, season_id } = db.marketWindows.get(query.int('market_window_id'));
    // flatMap filters and maps in one pass: an empty array drops the team, an array of one keeps
    // it.
    const data = db.leagueTeams.where({ season_id }).flatMap((team): BelowMinimumTeam[] => {
      const hasCoach = currentStaffOf(db, team.id).some((one) => one.league_role === 'entrenador');
      if (!hasCoach || liveSquadOf(db, team.id).length === 0) return [];

      const marks = db.marketActives.where({ market_window_id: id, team_id: team.id });
      // Each figure is 0 or 1, however many marks there are. Two marked players and no coach give
      // 0 and 1, so the team is listed; one of each adds up to 0 and it is dropped.
      const missing_players = marks.some((mark) => mark.player_id) ? 0 : 1;
      const missing_coaches = marks.some((mark) => mark.staff_user_id) ? 0 : 1;
      if (missing_players + missing_coaches === 0) return [];

      const { club_name, category_name } = leagueTeamView(db, team);
      const names = { team_name: team.name, club_name, category_name };
      return [{ team_id: team.id, ...names, missing_players, missing_coaches }];
    });
    return { data };
  });
}

export function adminLeagueMarketRoutes(api: Api) {
  windowRoutes(api);
  transferRoutes(api);
  activeRoutes(api);
}
