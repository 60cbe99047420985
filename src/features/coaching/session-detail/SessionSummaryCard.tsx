/*
 * Draws the card that heads a session: activity, group, day and time above a divider, then the
 * place and the coach side by side. It only reads the session it is given, and tolerates a missing
 * activity, location or list of coaches.
 */
import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate, timeRange } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import { Card, Column, Divider, Eyebrow, Row, Text } from '@/ui';

export function SessionSummaryCard({ session }: { session: Session }) {
  const { activity, location } = session;
  const groupName = groupNameOf(session.schedule_name, activity?.name);
  // Only the first coach is shown; with none, the fact below reads as a dash.
  const coach = session.coaches?.[0];

  return (
    <Card gap="md" testID="session-summary">
      <Column gap="xs">
        <Eyebrow tone="accent">{activity?.name || t('sessions.detail.title')}</Eyebrow>
        {groupName ? <Text tone="secondary">{groupName}</Text> : null}
        <Text variant="title">{formatDayDate(session.session_date)}</Text>
        <Text variant="heading" tone="secondary">
          {timeRange(session.start_time, session.end_time, ' – ')}
        </Text>
      </Column>
      <Divider />
      <Row reflow align="start" gap="md">
        <Fact
          label={t('sessions.detail.locationLabel')}
          value={location?.name}
          detail={location?.address}
        />
        <Fact label={t('nav.coach')} value={coach?.full_name} detail={coach?.role} />
      </Row>
    </Card>
  );
}

type FactProps = { label: string; value?: string | null; detail?: string | null };

/**
 * A missing or empty value becomes a dash so that the label never stands alone, while a missing
 * detail takes up no line.
 */
function Fact({ label, value, detail }: FactProps) {
  return (
    <Column flex gap="xxs">
      <Text variant="label">{label}</Text>
      <Text variant="strong">{value || '—'}</Text>
      {detail ? <Text variant="caption">{detail}</Text> : null}
    </Column>
  );
}
