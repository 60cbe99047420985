/*
 * Shows matches in two groups, those waiting for a score and those that have one, and opens a
 * match when its row is pressed. One query feeds both groups, and the home score decides between
 * them, so a match moves from the first to the second once the query returns it with a score.
 * Nothing is written here: scores are not edited in the list, and a press only navigates to the
 * match's admin route.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import type { LeagueMatch } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, formatTime } from '@/lib/dates';
import { hasLoadFailed } from '@/lib/loadState';
import { joinWithDots } from '@/lib/text';
import { tableOfficialMatchesQuery } from '@/queries/leagueMatches';
import { routes } from '@/shell/routes';
import { useHideParentTabHeader } from '@/shell/useHideParentTabHeader';
import {
  Column,
  EmptyCard,
  GroupedList,
  Icon,
  Row,
  Screen,
  SectionTitle,
  Tappable,
  Text,
} from '@/ui';

import { matchPhaseLabel, roundLabel } from '../labels';

export function TaulaScreen() {
  useHideParentTabHeader();
  const query = useQuery(tableOfficialMatchesQuery());
  // After a failed first load this is an empty list too, so the pending group's card is given
  // hasLoadFailed to tell a failure from having nothing to fill in.
  const matches = query.data ?? [];

  // The list scrolls by itself and draws rows as they are reached, so the screen's own scrolling
  // is off. A cancelled match without a score falls in neither group; a cancelled one that ended
  // 0–1 still counts as done.
  return (
    <Screen title={t('league.tableOfficial.title')} loading={query.isLoading} scroll={false}>
      <GroupedList
        groups={[
          {
            key: 'pending',
            heading: <SectionTitle title={t('league.tableOfficial.pending')} />,
            items: matches.filter(
              ({ home_score, status }) => home_score == null && status !== 'cancelled',
            ),
            empty: (
              <EmptyCard text={t('league.tableOfficial.empty')} loadFailed={hasLoadFailed(query)} />
            ),
          },
          {
            key: 'done',
            heading: <SectionTitle title={t('league.tableOfficial.done')} />,
            items: matches.filter(({ home_score }) => home_score != null),
            empty: <EmptyCard text={t('league.tableOfficial.emptyDone')} />,
          },
        ]}
        renderItem={(match) => <TaulaRow match={match} />}
        ListHeaderComponent={<Text tone="secondary">{t('league.tableOfficial.sub')}</Text>}
        gap="lg"
        refreshable
        testID="taula-list"
      />
    </Screen>
  );
}

/**
 * The caption leaves out what a match lacks: a regular match in round 1 without a date reads just
 * 'Jornada 1', while a final four match adds its date, time and phase. The phase is named only
 * when it is not the regular one.
 */
function TaulaRow({ match }: { match: LeagueMatch }) {
  const { id, round, phase, match_date, home_score, away_score } = match;
  // Compared with null because 0 is a real score; a plain truth test would show the edit icon on a
  // match that ended 0–1.
  const isEntered = home_score != null;

  return (
    <Tappable
      onPress={() => router.navigate(routes.admin.league.match(id))}
      testID={`taula-match-${id}`}
    >
      <Row padX="lg" padY="md" gap="md">
        <Column flex gap="xxs">
          <Text variant="strong" tone={isEntered ? 'secondary' : 'primary'} numberOfLines={2}>
            {joinWithDots(match.home_team_name, match.away_team_name)}
          </Text>
          <Text variant="caption" numberOfLines={1}>
            {joinWithDots(
              roundLabel(round),
              formatDate(match_date),
              formatTime(match_date),
              phase !== 'regular' && matchPhaseLabel(phase),
            )}
          </Text>
        </Column>
        {isEntered ? (
          <Text
            variant="heading"
            weight={700}
            style={styles.score}
          >{`${home_score}–${away_score ?? ''}`}</Text>
        ) : (
          <Icon name="edit-3" size={18} tone="accent" />
        )}
      </Row>
    </Tappable>
  );
}

/**
 * Digits of equal width keep the scores of neighbouring rows aligned.
 */
const styles = StyleSheet.create({
  score: { fontVariant: ['tabular-nums'] },
});
