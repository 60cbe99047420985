/*
 * Lets staff change a session's times, cancel it or take a cancellation back. The sheet holds no
 * state: `useSessionEdit` supplies the field values, takes the edits through `change`, and decides
 * in `save` what is sent and when `onClose` runs. The session's date is shown but cannot be edited
 * here.
 */
import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { ChoiceRow, CrudSheet, Input, Row, SheetField, Text } from '@/ui';

import { type SessionSource, useSessionEdit } from './useSessionEdit';

/**
 * `session` fills the fields, while `source` is the query it came from, which the hook watches to
 * tell whether the session is fresh.
 */
type Props = { session: Session; source: SessionSource; onClose: () => void };

/** Mount it to open it: the form is filled from the session at each opening. */
export function SessionEditSheet({ session, source, onClose }: Props) {
  // Each input hands `change` its own key alone, so a field that nobody touched keeps following
  // the session.
  const { form, change, filling, save, saving } = useSessionEdit(session, source, onClose);

  // `open` is constant, so the sheet goes away only when the parent unmounts it on `onClose`.
  // Unticking the cancellation hides the reason but leaves it in the form.
  return (
    <CrudSheet
      open
      onOpenChange={onClose}
      title={t('sessions.detail.editTitle')}
      saveLabel={t('sessions.detail.saveChanges')}
      onSave={save}
      saving={saving}
      filling={filling}
      testID="session-edit"
    >
      <Text tone="secondary">{formatDayDate(session.session_date)}</Text>
      <Row reflow gap="md" align="end">
        <SheetField label={t('sessions.detail.startTimeHHMM')} flex>
          <Input
            value={form.start}
            onChangeText={(start) => change({ start })}
            placeholder="17:30"
            keyboardType="numbers-and-punctuation"
          />
        </SheetField>
        <SheetField label={t('sessions.detail.endTimeHHMM')} flex>
          <Input
            value={form.end}
            onChangeText={(end) => change({ end })}
            placeholder="19:00"
            keyboardType="numbers-and-punctuation"
          />
        </SheetField>
      </Row>
      <ChoiceRow
        kind="checkbox"
        label={t('sessions.detail.cancelThisSession')}
        selected={form.cancel}
        onPress={() => change({ cancel: !form.cancel })}
      />
      {form.cancel ? (
        <SheetField label={t('sessions.detail.cancellationReason')}>
          <Input
            value={form.reason}
            onChangeText={(reason) => change({ reason })}
            placeholder={t('sessions.detail.cancellationReasonPlaceholder')}
            multiline
            minHeight={110}
            maxHeight={150}
          />
        </SheetField>
      ) : null}
    </CrudSheet>
  );
}
