/*
 * Provides the calendar inputs of a group form in three pieces: season and place, weekday and
 * dates, and hours. None of them keeps state; they show what the parent passes in and report each
 * change at once. As each piece asks only for the fields it shows, a parent can keep them all in
 * one larger object.
 */
import { t } from '@/i18n';
import { DatePicker, SheetField, T } from '@/ui';

import { FieldPair, LocationField, SeasonField, TimeInput, WeekdayField } from './groupFields';

/**
 * The partial holds the one field that changed, as in `{ dayOfWeek: 2 }`, so the parent must merge
 * it and not replace its value with it.
 */
type FieldsProps<Value> = { value: Value; onChange: (changes: Partial<Value>) => void };

type SeasonAndLocation = { seasonId: number | null; locationId: number | null };

/** The season and the place of a new group. */
export function SeasonAndLocationFields({ value, onChange }: FieldsProps<SeasonAndLocation>) {
  return (
    <>
      <SeasonField
        softColor={T.teal}
        value={value.seasonId}
        onChange={(seasonId) => onChange({ seasonId })}
      />
      <LocationField
        softColor={T.teal}
        value={value.locationId}
        onChange={(locationId) => onChange({ locationId })}
      />
    </>
  );
}

/**
 * The weekday may be null for no choice, but the dates are always strings here, unlike in
 * `GroupValues`.
 */
type WeeklyCalendar = { dayOfWeek: number | null; startDate: string; endDate: string };

/** The day on which a new group meets, and the two dates between which it runs. */
export function WeeklyFields({ value, onChange }: FieldsProps<WeeklyCalendar>) {
  return (
    <>
      <WeekdayField
        names="days.min"
        softColor={T.teal}
        value={value.dayOfWeek}
        onChange={(dayOfWeek) => onChange({ dayOfWeek })}
      />
      <FieldPair>
        <SheetField flex label={t('admin.startDate')}>
          <DatePicker
            value={value.startDate}
            onChange={(startDate) => onChange({ startDate })}
            testID="date-start"
          />
        </SheetField>
        <SheetField flex label={t('admin.endDate')}>
          <DatePicker
            value={value.endDate}
            onChange={(endDate) => onChange({ endDate })}
            testID="date-end"
          />
        </SheetField>
      </FieldPair>
    </>
  );
}

/**
 * Passed on as the inputs report them; this component neither checks the texts nor compares the
 * two.
 */
type Hours = { startTime: string; endTime: string };

/**
 * The placeholders share the shape of the value but are only hints: an hour left empty is not
 * filled in from them.
 */
type HoursFieldsProps = FieldsProps<Hours> & { placeholders: Hours; last?: boolean };

export function HoursFields({ value, onChange, placeholders, last }: HoursFieldsProps) {
  return (
    <FieldPair last={last}>
      <SheetField flex label={t('admin.schedulesNew.startTime')}>
        <TimeInput
          placeholder={placeholders.startTime}
          value={value.startTime}
          onChangeText={(startTime) => onChange({ startTime })}
        />
      </SheetField>
      <SheetField flex label={t('admin.schedulesNew.endTime')}>
        <TimeInput
          placeholder={placeholders.endTime}
          value={value.endTime}
          onChangeText={(endTime) => onChange({ endTime })}
        />
      </SheetField>
    </FieldPair>
  );
}
