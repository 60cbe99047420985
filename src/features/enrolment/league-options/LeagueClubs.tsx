/*
 * Presents the clubs of a league as chips, followed by the season's dates, a note on the draft,
 * its plan and a link to the competition. The season may be absent, and each part then falls back
 * or disappears by itself, whereas the list of clubs decides whether anything is shown.
 */
import { StyleSheet } from 'react-native';

import type { LeagueDraftMeta, PublicLeagueClub } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { Card, ClubBadge, radius, Row, Section, space, Text, TextLink } from '@/ui';

import { BlocDraft } from './BlocDraft';

type Props = {
  clubs: readonly PublicLeagueClub[];
  season: LeagueDraftMeta | null | undefined;
  onOpenCompetition: () => void;
};

/** Who the child may play for, and when. */
export function LeagueClubs({ clubs, season, onOpenCompetition }: Props) {
  if (clubs.length === 0) return null;
  // The empty object lets a missing season leave every field undefined instead of throwing.
  const { start_date, end_date, draft_date, draft_field_dates, draft_info } = season ?? {};

  // The season line needs both its ends, while the draft note has an undated wording. The
  // tentative text also replaces an empty info, but cannot make the plan appear, since that
  // depends on dates alone.
  return (
    <Section title={t('enroll.leagueClubsTitle')} gap="md" testID="enroll-league-clubs">
      <Row wrap>
        {clubs.map((club) => (
          <Card key={club.id} row gap="sm" pad={6} style={styles.chip}>
            <ClubBadge
              name={club.name}
              colors={club.colors}
              badgePath={club.badge_path}
              size={22}
            />
            <Text variant="caption" tone="primary" numberOfLines={1} style={styles.name}>
              {club.name}
            </Text>
          </Card>
        ))}
      </Row>
      {start_date && end_date ? (
        <Text variant="small" testID="enroll-league-dates">
          {t('enroll.leagueDates', { from: formatDate(start_date), to: formatDate(end_date) })}
        </Text>
      ) : null}
      <Text variant="small" testID="enroll-league-draft">
        {draft_date
          ? t('enroll.leagueDraftNoteDated', { date: formatDate(draft_date) })
          : t('enroll.leagueDraftNote')}
      </Text>
      <BlocDraft
        draftDate={draft_date}
        fieldDates={draft_field_dates}
        info={draft_info || t('enroll.leagueDraftTentative')}
        testID="enroll-league-draft-plan"
      />
      <TextLink chevron testID="enroll-league-standings-link" onPress={onOpenCompetition}>
        {t('enroll.leagueSeeCompetition')}
      </TextLink>
    </Section>
  );
}

/**
 * The chip is held to the row's width and the name may shrink, so a long name is cut to one line
 * beside its badge.
 */
const styles = StyleSheet.create({
  chip: { maxWidth: '100%', paddingRight: space.md, borderRadius: radius.md },
  name: { flexShrink: 1 },
});
