/*
 * Lists transfer proposals, opens new ones and takes the votes that settle them. Up to three
 * parties decide: the club left, the club joined and the academy. A proposal starts with no votes;
 * one refusal rejects it at once, and it completes when every required party has said yes. Who may
 * vote and who is required is worked out from the staff and roles at the moment of each call, so
 * both can change between two votes.
 */
import type { TransferParty, TransferProposal } from '@/api-client';

import type { Api, Call } from '../core/api';
import { forbidden, Refusal } from '../core/errors';
import type { MarketTransferRow } from '../data/leagueMarket';
import type { Db } from '../db';
import { hasRole, isGuardianOf } from '../rules/access';
import { currentStaffOf, ownLeaguePlayer } from '../rules/league';
import {
  checkMove,
  checkUndecided,
  completeTransfer,
  readKindAndDuration,
} from '../rules/leagueMarket';
import { teamRef } from '../views/league';
import { transferView } from '../views/leagueMarket';

const PARTIES = ['from', 'to', 'academy'] as const;

function clubVoters(db: Db, transfer: MarketTransferRow, side: 'from' | 'to'): number[] {
  // from_team_id can be null, and a side without a team has no voters, so requiredParties leaves
  // it out.
  const teamId = transfer[`${side}_team_id`];
  return teamId === null ? [] : currentStaffOf(db, teamId).map(({ user_id }) => user_id);
}

/** A club with no staff has nobody to vote for it. */
function requiredParties(db: Db, transfer: MarketTransferRow): TransferParty[] {
  return PARTIES.filter((party) => party === 'academy' || clubVoters(db, transfer, party).length);
}

/**
 * One user can stand for several parties: an admin on the staff of the club being left gets from
 * and academy.
 */
function partiesOf({ db, user }: Call, transfer: MarketTransferRow): TransferParty[] {
  return PARTIES.filter((party) =>
    party === 'academy'
      ? hasRole(user, 'admin')
      : clubVoters(db, transfer, party).includes(user.id),
  );
}

function proposalView(call: Call, transfer: MarketTransferRow): TransferProposal {
  const { db, user } = call;
  const { subject_label, from_team_id, to_team_id, ...terms } = transferView(db, transfer);
  const required = requiredParties(db, transfer);
  // A null value means not voted yet, which keeps it apart from false, a refusal.
  const voteOf = (party: TransferParty) => ({
    required: required.includes(party),
    value: transfer.votes[party] ?? null,
  });
  return {
    ...terms,
    subject: subject_label,
    player_id: transfer.player_id,
    from_team_name: from_team_id ? teamRef(db, from_team_id).team_name : null,
    to_team_name: teamRef(db, to_team_id).team_name,
    initiated_by_me: transfer.initiated_by === user.id,
    my_parties: partiesOf(call, transfer),
    votes: { from: voteOf('from'), to: voteOf('to'), academy: voteOf('academy') },
  };
}

function concernsUser(call: Call, transfer: MarketTransferRow): boolean {
  const { db, user } = call;
  if (transfer.initiated_by === user.id || partiesOf(call, transfer).length > 0) return true;
  // A transfer of a coach has no player_id, so the guardian test applies to players only.
  return transfer.player_id !== null && isGuardianOf(db, user, transfer.player_id);
}

/** A child leaves the team they play in; a coach names the one they leave. */
function readSubject(call: Call) {
  const { db, user, body } = call;
  // The presence of player_id picks the case. Either branch sets one of player_id and
  // coach_user_id to null, so a move has a single subject.
  if (body.has('player_id')) {
    const { player_id, team_id } = ownLeaguePlayer(call);
    return { player_id, coach_user_id: null, from_team_id: team_id };
  }
  const team_id = body.int('from_team_id');
  if (!db.teamStaff.has({ team_id, user_id: user.id, league_role: 'entrenador', left_at: null })) {
    throw new Refusal(422, 'No entrenes aquest equip.');
  }
  return { player_id: null, coach_user_id: user.id, from_team_id: team_id };
}

export function leagueProposalRoutes(api: Api) {
  api.get('/league/proposals', (call) => ({
    data: call.db.marketTransfers
      .where((transfer) => concernsUser(call, transfer))
      .map((transfer) => proposalView(call, transfer)),
  }));

  api.post('/league/proposals', (call) => {
    const { db, user, body } = call;
    const openWindow = db.marketWindows.first({ is_open: true });
    if (!openWindow) throw new Refusal(409, 'Ara mateix no hi ha cap mercat obert.');
    body.ignore('loan_matches');
    const to_team_id = db.leagueTeams.get(body.int('to_team_id')).id;
    const move = { ...readSubject(call), to_team_id, ...readKindAndDuration(body) };
    checkMove(move);
    const transfer = db.marketTransfers.insert({
      ...move,
      market_window_id: openWindow.id,
      status: 'proposed',
      initiated_by: user.id,
      votes: {},
    });
    return { data: proposalView(call, transfer) };
  });

  // A vote that names no party counts for all of the user's that have not voted.
  api.post('/league/proposals/:id/vote', (call) => {
    const { db, id, body } = call;
    const transfer = db.marketTransfers.get(id());
    checkUndecided(transfer);
    // Suppose an admin also votes for from, and from has voted. Naming no party leaves academy;
    // naming from leaves nothing, and the call is refused below.
    const parties = partiesOf(call, transfer).filter(
      (party) => !(party in transfer.votes) && (body.optionalText('party') ?? party) === party,
    );
    if (parties.length === 0) throw forbidden();

    const accept = body.flag('accept');
    const votes = Object.fromEntries(parties.map((party) => [party, accept]));
    // The merge comes before the unanimity test, which reads transfer.votes. If from has no staff,
    // to and academy are required: a yes from to alone leaves academy undefined, and the proposal
    // stays open.
    transfer.votes = { ...transfer.votes, ...votes };
    if (!accept) transfer.status = 'rejected';
    else if (requiredParties(db, transfer).every((party) => transfer.votes[party])) {
      completeTransfer(db, transfer);
    }
    return { data: proposalView(call, transfer) };
  });
}
