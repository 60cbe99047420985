/*
 * Draws a child's league card from two separate queries, one for the team and figures and one for
 * the paid mode of the group. The card leads to the league's home, then shows the team, or a note
 * while a paid child has none, and last the row of figures.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { t } from '@/i18n';
import { leaguePlayerStatsQuery } from '@/queries/league';
import { leagueGroupQuery } from '@/queries/leagueEnrollment';
import { routes } from '@/shell/routes';
import { ClubBadge, Column, ListCard, ListRow, Row, Text } from '@/ui';

/**
 * The order here is the order on screen. Each name is both a key of the stats and the end of a
 * translation key, so a new figure needs the two.
 */
const FIGURES = ['matches', 'goals', 'assists', 'minutes', 'mvp'] as const;

/** Nothing for a child who has no part in the league. */
export function PlayerLeagueStats({ playerId }: { playerId: number }) {
  const { data: league } = useQuery(leaguePlayerStatsQuery(playerId));
  const { data: group } = useQuery(leagueGroupQuery(playerId));
  const stats = league?.data;
  const team = league?.team;
  const hasPaid = Boolean(group?.paid_mode);
  // A figure that has not arrived becomes NaN, and NaN > 0 is false, so missing stats count as not
  // played, just as zeros do.
  const hasPlayed = FIGURES.some((figure) => Number(stats?.[figure]) > 0);

  if (!team && !hasPaid && !hasPlayed) return null;
  return (
    <ListCard testID="player-league-stats">
      <ListRow
        icon="award"
        title={t('league.playerStats.title')}
        onPress={() => router.push(routes.league.home)}
        testID="player-league-open"
      />
      {team ? (
        <ListRow
          left={
            <ClubBadge
              name={team.club_name}
              colors={team.club_colors}
              badgePath={team.club_badge_path}
            />
          }
          title={team.name ?? ''}
          sub={team.category_name}
          testID="player-league-team"
        />
      ) : null}
      {!team && hasPaid ? (
        <Column pad="lg" testID="player-league-pending">
          <Text variant="small">{t('leagueGroup.draftNote')}</Text>
        </Column>
      ) : null}
      {stats ? (
        <Row reflow padX="lg" padY="md" gap="xs" justify="between">
          {FIGURES.map((figure) => (
            <Column key={figure} gap="none" align="center">
              <Text variant="figure">{stats[figure] ?? 0}</Text>
              <Text variant="caption">{t(`league.playerStats.${figure}`)}</Text>
            </Column>
          ))}
        </Row>
      ) : null}
    </ListCard>
  );
}
