/*
 * Shows the league from inside one team: its season, its standings, its calendar and its squad.
 * The pickers write the choice of season and team to `home`, and the new team then comes back
 * through the props and changes the queries. Only the tab in use is drawn, though the data of all
 * three is requested from the start.
 */
import { useQuery } from '@tanstack/react-query';

import type { MemberLeagueTeam } from '@/api-client';
import { t } from '@/i18n';
import { squadQuery } from '@/queries/league';
import { ChipChoice, ClubBadge, LinkMenu, Row, Section, SegmentedControl, T, Text } from '@/ui';

import { Calendar } from '../team-views/Calendar';
import { Squad } from '../team-views/Squad';
import { StandingsTable } from '../team-views/StandingsTable';
import { COMPETITION_TABS, useCompetitionViews } from './competitionViews';
import { groupLink, MARKET_LINKS } from './homeLinks';
import { SeasonPicker } from './SeasonPicker';
import { teamLabel } from './teamChoice';
import type { LeagueHome } from './useLeagueHome';

/**
 * Extends the shared tabs with the squad, which needs a team and so has no place in `BrowseHome`.
 */
const TABS = [
  ...COMPETITION_TABS,
  { value: 'squad', label: t('league.squadPublic.title') },
] as const;

type Props = { home: LeagueHome; team: MemberLeagueTeam };

export function TeamHome({ home, team }: Props) {
  const { tab } = home;
  // Category and season are both taken from the team itself, so the tables match the team on
  // display, including one from a past season.
  const views = useCompetitionViews({ category_id: team.category_id, season_id: team.season_id });
  // Asked for here and not inside the tab, so the squad can already be there when its tab is
  // opened.
  const squad = useQuery(squadQuery(team.id));

  return (
    <>
      <SeasonPicker home={home} />
      <TeamPicker home={home} team={team} />
      <LinkMenu links={[groupLink(home.enrolment), ...MARKET_LINKS]} />
      <SegmentedControl options={TABS} value={tab} onChange={home.setTab} />
      {tab === 'standings' && <StandingsTable {...views.standings} myTeamId={team.id} />}
      {tab === 'calendar' && <Calendar {...views.calendar} myTeamId={team.id} />}
      {tab === 'squad' && (
        <Squad rows={squad.data} loading={squad.isLoading} selectedPlayerId={home.childId} />
      )}
    </>
  );
}

/**
 * Chips appear only from two teams upwards. With a single one there is nothing to choose, and its
 * club badge and name take their place. The season's name follows in both cases.
 */
function TeamPicker({ home: { seasonTeams, selectTeam }, team }: Props) {
  return (
    <Section title={t('league.myTeam')} titleColor={T.teal} gap="sm">
      {seasonTeams.length > 1 ? (
        <ChipChoice
          size="sm"
          options={seasonTeams.map((option) => ({ value: option.id, label: teamLabel(option) }))}
          value={team.id}
          onChange={selectTeam}
          testIDPrefix="league-team-chip"
        />
      ) : (
        <Row testID="league-team-single">
          <ClubBadge
            name={team.club_name}
            colors={team.club_colors}
            badgePath={team.club_badge_path}
            size={28}
          />
          <Text variant="title" flex>
            {teamLabel(team)}
          </Text>
        </Row>
      )}
      <Text variant="caption" tone="tertiary">
        {team.season_name}
      </Text>
    </Section>
  );
}
