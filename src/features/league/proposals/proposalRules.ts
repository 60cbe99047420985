/*
 * Holds the rules for transfer proposals, free of React: the form and its conversion to a request,
 * who may vote, and the summary line of a card. The same two conditions, on kind and duration,
 * decide both which fields the sheet shows and which the request contains, so the two cannot drift
 * apart.
 */
import {
  unwrapList,
  type ProposalBody,
  type ProposalVoteBody,
  type TransferDuration,
  type TransferKind,
  type TransferParty,
  type TransferProposal,
} from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';

import { durationLabel, kindLabel, TRANSFER_KINDS } from '../labels';
import { kindNeedsDuration } from '../transfers/transferRules';
import { coinsLabel } from '../transfers/transferTexts';

/** Only an administrator issues a freedom card. */
export const PROPOSAL_KINDS = TRANSFER_KINDS.filter((kind) => kind !== 'freedom_card');

/**
 * Strings, because they are select values; the payload turns the chosen one into a number.
 */
export const LOAN_MATCHES = ['2', '3', '4', '5', '6'] as const;

/** The subject of a coach who proposes their own move. */
export const MYSELF = 'me';

export type ProposalForm = {
  /**
   * A team id as text, empty until chosen, like the subject and destination.
   */
  fromTeam: string;
  /** A child's id, or `MYSELF`. */
  subject: string;
  destination: string;
  kind: TransferKind;
  duration: TransferDuration;
  loanMatches: (typeof LOAN_MATCHES)[number];
};

export const PROPOSAL_FORM_INITIAL: ProposalForm = {
  fromTeam: '',
  subject: '',
  destination: '',
  kind: 'transfer',
  duration: 'full',
  loanMatches: '2',
};

export function needsLoanMatches({ kind, duration }: ProposalForm): boolean {
  // Duration alone is not enough: it may still say `matches` after a switch to a kind that has
  // none.
  return kindNeedsDuration(kind) && duration === 'matches';
}

export function proposalFormToPayload(form: ProposalForm): ProposalBody {
  // A coach's move is identified by the origin team, a child's by the player alone. For subject
  // `me`, origin `3` and destination `8`, the body has `to_team_id` 8 and `from_team_id` 3; for
  // subject `12` it has `player_id` 12 instead. Spreading `false` adds no key.
  return {
    to_team_id: Number(form.destination),
    ...(form.subject === MYSELF
      ? { from_team_id: Number(form.fromTeam) }
      : { player_id: Number(form.subject) }),
    transfer_kind: form.kind,
    ...(kindNeedsDuration(form.kind) && { duration_type: form.duration }),
    ...(needsLoanMatches(form) && { loan_matches: Number(form.loanMatches) }),
  };
}

/** The parties for which the user may still vote. */
export function votableParties({ status, my_parties, votes }: TransferProposal): TransferParty[] {
  if (status !== 'proposed') return [];
  // The test is strictly for `null`: a party with no entry in `votes` gives undefined and does not
  // count as waiting.
  return unwrapList(my_parties).filter((party) => votes?.[party]?.value === null);
}

/** A vote names its party only when the user holds several and just one is left to vote. */
export function voteBody(proposal: TransferProposal, accept: boolean): ProposalVoteBody {
  const [party, ...others] = votableParties(proposal);
  const holdsSeveral = unwrapList(proposal.my_parties).length > 1;
  // With `from` and `to` both held and open, only `accept` is sent; once `from` has voted, the
  // party `to` is added. A user with a single party never sends it.
  return party && others.length === 0 && holdsSeveral ? { accept, party } : { accept };
}

export function proposalMeta(proposal: TransferProposal): string {
  const cost = coinsLabel(proposal.final_cost);
  // Parts that do not apply are passed as `false`, `null` or an empty value rather than as text.
  return joinWithDots(
    kindLabel(proposal.transfer_kind),
    kindNeedsDuration(proposal.transfer_kind) && durationLabel(proposal.duration_type),
    cost && `${t('league.proposals.cost')}: ${cost}`,
    proposal.initiated_by_me ? t('league.proposals.mine') : null,
  );
}
