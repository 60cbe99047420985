/*
 * Draws one session as a row with its times on the left and its title, place and coach on the
 * right. The whole row is the button, and `from` travels with the route as a parameter, so that
 * the session's screen knows where its way back leads.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import type { Session } from '@/api-client';
import { shortTime } from '@/lib/dates';
import { routes } from '@/shell/routes';
import { ChevR, Column, Row, space, T, Tappable, Text } from '@/ui';

import { PlaceAndPeople, SessionTitle } from './sessionLines';

type Props = {
  session: Session;
  /** The path that the opened session leads back to. */
  from: string;
  /** Puts a badge on a cancelled session. */
  flagCancelled?: boolean;
};

/** A line of a day's timetable, which opens its session. */
export function TimetableRow({ session, from, flagCancelled }: Props) {
  // Only the first coach is named, and none when the list is empty or missing. A session without
  // an activity name shows a dash.
  return (
    <Tappable
      pressedOpacity={0.7}
      onPress={() => router.push(routes.sessions.detail(session.id, { from }))}
      testID={`session-row-${session.id}`}
    >
      <Row gap="md" pad="md">
        <Column gap="none" align="center" justify="center" style={styles.times}>
          <Text variant="strong">{shortTime(session.start_time)}</Text>
          <Text variant="caption">{shortTime(session.end_time)}</Text>
        </Column>
        <Column flex gap="xxs">
          <SessionTitle session={session} untitled="—" flagCancelled={flagCancelled} />
          <PlaceAndPeople session={session} people={session.coaches?.[0]?.full_name} />
        </Column>
        <ChevR />
      </Row>
    </Tappable>
  );
}

/**
 * The minimum width lines up the titles of successive rows, and the stretch makes the dividing
 * line as tall as the row.
 */
const styles = StyleSheet.create({
  times: {
    alignSelf: 'stretch',
    minWidth: 54,
    paddingRight: space.md,
    borderRightWidth: 1,
    borderRightColor: T.borderSubtle,
  },
});
