/*
 * Draws the rows of the reservations screen, one kind for bookings and one for waiting list
 * entries. Both put the same details on the left, with their own status line passed in as
 * children, and their buttons on the right. The buttons hand the whole record to the shared
 * actions and are disabled while those are busy, so the rows hold no state of their own.
 */
import type { ReactNode } from 'react';

import type { ClubBooking, ClubWaitlistEntry } from '@/api-client';
import { t } from '@/i18n';
import { groupNameOf } from '@/lib/sessionLabels';
import { usePlayerStore } from '@/store/player.store';
import { Button, Card, Column, T, Text } from '@/ui';

import type { ClubActions } from '../actions/useClubActions';
import { OfferCountdown } from '../offers/OfferCountdown';
import { sessionOnLine } from '../sessions/sessionTexts';
import { deQuinFill } from './deQuinFill';

/**
 * A status line appears just for a payment still pending; a booking in any other status shows its
 * details alone.
 */
export function BookingRow({ booking, actions }: { booking: ClubBooking; actions: ClubActions }) {
  return (
    <Card reflow row gap="md">
      <Details reservation={booking} childTestID={`booking-player-${booking.id}`}>
        {booking.status === 'pending_payment' ? (
          <Text variant="small" weight={600} tone="warning">
            {t('club.myBookings.pendingPayment')}
          </Text>
        ) : null}
      </Details>
      <Column>
        <Button
          size="sm"
          variant="dangerSoft"
          disabled={actions.isBusy}
          onPress={() => actions.cancel(booking)}
          testID={`cancel-${booking.id}`}
        >
          {t('club.myBookings.cancel')}
        </Button>
      </Column>
    </Card>
  );
}

export function WaitlistRow({
  entry,
  actions,
}: {
  entry: ClubWaitlistEntry;
  actions: ClubActions;
}) {
  const { id, position } = entry;
  // This follows the status from the server and not the time left. When an offer runs out on
  // screen, the countdown gives way to the waiting line, but the accept button and the tint stay
  // until the status changes.
  const isOffered = entry.status === 'offered';
  // Built for each entry and passed as the fallback of the countdown. A position of 1 is shown
  // with its number; null or 0 gives the text without one.
  const waitingLine = (
    <Text variant="caption" size={11} tone="tertiary" testID={`waiting-${id}`}>
      {position ? t('club.waitlistPosition', { position }) : t('club.inWaitlist')}
    </Text>
  );

  return (
    <Card reflow row gap="sm" tint={isOffered ? T.tealSoftStrong : undefined}>
      <Details reservation={entry} childTestID={`waitlist-player-${id}`}>
        <OfferCountdown entry={entry} fallback={waitingLine} testID={`countdown-${id}`} />
      </Details>
      <Column>
        {isOffered ? (
          <Button
            full
            size="sm"
            variant="cta"
            disabled={actions.isBusy}
            onPress={() => actions.accept(entry)}
            testID={`accept-${id}`}
          >
            {t('club.offer.accept')}
          </Button>
        ) : null}
        <Button
          full
          size="sm"
          variant="ghost"
          disabled={actions.isBusy}
          onPress={() => actions.leave(entry)}
          testID={`leave-${id}`}
        >
          {t(isOffered ? 'club.offer.decline' : 'club.myBookings.leaveWaitlist')}
        </Button>
      </Column>
    </Card>
  );
}

type DetailsProps = {
  /**
   * The fields read below exist on both types, so no check of the kind is needed.
   */
  reservation: ClubBooking | ClubWaitlistEntry;
  childTestID: string;
  /** The status line. */
  children: ReactNode;
};

function Details({ reservation, childTestID, children }: DetailsProps) {
  const { activity_name, schedule_name, player_id } = reservation;
  // With two children in the store this gives the trimmed first name of the one booked; with a
  // single child it gives null and the line is left out. The result is a string or null, so equal
  // results compare as equal.
  const childName = usePlayerStore((state) => deQuinFill(state.players, player_id));
  // An empty result leaves the line out, so the activity name can stand alone.
  const groupName = groupNameOf(schedule_name, activity_name);

  return (
    <Column flex gap="xxs">
      <Text variant="strong">{activity_name}</Text>
      {childName ? (
        <Text variant="small" weight={600} tone="accent" testID={childTestID}>
          {childName}
        </Text>
      ) : null}
      {groupName ? <Text variant="small">{groupName}</Text> : null}
      <Text variant="small">{sessionOnLine(reservation)}</Text>
      {children}
    </Column>
  );
}
