/*
 * Lists the make-up requests for an administrator, filtered by how far each has come. One query
 * feeds it all: requestsIn both counts the requests under each filter and picks the rows, so a
 * chip's number and its list cannot disagree. Pressing a row opens that request's own screen by
 * its id.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import type { RecoveryRequest } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { adminRecoveryRequestsQuery } from '@/queries/recoveries';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import {
  Avatar,
  Badge,
  CardList,
  ChipChoice,
  Column,
  Dot,
  ListCard,
  ListRow,
  Row,
  Screen,
  Text,
} from '@/ui';

import { requestsIn, statusColor, statusText, type RequestFilter } from './reviewRules';

/**
 * The chips are drawn in this order. Each label is translated with the count of its own filter.
 */
const FILTERS: [RequestFilter, TextKey][] = [
  ['all', 'admin.recuperacions.filterAll'],
  ['pending', 'admin.recuperacions.filterPending'],
  ['withOption', 'admin.recuperacions.filterWithOption'],
  ['closed', 'admin.recuperacions.filterClosed'],
];

export function AdminRecoveriesScreen() {
  // Starts on the pending requests, so one whose options have been proposed leaves this view and
  // has to be looked for under another filter.
  const [filter, setFilter] = useState<RequestFilter>('pending');
  const query = useQuery(adminRecoveryRequestsQuery());
  // Stands after both hooks, which must run on every render. Only a first load with nothing cached
  // replaces the screen; a later refetch keeps the list in place.
  if (query.isLoading) return <Screen loading />;

  const requests = query.data ?? [];
  // Counts over the full list and not the filtered one, so the chip numbers stay the same
  // whichever filter is chosen.
  const countOf = (counted: RequestFilter) => requestsIn(requests, counted).length;

  const header = (
    <Column gap="lg">
      <Column gap="xs">
        <Text variant="display">{t('admin.recoveries')}</Text>
        <Text variant="small">
          {t('admin.recuperacions.summary', { total: countOf('all'), pending: countOf('pending') })}
        </Text>
      </Column>
      <ChipChoice
        options={FILTERS.map(([value, key]) => ({
          value,
          label: t(key, { count: countOf(value) }),
        }))}
        value={filter}
        onChange={setFilter}
      />
    </Column>
  );

  // The screen's own scrolling is off because CardList is the list that scrolls; the heading and
  // the chips go in as its header.
  return (
    <BackScreen title={t('admin.recoveries')} fallback={routes.admin.home} scroll={false}>
      <CardList
        items={requestsIn(requests, filter)}
        renderItem={(request) => <RequestRow request={request} />}
        ListHeaderComponent={header}
        ListEmptyComponent={<ListCard emptyText={t('admin.recuperacions.emptyView')} />}
        refreshable
      />
    </BackScreen>
  );
}

/**
 * The player, the session and the type may each be missing: the name falls back to an empty
 * string, and the badge is left out.
 */
function RequestRow({ request }: { request: RecoveryRequest }) {
  const name = request.player?.full_name ?? '';
  const type = request.justification_type?.label;
  const date = formatDayDate(request.original_session?.date);
  const color = statusColor(request.status);

  return (
    <ListRow
      left={<Avatar name={name} size={36} />}
      title={name}
      badge={type ? <Badge tone="neutral">{type.toUpperCase()}</Badge> : null}
      sub={t('admin.recuperacions.sessionLabel', { date })}
      onPress={() => router.push(routes.admin.recovery(request.id))}
      testID={`recovery-request-${request.id}`}
    >
      <Row gap="xs">
        <Dot color={color} size={6} />
        <Text variant="caption" weight={600} color={color} flex>
          {statusText(request.status)}
        </Text>
      </Row>
    </ListRow>
  );
}
