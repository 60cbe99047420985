import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SessionSummary } from '@/api-client';
import { formatDayDate } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import { joinFilled, joinWithDots } from '@/lib/text';
import { Card, Icon, Row, space, T, Text, type IconName } from '@/ui';

const MARK_SIZE = 16;

type Props = {
  day: SessionSummary | null | undefined;
  chosen: boolean;
  /** The mark of a chosen day. */
  icon?: IconName;
  /** Stands between the date and the activity. */
  badge?: ReactNode;
  /** Further lines at the foot. */
  children?: ReactNode;
  /** Makes the card a check box. */
  onPress?: () => void;
  testID?: string;
};

/** A session on offer as a make-up. */
export function Dia({
  day,
  chosen,
  icon = 'check-circle',
  badge,
  children,
  onPress,
  testID,
}: Props) {
  const hours = joinFilled('–', [day?.start_time, day?.end_time]);
  const what = joinWithDots(
    day?.activity_name,
    groupNameOf(day?.schedule_name, day?.activity_name),
  );

  return (
    <Card
      gap="xs"
      pad={space.md}
      style={chosen && styles.chosen}
      testID={testID}
      {...(onPress && { onPress, role: 'checkbox', 'aria-checked': chosen })}
    >
      <Text variant="strong" size={12.5} numberOfLines={1} adjustsFontSizeToFit>
        {joinWithDots(formatDayDate(day?.session_date), hours)}
      </Text>
      {badge}
      <Row gap="xs">
        <Text variant="caption" flex>
          {joinFilled(' — ', [what, day?.location_name])}
        </Text>
        <View style={styles.mark}>
          {chosen ? <Icon name={icon} size={MARK_SIZE} tone="accent" /> : null}
        </View>
      </Row>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  // A card keeps its size when chosen, so that the list does not shift under the finger.
  mark: { width: MARK_SIZE },
  chosen: { borderColor: T.teal, borderWidth: 2, padding: space.md - 1 },
});
