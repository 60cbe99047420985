/*
 * Draws one enrollment of a group: the player, the period, a payment badge, and links to move or
 * remove whoever is still enrolled. A press on the summary asks the parent to open or close the
 * payment detail, and the move link opens a picker of destination groups below the row. Which row
 * is open is decided outside, through `showPayments` and `movent`; this code only draws that and
 * reports the presses.
 */
import { StyleSheet } from 'react-native';

import type { PaymentOverviewEntry, ScheduleEnrollment } from '@/api-client';
import { t, tCode } from '@/i18n';
import { Card, Chip, Column, Dot, Row, space, T, Tappable, Text, TextLink } from '@/ui';

import { destinationLabel, membershipPeriod } from './memberRules';
import { colorDeLEstatDePagament, paymentEntryLine, resumDePagaments } from './paymentState';
import type { GroupEnrollments } from './useGroupEnrollments';

type EnrollmentRowProps = Pick<
  GroupEnrollments,
  'destins' | 'movent' | 'setMovent' | 'onMove' | 'moving' | 'onRemove' | 'isLeaving'
> & {
  enrollment: ScheduleEnrollment;
  /**
   * Held by the parent, which can so keep one detail open at a time.
   */
  showPayments: boolean;
  onTogglePayments: () => void;
};

export function EnrollmentRow(props: EnrollmentRowProps) {
  const { enrollment, destins, movent, setMovent, onRemove, showPayments, onTogglePayments } =
    props;
  const { id, enrolled_at, unenrolled_at, payment_overview } = enrollment;
  const name = enrollment.player?.full_name ?? '';
  // Null when no payment status is known, and then the badge is left out.
  const status = resumDePagaments(enrollment);
  // Only a current enrollment can be moved or removed. One with an end date is history and shows
  // just its period and payments.
  const isCurrent = !unenrolled_at;
  const isLeaving = props.isLeaving(id);

  // `movent` holds one enrollment id for the whole list. With 7 open, a press on the move link of
  // row 7 sets null and one on row 9 sets 9, so at most one picker shows. The detail needs an
  // array: without one, an open row shows nothing extra.
  return (
    <Column gap="md" padX="lg" padY="md">
      <Row reflow gap="lg">
        <Column flex>
          <Tappable
            onPress={onTogglePayments}
            aria-expanded={showPayments}
            style={styles.summary}
            testID={`enroll-pay-toggle-${id}`}
          >
            <Text variant="strong">{name}</Text>
            <Text variant="caption">{membershipPeriod(enrolled_at, unenrolled_at)}</Text>
            {status ? (
              <Row gap="xs" testID={`enroll-pay-badge-${id}`}>
                <Dot color={colorDeLEstatDePagament(status)} size={7} />
                <PaymentStatus status={status} />
              </Row>
            ) : null}
          </Tappable>
        </Column>
        {isCurrent && destins.length > 0 ? (
          <TextLink
            disabled={isLeaving}
            onPress={() => setMovent(movent === id ? null : id)}
            testID={`enroll-move-${id}`}
          >
            {t('admin.scheduleEdit.move')}
          </TextLink>
        ) : null}
        {isCurrent ? (
          <TextLink
            tone="danger"
            disabled={isLeaving}
            onPress={() => onRemove(id, name)}
            testID={`enroll-remove-${id}`}
          >
            {t('admin.scheduleEdit.remove')}
          </TextLink>
        ) : null}
      </Row>
      {isCurrent && movent === id ? <MovePicker {...props} /> : null}
      {showPayments && Array.isArray(payment_overview) ? (
        <PaymentDetail entries={payment_overview} testID={`enroll-pay-detail-${id}`} />
      ) : null}
    </Column>
  );
}

function PaymentStatus({ status }: { status: string }) {
  // The raw status serves twice, as the key of the text and of the colour.
  return (
    <Text variant="caption" weight={600} color={colorDeLEstatDePagament(status)}>
      {tCode('payment', status)}
    </Text>
  );
}

function MovePicker({ enrollment: { id }, destins, onMove, moving }: EnrollmentRowProps) {
  // While a move is being sent, `moving` disables and fades the chips, so a second destination
  // cannot be pressed.
  return (
    <Column testID={`enroll-move-picker-${id}`}>
      <Text variant="caption">{t('admin.scheduleEdit.moveTo')}</Text>
      <Row wrap style={moving && styles.waiting}>
        {destins.map((group) => (
          <Chip
            key={group.id}
            size="sm"
            disabled={moving}
            onPress={() => onMove(id, group.id)}
            testID={`enroll-move-${id}-to-${group.id}`}
          >
            {destinationLabel(group)}
          </Chip>
        ))}
      </Row>
    </Column>
  );
}

function PaymentDetail({ entries, testID }: { entries: PaymentOverviewEntry[]; testID: string }) {
  // An empty array still draws the card, with a caption in place of the entries. The index is
  // enough as a key because these rows keep no state of their own.
  return (
    <Card pad={space.md} gap="md" tint={T.surfaceMuted} testID={testID}>
      {entries.length === 0 ? (
        <Text variant="caption">{t('admin.scheduleEdit.payNoActivities')}</Text>
      ) : null}
      {entries.map((entry, index) => (
        <Row reflow key={index} align="start">
          <Column flex gap="xxs">
            <Text variant="small" tone="primary" weight={600}>
              {entry.activity_name}
            </Text>
            <Text variant="caption">{paymentEntryLine(entry)}</Text>
          </Column>
          <PaymentStatus status={entry.status} />
        </Row>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  summary: { gap: space.xxs },
  waiting: { opacity: 0.5 },
});
