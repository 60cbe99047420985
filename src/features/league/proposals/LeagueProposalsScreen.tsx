/*
 * Lists the transfer proposals, lets the user vote on each, and opens the sheet for a new one. The
 * creator is held by the screen, above the list, so the button in the list header and the sheet
 * beside the list share one draft. The list does its own scrolling, which is why the outer screen
 * has it turned off.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { proposalsQuery } from '@/queries/leagueMarket';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyCard, LoadingState, ScreenList } from '@/ui';

import { TitleWithButton } from '../SectionWithButton';
import { NewProposalSheet } from './NewProposalSheet';
import { ProposalCard } from './ProposalCard';
import { useNewProposal } from './useNewProposal';
import { useProposalVote } from './useProposalVote';

export function LeagueProposalsScreen() {
  const creator = useNewProposal();

  return (
    <BackScreen title={t('league.proposals.title')} fallback={routes.league.home} scroll={false}>
      <Proposals onNew={creator.open} />
      <NewProposalSheet editor={creator} />
    </BackScreen>
  );
}

function Proposals({ onNew }: { onNew: () => void }) {
  const list = useQuery(proposalsQuery());
  // The ids are undefined until the list has loaded.
  const voting = useProposalVote(list.data?.map(({ id }) => id));

  // Runs for every render but shows only when there are no rows. The order matters: loading and
  // failure also leave the list empty, and the last line would wrongly say that there are no
  // proposals. The header with its button stays in all three cases.
  function renderEmpty() {
    if (list.isLoading) return <LoadingState compact />;
    if (hasLoadFailed(list)) return <EmptyCard loadFailed testID="proposals-error" />;
    return <EmptyCard icon="repeat" text={t('league.proposals.empty')} testID="proposals-empty" />;
  }

  return (
    <ScreenList
      data={list.data ?? []}
      renderItem={({ item: proposal }) => (
        <ProposalCard
          proposal={proposal}
          onVote={(accept) => voting.mutate({ proposal, accept })}
          isVoting={voting.isSending || voting.isBusy(proposal.id)}
        />
      )}
      ListHeaderComponent={
        <TitleWithButton
          title={t('league.proposals.title')}
          sub={t('league.proposals.sub')}
          button={{ label: t('league.proposals.new'), onPress: onNew, testID: 'proposal-new' }}
        />
      }
      ListEmptyComponent={renderEmpty()}
      gap="md"
      refreshable
      testID="league-proposals"
    />
  );
}
