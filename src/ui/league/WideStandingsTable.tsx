/*
 * Draws a league table in two halves side by side: the positions and teams at a fixed place, and
 * the figures in a sideways scroller. Both halves go through the same `rows` in the same order and
 * begin with a header line, so a team meets its figures only by its place in the list. Rows are
 * shown in the order given; the position is printed from the row, not worked out here.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { StandingsRow } from '@/api-client';
import { t } from '@/i18n';
import { useAppWidth } from '@/platform/appWindow';

import { ClubBadge } from '../club/ClubBadge';
import { Card } from '../primitives/Card';
import { Text } from '../primitives/Text';
import { FixedRoom } from '../primitives/textScale';
import { space } from '../theme/metrics';
import { T } from '../theme/palette';
import { amplaColumnaEquip, STANDINGS_COLUMNS } from './standingsColumns';

/** The two halves of the table line up because every line has this height. */
const LINE_HEIGHT = 44;

/**
 * `team_id` must be unique within `rows`, as it is the key of a line in both halves and ends the
 * test ids: the prefix "row" and the id 7 give "row-7".
 */
type Props = {
  rows: readonly StandingsRow[];
  testID: string;
  /** A row and its badge carry these, a dash and the team's id. */
  rowTestIDPrefix: string;
  badgeTestIDPrefix?: string;
};

/** The teams stay in place while their figures scroll sideways. */
export function WideStandingsTable(props: Props) {
  // Line heights and column widths are fixed numbers that do not follow the text size, so both
  // halves stand inside `FixedRoom`.
  return (
    <Card pad={0} row testID={props.testID}>
      <FixedRoom>
        <Teams {...props} />
        <Figures rows={props.rows} />
      </FixedRoom>
    </Card>
  );
}

function Line({
  isHeader,
  children,
  testID,
}: {
  isHeader?: boolean;
  children: ReactNode;
  testID?: string;
}) {
  // The divider is a top border and counts within the fixed height, so a header without one and a
  // row with one are equally tall. A header and ten rows come to 11 × 44 = 484 in either half.
  return (
    <View testID={testID} style={[styles.line, isHeader ? styles.header : styles.divided]}>
      {children}
    </View>
  );
}

function Teams({ rows, rowTestIDPrefix, badgeTestIDPrefix }: Props) {
  // The width is set from the app's width and not from the names, so a long name is cut to one
  // line instead of taking room from the figures.
  const width = amplaColumnaEquip(useAppWidth());

  return (
    <View style={[styles.teams, { width }]}>
      <Line isHeader>
        <Text variant="label" style={styles.position}>
          {t('league.standings.pos')}
        </Text>
        <Text variant="label">{t('league.standings.team')}</Text>
      </Line>
      {rows.map((row) => (
        <Line key={row.team_id} testID={`${rowTestIDPrefix}-${row.team_id}`}>
          <Text variant="small" style={styles.position}>
            {row.position}
          </Text>
          <ClubBadge
            name={row.team_name}
            colors={row.club_colors}
            badgePath={row.club_badge_path}
            size={20}
            testID={badgeTestIDPrefix && `${badgeTestIDPrefix}-${row.team_id}`}
          />
          <Text
            variant="small"
            tone="primary"
            weight={500}
            numberOfLines={1}
            flex
            style={styles.name}
          >
            {row.team_name}
          </Text>
        </Line>
      ))}
    </View>
  );
}

function Figures({ rows }: Pick<Props, 'rows'>) {
  // Header and cells take their widths from the same `STANDINGS_COLUMNS` entries, which keeps each
  // heading above its figures. The points are not among those entries: they are added last in
  // both, with one shared style, and scroll along with the rest.
  return (
    <ScrollView horizontal persistentScrollbar contentContainerStyle={styles.figures}>
      <Line isHeader>
        {STANDINGS_COLUMNS.map(({ key, labelKey, width }) => (
          <Text key={key} variant="label" align="right" style={{ width }}>
            {t(labelKey)}
          </Text>
        ))}
        <Text variant="label" align="center" style={styles.points}>
          {t('league.standings.points')}
        </Text>
      </Line>
      {rows.map((row) => (
        <Line key={row.team_id}>
          {STANDINGS_COLUMNS.map(({ key, value, width }) => (
            <Text key={key} variant="small" align="right" style={[styles.figure, { width }]}>
              {value(row)}
            </Text>
          ))}
          <Text variant="strong" tone="accent" align="center" style={styles.points}>
            {row.points}
          </Text>
        </Line>
      ))}
    </ScrollView>
  );
}

/**
 * A horizontal scroller lays its content out in a row, so `figures` needs `column` to stack the
 * lines. Its `flexGrow` lets the lines fill the free width when the columns are narrower than the
 * scroller. `tabular-nums` gives digits one width, so right-aligned figures line up from row to
 * row.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: LINE_HEIGHT,
    paddingHorizontal: space.xs,
  },
  header: { backgroundColor: T.surfaceMuted },
  divided: { borderTopWidth: 1, borderTopColor: T.borderSubtle },
  teams: { borderRightWidth: 1, borderRightColor: T.borderSubtle },
  figures: { flexDirection: 'column', flexGrow: 1 },
  position: { width: 26, textAlign: 'center' },
  name: { marginLeft: space.sm },
  figure: { fontVariant: ['tabular-nums'] },
  points: { width: 60 },
});
