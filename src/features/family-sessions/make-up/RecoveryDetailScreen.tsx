/*
 * Shows one recovery request and the steps open to the family. The route gives the ids, a query
 * loads the request, and detailBlocks decides from it which blocks appear: resubmission, expiry,
 * proposed options, the scheduled session or cancelling. All the actions come from one hook and
 * share its busy flag, so while one runs the controls of the others are disabled.
 */
import { useQuery } from '@tanstack/react-query';

import type { AiValidationResult, RecoveryRequest } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { recoveryRequestQuery } from '@/queries/recoveries';
import { useIdParam } from '@/shell/routeParams';
import {
  Badge,
  Button,
  Card,
  Divider,
  Dot,
  Eyebrow,
  LoadFailedState,
  Notice,
  Row,
  Screen,
  T,
  Text,
  ValueRow,
} from '@/ui';

import { useActivitySubScreen } from '../activity/useActivitySubScreen';
import { JustificationButtons } from './JustificationButtons';
import type { JustificationSource } from './pickJustification';
import { ProposedOptions, ScheduledCard } from './RecoveryOptions';
import { checkOutcome, detailBlocks, detailStatusColor, windowText } from './requestDetailRules';
import { useRecoveryActions } from './useRecoveryActions';

export function RecoveryDetailScreen() {
  const { playerId, goBack } = useActivitySubScreen();
  const requestId = useIdParam('recoveryId');
  // Both ids must be readable before anything is requested. The 0 below only fills the query's
  // argument when there is no id, and the disabled query doesn't fetch it.
  const enabled = playerId !== null && requestId !== null;
  const detail = useQuery({ ...recoveryRequestQuery(requestId ?? 0), enabled });
  // A disabled query is pending but not fetching, so isLoading is false and a bad link goes on to
  // the failure state instead of loading forever.
  if (detail.isLoading) return <Screen loading />;

  // The test is on data and not on the error, so a later refresh that fails leaves the request
  // already loaded on screen. Checking enabled also narrows requestId to a number for
  // RequestBlocks.
  return (
    <Screen title={t('recovery.detail.title')} onBack={goBack} refreshable>
      {enabled && detail.data ? (
        <RequestBlocks requestId={requestId} request={detail.data} />
      ) : (
        <LoadFailedState />
      )}
    </Screen>
  );
}

type RequestProps = { requestId: number; request: RecoveryRequest };

/**
 * The blocks are independent conditions, not one choice among several, so a request can show its
 * options and the cancel button at once. Any rule on which may appear together belongs in
 * detailBlocks.
 */
function RequestBlocks({ requestId, request }: RequestProps) {
  const actions = useRecoveryActions(requestId);
  const blocks = detailBlocks(request);

  return (
    <>
      <SummaryCard requestId={requestId} request={request} />
      {request.ai_validation_result ? <CheckCard result={request.ai_validation_result} /> : null}
      {blocks.resubmit ? (
        <ResubmitCard
          request={request}
          sending={actions.resubmitting}
          disabled={actions.isBusy}
          onPick={actions.resubmit}
        />
      ) : null}
      {blocks.expired ? (
        <Notice
          tone="danger"
          title={t('recovery.detail.expiredTitle')}
          text={t('recovery.detail.expiredBody')}
        />
      ) : null}
      {blocks.proposed ? (
        <ProposedOptions
          options={blocks.proposed}
          isBusy={actions.isBusy}
          onChoose={actions.choose}
        />
      ) : null}
      {blocks.scheduled ? <ScheduledCard chosen={blocks.scheduled} /> : null}
      {blocks.cancel ? (
        <Button
          variant="danger"
          size="lg"
          full
          disabled={actions.isBusy}
          loading={actions.cancelling}
          onPress={actions.cancel}
          testID="recovery-cancel"
        >
          {t('recovery.detail.cancelRequest')}
        </Button>
      ) : null}
    </>
  );
}

function SummaryCard({ requestId, request }: RequestProps) {
  const color = detailStatusColor(request.status);
  const type = request.justification_type;
  // Compares the type's fixed name, not its label, which is text for display. A session that the
  // academy called off has no justification from the family, so the row is headed as a reason
  // instead.
  const cancelledByAcademy = type?.name === 'academy_cancellation';

  return (
    <Card gap="md">
      <Row wrap justify="between">
        <Eyebrow tone="accent">{t('recovery.detail.requestNumber', { id: requestId })}</Eyebrow>
        <Row>
          <Dot color={color} />
          <Text variant="caption" weight={700} color={color}>
            {tCode('recoveryStatus', request.status)}
          </Text>
        </Row>
      </Row>
      <Divider />
      <ValueRow
        stacked
        label={t('recovery.lostSession')}
        value={formatDayDate(request.original_session?.date)}
        placeholder=""
      />
      <ValueRow
        stacked
        label={t(cancelledByAcademy ? 'recovery.reason' : 'recovery.justificationType')}
        value={type?.label}
      />
      <ValueRow stacked label={t('recovery.detail.windowLabel')} value={windowText(request)} />
    </Card>
  );
}

function CheckCard({ result }: { result: AiValidationResult }) {
  const { icon, tone, label, percent, remarks } = checkOutcome(result);

  // The confidence is hidden only when it is null, so a value of 0 percent is still shown. Remarks
  // are plain strings that may repeat, hence the position as key.
  return (
    <Card gap="sm">
      <Eyebrow>{t('recovery.detail.aiValidation')}</Eyebrow>
      <Row wrap justify="between">
        <Badge pill icon={icon} tone={tone}>
          {t(label)}
        </Badge>
        {percent === null ? null : (
          <Text variant="caption">{t('recovery.detail.confidence', { percent })}</Text>
        )}
      </Row>
      {remarks.map((remark, position) => (
        <Text key={position} variant="small">{`· ${remark}`}</Text>
      ))}
    </Card>
  );
}

type ResubmitProps = {
  request: RecoveryRequest;
  sending: boolean;
  disabled: boolean;
  onPick: (source: JustificationSource) => void;
};

function ResubmitCard({ request, sending, disabled, onPick }: ResubmitProps) {
  const { status, admin_review_notes } = request;
  // Any status other than document_requested gets the rejected hint, so the card must be shown
  // only where blocks.resubmit allows it. A new status that permits resubmission would need its
  // own case here.
  const hint =
    status === 'document_requested'
      ? 'recovery.detail.resubmitRequestedHint'
      : 'recovery.detail.resubmitRejectedHint';

  // The sending flag puts the spinner on these buttons, while disabled also covers the other
  // actions, such as a cancellation in progress.
  return (
    <Card gap="md" borderColor={T.borderTeal}>
      <Text variant="heading">{t('recovery.detail.resubmitTitle')}</Text>
      <Text variant="small">{t(hint)}</Text>
      {admin_review_notes ? (
        <Notice
          tone="warning"
          icon="message-square"
          text={`${t('recovery.detail.adminNote')}: ${admin_review_notes}`}
        />
      ) : null}
      <JustificationButtons
        loading={sending}
        disabled={disabled}
        onPick={onPick}
        photoTestID="resubmit-document-gallery"
        fileTestID="resubmit-document"
      />
    </Card>
  );
}
