/*
 * Prices the move of a player or coach between teams, splits that price among wallets, and carries
 * the move out. quoteOf sets the cost, settlementOf turns it into shares, and completeTransfer
 * pays them before moving the person and marking the row completed. The two check functions are
 * not called by completeTransfer, so its caller has to run them first; a second completion would
 * pay again.
 */
import type { TransferQuote } from '@/api-client';

import { Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import type { WalletRow } from '../data/coins';
import type { MarketTransferRow, Move } from '../data/leagueMarket';
import type { Db } from '../db';
import { standingsView } from '../views/league';
import { moveCoins } from './coins';
import { assignPlayer, teamModeOf } from './league';

/** By the place of the team of origin, from the leader down. */
const BASE_VALUES = [120, 100, 80];
/**
 * Applies from fourth place down, and where the team of origin has no place or does not exist.
 */
const LOWEST_BASE_VALUE = 60;
const KIND_MODIFIERS = {
  transfer: 1,
  loan_full: 1,
  loan_half: 0.5,
  exchange: 0.5,
  freedom_card: 1,
};
const DURATION_FACTORS = { match: 0.25, matches: 0.5, league_phase: 0.75, full: 1 };
const GROUP_MODE_SURCHARGE = 20;
const FREEDOM_FACTOR = 1.5;
const FREEDOM_BONUS = 10;
const LEAGUE_SHARE = 0.2;

/**
 * A body without duration_type counts as full, whose factor of 1 leaves the price unchanged.
 */
export function readKindAndDuration(body: Fields) {
  return {
    transfer_kind: body.oneOf('transfer_kind', [
      'transfer',
      'loan_full',
      'loan_half',
      'exchange',
      'freedom_card',
    ]),
    duration_type: body.has('duration_type')
      ? body.oneOf('duration_type', ['match', 'matches', 'league_phase', 'full'])
      : 'full',
  } as const;
}

function positionOf(db: Db, teamId: number | null): number | null {
  const team = db.leagueTeams.find(teamId);
  if (!team) return null;
  const table = standingsView(db, { season_id: team.season_id, category_id: team.category_id });
  return table.find(({ team_id }) => team_id === teamId)?.position ?? null;
}

/** The price as things stand, unless the move has been paid already. */
export function quoteOf(db: Db, move: Move & { paid?: TransferQuote }): TransferQuote {
  // A stored quote wins, so later changes in the standings do not alter what a completed transfer
  // shows.
  if (move.paid) return move.paid;
  const { from_team_id, transfer_kind, duration_type } = move;
  const standing_position = positionOf(db, from_team_id);
  const team_mode = from_team_id === null ? null : teamModeOf(db, from_team_id);
  // Places start at 1, so the leader reads index 0. A null place reads index -1, finds nothing and
  // takes the lowest value.
  const base_value = BASE_VALUES[(standing_position ?? 0) - 1] ?? LOWEST_BASE_VALUE;
  const kind_modifier = KIND_MODIFIERS[transfer_kind];
  const duration_factor = DURATION_FACTORS[duration_type];
  const freedom_factor = transfer_kind === 'freedom_card' ? FREEDOM_FACTOR : null;
  const mode_surcharge = team_mode && team_mode !== 'jugador' ? GROUP_MODE_SURCHARGE : 0;

  // Without a freedom factor, the empty list is flattened away, and neither the product nor the
  // formula shows it.
  const factors = [base_value, kind_modifier, duration_factor, freedom_factor ?? []].flat();
  // A loan_half for matches from the second-placed team costs 100 × 0.5 × 0.5 = 25, plus 20 if
  // that team plays in a group mode: 45. The surcharge is not scaled by the factors.
  const final_cost = Math.round(factors.reduce((a, b) => a * b)) + mode_surcharge;
  return {
    final_cost,
    base_value,
    standing_position,
    transfer_kind,
    kind_modifier,
    duration_type,
    duration_factor,
    mode_surcharge,
    team_mode,
    freedom_factor,
    formula: `${factors.join(' × ')} + ${mode_surcharge} = ${final_cost}`,
  };
}

export type Share = { owner: Omit<WalletRow, 'id'>; amount: number; label: string };

/** The destination pays. The league keeps a part, or all of it when there is no team of origin. */
export function settlementOf(db: Db, move: Move) {
  const cost = quoteOf(db, move).final_cost;
  // Of a cost of 45 the league keeps 9 and the origin gets 36. The origin's part is a subtraction,
  // so rounding never makes the two differ from the cost.
  const fee = move.from_team_id === null ? cost : Math.round(cost * LEAGUE_SHARE);
  // Dropping zero amounts also removes the origin's line when there is no such team, as the fee is
  // then the whole cost.
  const shares = (...lines: [WalletRow['subject'], number | null, number, string][]): Share[] =>
    lines
      .filter(([, , amount]) => amount > 0)
      .map(([subject, owner_id, amount, label]) => ({
        owner: { subject, owner_id },
        amount,
        label,
      }));

  // Comes on top of the cost, charged to no payer, and goes to a player, not a coach.
  const bonus = move.transfer_kind === 'freedom_card' && move.player_id ? FREEDOM_BONUS : 0;
  return {
    payers: shares(['team', move.to_team_id, cost, 'Cost del fitxatge']),
    recipients: shares(
      ['team', move.from_team_id, cost - fee, "Compensació a l'equip d'origen"],
      ['league', null, fee, 'Comissió de la lliga'],
    ),
    extras: shares(['player', move.player_id, bonus, 'Prima de la carta de llibertat']),
  };
}

export function checkUndecided({ status }: MarketTransferRow): void {
  if (status === 'completed') {
    throw new Refusal(409, 'Aquesta proposta ja està completada.', {
      reason: 'transfer_already_completed',
    });
  }
  if (status === 'rejected') throw new Refusal(409, 'Aquesta proposta ja està rebutjada.');
}

/**
 * A move without a team of origin passes, its null being different from the destination.
 */
export function checkMove({ from_team_id, to_team_id }: Move): void {
  if (from_team_id === to_team_id) {
    throw new Refusal(422, "L'equip de destí ha de ser diferent del d'origen.");
  }
}

/**
 * Closes the coach's post in the team of origin alone; posts in other teams stay open. The check
 * before the insert avoids a second open post in the destination.
 */
function moveCoach(db: Db, user_id: number, { from_team_id, to_team_id }: Move): void {
  const office = { user_id, league_role: 'entrenador', left_at: null } as const;
  for (const line of db.teamStaff.where(office)) {
    if (line.team_id === from_team_id) line.left_at = db.clock.today();
  }
  const joined = { ...office, team_id: to_team_id };
  if (!db.teamStaff.has(joined)) db.teamStaff.insert(joined);
}

/** Moves the coins and the person. */
export function completeTransfer(db: Db, transfer: MarketTransferRow): void {
  // Fixed first, because settlementOf asks quoteOf again and must get this same price, and because
  // moving a player can change the team mode it depends on.
  transfer.paid = quoteOf(db, transfer);
  const { payers, recipients, extras } = settlementOf(db, transfer);
  const pay = ({ owner, amount, label }: Share, sign: number) =>
    moveCoins(db, owner, { amount: sign * amount, origin: 'transfer', observations: label });
  for (const share of payers) pay(share, -1);
  for (const share of [...recipients, ...extras]) pay(share, 1);

  const { player_id, to_team_id, transfer_kind: kind } = transfer;
  // Both kinds of loan become one assignment type; the other kinds keep their name.
  const arrival = kind === 'loan_full' || kind === 'loan_half' ? 'loan' : kind;
  if (player_id) assignPlayer(db, to_team_id, player_id, arrival);
  if (transfer.coach_user_id) moveCoach(db, transfer.coach_user_id, transfer);
  transfer.status = 'completed';
}
