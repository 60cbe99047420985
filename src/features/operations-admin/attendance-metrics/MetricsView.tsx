/*
 * Lays out the attendance stats of one period: the overall rate, a bar for each status, then the
 * rates by activity and by player. It fetches nothing itself, and a period without marks becomes
 * an empty state. The player list starts short and grows by a tap, with the number of visible rows
 * as the component's only state.
 */
import { useState } from 'react';

import { unwrapList, type AttendanceStats, type PlayerAttendanceStats } from '@/api-client';
import { t } from '@/i18n';
import {
  Avatar,
  Card,
  Column,
  displayStatusOf,
  Dot,
  EmptyState,
  ListCard,
  ListRow,
  ProgressBar,
  Row,
  Section,
  STATUS,
  Text,
  TextLink,
} from '@/ui';

import { percentText, rateColor } from './metricsRules';

/**
 * Rows shown before the first tap.
 */
const FIRST_PLAYERS = 8;
/**
 * Rows added by each tap.
 */
const MORE_PLAYERS = 12;

export function MetricsView({ stats }: { stats: AttendanceStats }) {
  // Lives as long as the component does: leaving for the other view unmounts it, so the list is
  // back to eight on return. The hook stands before the early return because React needs the same
  // hooks on each render.
  const [shownPlayers, setShownPlayers] = useState(FIRST_PLAYERS);
  // Zero and a missing total both count as nothing marked.
  if (!stats.total_marked) {
    return <EmptyState compact icon="check-square" text={t('admin.assistencia.emptyPeriod')} />;
  }

  const players = unwrapList(stats.per_player);
  // With 30 players this goes 22, 10, then -2 as 8, 20 and 32 rows are allowed. The link shows
  // while it is above zero, and its text gives all the hidden players, not the twelve that a tap
  // adds.
  const hiddenPlayers = players.length - shownPlayers;

  return (
    <>
      <Card reflow row gap="lg">
        <Text variant="display" size={40} tone="accent">
          {percentText(stats.present_pct)}
        </Text>
        <Column flex gap="xxs">
          <Text variant="heading">{t('admin.assistencia.presence')}</Text>
          <Text variant="small">
            {t('admin.assistencia.markedCount', { count: stats.total_marked })}
          </Text>
        </Column>
      </Card>

      <Section title={t('admin.assistencia.byStatus')}>
        <Card gap="lg">
          {unwrapList(stats.by_status).map((share, position) => (
            <StatusBar key={position} {...share} />
          ))}
        </Card>
      </Section>

      <Section title={t('admin.assistencia.byActivity')}>
        <ListCard emptyText="—">
          {unwrapList(stats.per_schedule).map((group) => (
            <ListRow
              key={group.schedule_id}
              title={group.activity_name ?? ''}
              sub={group.schedule_name || '—'}
              right={<Rate {...group} />}
            />
          ))}
        </ListCard>
      </Section>

      <Section title={t('admin.assistencia.byPlayer')} gap="md">
        <ListCard emptyText="—">
          {players.slice(0, shownPlayers).map((player) => (
            <ListRow
              key={player.player_id}
              left={<Avatar name={player.full_name} size={32} />}
              title={player.full_name}
              sub={player.subtitle}
              right={<Rate {...player} />}
            />
          ))}
        </ListCard>
        {hiddenPlayers > 0 ? (
          <TextLink center onPress={() => setShownPlayers(shownPlayers + MORE_PLAYERS)}>
            {t('admin.assistencia.seeMore', { count: hiddenPlayers })}
          </TextLink>
        ) : null}
      </Section>
    </>
  );
}

/**
 * `by_status` may be absent, so that case is stripped before the type of one entry can be taken.
 */
type StatusShare = NonNullable<AttendanceStats['by_status']>[number];

/**
 * The colour comes from the app's own status table by way of `name`, while the text is the `label`
 * that came with the stats.
 */
function StatusBar({ name, label, count, pct }: StatusShare) {
  const { color } = STATUS[displayStatusOf(name)];

  return (
    <Column>
      <Row>
        <Dot color={color} />
        <Text flex>{label}</Text>
        <Text variant="small">
          <Text tone="primary" weight={700}>
            {count}
          </Text>
          {` · ${percentText(pct)}`}
        </Text>
      </Row>
      <ProgressBar pct={pct} color={color} label={label} />
    </Column>
  );
}

/**
 * Serves activities and players alike, as both carry these three fields. A missing count reads as
 * 0, so neither known gives "0/0".
 */
function Rate({ present, total, pct }: Pick<PlayerAttendanceStats, 'present' | 'total' | 'pct'>) {
  return (
    <Column gap="none" align="end">
      <Text variant="heading" color={rateColor(pct)}>
        {percentText(pct)}
      </Text>
      <Text variant="caption">{`${present ?? 0}/${total ?? 0}`}</Text>
    </Column>
  );
}
