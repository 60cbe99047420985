/*
 * Shows one group of a public activity: its title and places, its time and venue, and the ages it
 * is for. The texts come ready-made from groupTexts, and lines without a text are left out.
 */
import { StyleSheet } from 'react-native';

import type { PublicActivityDetail, PublicActivitySchedule } from '@/api-client';
import { Card, IconText, space, Text } from '@/ui';

import { groupTexts } from './groupTexts';
import { TitleWithPlaces } from './TitleWithPlaces';

type Props = { group: PublicActivitySchedule; activity: PublicActivityDetail };

export function GroupCard({ group, activity }: Props) {
  const { title, when, places, ages } = groupTexts(group, activity);
  // The note belongs to the activity, not to the group, so when there is one it replaces the time
  // and venue on all of the activity's cards.
  const note = activity.public_schedule_note;

  return (
    <Card gap="sm" testID={`public-group-${group.id}`}>
      <TitleWithPlaces title={title} places={places} />
      {note ? (
        <IconText icon="info">{note}</IconText>
      ) : (
        <>
          <IconText icon="clock">{when}</IconText>
          <Venue {...group.location} />
        </>
      )}
      {ages ? (
        <IconText icon="users" variant="caption" tone="tertiary">
          {ages}
        </IconText>
      ) : null}
    </Card>
  );
}

/**
 * A group without a location still renders this: spreading null or undefined passes no props, so
 * both lines are skipped.
 */
function Venue({ name, address }: NonNullable<PublicActivitySchedule['location']>) {
  return (
    <>
      {name ? (
        <IconText icon="map-pin" numberOfLines={1}>
          {name}
        </IconText>
      ) : null}
      {address ? (
        <Text variant="caption" tone="tertiary" style={styles.address}>
          {address}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // Under the venue's name, clear of its glyph.
  address: { marginStart: 19, marginTop: -space.xs },
});
