import { toggled } from '@/lib/collections';

import { Chip } from '../primitives/Chip';
import { Row } from '../primitives/layout';
import { useReflows } from '../primitives/reflow';

type ChipValue = string | number | boolean | null;

export type ChipOption<Value extends ChipValue> = {
  value: Value;
  label: string;
  testID?: string;
};

type ChipsProps<Value extends ChipValue> = {
  options: readonly ChipOption<Value>[];
  size?: 'sm' | 'md';
  /** Spread across the line with hardly a gap, so that a week fits a narrow phone. */
  spread?: boolean;
  /** See `Chip`. */
  softColor?: string;
  /** Each chip carries this, a dash and its value, unless its option has a `testID`. */
  testIDPrefix?: string;
};

type ChipChoiceProps<Value extends ChipValue> = ChipsProps<Value> & {
  value: NoInfer<Value> | null | undefined;
  onChange: (value: NoInfer<Value>) => void;
  /** Makes the choice optional: a press on the chosen chip calls this instead of `onChange`. */
  onClear?: () => void;
};

/** One option out of a few. */
export function ChipChoice<Value extends ChipValue>({
  value,
  onChange,
  onClear,
  ...chips
}: ChipChoiceProps<Value>) {
  const pick = (picked: Value) => (picked === value && onClear ? onClear() : onChange(picked));
  return <Chips {...chips} isActive={(option) => option === value} onPick={pick} />;
}

type ChipMultiChoiceProps<Value extends ChipValue> = ChipsProps<Value> & {
  values: readonly Value[];
  /** Gets the values in the order in which they were picked. */
  onChange: (values: NoInfer<Value>[]) => void;
};

/** Any number of options out of a few. */
export function ChipMultiChoice<Value extends ChipValue>({
  values,
  onChange,
  ...chips
}: ChipMultiChoiceProps<Value>) {
  const toggle = (picked: Value) => onChange(toggled(values, picked));
  return <Chips {...chips} isActive={(option) => values.includes(option)} onPick={toggle} />;
}

function Chips<Value extends ChipValue>({
  options,
  size,
  spread,
  softColor,
  testIDPrefix,
  isActive,
  onPick,
}: ChipsProps<Value> & { isActive: (value: Value) => boolean; onPick: (value: Value) => void }) {
  const isEnlarged = useReflows('early');
  const spreads = spread && !isEnlarged;

  return (
    <Row wrap gap={spreads ? 'xxs' : 'sm'} justify={spreads ? 'between' : 'start'}>
      {options.map((option) => (
        <Chip
          key={String(option.value)}
          size={size}
          softColor={softColor}
          active={isActive(option.value)}
          onPress={() => onPick(option.value)}
          testID={option.testID ?? (testIDPrefix && `${testIDPrefix}-${option.value}`)}
        >
          {option.label}
        </Chip>
      ))}
    </Row>
  );
}
