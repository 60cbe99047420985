/*
 * Draws the form for a new transfer proposal. It holds no state: values, options and the save
 * action come from the editor, and every field reports its change as a partial update. Two fields
 * depend on earlier answers and appear only when those call for them.
 */
import type { TransferKind } from '@/api-client';
import { t } from '@/i18n';
import { CrudSheet, SelectField } from '@/ui';

import { codeOptions, durationLabel, kindLabel, TRANSFER_DURATIONS } from '../labels';
import { kindNeedsDuration } from '../transfers/transferRules';
import { LOAN_MATCHES, needsLoanMatches, PROPOSAL_KINDS } from './proposalRules';
import type { NewProposal } from './useNewProposal';

/**
 * A new origin team also clears the destination, because the options come from that team's
 * category and exclude the team itself, so the old choice might no longer be on offer. Hiding the
 * duration or the number of matches does not reset it: the value stays in the form and returns
 * with the field, while `proposalFormToPayload` leaves it out of the request as long as it does
 * not apply.
 */
export function NewProposalSheet({ editor }: { editor: NewProposal }) {
  const { form, choices, change, sheet } = editor;

  return (
    <CrudSheet {...sheet} title={t('league.proposals.new')} saveTestID="proposal-save">
      <SelectField
        label={t('league.proposals.fromTeam')}
        value={form.fromTeam}
        onChange={(fromTeam) => change({ fromTeam, destination: '' })}
        options={choices.fromTeams}
        testID="proposal-from"
      />
      <SelectField
        label={t('league.proposals.subject')}
        value={form.subject}
        onChange={(subject) => change({ subject })}
        options={choices.subjects}
        testID="proposal-subject"
      />
      <SelectField
        label={t('league.proposals.destination')}
        value={form.destination}
        onChange={(destination) => change({ destination })}
        options={choices.destinations}
        testID="proposal-destination"
      />
      <SelectField<TransferKind>
        label={t('league.proposals.kindLabel')}
        value={form.kind}
        onChange={(kind) => change({ kind })}
        options={codeOptions(PROPOSAL_KINDS, kindLabel)}
        testID="proposal-kind"
      />
      {kindNeedsDuration(form.kind) ? (
        <SelectField
          label={t('league.proposals.durationLabel')}
          value={form.duration}
          onChange={(duration) => change({ duration })}
          options={codeOptions(TRANSFER_DURATIONS, durationLabel)}
          testID="proposal-duration"
        />
      ) : null}
      {needsLoanMatches(form) ? (
        <SelectField
          label={t('league.proposals.loanMatches')}
          value={form.loanMatches}
          onChange={(loanMatches) => change({ loanMatches })}
          options={codeOptions(LOAN_MATCHES, String)}
          testID="proposal-loan-matches"
        />
      ) : null}
    </CrudSheet>
  );
}
