/*
 * Shows the administrator's calendar of league rounds for one competition. The choice made in the
 * selects decides what stands below them: the calendar once a competition is known, a hint to pick
 * a category until then. The header links to the standings.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, EmptyCard, TextLink } from '@/ui';

import { CompetitionSelects } from '../lookups/CompetitionSelects';
import { useCompetitionChoice } from '../lookups/useCompetitionChoice';
import { CompetitionCalendar } from './CompetitionCalendar';

export function AdminLeagueRoundsScreen() {
  const choice = useCompetitionChoice({ startOnFirstCategory: true });

  // Built once for both branches: the calendar takes the selects into its list header so that they
  // scroll with the matches, while the hint has them directly above it.
  const filters = (
    <Card>
      <CompetitionSelects choice={choice} testIDPrefix="league-rounds-filter" />
    </Card>
  );

  // The screen scrolls by itself only without a competition, because the calendar brings its own
  // scrolling list.
  return (
    <BackScreen
      fallback={routes.admin.league.teams}
      title={t('league.title')}
      largeTitle={t('league.rounds.title')}
      subtitle={t('league.rounds.sub')}
      rightSlot={
        <TextLink
          onPress={() => router.push(routes.admin.league.standings)}
          testID="league-rounds-standings-link"
        >
          {t('league.standingsAdmin.title')}
        </TextLink>
      }
      scroll={!choice.competition}
      testID="league-rounds"
    >
      {choice.competition ? (
        <CompetitionCalendar competition={choice.competition} filters={filters} />
      ) : (
        <>
          {filters}
          <EmptyCard
            icon="filter"
            text={t('league.admin.pickCategory')}
            testID="league-rounds-pick-category"
          />
        </>
      )}
    </BackScreen>
  );
}
