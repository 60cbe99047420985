/*
 * Lists a player's timeline events under a heading with their count, or an empty state when there
 * are none. The events keep the order in which the query returns them, and each is drawn by a
 * TimelineRow. The list has no gap of its own, because the rows carry their spacing inside them to
 * keep the line between markers unbroken.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { playerTimelineQuery } from '@/queries/players';
import { EmptyState, Eyebrow, Row, Screen, ScreenList, Text } from '@/ui';

import { useFilePlayerId } from '../frame/useFilePlayer';
import { TimelineRow } from './TimelineRow';

export function TimelineScreen() {
  const { playerId, enabled } = useFilePlayerId();
  const timeline = useQuery({ ...playerTimelineQuery(playerId), enabled });
  // The length also settles which row is last: with three events, index 2 goes without the line
  // below its marker.
  const events = timeline.data ?? [];

  return (
    <Screen embedded scroll={false} loading={timeline.isLoading}>
      <ScreenList
        refreshable
        gap="none"
        data={events}
        keyExtractor={(event) => String(event.id)}
        renderItem={({ item, index }) => (
          <TimelineRow event={item} playerId={playerId} isLast={index === events.length - 1} />
        )}
        ListHeaderComponent={
          <Row reflow padX="xs" padY="md">
            <Eyebrow role="heading" tone="accent" flex>
              {t('timeline.title')}
            </Eyebrow>
            <Text variant="caption">{t('timeline.count', { count: events.length })}</Text>
          </Row>
        }
        ListEmptyComponent={
          <EmptyState
            icon="clock"
            tone="quiet"
            text={t('timeline.noEvents')}
            testID="timeline-empty"
          />
        }
        testID="timeline-list"
      />
    </Screen>
  );
}
