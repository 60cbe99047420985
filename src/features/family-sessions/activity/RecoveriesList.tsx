/*
 * Shows where a child stands with make-ups: first the lost sessions that can still be requested,
 * then the requests already made. Both lists come from family-wide queries and are narrowed to the
 * child here. A tap on a lost session opens a new request, and a tap on a request opens that
 * request. The search text narrows the requests alone.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import type { RecoverableSession, RecoveryRequest } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatDate, formatDayDate } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { recoverableSessionsQuery, recoveryRequestsQuery } from '@/queries/recoveries';
import { routes } from '@/shell/routes';
import { Card, Column, EmptyState, LoadingState, Row, Section, T, Text } from '@/ui';

import { filtraPerCerca } from './search';
import { StatusLine } from './StatusLine';

/**
 * The keys are plain strings, so a status that is not listed here finds nothing and `RequestCard`
 * falls back to the secondary text colour.
 */
const STATUS_COLORS = new Map<string, string>([
  ['pending_ai', T.sPendent],
  ['ai_validated', T.sPresent],
  ['ai_rejected', T.sJustificada],
  ['admin_approved', T.sPresent],
  ['admin_rejected', T.sAbsent],
  ['options_proposed', T.sJustificada],
  ['option_selected', T.teal],
  ['option_chosen', T.sRecuperacio],
  ['completed', T.sPresent],
  ['missed', T.sAbsent],
  ['cancelled', T.sPendent],
  ['expired', T.sPendent],
]);

/**
 * Gives both the date printed on a request's card and the text the search looks through, so a
 * family can search for the date as it reads it.
 */
function lostDate(request: RecoveryRequest): string {
  return formatDayDate(request.original_session?.date);
}

export function RecoveriesList({ playerId, cerca }: { playerId: number | null; cerca: string }) {
  const familyRequests = useQuery(recoveryRequestsQuery());
  const familyRecoverable = useQuery(recoverableSessionsQuery());
  // The requests hold back the whole list, while the recoverable sessions are waited for further
  // down, and only when there is nothing else to show.
  if (familyRequests.isLoading) return <LoadingState compact />;

  const toRequest = (familyRecoverable.data ?? []).filter((row) => row.player_id === playerId);
  const ownRequests = (familyRequests.data ?? []).filter((row) => row.player?.id === playerId);
  // `toRequest` stays out of the search, so a query that matches no request still leaves the
  // sessions to request on screen.
  const requests = filtraPerCerca(ownRequests, cerca, lostDate);
  const isEmpty = toRequest.length + requests.length === 0;

  // Without this wait, the empty text would flash up before the recoverable sessions arrive.
  if (isEmpty && familyRecoverable.isLoading) return <LoadingState compact />;
  // The null check also narrows `playerId` to a number for the request cards below.
  if (playerId === null || isEmpty) {
    return <EmptyState compact icon="rotate-ccw" text={t('playerSessions.emptyRecoveries')} />;
  }

  return (
    <Column gap="md">
      {toRequest.length > 0 ? (
        <Section title={t('playerSessions.pendingToRequest')} gap="md">
          {toRequest.map((session) => (
            <RecoverableCard key={session.session_id} session={session} />
          ))}
        </Section>
      ) : null}
      {requests.map((request) => (
        <RequestCard key={request.id} request={request} playerId={playerId} />
      ))}
    </Column>
  );
}

function RecoverableCard({ session }: { session: RecoverableSession }) {
  const { player_id, session_id, justification_type_id, window_until } = session;
  // A missing or zero id becomes null, so the form is opened without a preset type.
  const typeId = justification_type_id || null;

  return (
    <Card
      gap="xs"
      borderColor={T.borderTeal}
      testID={`recoverable-${session_id}`}
      onPress={() => router.push(routes.players.newRecovery(player_id, session_id, { typeId }))}
    >
      <Row reflow>
        <Text variant="strong" flex>
          {session.activity_name}
        </Text>
        <Text variant="small" tone="accent" weight={700}>
          {t('playerSessions.requestRecoveryCta')}
        </Text>
      </Row>
      <Text variant="caption">
        {joinWithDots(
          t('playerSessions.lostSession', { date: formatDayDate(session.session_date) }),
          window_until &&
            t('playerSessions.requestWindowUntil', { date: formatDate(window_until) }),
        )}
      </Text>
    </Card>
  );
}

/**
 * The child's id comes from the list, because `player` on the request itself is optional.
 */
function RequestCard({ request, playerId }: { request: RecoveryRequest; playerId: number }) {
  return (
    <Card
      gap="xs"
      testID={`recovery-request-${request.id}`}
      onPress={() => router.push(routes.players.recovery(playerId, request.id))}
    >
      <Row reflow>
        <Text variant="strong" flex>
          {request.justification_type?.label}
        </Text>
        <StatusLine
          color={STATUS_COLORS.get(request.status) ?? T.tSecondary}
          label={tCode('recoveryStatus', request.status)}
        />
      </Row>
      <Text variant="caption">{t('playerSessions.lostSession', { date: lostDate(request) })}</Text>
    </Card>
  );
}
