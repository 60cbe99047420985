/*
 * Draws one upcoming session: when it is and how full on one side, the child's state and the
 * possible action on the other. `sessionStateOf` reduces the session and the child's standing to a
 * single `kind`, and the switch in `StateAndAction` turns that into a text, a button or both. The
 * row keeps no state and sends nothing; its buttons call the parent's handlers, and a new state
 * comes back through the props.
 */
import { StyleSheet } from 'react-native';

import type { ClubBooking, ClubUpcomingSession } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { Button, Card, Column, space, Text, useReflows, type ButtonVariant, type Tone } from '@/ui';

import { OfferCountdown } from '../offers/OfferCountdown';
import { availabilityLine, isFull, sessionOnLine } from '../sessions/sessionTexts';
import { sessionStateOf, type Standing } from './activityRules';

type SessionRowProps = {
  session: ClubUpcomingSession;
  standing: Standing;
  disabled: boolean;
  onBook: () => void;
  onJoin: () => void;
  /**
   * Takes the id of the waiting-list entry, because the offer belongs to the entry and not to the
   * session.
   */
  onAccept: (entryId: number) => void;
  /**
   * Takes the whole booking, whose own id and child say what to cancel.
   */
  onCancel: (booking: ClubBooking) => void;
  onRelease: () => void;
  onTakeBack: () => void;
};

export function SessionRow(props: SessionRowProps) {
  const { session } = props;
  // While the row does not wrap, the second column is held to half the width, so that a long state
  // or label cannot crowd out the date. Once it wraps, the limit goes and the column flexes.
  const wraps = useReflows();
  return (
    <Card reflow row gap="md" pad={space.md} testID={`session-${session.session_id}`}>
      <Column flex gap="xxs">
        <Text variant="strong">{sessionOnLine(session)}</Text>
        <Text variant="caption" tone={isFull(session) ? 'warning' : 'accent'}>
          {availabilityLine(session)}
        </Text>
      </Column>
      <Column flex={wraps} align="end" gap="xs" style={!wraps && styles.side}>
        <StateAndAction {...props} />
      </Column>
    </Card>
  );
}

function StateAndAction({ session, standing, disabled, ...actions }: SessionRowProps) {
  const id = session.session_id;
  // A child with both a booking and a fixed seat gets `booked`, since that is tested first, and
  // the row then offers to cancel and not to release.
  const state = sessionStateOf(session, standing);

  // `line` and `button` are plain functions called while rendering. As components declared in here
  // they would be a new type on each render, and React would remount them.
  const line = (name: string, tone: Tone, text: string) => (
    <Text variant="small" weight={600} tone={tone} align="right" testID={`${name}-${id}`}>
      {text}
    </Text>
  );
  // It takes a text key and translates it here, whereas `line` takes finished text, because one of
  // its texts needs a date filled in.
  const button = (name: string, variant: ButtonVariant, label: TextKey, onPress: () => void) => (
    <Button
      size="sm"
      variant={variant}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
      testID={`${name}-${id}`}
    >
      {t(label)}
    </Button>
  );

  // Every `kind` has its case; one added to `SessionState` needs a case here as well.
  switch (state.kind) {
    case 'booked':
      return (
        <>
          {line('state', 'accent', t('club.booked'))}
          {button('cancel', 'dangerSoft', 'club.myBookings.cancel', () =>
            actions.onCancel(state.booking),
          )}
        </>
      );
    // The countdown takes the place of the state line.
    case 'offered':
      return (
        <>
          <OfferCountdown entry={state.entry} testID={`countdown-${id}`} />
          {button('accept', 'cta', 'club.offer.accept', () => actions.onAccept(state.entry.id))}
        </>
      );
    // There is no button here: this row has no handler for leaving the waiting list.
    case 'waiting':
      return line('state', 'warning', t('club.inWaitlist'));
    case 'released':
      return (
        <>
          {line('released', 'secondary', t('club.seatRelease.released'))}
          {button('unrelease', 'outline', 'club.seatRelease.recover', actions.onTakeBack)}
        </>
      );
    case 'fixedSeat':
      return (
        <>
          {line('state', 'warning', t('club.plus.seatTag'))}
          {button('release', 'dangerSoft', 'club.seatRelease.cta', actions.onRelease)}
        </>
      );
    // No dates are compared: a filled `bookable_from` is enough for this state, so there is always
    // a date to show here.
    case 'notOpen':
      return line(
        'opens',
        'secondary',
        t('club.opensOn', { date: formatDate(session.bookable_from) }),
      );
    case 'full':
      return button('join', 'outline', 'club.joinWaitlist', actions.onJoin);
    case 'bookable':
      return button('book', 'primary', 'club.book', actions.onBook);
  }
}

const styles = StyleSheet.create({
  side: { maxWidth: '50%' },
  button: { alignSelf: 'flex-end' },
});
