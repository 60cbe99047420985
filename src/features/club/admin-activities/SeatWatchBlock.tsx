/*
 * Renders a card whose button opens and closes the queue of seat watches for one activity. One
 * state value both lets the query fetch and mounts the panel, so nothing is requested for a card
 * that stays closed. The answer is split in two by seatWatchQueue and drawn in that order inside
 * the panel.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { t } from '@/i18n';
import { clubSeatWatchesQuery } from '@/queries/club';
import { Button, Card, Column, Row, Text } from '@/ui';

import { dateAndTimeOf } from '../sessions/sessionTexts';
import { seatWatchQueue } from './listRules';
import { QueuePanel } from './QueuePanel';

/** The families that asked to be told when one of an activity's fixed seats frees up. */
export function SeatWatchBlock({ activityId }: { activityId: number }) {
  const [isOpen, setOpen] = useState(false);
  // The hook belongs to the card and not to the panel, so closing the panel does not unmount it;
  // it only turns automatic fetching off again.
  const watches = useQuery({ ...clubSeatWatchesQuery(activityId), enabled: isOpen });
  // This runs before any data has arrived too, hence the empty array. The numbers come from the
  // index in pending alone: two waiting and one notified read 1, 2 and then a name without a
  // number.
  const { pending, notified } = seatWatchQueue(watches.data ?? []);

  return (
    <Card gap="md">
      <Row reflow>
        <Text variant="strong" flex>
          {t('club.admin.seatWatchesTitle')}
        </Text>
        <Button
          size="sm"
          variant="outline"
          onPress={() => setOpen(!isOpen)}
          testID={`seat-watches-toggle-${activityId}`}
        >
          {t(isOpen ? 'common.close' : 'club.admin.seatWatchesShow')}
        </Button>
      </Row>
      {isOpen ? (
        <QueuePanel
          query={watches}
          emptyText={t('club.admin.seatWatchesEmpty')}
          testID={`seat-watches-${activityId}`}
        >
          {pending.map((watch, index) => (
            <Column key={watch.id} gap="xxs">
              <Text variant="strong" numberOfLines={1}>
                {index + 1}. {watch.player_name}
              </Text>
              <Text variant="caption">
                {t('club.admin.watchSince', dateAndTimeOf(watch.created_at))}
              </Text>
            </Column>
          ))}
          {notified.map((watch) => (
            <Column key={watch.id} gap="xxs">
              <Text tone="secondary" numberOfLines={1}>
                {watch.player_name}
              </Text>
              <Text variant="caption" tone="accent">
                {t('club.admin.notifiedAt', dateAndTimeOf(watch.notified_at))}
              </Text>
            </Column>
          ))}
        </QueuePanel>
      ) : null}
    </Card>
  );
}
