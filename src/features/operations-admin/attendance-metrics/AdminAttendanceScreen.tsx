/*
 * Shows the admin either attendance figures over past days or the coming sessions that still have
 * unconfirmed players. The chosen view decides which of two queries is enabled, which chips are
 * offered and which component gets the data. Period and hours are kept in separate states, so each
 * choice survives a switch to the other view.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { attendanceStatsQuery, unconfirmedAttendanceQuery } from '@/queries/attendance';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { ChipChoice, Column, LoadingState, SegmentedControl, Text } from '@/ui';

import { periodEndingToday, PERIODS, WINDOWS } from './metricsRules';
import { MetricsView } from './MetricsView';
import { UnconfirmedView } from './UnconfirmedView';

const VIEWS = [
  { value: 'metrics', label: t('admin.assistencia.metrics') },
  { value: 'unconfirmed', label: t('admin.assistencia.unconfirmed') },
];

export function AdminAttendanceScreen() {
  const [view, setView] = useState('metrics');
  // The range is worked out at mount and then when a chip is pressed, not on each render, so the
  // query keeps the same dates in between.
  const [period, setPeriod] = useState(() => periodEndingToday('7'));
  const [hours, setHours] = useState(48);

  const showsMetrics = view === 'metrics';
  // A disabled query doesn't fetch, so the view that is out of sight costs no request.
  const stats = useQuery({ ...attendanceStatsQuery(period.range), enabled: showsMetrics });
  const unconfirmed = useQuery({
    ...unconfirmedAttendanceQuery(hours),
    enabled: !showsMetrics,
    // A session opened from here may have been called off or confirmed meanwhile.
    refetchOnMount: 'always',
  });
  // The loading state follows the visible query alone.
  const shown = showsMetrics ? stats : unconfirmed;

  // The range that the server reports wins over the one asked for, which fills in until the stats
  // arrive.
  const from = formatDayDate(stats.data?.range?.from ?? period.range.from);
  const to = formatDayDate(stats.data?.range?.to ?? period.range.to);

  return (
    <BackScreen title={t('admin.attendance')} fallback={routes.admin.home} refreshable>
      <Column gap="xs">
        <Text variant="display">{t('admin.attendance')}</Text>
        <Text variant="small">
          {showsMetrics ? `${from} – ${to}` : t('admin.assistencia.nextHours', { hours })}
        </Text>
      </Column>
      {showsMetrics ? (
        <ChipChoice
          size="sm"
          options={PERIODS}
          value={period.days}
          onChange={(days) => setPeriod(periodEndingToday(days))}
        />
      ) : (
        <ChipChoice size="sm" options={WINDOWS} value={hours} onChange={setHours} />
      )}
      <SegmentedControl options={VIEWS} value={view} onChange={setView} />
      {shown.isLoading ? <LoadingState compact /> : null}
      {showsMetrics && stats.data ? <MetricsView stats={stats.data} /> : null}
      {!showsMetrics && unconfirmed.data ? (
        <UnconfirmedView
          sessions={unconfirmed.data.data}
          meta={unconfirmed.data.meta}
          askedHours={hours}
        />
      ) : null}
    </BackScreen>
  );
}
