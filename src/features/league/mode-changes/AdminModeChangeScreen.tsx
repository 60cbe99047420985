/*
 * Lists the mode change requests for an admin, those still pending first and the decided ones
 * after them. One query supplies both groups, split by status on each render, so a request changes
 * group when fresh data brings a new status. The decisions are created once here and shared by the
 * pending cards, which is how a decision on one card can hold back the others.
 */
import { useQuery } from '@tanstack/react-query';

import type { ModeChangeRequest } from '@/api-client';
import { t } from '@/i18n';
import { adminModeChangesQuery } from '@/queries/leagueEnrollment';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyState, GroupedList, SectionTitle } from '@/ui';

import { PendingCard, ResolvedCard } from './requestCards';
import { useModeChangeDecisions } from './useModeChangeDecisions';

/**
 * Every status other than 'pending' counts as resolved, including one added later.
 */
const isPending = ({ status }: ModeChangeRequest) => status === 'pending';

export function AdminModeChangeScreen() {
  const query = useQuery(adminModeChangesQuery());
  const requests = query.data ?? [];
  const pending = requests.filter(isPending);
  // Only pending requests can be decided, so only their ids are passed on.
  const decisions = useModeChangeDecisions(pending.map(({ id }) => id));
  const groups = [
    {
      key: 'pending',
      heading: <SectionTitle title={t('modeChange.pending')} />,
      items: pending,
      gap: 'md' as const,
    },
    {
      key: 'resolved',
      heading: <SectionTitle title={t('modeChange.resolved')} />,
      items: requests.filter((request) => !isPending(request)),
    },
  ];

  // Groups without items are dropped before they reach the list. This hides the heading of an
  // empty group and, when both are empty, leaves the list with nothing, so that the empty state
  // can show.
  return (
    <BackScreen
      title={t('modeChange.adminTitle')}
      fallback={routes.admin.league.teams}
      loading={query.isLoading}
      scroll={false}
    >
      <GroupedList
        groups={groups.filter(({ items }) => items.length > 0)}
        renderItem={(request) =>
          isPending(request) ? (
            <PendingCard request={request} decisions={decisions} />
          ) : (
            <ResolvedCard request={request} />
          )
        }
        ListEmptyComponent={<EmptyState icon="inbox" text={t('modeChange.adminEmpty')} />}
        // Android takes the focus from a field whose row it clips as the keyboard rises.
        removeClippedSubviews={false}
        gap="lg"
        apart
        testID="admin-mode-change"
      />
    </BackScreen>
  );
}
