/*
 * Checks transfer proposals at two levels. The two tables call the pure rules with small inputs
 * and compare what comes back, while the remaining tests drive the proposals page through the
 * started app and read the requests it sent and the text it shows.
 */
import type { TransferProposal } from '@/api-client';
import { choose } from '@test/choose';
import { startApp } from '@test/startApp';

import { PLAYER, TEAM } from '../../../../demo-server/ids';
import { assignPlayer } from '../../../../demo-server/rules/league';
import {
  PROPOSAL_FORM_INITIAL,
  proposalFormToPayload,
  votableParties,
  voteBody,
  type ProposalForm,
} from './proposalRules';

/**
 * A vote that is needed but not cast yet.
 */
const PENDING = { required: true, value: null };

// Holding two parties is not enough to name one: from and to, both open, add nothing, while
// academy and from, with the academy's yes already cast, leave only from and send party 'from'.
test.each<[Partial<TransferProposal>, string[], object]>([
  [{ my_parties: ['from'] }, ['from'], {}],
  [{ my_parties: ['from', 'to'] }, ['from', 'to'], {}],
  [{ my_parties: ['academy', 'from'] }, ['from'], { party: 'from' }],
  [{ my_parties: ['from'], votes: {} }, [], {}],
  [{ my_parties: ['from'], status: 'rejected' }, [], {}],
])('%j may vote for %j, and the vote adds %j', (fields, parties, named) => {
  // The row's fields are spread last, so votes: {} replaces the whole default map and leaves no
  // party to vote.
  const proposal: TransferProposal = {
    id: 1,
    status: 'proposed',
    transfer_kind: 'transfer',
    votes: { from: PENDING, to: PENDING, academy: { required: true, value: true } },
    ...fields,
  };
  expect(votableParties(proposal)).toEqual(parties);
  expect(voteBody(proposal, true)).toEqual({ accept: true, ...named });
});

// Ids leave the form's strings as numbers, '7' as 7. The subject 'me' sends from_team_id in place
// of player_id, and the duration chosen for an exchange is dropped.
test.each<[Partial<ProposalForm>, object]>([
  [
    { subject: 'me', kind: 'exchange', duration: 'matches' },
    { from_team_id: 1, transfer_kind: 'exchange' },
  ],
  [
    { subject: '7', kind: 'loan_full' },
    { player_id: 7, transfer_kind: 'loan_full', duration_type: 'full' },
  ],
])('the form %j sends %j', (fields, body) => {
  const form = { ...PROPOSAL_FORM_INITIAL, fromTeam: '1', destination: '2', ...fields };
  expect(proposalFormToPayload(form)).toEqual({ to_team_id: 2, ...body });
});

test('a family proposes a loan, and the form then lacks only a destination', async () => {
  const app = await startApp('/league/propostes', { as: 'family' });
  await app.press('proposal-new');
  await choose(app, 'proposal-from', TEAM.pau);
  await choose(app, 'proposal-subject', PLAYER.pau);
  await app.press('proposal-destination');
  // The origin must not be offered as its own destination.
  await app.seesNo(`proposal-destination-option-${TEAM.pau}`);
  await app.press(`proposal-destination-option-${TEAM.rival}`);
  await choose(app, 'proposal-kind', 'loan_half');
  await choose(app, 'proposal-duration', 'matches');
  await choose(app, 'proposal-loan-matches', 4);
  await app.press('proposal-save');

  expect(app.sent('POST', '/league/proposals')).toEqual([
    {
      to_team_id: TEAM.rival,
      player_id: PLAYER.pau,
      transfer_kind: 'loan_half',
      duration_type: 'matches',
      loan_matches: 4,
    },
  ]);
  await app.sees(/^Proposta enviada/);
  await app.sees(/^Cessió al 50.% · Diversos partits · Cost estimat: \d+ TC · Iniciada per mi$/);
  await app.press("D'acord");
  // The second opening shows the kept draft: the field for the number of matches proves that kind
  // and duration survived, and the disabled save that the destination did not.
  await app.press('proposal-new');
  await app.sees('proposal-loan-matches');
  expect(await app.sees('proposal-save')).toBeDisabled();
});

test('the last yes completes the move and reloads my teams', async () => {
  const app = await startApp('/league/propostes', { as: 'family' });
  expect(app.texts('proposal-1-vote-to')).toEqual(['Club de destí: Pendent']);
  // The page may have loaded the teams already, so the vote has to raise this count rather than
  // reach a fixed one.
  const loadsBefore = app.requests('GET', '/league/my-teams').length;
  await app.press('proposal-1-accept');

  await app.sees(/COMPLETAT/);
  await app.seesNo('proposal-1-accept');
  expect(app.sent('POST', /vote$/)).toEqual([{ accept: true }]);
  expect(app.requests('GET', '/league/my-teams').length).toBeGreaterThan(loadsBefore);
});

test('a no is sent only once it is confirmed', async () => {
  const app = await startApp('/league/propostes', { as: 'family' });
  await app.press('proposal-1-reject');
  expect(app.sent('POST', /vote$/)).toEqual([]);
  await app.press('Rebutjar');

  await app.sees('Vot registrat.');
  expect(app.sent('POST', /vote$/)).toEqual([{ accept: false }]);
  expect(app.texts('proposal-1-vote-to')).toEqual(['Club de destí: ✗']);
});

test('a team that two siblings share is one origin', async () => {
  const app = await startApp('/league/propostes', {
    as: 'family',
    // Puts a second child on the same team before the app starts; the sheet must still list that
    // team once.
    prepare: ({ db }) => assignPlayer(db, TEAM.pau, PLAYER.laia, 'draft'),
  });
  await app.press('proposal-new');
  await app.press('proposal-from');
  expect(app.texts('proposal-from-sheet')).toHaveLength(1);
});
