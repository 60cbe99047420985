/*
 * Shows one league team to an administrator: its details, its staff and its squad, with a sheet to
 * edit the team and one to add to each list. The id comes from the route, and the request hooks in
 * teamRequests hold the data and the state of the sheets. Each hook runs once in TeamDetail and
 * its result goes to both the section, whose button opens the sheet, and the sheet itself. Calling
 * a hook again inside a sheet would give that sheet a separate state which the button does not
 * reach.
 */
import type { LeagueTeam } from '@/api-client';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, EmptyState, ListCard, Section, ValueRow } from '@/ui';

import { useTeamLookups } from '../lookups/useTeamLookups';
import { teamModeLabel, teamTitle } from '../teams/teamRules';
import { TeamSheet } from '../teams/TeamSheet';
import { AssignSheet, SquadSection } from './SquadSection';
import { StaffSection, StaffSheet } from './StaffSection';
import { useTeam, useTeamSquad, useTeamStaff } from './teamRequests';

export function AdminLeagueTeamScreen() {
  const teamId = useIdParam();
  // The key remounts the detail when the id changes, so an open sheet, a half-filled form or the
  // switch for released players does not carry over to another team. A null id mounts no detail,
  // and so its hooks send no requests.
  return teamId === null ? <NoTeam /> : <TeamDetail key={teamId} teamId={teamId} />;
}

function NoTeam({ loading }: { loading?: boolean }) {
  return (
    <BackScreen
      title={t('league.teams.title')}
      fallback={routes.admin.league.teams}
      loading={loading}
    >
      <EmptyState icon="shield" text={t('common.noData')} />
    </BackScreen>
  );
}

/**
 * All four hooks must stay above the early return, because React needs the same hooks in the same
 * order on each render.
 */
function TeamDetail({ teamId }: { teamId: number }) {
  const { team, isLoading, editor } = useTeam(teamId);
  const staff = useTeamStaff(teamId);
  const squad = useTeamSquad(teamId);
  const lookups = useTeamLookups();
  // The test is on the data, not on an error flag, so it covers a first load under way as well as
  // a failed one. A team that has loaded stays on screen if a later refetch fails.
  if (!team) return <NoTeam loading={isLoading} />;

  return (
    <>
      <BackScreen
        title={t('league.teams.title')}
        largeTitle={teamTitle(team)}
        subtitle={team.season_name}
        fallback={routes.admin.league.teams}
        gap="xxl"
        testID="league-team-detail"
      >
        <TeamSection team={team} onEdit={() => editor.openFor(team)} />
        <StaffSection staff={staff} />
        <SquadSection squad={squad} />
      </BackScreen>
      <TeamSheet title={t('league.teams.edit')} editor={editor} lookups={lookups} />
      <StaffSheet staff={staff} />
      <AssignSheet squad={squad} />
    </>
  );
}

/**
 * Editing starts from the team shown here, because the caller's onEdit passes that same team to
 * the editor.
 */
function TeamSection({ team, onEdit }: { team: LeagueTeam; onEdit: () => void }) {
  return (
    <Section
      title={t('league.teams.title')}
      action={
        <Button variant="outline" size="sm" onPress={onEdit} testID="league-team-edit">
          {t('common.edit')}
        </Button>
      }
    >
      <ListCard>
        <ValueRow label={t('league.teams.club')} value={team.club_name} />
        <ValueRow label={t('league.teams.category')} value={team.category_name} />
        <ValueRow label={t('league.teams.season')} value={team.season_name} />
        <ValueRow label={t('league.teams.name')} value={team.name} />
        <ValueRow
          label={t('league.teams.female')}
          value={t(team.is_female ? 'common.yes' : 'common.no')}
        />
        <ValueRow
          label={t('league.teams.mode')}
          value={teamModeLabel(team)}
          valueTestID="league-team-mode"
        />
      </ListCard>
    </Section>
  );
}
