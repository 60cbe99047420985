/*
 * Draws the checkbox rows from which a family picks single groups or whole weeks. Both kinds of
 * row boil their data down to one obstacle, or none, and pass it to a shared row that turns it
 * into a mark on the right and a disabled state. No choice is stored here: whether a row is picked
 * and what a press does come from the caller.
 */
import type { ReactNode } from 'react';

import type { PlanSchedule } from '@/api-client';
import { t, tCode } from '@/i18n';
import { etiquetaEdats } from '@/lib/ages';
import { formatDate } from '@/lib/dates';
import type { ScheduleWeek } from '@/lib/isoWeek';
import { joinFilled, joinWithDots } from '@/lib/text';
import { ChoiceRow, Text, useTextScale } from '@/ui';

import { isFutureStart } from './startDates';

/**
 * The labels are translation keys, resolved at render.
 */
const OBSTACLES = {
  level: { label: 'nivell.pill', tone: 'warning' },
  enrolled: { label: 'enroll.alreadyEnrolled', tone: 'accent' },
  full: { label: 'enroll.full', tone: 'danger' },
} as const;

/**
 * Multiplied by the text scale, so that enlarged text keeps its room: at a scale of 1.5 the mark
 * may be 84 wide.
 */
const MARK_WIDTH = 56;

type Obstacle = keyof typeof OBSTACLES | null;
type Pickable = { isPicked: boolean; onPress: () => void };

function groupObstacle(group: PlanSchedule): Obstacle {
  // Only an explicit false blocks the group; a missing or null match leaves it open. This test
  // comes first, so a group of another level that is also full shows the level mark.
  if (group.nivell_match === false) return 'level';
  if (group.already_enrolled) return 'enrolled';
  return group.is_full ? 'full' : null;
}

function weekObstacle(week: ScheduleWeek): Obstacle {
  // Being enrolled wins over the level here, the reverse of the order for a single group.
  if (week.alreadyEnrolled) return 'enrolled';
  if (week.nivellNoEncaixa) return 'level';
  return week.isFull ? 'full' : null;
}

type PickRowProps = Pickable & {
  label: string;
  sub: string;
  obstacle: Obstacle;
  children?: ReactNode;
  testID?: string;
};

function PickRow({ obstacle, isPicked, ...row }: PickRowProps) {
  const scale = useTextScale();
  // Null without an obstacle, which leaves the right side of the row empty.
  const mark = obstacle && OBSTACLES[obstacle];
  // One that filled up after it was picked can still be dropped.
  const disabled = obstacle === 'full' ? !isPicked : obstacle !== null;

  return (
    <ChoiceRow
      {...row}
      kind="checkbox"
      selected={isPicked}
      disabled={disabled}
      right={
        mark && (
          <Text
            variant="caption"
            weight={700}
            tone={mark.tone}
            align="right"
            style={{ maxWidth: MARK_WIDTH * scale }}
          >
            {t(mark.label)}
          </Text>
        )
      }
    />
  );
}

export function GroupRow({ group, ...pickable }: Pickable & { group: PlanSchedule }) {
  const ages = etiquetaEdats(group.birth_year_from, group.birth_year_to, {
    schoolOnly: group.school_only,
    activityTypeName: group.activity_type_name,
  });

  return (
    <PickRow
      {...pickable}
      label={joinWithDots(
        tCode('days.full', group.day_of_week, ''),
        group.name || group.activity_name,
      )}
      sub={joinWithDots(joinFilled('–', [group.start_time, group.end_time]), group.location)}
      obstacle={groupObstacle(group)}
    >
      {ages ? <Text variant="caption">{ages}</Text> : null}
      {isFutureStart(group.start_date) && (
        <Text variant="caption" tone="accent">
          {t('enroll.startsOn', { date: formatDate(group.start_date) })}
        </Text>
      )}
    </PickRow>
  );
}

export function WeekRow({ week, ...pickable }: Pickable & { week: ScheduleWeek }) {
  // Undefined for a week without days, hence the optional reads below. The times shown are those
  // of the first day, whatever the other days have.
  const [firstDay] = week.days;

  return (
    <PickRow
      {...pickable}
      testID={`week-${week.index}`}
      label={joinWithDots(
        t('enroll.weekTitle', { n: week.index }),
        `${formatDate(week.firstDate)} – ${formatDate(week.lastDate)}`,
      )}
      sub={joinWithDots(
        `${week.days.length} ${t('enroll.weekDaysSuffix')}`,
        joinFilled('–', [firstDay?.startTime, firstDay?.endTime]),
      )}
      obstacle={weekObstacle(week)}
    />
  );
}
