/*
 * Shows a family's bookings and waiting list entries in two sections, each left out when it has no
 * rows. Both lists come from one query and share one set of actions, so a busy action disables the
 * buttons of all rows together.
 */
import { unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { useClubReservations } from '@/queries/club';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyCard, LoadFailedState, Section, T } from '@/ui';

import { useClubActions } from '../actions/useClubActions';
import { BookingRow, WaitlistRow } from './reservationRows';

export function ClubReservesScreen() {
  const reservations = useClubReservations();
  const bookings = unwrapList(reservations.data?.bookings);
  const waitlist = unwrapList(reservations.data?.waitlist);
  // The ids of both lists go in as one array, because rows of either kind use these actions.
  const actions = useClubActions([...bookings, ...waitlist].map(({ id }) => id));
  const hasFailed = hasLoadFailed(reservations);
  // A failed first load leaves both lists empty as well. Ruling it out here keeps the screen from
  // telling a family that it has no bookings when that is not known. The failure notice does not
  // hide the sections, so rows already loaded can stay below it.
  const isEmpty = !hasFailed && bookings.length === 0 && waitlist.length === 0;

  return (
    <BackScreen
      title={t('club.myBookings.title')}
      fallback={routes.club.home}
      loading={reservations.isLoading}
    >
      {hasFailed ? <LoadFailedState /> : null}
      {isEmpty ? <EmptyCard icon="bookmark" text={t('club.myBookings.empty')} /> : null}
      {bookings.length > 0 ? (
        <Section title={t('club.myBookings.bookingsSection')} titleColor={T.teal}>
          {bookings.map((booking) => (
            <BookingRow key={booking.id} booking={booking} actions={actions} />
          ))}
        </Section>
      ) : null}
      {waitlist.length > 0 ? (
        <Section title={t('club.myBookings.waitlistSection')} titleColor={T.orange}>
          {waitlist.map((entry) => (
            <WaitlistRow key={entry.id} entry={entry} actions={actions} />
          ))}
        </Section>
      ) : null}
    </BackScreen>
  );
}
