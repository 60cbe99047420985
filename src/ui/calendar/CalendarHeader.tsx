import { StyleSheet } from 'react-native';

import { IconButton } from '../primitives/IconButton';
import { Row } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space, TOUCH_TARGET } from '../theme/metrics';

const PERIODS = {
  month: { titleSize: '$6', previous: 'Mes anterior', next: 'Mes següent' },
  week: { titleSize: '$5', previous: 'Setmana anterior', next: 'Setmana següent' },
} as const;

type CalendarHeaderProps = {
  period: keyof typeof PERIODS;
  title: string;
  /** Called with -1 for the period before and 1 for the one after. */
  onStep: (direction: number) => void;
  onToday: () => void;
};

export function CalendarHeader({ period, title, onStep, onToday }: CalendarHeaderProps) {
  const { titleSize, previous, next } = PERIODS[period];
  return (
    <Row justify="between">
      <IconButton
        icon="chevron-left"
        variant="plain"
        size={48}
        label={previous}
        onPress={() => onStep(-1)}
        testID={`${period}-prev`}
      />
      <Tappable
        accessibilityHint="Torna a avui"
        onPress={onToday}
        testID={`${period}-title`}
        style={styles.title}
      >
        <Text font="heading" size={titleSize} weight={700} align="center">
          {title}
        </Text>
      </Tappable>
      <IconButton
        icon="chevron-right"
        variant="plain"
        size={48}
        label={next}
        onPress={() => onStep(1)}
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
