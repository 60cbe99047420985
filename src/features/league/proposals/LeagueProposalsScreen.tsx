import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { proposalsQuery } from '@/queries/leagueMarket';
import { hasLoadFailed, isFirstLoad } from '@/queries/loadState';
import { BackScreen } from '@/shell/BackScreen';
import { routes } from '@/shell/routes';
import { EmptyCard, LoadingState } from '@/ui';

import { SectionWithButton } from '../SectionWithButton';
import { NewProposalSheet } from './NewProposalSheet';
import { ProposalCard } from './ProposalCard';
import { useNewProposal } from './useNewProposal';
import { useProposalVote } from './useProposalVote';

export function LeagueProposalsScreen() {
  const creator = useNewProposal();

  return (
    <BackScreen
      title={t('league.proposals.title')}
      fallback={routes.league.home}
      refreshable
      testID="league-proposals"
    >
      <SectionWithButton
        title={t('league.proposals.title')}
        sub={t('league.proposals.sub')}
        button={{ label: t('league.proposals.new'), onPress: creator.open, testID: 'proposal-new' }}
      >
        <Proposals />
      </SectionWithButton>
      <NewProposalSheet editor={creator} />
    </BackScreen>
  );
}

function Proposals() {
  const list = useQuery(proposalsQuery());
  const proposals = list.data ?? [];
  const voting = useProposalVote();

  if (isFirstLoad(list)) return <LoadingState compact />;
  if (list.isError || hasLoadFailed(list)) return <EmptyCard loadFailed testID="proposals-error" />;
  if (proposals.length === 0) {
    return <EmptyCard icon="repeat" text={t('league.proposals.empty')} testID="proposals-empty" />;
  }
  return proposals.map((proposal) => (
    <ProposalCard
      key={proposal.id}
      proposal={proposal}
      onVote={(accept) => voting.mutate({ proposal, accept })}
      isVoting={voting.isPending}
    />
  ));
}
