/*
 * Renders a calendar already split into matches to come and matches played, as one titled section
 * for each, with a card per round group and a row per match. The split, its order and the wording
 * of the score and the line below it come from matchRules, so nothing here sorts or filters. The
 * id of the user's own team travels unchanged from the props down to the match row, which turns it
 * into an accent and a tint.
 */
import type { LeagueMatch } from '@/api-client';
import { t } from '@/i18n';
import { ClubBadge, Column, EmptyCard, FixedRoom, ListCard, Row, Section, Text } from '@/ui';

import { matchMeta, scoreLabel, type RoundGroup, type SplitCalendar } from './matchRules';
import { SectionLoading } from './SectionLoading';
import { ViewRow } from './ViewRow';

type Mine = { myTeamId: number | null };

type Props = Mine & { calendar: SplitCalendar; loading: boolean };

export function Calendar({ calendar: { upcoming, played }, loading, myTeamId }: Props) {
  // Loading is checked before emptiness, so that a calendar still on its way does not show the
  // empty card.
  if (loading) return <SectionLoading />;
  if (upcoming.length === 0 && played.length === 0) {
    return (
      <EmptyCard icon="calendar" text={t('league.calendar.empty')} testID="league-calendar-empty" />
    );
  }
  return (
    <Column gap="lg" testID="league-calendar">
      <CalendarSection
        title={t('league.calendar.upcoming')}
        groups={upcoming}
        myTeamId={myTeamId}
      />
      <CalendarSection title={t('league.calendar.played')} groups={played} myTeamId={myTeamId} />
    </Column>
  );
}

function CalendarSection({
  title,
  groups,
  myTeamId,
}: Mine & { title: string; groups: RoundGroup[] }) {
  // A half without rounds leaves out its title as well. When both halves are empty, Calendar has
  // already returned the empty card.
  if (groups.length === 0) return null;
  return (
    <Section title={title}>
      {groups.map(({ round, matches }) => (
        // A round can come back further down the calendar, so its number is no key.
        <ListCard key={matches[0]?.id} testID={`league-round-${round}`}>
          <Column padX="lg" padY="sm">
            <Text variant="label">{t('league.calendar.round', { round: round ?? '' })}</Text>
          </Column>
          {matches.map((match) => (
            <MatchRow key={match.id} match={match} myTeamId={myTeamId} />
          ))}
        </ListCard>
      ))}
    </Section>
  );
}

function MatchRow({ match, myTeamId }: Mine & { match: LeagueMatch }) {
  // A null id marks no match. With id 2, a match between teams 1 and 2 is marked and one between 3
  // and 4 is not, whichever side the own team plays on.
  const isMine = myTeamId !== null && [match.home_team_id, match.away_team_id].includes(myTeamId);
  const tone = isMine ? 'accent' : 'primary';

  // The side is spliced into the field names, so 'home' reads home_club_name, home_club_colors and
  // home_club_badge_path.
  const badge = (side: 'home' | 'away') => (
    <ClubBadge
      name={match[`${side}_club_name`]}
      colors={match[`${side}_club_colors`]}
      badgePath={match[`${side}_club_badge_path`]}
      size={20}
    />
  );

  return (
    <ViewRow isMine={isMine} testID={`league-match-${match.id}`}>
      <FixedRoom>
        <Row>
          {badge('home')}
          <Text variant="caption" weight={600} tone={tone} numberOfLines={1} flex>
            {match.home_club_name}
          </Text>
          <Text variant="heading" testID={`league-match-score-${match.id}`}>
            {scoreLabel(match)}
          </Text>
          <Text variant="caption" weight={600} tone={tone} numberOfLines={1} align="right" flex>
            {match.away_club_name}
          </Text>
          {badge('away')}
        </Row>
      </FixedRoom>
      <Text variant="caption" size={11} tone="tertiary" align="center" numberOfLines={1}>
        {matchMeta(match)}
      </Text>
    </ViewRow>
  );
}
