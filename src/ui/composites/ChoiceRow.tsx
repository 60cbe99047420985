import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../primitives/Icon';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { radius, space, TOUCH_TARGET } from '../theme/metrics';
import { T, withAlpha } from '../theme/palette';
import { useListCardInset } from './ListCard';
import { RowBody } from './RowBody';

type ChoiceMarkProps = {
  /** "radio" for one of several, "checkbox" for any number of them. */
  kind?: 'radio' | 'checkbox';
  selected: boolean;
  /** A check box for something already done, and so past choosing: a dim check without a fill. */
  done?: boolean;
  color?: string;
};

/** The mark alone, for a row or a card that is laid out by hand. */
export function ChoiceMark({ kind = 'radio', selected, done, color = T.teal }: ChoiceMarkProps) {
  if (kind === 'radio') {
    return (
      <Icon
        name={selected ? 'check-circle' : 'circle'}
        size={22}
        color={selected ? color : T.tTertiary}
      />
    );
  }
  return (
    <View style={[styles.mark, selected && { borderColor: color, backgroundColor: color }]}>
      {selected || done ? (
        <Icon name="check" size={15} tone={selected ? 'onAccent' : 'tertiary'} />
      ) : null}
    </View>
  );
}

type ChoiceRowProps = ChoiceMarkProps & {
  label: string;
  sub?: string | null;
  /** Further lines under `sub`. */
  children?: ReactNode;
  /** At the end, such as a price. */
  right?: ReactNode;
  /** No frame and a regular label, for a sentence to agree to. */
  plain?: boolean;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
};

/** An option to pick. It has a frame of its own, except inside a `ListCard`. */
export function ChoiceRow({
  kind = 'radio',
  selected,
  done,
  color = T.teal,
  label,
  sub,
  children,
  right,
  plain = false,
  ...tappableProps
}: ChoiceRowProps) {
  const inset = useListCardInset();
  const chosen = selected &&
    !plain && { borderColor: color, backgroundColor: withAlpha(color, 0.12) };
  const mark = <ChoiceMark kind={kind} selected={selected} done={done} color={color} />;

  return (
    <Tappable
      {...tappableProps}
      role={kind}
      aria-checked={selected}
      pressedOpacity={0.85}
      style={[styles.row, inset ?? (!plain && styles.framed), chosen]}
    >
      {kind === 'checkbox' ? mark : null}
      <RowBody end={right}>
        <Text variant={plain ? 'small' : 'strong'} tone="primary">
          {label}
        </Text>
        {sub ? <Text variant="caption">{sub}</Text> : null}
        {children}
      </RowBody>
      {kind === 'radio' ? mark : null}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: TOUCH_TARGET },
  framed: {
    padding: 14,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: T.borderStrong,
    backgroundColor: T.surface,
  },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: T.tTertiary,
  },
});
