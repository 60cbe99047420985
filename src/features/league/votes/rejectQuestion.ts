import { actionQuestion } from '../actionQuestion';

/** A yes goes out at once. A no sinks the whole matter, so it is asked about first. */
export const REJECT_QUESTION = actionQuestion(
  'league.proposals.voteNo',
  'league.proposals.voteNoConfirm',
);
