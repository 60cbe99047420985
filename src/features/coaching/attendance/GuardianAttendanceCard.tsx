/*
 * Shows a family its child's attendance and what can still be done about it. A session without
 * `my_attendance` gets a plain line saying that the child is not enrolled. Otherwise
 * `guardianOptions` decides which of the declare buttons, the closing note, the make-up request
 * and the missing-reason notice appear. Nothing is saved here: presses go out through the
 * callbacks, and the new state comes back in `session`.
 */
import type { Session } from '@/api-client';
import { DeclareButtons, declaredIntent, IntentBanner } from '@/features/family-sessions';
import { t } from '@/i18n';
import { esMarcada } from '@/lib/attendanceMarks';
import { todayLocalISO } from '@/lib/dates';
import { Card, displayStatusOf, Eyebrow, Notice, Row, StatusPill, Text } from '@/ui';

import { guardianOptions } from './guardianRules';

type Props = {
  session: Session;
  /** "Vindrà" is on its way to the server. */
  declaring: boolean;
  /**
   * False removes the declare buttons and the reason notice, but not the make-up request, which
   * depends on the attendance alone.
   */
  canDeclareForPlayer: boolean;
  onWill: () => void;
  /**
   * Serves both "No vindrà" and the notice that asks for a reason, so it must also work for an
   * absence that is already declared.
   */
  onNoWill: () => void;
  onRequestRecovery: () => void;
};

/** The selected child's attendance, as the family sees and declares it. */
export function GuardianAttendanceCard(props: Props) {
  return (
    <Card gap="md" testID="guardian-attendance">
      <Eyebrow>{t('sessions.detail.yourAttendance')}</Eyebrow>
      {props.session.my_attendance ? (
        <ChildAttendance {...props} />
      ) : (
        <Text variant="small">{t('sessions.detail.notEnrolled')}</Text>
      )}
    </Card>
  );
}

function ChildAttendance({
  session,
  declaring,
  canDeclareForPlayer,
  onWill,
  onNoWill,
  onRequestRecovery,
}: Props) {
  // The parent draws this component only when there is an attendance; the optional chaining below
  // covers the type.
  const attendance = session.my_attendance;
  const intent = declaredIntent(attendance);
  // Today is the device's local day, compared as text with `session_date`: on '2026-11-18' a
  // session of '2026-11-17' is past, and one of the same day can still be declared.
  const { note, canDeclare, canRequestMakeUp, canAddReason } = guardianOptions(
    session,
    todayLocalISO(),
    canDeclareForPlayer,
  );

  return (
    <>
      <Row reflow justify="between">
        <Text variant="label">{t('sessions.detail.statusLabel')}</Text>
        {esMarcada(attendance) ? (
          <StatusPill small status={displayStatusOf(attendance?.status?.name)} />
        ) : (
          <Text variant="small" align="right" flex>
            {t('sessions.detail.notMarkedYet')}
          </Text>
        )}
      </Row>
      {intent ? (
        <IntentBanner intent={intent} />
      ) : (
        <Notice tone="neutral" icon="help-circle" text={t('sessions.declare.notSaidYet')} />
      )}
      {canDeclare ? (
        <DeclareButtons intent={intent} loading={declaring} onWill={onWill} onNoWill={onNoWill} />
      ) : null}
      {note ? (
        <Text variant="caption" align="center">
          {t(note)}
        </Text>
      ) : null}
      {canRequestMakeUp ? (
        <Notice
          tone="accent"
          icon="rotate-ccw"
          title={t('sessions.requestRecovery')}
          onPress={onRequestRecovery}
        />
      ) : null}
      {canAddReason ? (
        <Notice
          tone="warning"
          text={t('sessions.detail.noReasonNoRecovery')}
          action={{ label: t('sessions.detail.addReasonCta'), onPress: onNoWill }}
          testID="no-reason-no-recovery"
        />
      ) : null}
    </>
  );
}
