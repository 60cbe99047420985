/*
 * Heads a day's sessions with its date on the left and, on the right, an optional badge and count.
 */
import type { ReactNode } from 'react';

import { formatDayDate } from '@/lib/dates';
import { Row, Text } from '@/ui';

type Props = {
  /**
   * An ISO date, such as `2026-11-18`.
   */
  date: string;
  /** How many sessions the day has, in words. */
  count?: string;
  badge?: ReactNode;
};

export function DayHeader({ date, count, badge }: Props) {
  // Only the first two words of the formatted date are used; with a single word, the separator is
  // left out too.
  const [weekday, day] = formatDayDate(date).split(' ');

  return (
    <Row reflow>
      <Text variant="strong" tone="accent" role="heading">
        {weekday}
        {day ? (
          <Text tone="secondary" weight={500}>
            {` · ${day}`}
          </Text>
        ) : null}
      </Text>
      <Row flex wrap gap="xs" justify="end">
        {badge}
        {count ? <Text variant="caption">{count}</Text> : null}
      </Row>
    </Row>
  );
}
