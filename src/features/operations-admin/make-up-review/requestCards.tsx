/*
 * Cards that show what a make-up request holds: whose it is, the session lost and the reason, and
 * the outcome of the automatic check. They only read what they are handed; none of them fetches or
 * changes anything. The identity and data cards both word the status through statusText, so they
 * agree.
 */
import { unwrapList, type AiValidationResult, type RecoveryRequest } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { joinFilled } from '@/lib/text';
import {
  Avatar,
  Badge,
  Card,
  Column,
  Divider,
  ListCard,
  ListRow,
  ProgressBar,
  Row,
  space,
  StatusPill,
  T,
  Text,
  ValueRow,
} from '@/ui';

import { statusText } from './reviewRules';

/**
 * The pill is given the same status value for every request; what tells one state from another is
 * its label.
 */
export function IdentityCard({
  requestId,
  request,
}: {
  requestId: number;
  request: RecoveryRequest;
}) {
  const name = request.player?.full_name;

  return (
    <Card row gap="md">
      <Avatar name={name} size={52} />
      <Column flex gap="xs">
        <Text variant="title" numberOfLines={1}>
          {name}
        </Text>
        <Row wrap>
          <Text variant="caption">{t('admin.recoveryDetail.requestId', { id: requestId })}</Text>
          <StatusPill small status="justificada" label={statusText(request.status)} />
        </Row>
      </Column>
    </Card>
  );
}

export function DataCard({ request }: { request: RecoveryRequest }) {
  // Without a label the row's value stays empty, so no blank badge is drawn.
  const type = request.justification_type?.label;

  return (
    <ListCard>
      <ValueRow
        label={t('admin.recoveryDetail.lostSession')}
        value={formatDayDate(request.original_session?.date)}
      />
      <ValueRow label={t('admin.recoveryDetail.type')} value={type && <Badge>{type}</Badge>} />
      <ValueRow
        label={t('admin.recoveryDetail.status')}
        value={statusText(request.status)}
        tone="accent"
      />
    </ListCard>
  );
}

export function AutomaticCheckCard({ check }: { check: AiValidationResult }) {
  // Only a real true counts: null, a missing field or the text "true" all read as no.
  const valid = check.valid === true;
  // Confidence is a fraction, as a number or as numeric text: 0.62 becomes 62. A missing or
  // unreadable value turns into 0 before the sum, so the card shows 0% and never NaN.
  const percent = Math.round((Number(check.confidence) || 0) * 100);
  // The reasons run together into one text, and when that is empty its card is left out.
  const comment = joinFilled(' ', unwrapList(check.reasons));
  const confidence = t('admin.recoveryDetail.confidence');

  return (
    <Card gap="md">
      <ListRow
        icon="check-circle"
        title={t('admin.recoveryDetail.aiValidation')}
        sub={t('admin.recoveryDetail.aiNoHuman')}
        right={<Badge>{t('admin.recoveryDetail.autoBadge')}</Badge>}
      />
      <Divider />
      <ValueRow
        label={t('admin.recoveryDetail.valid')}
        value={t(valid ? 'common.yes' : 'common.no')}
        tone={valid ? 'success' : 'danger'}
      />
      <ValueRow label={confidence} value={`${percent}%`} tone="accent" />
      <ProgressBar pct={percent} height={4} label={confidence} />
      {comment ? (
        <Card pad={space.md} tint={T.surfaceMuted}>
          <Text variant="small" tone="primary">
            <Text tone="secondary">{`${t('admin.recoveryDetail.aiComment')} · `}</Text>
            {comment}
          </Text>
        </Card>
      ) : null}
    </Card>
  );
}
