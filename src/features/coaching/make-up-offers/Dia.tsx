import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { SessionSummary } from '@/api-client';
import { groupNameOf } from '@/features/family-sessions';
import { formatDayDate } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';
import { Card, Icon, Row, space, T, Text, type IconName } from '@/ui';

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
      <Row>
        <Text variant="strong" flex>
          {joinWithDots(formatDayDate(day?.session_date), hours)}
        </Text>
        {chosen ? <Icon name={icon} size={18} tone="accent" /> : null}
      </Row>
      {badge}
      <Text variant="caption">{joinFilled(' — ', [what, day?.location_name])}</Text>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  // The padding gives way to the thicker border, so that the list does not shift under the finger.
  chosen: { borderColor: T.teal, borderWidth: 2, padding: space.md - 1 },
});
