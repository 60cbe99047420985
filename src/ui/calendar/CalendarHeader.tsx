/*
 * Draws the bar above a month or a week: an arrow on each side and, between them, a title that
 * names the period and jumps to the present when pressed. Each control works out a new date and
 * hands it to `show`, which renames the title at once and tells the parent. The parent owns the
 * real date and returns it through `date`. Wording, title size and date steps come from one table
 * keyed by period.
 */
import { startTransition, useOptimistic } from 'react';
import { StyleSheet } from 'react-native';

import { addDays, MONTHS_CA, nowLocal } from '@/lib/dates';

import { IconButton } from '../primitives/IconButton';
import { Row } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space, TOUCH_TARGET } from '../theme/metrics';
import { firstOfMonth, mondayOf, weekTitle } from './calendarDays';

const PERIODS = {
  month: {
    titleSize: '$6',
    previous: 'Mes anterior',
    next: 'Mes següent',
    titleOf: (date: Date) => `${MONTHS_CA[date.getMonth()]} ${date.getFullYear()}`,
    startOf: firstOfMonth,
  },
  week: {
    titleSize: '$5',
    previous: 'Setmana anterior',
    next: 'Setmana següent',
    titleOf: (date: Date) => weekTitle(mondayOf(date)),
    // From Sunday 1 February 2026 the Monday is 26 January, so 1 gives 2 February and -1 gives 19
    // January.
    startOf: (date: Date, weeksLater: number) => addDays(mondayOf(date), weeksLater * 7),
  },
} as const;

type CalendarHeaderProps = {
  period: keyof typeof PERIODS;
  /** Any date in the period to name. */
  date: Date;
  onChange: (date: Date) => void;
};

export function CalendarHeader({ period, date, onChange }: CalendarHeaderProps) {
  const { titleSize, previous, next, titleOf, startOf } = PERIODS[period];
  // The name answers a tap at once, also where the screen lets its days follow in a transition.
  const [named, setNamed] = useOptimistic(date);

  function show(newDate: Date) {
    // React wants an optimistic value set inside a transition; once that settles, the title falls
    // back to `date`. `onChange` stays outside, so the parent decides how urgent its own update
    // is.
    startTransition(() => setNamed(newDate));
    onChange(newDate);
  }

  // Both arrows step from `named`, not from `date`, so a quick second tap moves on from the title
  // on screen.
  return (
    <Row justify="between">
      <IconButton
        icon="chevron-left"
        variant="plain"
        size={48}
        label={previous}
        onPress={() => show(startOf(named, -1))}
        testID={`${period}-prev`}
      />
      <Tappable
        accessibilityHint="Torna a avui"
        onPress={() => show(nowLocal())}
        testID={`${period}-title`}
        style={styles.title}
      >
        <Text font="heading" size={titleSize} weight={700} align="center">
          {titleOf(named)}
        </Text>
      </Tappable>
      <IconButton
        icon="chevron-right"
        variant="plain"
        size={48}
        label={next}
        onPress={() => show(startOf(named, 1))}
        testID={`${period}-next`}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  title: {
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: space.sm,
  },
});
