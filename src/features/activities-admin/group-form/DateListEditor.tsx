/*
 * Edits a list of dates that the parent owns. The picked date and the added ones both live in
 * `value`, and each action passes `onChange` a complete new `DateList`. Picking a date replaces
 * only the draft, the button leaves the joining of draft and list to `addSpecificDate`, and
 * removing a day keeps the draft as it was.
 */
import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { Button, Chip, Column, DatePicker, Row, Text } from '@/ui';

import { addSpecificDate, type DateList } from './groupCalendar';

type DateListEditorProps = {
  value: DateList;
  onChange: (value: DateList) => void;
  /** Dates that cannot be added. */
  taken?: readonly string[];
  addLabel?: string;
  /**
   * Without this text an empty list shows nothing below the picker.
   */
  emptyText?: string;
  /**
   * Changes only the text on the chip; its key and test ID keep the plain date.
   */
  formatDate?: (date: string) => string;
  /** Each chip carries this, a dash and its date. */
  chipTestIDPrefix: string;
  pickerTestID?: string;
  addTestID?: string;
};

/** Builds a list of days one at a time. A press on a day takes it out. */
export function DateListEditor({
  value: { dates, draftDate },
  onChange,
  taken = [],
  addLabel = t('admin.schedulesNew.addDate'),
  emptyText,
  formatDate = formatDateDisplay,
  chipTestIDPrefix,
  pickerTestID = 'date-draft',
  addTestID = 'date-add-btn',
}: DateListEditorProps) {
  // The button stays disabled without a draft or with one found in `taken`. The list should hold
  // no duplicates, because each date is the React key of its chip and a press filters out every
  // equal date.
  return (
    <Column gap="md">
      <Row reflow align="start">
        <Column flex>
          <DatePicker
            value={draftDate}
            onChange={(date) => onChange({ dates, draftDate: date })}
            testID={pickerTestID}
          />
        </Column>
        <Button
          variant="outline"
          icon="plus"
          disabled={!draftDate || taken.includes(draftDate)}
          onPress={() => onChange(addSpecificDate({ dates, draftDate }))}
          testID={addTestID}
        >
          {addLabel}
        </Button>
      </Row>
      {dates.length > 0 ? (
        <Row wrap>
          {dates.map((date) => (
            <Chip
              key={date}
              active
              onPress={() =>
                onChange({ dates: dates.filter((other) => other !== date), draftDate })
              }
              testID={`${chipTestIDPrefix}-${date}`}
            >
              {`${formatDate(date)}  ✕`}
            </Chip>
          ))}
        </Row>
      ) : null}
      {dates.length === 0 && emptyText ? (
        <Text variant="small" italic>
          {emptyText}
        </Text>
      ) : null}
    </Column>
  );
}
