import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { adminModeChangesQuery } from '@/queries/leagueEnrollment';
import { isFirstLoad } from '@/queries/loadState';
import { BackScreen } from '@/shell/BackScreen';
import { routes } from '@/shell/routes';
import { EmptyState, Section } from '@/ui';

import { PendingCard, ResolvedCard } from './requestCards';
import { useModeChangeDecisions } from './useModeChangeDecisions';

export function AdminModeChangeScreen() {
  const query = useQuery(adminModeChangesQuery());
  const requests = query.data ?? [];
  const decisions = useModeChangeDecisions();
  const pending = requests.filter(({ status }) => status === 'pending');
  const resolved = requests.filter(({ status }) => status !== 'pending');

  return (
    <BackScreen
      title={t('modeChange.adminTitle')}
      fallback={routes.admin.league.teams}
      loading={isFirstLoad(query)}
      testID="admin-mode-change"
    >
      {requests.length === 0 ? <EmptyState icon="inbox" text={t('modeChange.adminEmpty')} /> : null}
      {pending.length > 0 ? (
        <Section title={t('modeChange.pending')} gap="md">
          {pending.map((request) => (
            <PendingCard key={request.id} request={request} decisions={decisions} />
          ))}
        </Section>
      ) : null}
      {resolved.length > 0 ? (
        <Section title={t('modeChange.resolved')}>
          {resolved.map((request) => (
            <ResolvedCard key={request.id} request={request} />
          ))}
        </Section>
      ) : null}
    </BackScreen>
  );
}
