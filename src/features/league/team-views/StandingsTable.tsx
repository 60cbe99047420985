/*
 * Renders the standings as a card of rows, each with position, badge, club name, a line of figures
 * and the points. Rows appear in the order in which they arrive, and the position shown is the
 * row's own field, not its index. The figures line is built from the column definitions shared
 * through the UI kit, so a change to those columns changes this text too.
 */
import { StyleSheet } from 'react-native';

import type { MemberStandingsRow } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { ClubBadge, Column, EmptyCard, ListCard, Row, STANDINGS_COLUMNS, Text } from '@/ui';

import { SectionLoading } from './SectionLoading';
import { ViewRow } from './ViewRow';

type Props = {
  rows: readonly MemberStandingsRow[] | undefined;
  loading: boolean;
  myTeamId: number | null;
};

export function StandingsTable({ rows = [], loading, myTeamId }: Props) {
  // Undefined rows default to an empty list, so this check must come first or the empty card would
  // show during the load.
  if (loading) return <SectionLoading />;
  if (rows.length === 0) {
    return (
      <EmptyCard
        icon="bar-chart-2"
        text={t('league.standings.empty')}
        testID="league-standings-empty"
      />
    );
  }
  return (
    <ListCard testID="league-standings">
      {rows.map((row) => (
        <TeamRow
          key={row.team_id}
          row={row}
          isMine={myTeamId !== null && row.team_id === myTeamId}
        />
      ))}
    </ListCard>
  );
}

/**
 * Joins a translated label and a value for each shared column. Three played, two won, one drawn,
 * none lost, 8 goals for and 2 against read in Catalan as "PJ 3 · G 2 · E 1 · P 0 · GF 8 · GC 2 ·
 * DG +6".
 */
function figuresLine(row: MemberStandingsRow): string {
  // The row carries its goal difference as goal_diff, so it is copied under goal_difference for
  // the column functions.
  const figures = { ...row, goal_difference: row.goal_diff };
  return joinWithDots(
    ...STANDINGS_COLUMNS.map(({ labelKey, value }) => `${t(labelKey)} ${value(figures)}`),
  );
}

function TeamRow({ row, isMine }: { row: MemberStandingsRow; isMine: boolean }) {
  const tone = isMine ? 'accent' : undefined;

  return (
    <ViewRow isMine={isMine} testID={`league-standings-row-${row.team_id}`}>
      <Row>
        <Text variant="small" weight={700} tone={tone} style={styles.position}>
          {row.position}
        </Text>
        <ClubBadge
          name={row.club_name}
          colors={row.club_colors}
          badgePath={row.club_badge_path}
          size={22}
          testID={`league-badge-${row.team_id}`}
        />
        <Column flex gap="xxs">
          <Text variant="strong" tone={tone} numberOfLines={1}>
            {row.club_name}
          </Text>
          <Text variant="caption" size={11}>
            {figuresLine(row)}
          </Text>
        </Column>
        <Column gap="none" align="center">
          <Text variant="title" weight={700} tone={tone}>
            {row.points}
          </Text>
          <Text variant="eyebrow" size={9}>
            {t('league.standings.points')}
          </Text>
        </Column>
      </Row>
    </ViewRow>
  );
}

/**
 * A minimum rather than a fixed width gives narrow positions the same room, while a wider number
 * can still grow.
 */
const styles = StyleSheet.create({
  position: { minWidth: 14 },
});
