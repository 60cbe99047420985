/*
 * Draws one event of the timeline: a round marker with a line running down from it, beside a card
 * with the type, title, body and date. The event's type picks the colour and icon, timelineDesti
 * decides whether the card can be pressed, and dataIHoraDelRecorregut supplies the date texts. The
 * title comes from the catalogue or from the server.
 */
import { router } from 'expo-router';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimelineEvent } from '@/api-client';
import { t, tCode } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { Card, Column, Eyebrow, Icon, IconBox, Row, space, T, Text, type IconName } from '@/ui';

import { dataIHoraDelRecorregut } from './dataIHoraDelRecorregut';
import { timelineDesti } from './timelineDesti';

type Look = { color: string; icon: IconName };

/**
 * Keyed by plain string, so a type that isn't listed can be looked up without a cast and falls
 * back to UNKNOWN_LOOK.
 */
const LOOKS = new Map<string, Look>([
  ['evaluation', { color: T.teal, icon: 'bar-chart-2' }],
  ['injury', { color: T.red, icon: 'alert-triangle' }],
  ['milestone', { color: T.orange, icon: 'star' }],
  ['note', { color: T.sPendent, icon: 'message-square' }],
  ['document', { color: T.sProxima, icon: 'file-text' }],
  ['tc_transaction', { color: T.gold, icon: 'dollar-sign' }],
  ['attendance', { color: T.sPresent, icon: 'check' }],
]);
const UNKNOWN_LOOK: Look = { color: T.tQuiet, icon: 'circle' };

/**
 * The server's title stands when there is no key, and also when the catalogue's text still holds a
 * placeholder: a text such as '+{{amount}} TC' without an amount would match the pattern.
 * Spreading `event_params` gives an empty object when it is null.
 */
function titleOf({ event_key, event_params, title }: TimelineEvent): string {
  if (!event_key) return title;
  const text = tCode('timeline.event', event_key, title ?? '', { ...event_params });
  // An event that lacks its values would show the text's placeholders.
  return /\{\{\w+\}\}/.test(text) ? title : text;
}

type Props = { event: TimelineEvent; playerId: number; isLast: boolean };

/**
 * The memo skips rows whose three props are unchanged. That is why `isLast` comes in as a boolean
 * and not as the list's length, which would redraw every row when one event is added.
 */
export const TimelineRow = memo(function TimelineRow({ event, playerId, isLast }: Props) {
  const { color, icon } = LOOKS.get(event.event_type) ?? UNKNOWN_LOOK;
  // Null for types that have no screen; the card then gets no onPress, no chevron and no
  // `timeline-open-` testID, so these three have to stay in step.
  const destination = timelineDesti(event, playerId);
  const { quan, deDomini } = dataIHoraDelRecorregut(event);

  return (
    <Row gap="md" align="stretch">
      <Column gap="none" align="center">
        <IconBox round size={32} icon={icon} color={T.bg} fill={color} />
        {!isLast && <View style={styles.line} />}
      </Column>
      <Card
        flex
        gap="xs"
        pad={space.md}
        pressedOpacity={0.75}
        onPress={destination ? () => router.push(destination) : undefined}
        testID={destination ? `timeline-open-${event.id}` : undefined}
        style={styles.card}
      >
        <Row>
          <Eyebrow color={color} flex>
            {tCode('eventType', event.event_type)}
          </Eyebrow>
          {destination ? <Icon name="chevron-right" tone="tertiary" /> : null}
        </Row>
        <Text variant="strong">{titleOf(event)}</Text>
        {event.body ? (
          <Text variant="small" numberOfLines={3}>
            {event.body}
          </Text>
        ) : null}
        <Text variant="caption" tone="tertiary" testID={`timeline-date-${event.id}`}>
          {joinWithDots(quan, deDomini && t('timeline.deDomini', { data: deDomini }))}
        </Text>
      </Card>
    </Row>
  );
});

const styles = StyleSheet.create({
  line: { flex: 1, width: 2, backgroundColor: T.borderStrong },
  // The space between rows lies inside them, so that the line runs on to the next marker.
  card: { marginBottom: space.md },
});
