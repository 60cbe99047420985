/*
 * Draws one group as a card: weekday, title and details above, dates and occupancy below. Pressing
 * the card opens the group inside its activity. An inactive group is shown in muted tones and
 * italics, and missing facts are either replaced by a dash or left out, so an almost empty record
 * still renders.
 */
import { router } from 'expo-router';
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { Schedule } from '@/api-client';
import { tCode } from '@/i18n';
import { etiquetaEdats } from '@/lib/ages';
import { formatDayDate, timeRange } from '@/lib/dates';
import { joinFilled } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Card, Column, Divider, IconBox, IconText, Row, space, Text } from '@/ui';

import { occupancyOf } from '../group-facts/occupancy';
import { coachesLabel, scheduleTitle } from './allGroupsRules';

/**
 * The memo compares the group by identity, so toggling a filter does not redraw the rows whose
 * record object is unchanged.
 */
export const ScheduleRow = memo(function ScheduleRow({ group }: { group: Schedule }) {
  // The activity may be absent. The route needs its id, so such a card gets no press handler.
  const { activity, is_active } = group;
  const dayTone = is_active ? 'accent' : 'tertiary';
  // A group without a stated capacity shows "∞" as its maximum, as in "4/∞".
  const { enrolled, max } = occupancyOf(group);

  return (
    <Card
      gap="md"
      testID={`schedule-row-${group.id}`}
      onPress={
        activity ? () => router.push(routes.admin.schedule(activity.id, group.id)) : undefined
      }
    >
      <Row gap="md" align="start">
        <IconBox tone={dayTone}>
          <Text variant="strong" weight={700} tone={dayTone}>
            {tCode('days.min', group.day_of_week, '—')}
          </Text>
        </IconBox>
        <Column flex gap="xs">
          <Text
            variant="strong"
            numberOfLines={2}
            tone={is_active ? 'primary' : 'tertiary'}
            italic={!is_active}
          >
            {scheduleTitle(group)}
          </Text>
          <GroupDetails group={group} />
        </Column>
      </Row>
      <Divider />
      <Row>
        <Text variant="caption" size={11} flex>
          {joinFilled(' → ', [formatDayDate(group.start_date), formatDayDate(group.end_date)])}
        </Text>
        <Text variant="strong">{`${enrolled}/${max}`}</Text>
      </Row>
    </Card>
  );
});

function GroupDetails({ group }: { group: Schedule }) {
  // The label depends on more than the birth years: the school-only flag and the type of activity
  // are passed along as well.
  const ages = etiquetaEdats(group.birth_year_from, group.birth_year_to, {
    schoolOnly: group.school_only,
    activityTypeName: group.activity_type_name,
  });
  // The place falls back to a dash and so always appears, while the other three vanish when their
  // text is empty. "as const" keeps the icon names as literal types, which the comparison and the
  // icon prop rely on.
  const details = [
    { icon: 'clock', text: timeRange(group.start_time, group.end_time) },
    { icon: 'map-pin', text: group.location?.name ?? '—' },
    { icon: 'users', text: ages },
    { icon: 'user', text: coachesLabel(group) },
  ] as const;

  // The icon serves as the key, so no two details may share one. The coaches are held to a single
  // line; the others may wrap.
  return (
    <Row wrap style={styles.details}>
      {details.map(({ icon, text }) =>
        text ? (
          <IconText
            key={icon}
            icon={icon}
            variant="caption"
            numberOfLines={icon === 'user' ? 1 : undefined}
          >
            {text}
          </IconText>
        ) : null,
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  details: { rowGap: space.xs, columnGap: space.md },
});
