/*
 * Draws one child's card on the roll: name, note and current status, then a chip for each status
 * that can be given and a link to the evaluation. The row keeps no state of its own: a tap calls
 * `onMark`, and the active chip moves when a new `row` comes in.
 */
import { memo } from 'react';

import type { AttendanceStatus, SessionAttendance } from '@/api-client';
import { t } from '@/i18n';
import {
  Avatar,
  Badge,
  Card,
  Chip,
  displayStatusOf,
  ListRow,
  Row,
  space,
  StatusPill,
  T,
  TextLink,
} from '@/ui';

import { noteLine } from './rollRules';

type Props = {
  row: SessionAttendance;
  /**
   * Undefined while the statuses load. The empty default is filled in after `memo` has compared
   * the props, so it causes no extra redraw.
   */
  statuses: readonly AttendanceStatus[] | undefined;
  /**
   * Must keep its identity between renders, like `onEvaluate`: `memo` compares props by reference,
   * and a new function would redraw the row.
   */
  onMark: (statusName: string, playerId: number) => void;
  onEvaluate: (playerId: number) => void;
  /** Draws the evaluation link between a chart and a chevron. */
  prominentLink?: boolean;
};

/** One child on the roll. The cache keeps unchanged rows as they are, so a mark redraws only its own. */
export const PlayerRow = memo(function PlayerRow({
  row,
  statuses = [],
  onMark,
  onEvaluate,
  prominentLink = false,
}: Props) {
  // Both may be absent. Without a player the card has an empty title and no chips or link, since a
  // mark and an evaluation need the player's ID.
  const { player, status } = row;
  const testID = player ? `session-player-${player.id}` : undefined;
  const recoveryBadge = <Badge color={T.sRecuperacio}>{t('sessions.detail.recoveryBadge')}</Badge>;

  return (
    <Card gap="md" pad={space.md} testID={testID}>
      <ListRow
        left={<Avatar name={player?.full_name} size={36} />}
        title={player?.full_name ?? ''}
        badge={row.is_recovery ? recoveryBadge : null}
        sub={noteLine(row)}
        right={<StatusPill small status={displayStatusOf(status?.name)} testID="attendance-pill" />}
      />
      {player ? (
        <>
          <Row wrap>
            {statuses.map(({ id, name, label, color }) => (
              <Chip
                key={id}
                active={name === status?.name}
                softColor={color ?? T.teal}
                onPress={() => onMark(name, player.id)}
                testID={`${testID}-${name}`}
              >
                {label}
              </Chip>
            ))}
          </Row>
          <Row justify="end">
            <TextLink
              icon={prominentLink ? 'bar-chart-2' : undefined}
              chevron={prominentLink}
              onPress={() => onEvaluate(player.id)}
              testID={prominentLink ? undefined : `${testID}-evaluate`}
            >
              {t('admin.evaluate')}
            </TextLink>
          </Row>
        </>
      ) : null}
    </Card>
  );
});
