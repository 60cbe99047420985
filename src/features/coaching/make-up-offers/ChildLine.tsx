/*
 * Shows one child of a cancelled session as a single pressable line. The sendable flag, decided by
 * the caller, picks both the action and the leading mark: a check box that reports to onToggle, or
 * an icon that leads to the child's recovery request. Selection is held by the caller too.
 */
import { router } from 'expo-router';

import type { CancelledSessionPlayer } from '@/api-client';
import { t, tCode } from '@/i18n';
import { routes } from '@/shell/routes';
import { ChoiceMark, Column, Icon, Row, Tappable, Text, TOUCH_TARGET } from '@/ui';

type Props = {
  child: CancelledSessionPlayer;
  sendable: boolean;
  selected: boolean;
  onToggle: () => void;
};

/**
 * At most one note is shown: a child who was there to recover gets that note even if an absence
 * had also been declared.
 */
function noteOf(child: CancelledSessionPlayer): string | null {
  if (child.is_recovery) return t('admin.cancelledRecovery.wasRecovering');
  return child.had_declared_absence ? t('admin.cancelledRecovery.hadDeclaredAbsence') : null;
}

/** A child to tick or, when no days can be offered, the way to the request that is in the way. */
export function ChildLine({ child, sendable, selected, onToggle }: Props) {
  const request = child.recovery_request;
  const note = noteOf(child);
  const openRequest = request ? () => router.push(routes.admin.recovery(request.id)) : undefined;
  // Without a request, onPress is undefined and the line shows a minus in place of the arrow, so
  // nothing suggests a way onward.
  const action = sendable
    ? ({ role: 'checkbox', 'aria-checked': selected, onPress: onToggle } as const)
    : { onPress: openRequest };

  return (
    <Tappable {...action} testID={`cancelled-recovery-player-${child.player_id}`}>
      <Row gap="md" padY="xs" style={{ minHeight: TOUCH_TARGET }}>
        {sendable ? (
          <ChoiceMark kind="checkbox" selected={selected} />
        ) : (
          <Icon name={request ? 'chevron-right' : 'minus'} size={22} tone="tertiary" />
        )}
        <Column flex gap="xxs">
          <Text variant="strong" numberOfLines={1}>
            {child.full_name}
          </Text>
          {note ? <Text variant="caption">{note}</Text> : null}
          {request ? (
            <Text variant="caption" tone="accent">
              {tCode('recoveryStatus', request.status)}
            </Text>
          ) : null}
        </Column>
      </Row>
    </Tappable>
  );
}
