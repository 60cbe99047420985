/*
 * Lists the league teams under three filters and lets an admin create, open or delete one.
 * useTeams supplies the rows, the filter state and the create form, and one lookups object gives
 * the choices to both the filters and the sheet. Choosing a filter calls filterBy, which changes
 * the query in useTeams and so the rows. Creating happens in the sheet on this page, while
 * pressing a row moves on to that team's own page.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Column, CrudRow, CrudScreen, Row, SelectField } from '@/ui';

import { useTeamLookups, type TeamLookups } from '../lookups/useTeamLookups';
import { teamRowMeta, teamTitle, type TeamIdentity } from './teamRules';
import { TeamSheet } from './TeamSheet';
import { useTeams } from './useTeams';

export function AdminLeagueTeamsScreen() {
  const { teams, isLoading, filters, filterBy, creator, remove } = useTeams();
  const lookups = useTeamLookups();

  // useTornarEnrere is called while this JSX is built, so an early return above it would change
  // the order of hook calls between renders.
  return (
    <CrudScreen
      title={t('league.teams.title')}
      titleTestID="league-teams-title"
      subtitle={t('league.teams.sub')}
      createLabel={t('league.teams.new')}
      onCreate={() => creator.open()}
      onBack={useTornarEnrere(routes.admin.home)}
      loading={isLoading}
      headerContent={<Filters filters={filters} onChange={filterBy} lookups={lookups} />}
      empty={teams.length === 0}
      emptyText={t('league.teams.empty')}
      sheet={<TeamSheet title={t('league.teams.new')} editor={creator} lookups={lookups} />}
    >
      {teams.map((team, index) => (
        <CrudRow
          key={team.id}
          title={teamTitle(team)}
          badge={team.name}
          meta={teamRowMeta(team)}
          metaLines={3}
          last={index === teams.length - 1}
          onPress={() => router.push(routes.admin.league.team(team.id))}
          onDelete={() => remove(team.id)}
          deleteLabel={t('common.delete')}
          testID={`league-team-row-${team.id}`}
          titleTestID={`league-team-title-${team.id}`}
          badgeTestID={`league-team-name-${team.id}`}
        />
      ))}
    </CrudScreen>
  );
}

type FiltersProps = {
  filters: TeamIdentity;
  onChange: (changes: Partial<TeamIdentity>) => void;
  lookups: TeamLookups;
};

function Filters({ filters, onChange, lookups }: FiltersProps) {
  // Takes two names because the filter field is singular with an _id suffix and the lookup key is
  // plural: 'season' with 'seasons' reads filters.season_id and gets the test id
  // league-filter-season. The added first option has the value '', the same as an unchosen id in
  // NO_IDENTITY, so picking it removes that filter.
  const filter = (name: 'season' | 'category' | 'club', lookup: keyof TeamLookups) => ({
    label: t(`league.teams.${name}`),
    value: filters[`${name}_id`],
    // Passes just the touched field, so the receiver has to merge it into the other two.
    onChange: (id: string) => onChange({ [`${name}_id`]: id }),
    options: [{ value: '', label: t('common.all') }, ...lookups[lookup]],
    testID: `league-filter-${name}`,
  });

  return (
    <Column gap="md">
      <Row reflow="early" gap="md" align="start">
        <SelectField flex {...filter('season', 'seasons')} />
        <SelectField flex {...filter('category', 'categories')} />
      </Row>
      <SelectField {...filter('club', 'clubs')} />
    </Column>
  );
}
