import type { MemberLeagueTeam } from '@/api-client';
import { t } from '@/i18n';
import { uniqueBy } from '@/lib/collections';
import { joinWithDots } from '@/lib/text';

export type Picks = { seasonId?: number; teamId?: number };

const isStaffTeam = (team: MemberLeagueTeam) => !team.player_id;
const isLive = (team: MemberLeagueTeam) => team.is_live !== false;

/** The picked team, else the child's, else one where the user is staff. */
function pickTeam(
  teams: readonly MemberLeagueTeam[],
  pickedId: number | undefined,
  childId: number | null,
): MemberLeagueTeam | undefined {
  const picked = teams.find(({ id }) => id === pickedId);
  if (picked) return picked;
  if (childId === null) return teams[0];
  return teams.find(({ player_id }) => player_id === childId) ?? teams.find(isStaffTeam);
}

/** The season and the team to show. A past team shows only once its season has been picked. */
export function chooseTeam(
  myTeams: readonly MemberLeagueTeam[],
  childId: number | null,
  picks: Picks,
) {
  const teams = myTeams.filter(
    (team) => childId === null || team.player_id === childId || isStaffTeam(team),
  );
  const seasonId = picks.seasonId ?? pickTeam(teams.filter(isLive), undefined, childId)?.season_id;
  const ofSeason = teams.filter((team) => team.season_id === seasonId);
  const liveFirst = [...ofSeason.filter(isLive), ...ofSeason.filter((team) => !isLive(team))];

  return {
    seasonId,
    seasons: uniqueBy(teams, (team) => team.season_id).map((team) => ({
      id: team.season_id,
      name: team.season_name,
    })),
    // A parent who holds an office in their child's team receives that team twice.
    seasonTeams: uniqueBy(liveFirst, (team) => team.id),
    team: pickTeam(liveFirst, picks.teamId, childId),
  };
}

export function teamLabel(team: MemberLeagueTeam): string {
  return joinWithDots(
    team.name || joinWithDots(team.club_name, team.category_name),
    team.is_female ? t('league.teams.female') : null,
  );
}
