/*
 * Lets an administrator pick a competition, then see and recalculate its table and pay out its
 * award. The choice is the one piece of state the two sections share: until it holds a competition
 * neither is mounted, so neither of their queries runs. Each section reads through its own query
 * and writes through its own mutation hook. The hooks update or invalidate the cached entries
 * behind those queries, so the screen redraws from the cache and no result is handed from one
 * section to the other.
 */
import { useQuery } from '@tanstack/react-query';

import { leagueErrorText, type Competition } from '@/api-client';
import { t } from '@/i18n';
import { adminStandingsQuery, awardStatusQuery } from '@/queries/leagueMatches';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, EmptyCard, LoadingState, Notice, Section, Text, WideStandingsTable } from '@/ui';

import { CompetitionSelects } from '../lookups/CompetitionSelects';
import { useCompetitionChoice } from '../lookups/useCompetitionChoice';
import { awardStatusLine } from './awardRules';
import { useAward, useRecalculation } from './standingsWrites';

type Props = { competition: Competition };

export function AdminLeagueStandingsScreen() {
  const choice = useCompetitionChoice();

  return (
    <BackScreen
      title={t('league.standingsAdmin.title')}
      fallback={routes.admin.league.teams}
      gap="xl"
      testID="league-standings-screen"
    >
      <CompetitionSelects choice={choice} testIDPrefix="league-standings" />
      {choice.competition ? (
        <>
          <StandingsSection competition={choice.competition} />
          <AwardSection competition={choice.competition} />
        </>
      ) : (
        <NothingChosen loadError={choice.loadError} />
      )}
    </BackScreen>
  );
}

function LoadError({ error, testID }: { error: Error; testID: string }) {
  return <Notice tone="danger" text={leagueErrorText(error)} testID={testID} />;
}

/**
 * A load error takes the place of the invitation to pick, because asking for a category makes
 * little sense when the choices themselves did not load.
 */
function NothingChosen({ loadError }: { loadError: Error | null }) {
  if (loadError) return <LoadError error={loadError} testID="league-standings-filters-error" />;
  return (
    <EmptyCard icon="filter" text={t('league.admin.pickCategory')} testID="league-standings-pick" />
  );
}

/**
 * The error, the spinner, the table and the empty card are decided separately, not as one chain,
 * so rows kept from an earlier load stay visible beside the error of a failed refetch.
 */
function StandingsSection({ competition }: Props) {
  // The default makes data that has not arrived look like an empty list. That is why the empty
  // card also checks isLoading and error: a first load that fails shows its message and no claim
  // that the table is empty.
  const { data: rows = [], error, isLoading } = useQuery(adminStandingsQuery(competition));
  const recalculation = useRecalculation();

  return (
    <Section
      title={t('league.standingsAdmin.title')}
      action={
        <Button
          variant="outline"
          size="sm"
          icon="refresh-cw"
          onPress={() => recalculation.mutate(competition)}
          loading={recalculation.isPending}
          testID="league-standings-recalculate"
        >
          {t('league.standingsAdmin.recalculate')}
        </Button>
      }
    >
      <Text variant="caption" testID="league-standings-recalculate-hint">
        {t('league.standingsAdmin.recalculateHint')}
      </Text>
      {error ? <LoadError error={error} testID="league-standings-error" /> : null}
      {isLoading ? <LoadingState compact /> : null}
      {rows.length > 0 ? (
        <WideStandingsTable
          rows={rows}
          testID="league-standings-table"
          rowTestIDPrefix="league-standings-row"
        />
      ) : null}
      {rows.length === 0 && !isLoading && !error ? (
        <EmptyCard
          icon="bar-chart-2"
          text={t('league.standings.empty')}
          testID="league-standings-empty"
        />
      ) : null}
    </Section>
  );
}

/**
 * Payment is offered only while the status is loaded, free of error and unpaid. A successful
 * payment invalidates the status, and the refetched one removes the button and turns the notice
 * gold.
 */
function AwardSection({ competition }: Props) {
  // A failed refetch leaves the earlier status in place next to the new error. Testing status
  // alone would keep an outdated button and line on screen, so both also require that there is no
  // error.
  const { data: status, error, isLoading } = useQuery(awardStatusQuery(competition));
  const award = useAward();

  return (
    <Section
      title={t('league.awards.title')}
      sub={t('league.awards.sub')}
      action={
        status && !error && !status.awarded ? (
          <Button
            variant="cta"
            size="sm"
            onPress={() => award.mutate(competition)}
            loading={award.isBusy()}
            testID="league-award-run"
          >
            {t('league.awards.award')}
          </Button>
        ) : null
      }
    >
      {isLoading ? <LoadingState compact /> : null}
      {error ? <LoadError error={error} testID="league-award-error" /> : null}
      {status && !error ? (
        <Notice
          tone={status.awarded ? 'gold' : 'neutral'}
          icon="award"
          text={awardStatusLine(status)}
          testID="league-award-status"
        />
      ) : null}
    </Section>
  );
}
