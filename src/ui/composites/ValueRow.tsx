import { isValidElement, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Row } from '../primitives/layout';
import { useReflows } from '../primitives/reflow';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import type { Tone } from '../theme/palette';
import { useListCardInset } from './ListCard';

type ValueRowProps = {
  label: string;
  /** A text, or something drawn such as a `Badge`. A missing or empty one shows `placeholder`. */
  value: string | number | ReactElement | null | undefined;
  placeholder?: string;
  /** The value's tone. */
  tone?: Tone;
  /** The value under the label, for a long text. Large system text always stands so. */
  stacked?: boolean;
  testID?: string;
  valueTestID?: string;
};

/** A label and its value, in a `ListCard` or in a padded `Card` with a gap. */
export function ValueRow({
  label,
  value,
  placeholder = '—',
  tone = 'primary',
  stacked: alwaysStacked = false,
  testID,
  valueTestID,
}: ValueRowProps) {
  const inset = useListCardInset();
  const stacked = useReflows() || alwaysStacked;
  const missing = value === null || value === undefined || value === '';

  return (
    <View testID={testID} style={[stacked ? styles.stacked : styles.row, inset]}>
      <Text variant="small" style={!stacked && styles.label}>
        {label}
      </Text>
      <Row flex={!stacked} justify={stacked ? 'start' : 'end'}>
        {isValidElement(value) ? (
          value
        ) : (
          <Text
            weight={700}
            tone={missing ? 'tertiary' : tone}
            align={stacked ? 'left' : 'right'}
            testID={valueTestID}
            style={styles.value}
          >
            {missing ? placeholder : value}
          </Text>
        )}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  stacked: { gap: space.xs },
  label: { maxWidth: '60%' },
  value: { flexShrink: 1, minWidth: 0 },
});
