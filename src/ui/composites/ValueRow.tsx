import { isValidElement, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { ChevR } from '../display/glyphs';
import { Icon, type IconName } from '../primitives/Icon';
import { Row } from '../primitives/layout';
import { useReflows } from '../primitives/reflow';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import type { Tone } from '../theme/palette';
import { useListCardInset } from './ListCard';

type ValueRowProps = {
  label: string;
  /** A text, or something drawn such as a `Badge`. A missing or empty one shows `placeholder`. */
  value: string | number | ReactElement | null | undefined;
  placeholder?: string;
  icon?: IconName;
  /** The value's tone. */
  tone?: Tone;
  /** For the line that sums up the others, such as a total. */
  strong?: boolean;
  /** The value under the label, for a long text. Large system text always stands so. */
  stacked?: boolean;
  onPress?: () => void;
  testID?: string;
  valueTestID?: string;
};

/** A label and its value, in a `ListCard` or in a padded `Card` with a gap. */
export function ValueRow({
  label,
  value,
  placeholder = '—',
  icon,
  tone = 'primary',
  strong = false,
  stacked: alwaysStacked = false,
  onPress,
  testID,
  valueTestID,
}: ValueRowProps) {
  const inset = useListCardInset();
  const stacked = useReflows() || alwaysStacked;
  const missing = value === null || value === undefined || value === '';

  return (
    <Tappable
      testID={testID}
      onPress={onPress}
      style={[stacked ? styles.stacked : styles.row, inset]}
    >
      <Row style={!stacked && styles.label}>
        {icon ? <Icon name={icon} size={14} tone="tertiary" /> : null}
        <Text variant={strong ? 'strong' : 'small'} style={styles.shrink}>
          {label}
        </Text>
      </Row>
      <Row flex={!stacked} justify={stacked ? 'start' : 'end'} gap="xs">
        {isValidElement(value) ? (
          value
        ) : (
          <Text
            variant={strong ? 'figure' : 'body'}
            weight={strong ? 700 : 500}
            tone={missing ? 'tertiary' : tone}
            align={stacked ? 'left' : 'right'}
            testID={valueTestID}
            style={styles.shrink}
          >
            {missing ? placeholder : value}
          </Text>
        )}
        {onPress ? <ChevR /> : null}
      </Row>
    </Tappable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  stacked: { gap: space.xs },
  label: { maxWidth: '60%' },
  shrink: { flexShrink: 1, minWidth: 0 },
});
