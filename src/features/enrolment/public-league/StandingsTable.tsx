/*
 * Hands the standings to the shared wide table under this page's test ids, or shows an empty card
 * when there are no rows.
 */
import type { StandingsRow } from '@/api-client';
import { t } from '@/i18n';
import { EmptyCard, WideStandingsTable } from '@/ui';

export function StandingsTable({ rows }: { rows: readonly StandingsRow[] }) {
  if (rows.length === 0) {
    return (
      <EmptyCard
        icon="bar-chart-2"
        text={t('league.standings.empty')}
        testID="public-standings-empty"
      />
    );
  }
  return (
    <WideStandingsTable
      rows={rows}
      testID="public-standings-table"
      rowTestIDPrefix="public-standing"
      badgeTestIDPrefix="public-badge"
    />
  );
}
