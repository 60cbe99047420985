/*
 * Draws the inputs that describe a group: chips for season, location and weekday, a row for two
 * fields, and text inputs for numbers and times. The season and location fields load their own
 * options through queries, so a form passes only the chosen value and a handler. No choice is kept
 * here; the value lives with whoever renders the field.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { t, tCode } from '@/i18n';
import { WEEKDAYS } from '@/lib/dates';
import { optionsOf } from '@/lib/options';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { locationsQuery } from '@/queries/reference';
import { ChipChoice, Field, Input, Row, rowDivider, type InputProps } from '@/ui';

import { isLimitText } from './groupLimits';

type ChoiceProps = {
  /**
   * The id of the chosen row, or the number of the weekday; null while nothing is chosen.
   */
  value: number | null;
  onChange: (value: number) => void;
  /** See `Chip`. */
  softColor?: string;
  last?: boolean;
};

export function SeasonField({ last, ...choice }: ChoiceProps) {
  // `seasons` is undefined until the query has data, and `optionsOf` is handed it as it is.
  const { data: seasons } = useQuery(adminSeasonsQuery());
  return (
    <Field label={t('admin.season')} last={last}>
      <ChipChoice {...choice} options={optionsOf(seasons)} testIDPrefix="season" />
    </Field>
  );
}

export function LocationField({ last, ...choice }: ChoiceProps) {
  const { data: locations } = useQuery(locationsQuery());
  return (
    <Field label={t('admin.location')} last={last}>
      <ChipChoice {...choice} options={optionsOf(locations)} testIDPrefix="loc" />
    </Field>
  );
}

type WeekdayChipsProps = Omit<ChoiceProps, 'last'> & {
  /** "Dl" or "DL". */
  names: 'days.short' | 'days.min';
  testIDPrefix?: string;
};

export function WeekdayChips({ names, testIDPrefix = 'day', ...choice }: WeekdayChipsProps) {
  // The spread comes first, so nothing in it can replace the size or the options built from
  // `WEEKDAYS`.
  return (
    <ChipChoice
      {...choice}
      size="sm"
      spread
      options={WEEKDAYS.map((day: number) => ({ value: day, label: tCode(names, day) }))}
      testIDPrefix={testIDPrefix}
    />
  );
}

export function WeekdayField({
  label = t('admin.schedulesNew.dayOfWeek'),
  last,
  ...chips
}: WeekdayChipsProps & { label?: string; last?: boolean }) {
  return (
    <Field label={label} last={last}>
      <WeekdayChips {...chips} />
    </Field>
  );
}

/** One row of a form card that holds two `SheetField`s side by side. */
export function FieldPair({ children, last }: { children: ReactNode; last?: boolean }) {
  return (
    <Row reflow="early" align="start" gap="md" padX="lg" padY="md" style={rowDivider(last)}>
      {children}
    </Row>
  );
}

/** A number that may be left empty. It turns red while it holds anything else. */
export function LimitInput(props: InputProps & { value: string }) {
  // An empty text stays plain and "12a" turns red. The props are spread last, so an `invalid` or
  // `keyboardType` passed in wins over these.
  return <Input keyboardType="number-pad" invalid={!isLimitText(props.value)} {...props} />;
}

/** Android's number pads have no colon, so a time needs the keyboard with punctuation. */
export function TimeInput(props: InputProps) {
  return (
    <Input
      keyboardType="numbers-and-punctuation"
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
    />
  );
}
