/*
 * Presents market moves with the money worked out by the market rules. previewView gives the full
 * quote and who pays and receives what, while transferView gives a stored transfer with its final
 * cost alone, quoted again on each call.
 */
import type { MarketTransfer, SettlementLine, TransferPreview } from '@/api-client';

import type { MarketTransferRow, Move } from '../data/leagueMarket';
import type { Db } from '../db';
import { quoteOf, settlementOf, type Share } from '../rules/leagueMarket';
import { teamRef } from './league';
import { fullName } from './names';

/**
 * The id means nothing without its subject, which says whether it belongs to a team or a player. A
 * null id stands for the league itself.
 */
function ownerLabel(db: Db, { subject, owner_id }: Share['owner']): string {
  if (owner_id === null) return 'Tavmir League';
  return subject === 'team' ? teamRef(db, owner_id).team_name : fullName(db.players.get(owner_id));
}

export function previewView(db: Db, move: Move): TransferPreview {
  const { payers, recipients, extras } = settlementOf(db, move);
  // Replaces the nested owner with flat fields. An owner without a wallet gets wallet_id 0, not
  // null.
  const lineOf = ({ owner, ...share }: Share): SettlementLine => ({
    ...share,
    wallet_id: db.wallets.first(owner)?.id ?? 0,
    role: owner.subject,
    owner_label: ownerLabel(db, owner),
  });
  return {
    quote: quoteOf(db, move),
    settlement: {
      payers: payers.map(lineOf),
      recipients: recipients.map(lineOf),
      extras: extras.map(lineOf),
    },
  };
}

export function transferView(db: Db, transfer: MarketTransferRow): MarketTransfer {
  const { id, status, from_team_id, to_team_id, transfer_kind, duration_type } = transfer;
  const person = db.players.find(transfer.player_id) ?? db.users.find(transfer.coach_user_id);
  return {
    id,
    status,
    subject_label: person && fullName(person),
    from_team_id,
    to_team_id,
    transfer_kind,
    duration_type,
    final_cost: quoteOf(db, transfer).final_cost,
  };
}
