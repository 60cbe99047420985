import type { UseQueryResult } from '@tanstack/react-query';

import type { JustificationType } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { joinWithDots } from '@/lib/text';
import {
  Button,
  Column,
  EmptyState,
  ListRow,
  LoadFailedState,
  LoadingState,
  Sheet,
  Text,
  TextLink,
} from '@/ui';

import { useAbsenceDeclaration, type AbsenceTarget } from './useAbsenceDeclaration';

type Props = AbsenceTarget & { onClose: () => void };

/** "No vindrà": the family picks a reason, or goes without one. Screens use `useAbsenceSheet`. */
export function AbsenceJustifySheet({
  sessionId,
  playerId,
  allowsRecovery = true,
  onClose,
}: Props) {
  const { reasons, canAct, declare } = useAbsenceDeclaration(
    { sessionId, playerId, allowsRecovery },
    onClose,
  );

  return (
    <Sheet title={t('sessions.justify.title')} onClose={onClose} testID="absence-sheet">
      <Text variant="small">
        {t(allowsRecovery ? 'sessions.justify.body' : 'sessions.justify.bodyNoRecovery')}
      </Text>
      <Reasons reasons={reasons} showsTerms={allowsRecovery} disabled={!canAct} onPick={declare} />
      <Column>
        <Button variant="dangerSoft" size="sm" full disabled={!canAct} onPress={() => declare()}>
          {t('sessions.justify.noWillNoReason')}
        </Button>
        {allowsRecovery ? (
          <Text variant="caption" tone="warning" align="center">
            {t('sessions.justify.noReasonHint')}
          </Text>
        ) : null}
      </Column>
      <TextLink center tone="secondary" onPress={onClose}>
        {t('common.cancel')}
      </TextLink>
    </Sheet>
  );
}

type ReasonsProps = {
  reasons: UseQueryResult<JustificationType[]>;
  /** The notice and the document only matter where there is a make-up to earn. */
  showsTerms: boolean;
  disabled: boolean;
  onPick: (typeId: number) => void;
};

function Reasons({ reasons, showsTerms, disabled, onPick }: ReasonsProps) {
  if (reasons.isLoading) return <LoadingState compact text={t('sessions.justify.loadingTypes')} />;
  if (hasLoadFailed(reasons)) return <LoadFailedState compact />;
  if (!reasons.data?.length) return <EmptyState compact text={t('sessions.justify.noTypes')} />;

  return (
    <Column>
      {reasons.data.map((type) => (
        <ListRow
          key={type.id}
          card
          title={type.label}
          sub={showsTerms ? termsOf(type) : null}
          disabled={disabled}
          onPress={() => onPick(type.id)}
        />
      ))}
    </Column>
  );
}

/** "Preavís 24h · requereix doc" */
function termsOf(type: JustificationType): string {
  return joinWithDots(
    t('sessions.justify.noticeHours', { hours: type.min_notice_hours ?? 0 }),
    t(type.requires_document ? 'sessions.justify.requiresDoc' : 'sessions.justify.noDoc'),
  );
}
