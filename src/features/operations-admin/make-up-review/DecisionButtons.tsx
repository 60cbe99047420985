/*
 * Draws a button for each decision it is given and sends the one pressed. A single mutation serves
 * them all, and being busy is asked of the request, not of the decision: one pending decision
 * disables every button, while only the pressed one shows as loading.
 */
import { recoveryApi, type RecoveryDecision } from '@/api-client';
import { t } from '@/i18n';
import { Button, Column, useAlertingMutation, type ButtonProps } from '@/ui';

import { useRequestWrite } from './useRequestWrite';

const BUTTONS: Record<RecoveryDecision, ButtonProps> = {
  approve: { size: 'lg', children: t('admin.recoveryDetail.approveManually') },
  request_document: { variant: 'outline', children: t('admin.recoveryDetail.requestNewDocument') },
  reject: { variant: 'danger', children: t('admin.recoveryDetail.confirmReject') },
};

type Props = { requestId: number; decisions: RecoveryDecision[] };

export function DecisionButtons({ requestId, decisions }: Props) {
  const review = useAlertingMutation({
    mutationFn: (decision: RecoveryDecision) => recoveryApi.review(requestId, decision),
    ...useRequestWrite(requestId),
    // Asking for a document takes that button away, and the rejection moves up under the finger.
    rowIds: decisions,
  });
  // Some statuses, such as ai_validated, offer no decision; returning null then avoids an empty
  // column. The hook above has to run first.
  if (decisions.length === 0) return null;

  return (
    <Column>
      {decisions.map((decision) => (
        <Button
          key={decision}
          {...BUTTONS[decision]}
          full
          disabled={review.isBusy(requestId)}
          loading={review.isPending && review.variables === decision}
          onPress={() => review.mutate(decision)}
        />
      ))}
    </Column>
  );
}
