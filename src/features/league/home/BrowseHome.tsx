/*
 * Builds the league home for when there is no team to show. It puts what concerns the child and
 * the draft first, then lets the visitor browse the standings and calendar of any category. The
 * chosen category and tab live in `home`, while each part below fetches the data it needs.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { browseCategoriesQuery } from '@/queries/league';
import { leagueCapacityQuery } from '@/queries/leagueEnrollment';
import { CrossPlatformSelect, EmptyCard, LinkMenu, Section, SegmentedControl, T, Text } from '@/ui';

import { DraftPlan } from '../DraftPlan';
import { Calendar } from '../team-views/Calendar';
import { StandingsTable } from '../team-views/StandingsTable';
import { BlocCategoria } from './BlocCategoria';
import { COMPETITION_TABS, useCompetitionViews } from './competitionViews';
import { groupLink } from './homeLinks';
import { SeasonPicker } from './SeasonPicker';
import type { LeagueHome } from './useLeagueHome';

type Props = { home: LeagueHome };

/** The home of someone without a team: what is known before the draft, and any category to follow. */
export function BrowseHome({ home }: Props) {
  return (
    <>
      {home.childId !== null && home.enrolment?.paid_mode ? (
        <ChildCategory childId={home.childId} />
      ) : null}
      {home.isFamily && <NoTeamNotice loadFailed={home.teamsFailed} />}
      <DraftPlan draft={home.draft} testID="league-draft-plan" />
      <LinkMenu links={[groupLink(home.enrolment)]} />
      <SeasonPicker home={home} />
      <CompetitionBrowser home={home} />
    </>
  );
}

/**
 * A failed load gets its own card, since not knowing the teams is different from not being
 * enrolled.
 */
function NoTeamNotice({ loadFailed }: { loadFailed: boolean }) {
  if (loadFailed) return <EmptyCard loadFailed />;
  return <EmptyCard icon="shield" text={t('league.notEnrolled')} testID="league-empty" />;
}

/**
 * Renders nothing until the capacity has arrived with a category name, so no half-filled card
 * flashes up. `BrowseHome` mounts it only for a chosen child with a paid mode, which spares the
 * request otherwise.
 */
function ChildCategory({ childId }: { childId: number }) {
  const { data: capacity } = useQuery(leagueCapacityQuery(childId));
  if (!capacity?.category_name) return null;
  return (
    <BlocCategoria
      nom={capacity.category_name}
      femenina={capacity.category_is_female === true}
      titol={t('league.myCategoryTitle')}
      peu={t('league.myCategorySub')}
      etiquetaFemeni={t('league.femaleBadge')}
      testID="league-my-category"
    />
  );
}

function CompetitionBrowser({ home }: Props) {
  const { data: categories } = useQuery(browseCategoriesQuery());
  // An empty choice becomes 0 and falls through to the first category, while '12' becomes 12. With
  // no choice and no categories loaded the result is undefined.
  const categoryId = Number(home.browsedCategory) || categories?.[0]?.id;
  // Hooks must run on every render, so an unknown category is passed as 0, which
  // `useCompetitionViews` takes as a reason not to fetch. No season is given here, unlike in
  // `TeamHome`.
  const views = useCompetitionViews({ category_id: categoryId ?? 0 });
  // `TeamHome` also offers 'squad' through the same `home.tab`. That tab does not exist here, so
  // everything but the calendar falls back to the standings.
  const tab = home.tab === 'calendar' ? 'calendar' : 'standings';

  return (
    <>
      <Section title={t('league.browseTitle')} titleColor={T.teal}>
        <Text variant="small">
          {t(home.isFamily ? 'league.browseSub' : 'league.browseSubStaff')}
        </Text>
        <CrossPlatformSelect
          value={String(categoryId ?? '')}
          onValueChange={home.setBrowsedCategory}
          options={lookupOptions(categories)}
          placeholder={t('league.teams.category')}
          emptyText={t('league.public.noCompetition')}
          testID="league-browse-category"
        />
      </Section>
      <SegmentedControl options={COMPETITION_TABS} value={tab} onChange={home.setTab} />
      {tab === 'calendar' ? (
        <Calendar {...views.calendar} myTeamId={null} />
      ) : (
        <StandingsTable {...views.standings} myTeamId={null} />
      )}
    </>
  );
}
