/*
 * Draws one player as a card that opens the player's page when pressed. Inactive players are
 * dimmed and carry a badge, and a refused image consent adds a red edge beside its mark. Below the
 * name, a second line shows those of birth date, activities and category that have text.
 */
import { router } from 'expo-router';
import { Fragment, memo } from 'react';
import { StyleSheet } from 'react-native';

import type { Player } from '@/api-client';
import { formatDate } from '@/lib/dates';
import { fullName, joinFilled } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Avatar, Badge, Card, ChevR, Column, Dot, Row, space, T, Text, useReflows } from '@/ui';

import { MarcaDretsImatge } from './MarcaDretsImatge';
import { activitiesSummary, isActivePlayer } from './playerSummary';

// A plain object: in the browser the card's own border colour would win over a registered style.
const NO_IMAGES_EDGE = { borderLeftWidth: 3, borderLeftColor: T.red };

/**
 * Memoised, so a row is not drawn again by its list while it gets the same player object.
 */
export const AdminPlayerRow = memo(function AdminPlayerRow({ player }: { player: Player }) {
  const { id, image_consent } = player;
  const isActive = isActivePlayer(player);

  // The red edge is for a refusal only; an unanswered consent gets just the mark. A condition that
  // fails leaves false in the style array, which React Native ignores.
  return (
    <Card
      row
      gap="md"
      pad={space.md}
      pressedOpacity={0.85}
      onPress={() => router.push(routes.admin.player(id))}
      style={[!isActive && styles.inactive, image_consent === 'no' && NO_IMAGES_EDGE]}
      testID={`player-row-${id}`}
    >
      <Avatar size={40} src={player.photo_url} name={fullName(player)} />
      <Column flex gap="xs">
        <Row wrap gap="xs">
          <Text variant="strong" numberOfLines={1} style={styles.name} testID={`player-name-${id}`}>
            {joinFilled(', ', [player.last_name, player.first_name])}
          </Text>
          {isActive ? null : <Badge tone="neutral">INACTIU</Badge>}
          <MarcaDretsImatge consent={image_consent} playerId={id} />
        </Row>
        <PlayerFacts player={player} />
      </Column>
      <ChevR />
    </Card>
  );
});

function PlayerFacts({ player }: { player: Player }) {
  const wraps = useReflows('early');
  // Empty facts are removed before drawing, so dots appear only between facts that are there: a
  // player without a birth date but with the other two gets one dot.
  const facts = [
    { name: 'birth', text: formatDate(player.birth_date) },
    { name: 'enrollments', text: activitiesSummary(player) },
    { name: 'category', text: player.category?.name },
  ].filter(({ text }) => text);

  // On a single line only the activities give way, while the other facts keep their width up to
  // 45% each. Once the row wraps, every fact may shrink.
  return (
    <Row reflow="early" gap="xs">
      {facts.map(({ name, text }, index) => (
        <Fragment key={name}>
          {index > 0 ? <Dot size={3} color={T.tQuiet} /> : null}
          <Text
            size={11}
            tone="tertiary"
            numberOfLines={1}
            // Cut in the middle, a long activity keeps the count that follows it.
            ellipsizeMode="middle"
            style={wraps || name === 'enrollments' ? styles.yielding : styles.whole}
            testID={`player-${name}-${player.id}`}
          >
            {text}
          </Text>
        </Fragment>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  inactive: { opacity: 0.5 },
  name: { maxWidth: '100%' },
  yielding: { flexShrink: 1 },
  whole: { flexShrink: 0, maxWidth: '45%' },
});
