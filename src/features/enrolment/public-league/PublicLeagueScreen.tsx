/*
 * Shows one competition's standings or calendar, with pickers for season, category and tab.
 * usePublicLeague holds the chosen season and category and derives the filter from them; the
 * screen holds the tab, so a change of season or category leaves the same tab open. Competition
 * waits for the categories, which supply the default one, and then mounts a single tab that runs
 * its own query with the filter. A failure in the categories or in a tab replaces just that part
 * of the page.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import type { CompetitionFilters } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { optionsOf } from '@/lib/options';
import { publicMatchesQuery, publicStandingsQuery } from '@/queries/league';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { useAuthStore } from '@/store/auth.store';
import {
  Button,
  Card,
  Column,
  EmptyCard,
  Eyebrow,
  LoadingState,
  Screen,
  SegmentedControl,
  SelectField,
  Text,
} from '@/ui';

import { Calendar } from './Calendar';
import { StandingsTable } from './StandingsTable';
import { usePublicLeague } from './usePublicLeague';

type Tab = 'standings' | 'calendar';

/** The league's standings and calendar, open to anyone. `onClose` takes the place of going back. */
export function PublicLeagueScreen({ onClose }: { onClose?: () => void }) {
  const league = usePublicLeague();
  const [tab, setTab] = useState<Tab>('standings');
  // The hook runs even when `onClose` is given, as hooks may not be conditional; its result then
  // goes unused.
  const goBack = useTornarEnrere(routes.public.landing);
  const isVisitor = useAuthStore((state) => !state.isAuthenticated);
  // Undefined until the categories load, or if they name no season; the subtitle then leaves the
  // season out.
  const season = league.categories.data?.meta?.season_name;

  return (
    <Screen
      title={t('league.public.title')}
      onBack={onClose ?? goBack}
      refreshable
      testID="public-league"
    >
      <Column gap="xs">
        <Eyebrow tone="accent">{t('league.public.title')}</Eyebrow>
        <Text tone="secondary">
          {season ? t('league.public.subWithSeason', { season }) : t('league.public.sub')}
        </Text>
      </Column>
      {league.seasons.length > 1 && (
        <SelectField
          label={t('league.season')}
          options={optionsOf(league.seasons)}
          value={league.seasonId}
          onChange={league.chooseSeason}
          testID="public-league-season"
        />
      )}
      <Competition league={league} tab={tab} onTabChange={setTab} />
      {isVisitor && (
        <Card gap="md">
          <Text>{t('league.public.cta')}</Text>
          <Button
            variant="cta"
            full
            testID="public-league-register"
            onPress={() => router.push(routes.register)}
          >
            {t('league.public.ctaButton')}
          </Button>
        </Card>
      )}
    </Screen>
  );
}

type CompetitionProps = {
  league: ReturnType<typeof usePublicLeague>;
  tab: Tab;
  onTabChange: (tab: Tab) => void;
};

function Competition({
  league: { categories, filter, chooseCategory },
  tab,
  onTabChange,
}: CompetitionProps) {
  // Data is tested before failure: a reload that fails keeps the data already loaded, so what is
  // on screen stays. The error card is for a query that has nothing to show.
  if (!categories.data) return <NotLoaded hasFailed={hasLoadFailed(categories)} />;
  // The filter is null when no category was chosen and the list offers none. The length is tested
  // as well, because a chosen category keeps the filter alive even if a reload brings an empty
  // list.
  if (!filter || categories.data.data.length === 0) {
    return (
      <EmptyCard
        icon="flag"
        text={t('league.public.noCompetition')}
        testID="public-league-no-competition"
      />
    );
  }

  return (
    <>
      <SelectField
        label={t('league.public.category')}
        options={optionsOf(categories.data.data)}
        value={filter.category_id}
        onChange={chooseCategory}
        testID="public-league-category"
      />
      <SegmentedControl<Tab>
        options={[
          { value: 'standings', label: t('league.standings.title') },
          { value: 'calendar', label: t('league.rounds.title') },
        ]}
        value={tab}
        onChange={onTabChange}
      />
      {tab === 'standings' ? <StandingsTab filter={filter} /> : <CalendarTab filter={filter} />}
    </>
  );
}

/**
 * The query lives inside the tab, so matches are not requested until the calendar is opened, and a
 * failed standings request leaves the calendar usable.
 */
function StandingsTab({ filter }: { filter: CompetitionFilters }) {
  const query = useQuery(publicStandingsQuery(filter));
  if (!query.data) return <NotLoaded hasFailed={hasLoadFailed(query)} />;
  return <StandingsTable rows={query.data} />;
}

function CalendarTab({ filter }: { filter: CompetitionFilters }) {
  const query = useQuery(publicMatchesQuery(filter));
  if (!query.data) return <NotLoaded hasFailed={hasLoadFailed(query)} />;
  return <Calendar matches={query.data} />;
}

function NotLoaded({ hasFailed }: { hasFailed: boolean }) {
  if (!hasFailed) return <LoadingState compact />;
  return (
    <Card testID="public-league-error">
      <Text tone="danger" align="center">
        {t('common.loadError')}
      </Text>
    </Card>
  );
}
