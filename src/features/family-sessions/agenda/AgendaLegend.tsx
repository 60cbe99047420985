/*
 * Draws the legend of the calendar as a wrapping, centred row of marks with their names. The
 * attendance entries and the holiday ring are there for every viewer; three flags from the
 * calendar add the others.
 */
import { StyleSheet, View } from 'react-native';

import { t, type TextKey } from '@/i18n';
import { Dot, radius, Row, STATUS, T, Text } from '@/ui';

/**
 * Each key must exist in `STATUS`, which gives both colour and label; the order here is the order
 * on screen.
 */
const ATTENDANCE = ['proxima', 'present', 'absent', 'justificada', 'recuperacio'] as const;

type Props = { liveHolidays: boolean; academy: boolean; coaching: boolean };

/** What the calendar's marks mean. The last three show only where they can occur. */
export function AgendaLegend({ liveHolidays, academy, coaching }: Props) {
  return (
    <Row wrap justify="center" gap="md">
      {ATTENDANCE.map((status) => (
        <Entry key={status} color={STATUS[status].color} label={STATUS[status].labelKey} />
      ))}
      <Entry ring color={T.sFestiu} label="agenda.holidayLegend" testID="legend-festiu" />
      {liveHolidays ? (
        <Entry
          color={T.sFestiuActiu}
          label="agenda.holidayActiveLegend"
          testID="legend-festiu-actiu"
        />
      ) : null}
      {academy ? <Entry color={T.sClub} label="agenda.legendClub" testID="legend-club" /> : null}
      {coaching ? (
        <Entry color={T.sEntreno} label="agenda.legendCoach" testID="legend-entreno" />
      ) : null}
    </Row>
  );
}

type EntryProps = { color: string; label: TextKey; ring?: boolean; testID?: string };

/**
 * `label` is a text key, translated here, so callers pass no finished text.
 */
function Entry({ color, label, ring, testID }: EntryProps) {
  return (
    <Row gap="xs" testID={testID}>
      {ring ? <View style={[styles.ring, { borderColor: color }]} /> : <Dot color={color} />}
      <Text variant="caption">{t(label)}</Text>
    </Row>
  );
}

/**
 * The border counts within the 9 points, which leaves a hole of 9 − 2 × 1.5 = 6.
 */
const styles = StyleSheet.create({
  ring: { width: 9, height: 9, borderRadius: radius.pill, borderWidth: 1.5 },
});
