import type { StandingsRow } from '@/api-client';
import { t } from '@/i18n';
import { Card, EmptyState, WideStandingsTable } from '@/ui';

export function StandingsTable({ rows }: { rows: readonly StandingsRow[] }) {
  if (rows.length === 0) {
    return (
      <Card testID="public-standings-empty">
        <EmptyState compact icon="bar-chart-2" text={t('league.standings.empty')} />
      </Card>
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
