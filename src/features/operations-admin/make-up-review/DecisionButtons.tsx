import { useQueryClient } from '@tanstack/react-query';

import { queryKeys, recoveryApi, type RecoveryDecision } from '@/api-client';
import { invalidaRecuperacions } from '@/features/family-sessions';
import { t } from '@/i18n';
import { Button, Column, useAlertingMutation, type ButtonProps } from '@/ui';

const BUTTONS: Record<RecoveryDecision, ButtonProps> = {
  approve: { size: 'lg', children: t('admin.recoveryDetail.approveManually') },
  request_document: { variant: 'outline', children: t('admin.recoveryDetail.requestNewDocument') },
  reject: { variant: 'danger', children: t('admin.recoveryDetail.confirmReject') },
};

type Props = { requestId: number; decisions: RecoveryDecision[] };

export function DecisionButtons({ requestId, decisions }: Props) {
  const queryClient = useQueryClient();
  const review = useAlertingMutation({
    mutationFn: (decision: RecoveryDecision) => recoveryApi.review(requestId, decision),
    onSuccess() {
      invalidaRecuperacions(queryClient, requestId);
      // No message tells of the success, so the buttons stay busy until the new status is shown.
      return queryClient.refetchQueries(
        { queryKey: queryKeys.admin.recoveryRequest(requestId) },
        { cancelRefetch: false },
      );
    },
  });
  if (decisions.length === 0) return null;

  return (
    <Column>
      {decisions.map((decision) => (
        <Button
          key={decision}
          {...BUTTONS[decision]}
          full
          disabled={review.isPending}
          loading={review.isPending && review.variables === decision}
          onPress={() => review.mutate(decision)}
        />
      ))}
    </Column>
  );
}
