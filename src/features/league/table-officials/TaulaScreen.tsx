import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import type { LeagueMatch } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, formatTime } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { tableOfficialMatchesQuery } from '@/queries/leagueMatches';
import { hasLoadFailed, isFirstLoad } from '@/queries/loadState';
import { routes } from '@/shell/routes';
import { useHideParentTabHeader } from '@/shell/useHideParentTabHeader';
import { Column, EmptyCard, Icon, ListCard, Row, Screen, Section, Tappable, Text } from '@/ui';

import { phaseLabel, roundLabel } from '../labels';

export function TaulaScreen() {
  useHideParentTabHeader();
  const query = useQuery(tableOfficialMatchesQuery());
  const matches = query.data ?? [];

  return (
    <Screen
      title={t('league.tableOfficial.title')}
      loading={isFirstLoad(query)}
      refreshable
      testID="taula-list"
    >
      <Text tone="secondary">{t('league.tableOfficial.sub')}</Text>
      <MatchSection
        title={t('league.tableOfficial.pending')}
        emptyText={t('league.tableOfficial.empty')}
        matches={matches.filter(
          ({ home_score, status }) => home_score == null && status !== 'cancelled',
        )}
        loadFailed={hasLoadFailed(query)}
        testID="taula-pending"
      />
      <MatchSection
        title={t('league.tableOfficial.done')}
        emptyText={t('league.tableOfficial.emptyDone')}
        matches={matches.filter(({ home_score }) => home_score != null)}
        testID="taula-done"
      />
    </Screen>
  );
}

type SectionProps = {
  title: string;
  emptyText: string;
  matches: LeagueMatch[];
  loadFailed?: boolean;
  testID: string;
};

function MatchSection({ title, emptyText, matches, loadFailed, testID }: SectionProps) {
  return (
    <Section title={title} testID={testID}>
      {matches.length === 0 ? <EmptyCard text={emptyText} loadFailed={loadFailed} /> : null}
      <ListCard>
        {matches.map((match) => (
          <TaulaRow key={match.id} match={match} />
        ))}
      </ListCard>
    </Section>
  );
}

function TaulaRow({ match }: { match: LeagueMatch }) {
  const { id, round, phase, match_date, home_score, away_score } = match;
  const isEntered = home_score != null;

  return (
    <Tappable
      onPress={() => router.push(routes.admin.league.match(id))}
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
              phase !== 'regular' && phaseLabel(phase),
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

const styles = StyleSheet.create({
  score: { fontVariant: ['tabular-nums'] },
});
