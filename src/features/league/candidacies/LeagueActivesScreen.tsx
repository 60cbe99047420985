/*
 * Shows the candidacies of the current market window and what the member can do about them. The
 * screen loads the data and chooses between loading, failure and content; Term then takes the
 * phase and decides which actions appear above the cards. Volunteering and nominating belong to
 * different phases, while the cards are listed in any phase.
 */
import { useQuery } from '@tanstack/react-query';

import type { ActiveCandidacy, ActivesMeta, MemberLeagueTeam } from '@/api-client';
import { t } from '@/i18n';
import { myTeamsQuery } from '@/queries/league';
import { leagueActivesQuery } from '@/queries/leagueMarket';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, Column, EmptyCard, Eyebrow, LoadingState, Text } from '@/ui';

import { PHASE, phaseLabel } from './candidacyRules';
import { useVoting } from './candidacyWrites';
import { Nomination } from './Nomination';
import { NominationCard } from './NominationCard';
import { VolunteerCard } from './VolunteerCard';

export function LeagueActivesScreen() {
  const actives = useQuery(leagueActivesQuery());
  // While the teams load, or if they fail to, the list is empty. The nomination button then stays
  // hidden and the rest of the screen works.
  const { data: teams = [] } = useQuery(myTeamsQuery());
  // Used only when there is no data. If the query is not loading either, the load has failed, so
  // the card says that and does not claim there are no candidacies.
  const nothingYet = actives.isLoading ? <LoadingState compact /> : <EmptyCard loadFailed />;

  return (
    <BackScreen
      title={t('league.actives.title')}
      fallback={routes.league.home}
      refreshable
      testID="league-actives"
    >
      <Column gap="xs">
        <Eyebrow tone="accent">
          {actives.data?.meta?.window_name || t('league.actives.title')}
        </Eyebrow>
        <Text variant="small">{t('league.actives.sub')}</Text>
      </Column>
      {actives.data ? (
        <Term meta={actives.data.meta} candidacies={actives.data.data} teams={teams} />
      ) : (
        nothingYet
      )}
    </BackScreen>
  );
}

type TermProps = {
  meta: ActivesMeta | null | undefined;
  candidacies: ActiveCandidacy[];
  teams: MemberLeagueTeam[];
};

/**
 * A component of its own so that useVoting runs with loaded candidacies; a hook cannot be called
 * inside the screen's conditional branch.
 */
function Term({ meta, candidacies, teams }: TermProps) {
  const voting = useVoting(candidacies.map(({ id }) => id));
  // Uses ?? and not ||, because 0 is a phase with its own text. Null means that no phase is known,
  // and gets the paler tone.
  const phase = meta?.phase ?? null;
  // Both action components need the window to write to and the candidacies, from which they work
  // out who is already listed.
  const list = { windowId: meta?.market_window_id ?? null, candidacies };

  // A vote being sent blocks all the cards, whereas isBusy concerns a single candidacy. Nominating
  // also needs at least one team of the member's own.
  return (
    <>
      <Card testID="actives-phase">
        <Text tone={phase === null ? 'secondary' : 'primary'}>
          {phaseLabel(phase, meta?.opens_at)}
        </Text>
      </Card>
      {phase === PHASE.volunteers && <VolunteerCard {...list} />}
      {phase === PHASE.club && teams.length > 0 && <Nomination {...list} teams={teams} />}
      {candidacies.length === 0 && (
        <EmptyCard icon="user-check" text={t('league.actives.empty')} testID="actives-empty" />
      )}
      {candidacies.map((candidacy) => (
        <NominationCard
          key={candidacy.id}
          candidacy={candidacy}
          isVoting={voting.isSending || voting.isBusy(candidacy.id)}
          onVote={(accept) => voting.mutate({ id: candidacy.id, accept })}
        />
      ))}
    </>
  );
}
