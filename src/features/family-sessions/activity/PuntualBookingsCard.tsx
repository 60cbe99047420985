/*
 * Picks one child's club bookings out of the family's reservations and lists them, with a tap
 * leading to the booked session. The section takes no room at all when there is no child, no
 * loaded list or no booking for that child.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { useClubReservations } from '@/queries/club';
import { routes } from '@/shell/routes';
import { ListCard, ListRow, Section } from '@/ui';

/** The single club sessions booked for a child. */
export function PuntualBookingsCard({ playerId }: { playerId: number | null }) {
  const familyBookings = useClubReservations().data?.bookings;
  // `data` is undefined until the query has answered, so this also covers the loading time,
  // without a spinner.
  if (playerId === null || !Array.isArray(familyBookings)) return null;

  const bookings = familyBookings.filter((booking) => booking.player_id === playerId);
  if (bookings.length === 0) return null;
  // The detail link carries this route as `from`, along with the child's id.
  const from = routes.players.activity(playerId);

  return (
    <Section title={t('playerSessions.puntualBookings')} testID="puntual-bookings">
      <ListCard>
        {bookings.map((booking) => (
          <ListRow
            key={booking.id}
            icon="bookmark"
            title={booking.activity_name}
            sub={joinWithDots(
              formatDate(booking.session_date),
              booking.start_time,
              booking.status === 'pending_payment' && t('club.myBookings.pendingPayment'),
            )}
            testID={`puntual-booking-${booking.id}`}
            onPress={() =>
              router.push(routes.sessions.detail(booking.session_id, { from, player_id: playerId }))
            }
          />
        ))}
      </ListCard>
    </Section>
  );
}
