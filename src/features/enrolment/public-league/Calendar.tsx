/*
 * Draws a competition's matches as one section per run of consecutive matches of the same round,
 * in the order received. Each match becomes a row with its two teams on one side and its score and
 * date on the other. Without matches, a single empty card takes the place of the list.
 */
import { StyleSheet } from 'react-native';

import type { LeagueMatch } from '@/api-client';
import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { ClubBadge, Column, EmptyCard, ListCard, Row, Section, Text } from '@/ui';

import { groupByRound, matchWhen, scoreLabel } from './matchRules';

export function Calendar({ matches }: { matches: readonly LeagueMatch[] }) {
  if (matches.length === 0) {
    return (
      <EmptyCard
        icon="calendar"
        text={t('league.public.noCalendar')}
        testID="public-calendar-empty"
      />
    );
  }

  // The first match's id is the key because a round number may repeat: rounds 1, 1, 2, 1 give
  // three sections, two of them for round 1.
  return groupByRound(matches).map((group) => (
    <Section
      key={group.matches[0]?.id}
      title={joinFilled(' ', [t('league.rounds.round'), group.round])}
    >
      <ListCard>
        {group.matches.map((match) => (
          <MatchRow key={match.id} match={match} />
        ))}
      </ListCard>
    </Section>
  ));
}

function MatchRow({ match }: { match: LeagueMatch }) {
  return (
    <Row reflow gap="md" padX="lg" padY="md" testID={`public-match-${match.id}`}>
      <Column flex>
        <TeamLine match={match} side="home" />
        <TeamLine match={match} side="away" />
      </Column>
      <Column align="end" gap="xxs">
        <Text variant="heading">{scoreLabel(match)}</Text>
        <Text variant="caption">
          {match.match_date ? matchWhen(match.match_date) : t('league.public.dateTbd')}
        </Text>
      </Column>
    </Row>
  );
}

function TeamLine({ match, side }: { match: LeagueMatch; side: 'home' | 'away' }) {
  const name = match[`${side}_team_name`];
  return (
    <Row>
      <ClubBadge
        name={name}
        colors={match[`${side}_club_colors`]}
        badgePath={match[`${side}_club_badge_path`]}
        size={18}
      />
      <Text variant="small" tone="primary" weight={500} numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </Row>
  );
}

/**
 * Lets a long name give way and be cut to one line instead of pushing past the row's edge.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1 },
});
