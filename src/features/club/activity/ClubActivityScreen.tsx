/*
 * Shows one club activity and what the selected child can do in it. `ClubActivityScreen` reads the
 * view and chooses between the loading screen, the not-found card and the `Offering`. `Offering`
 * joins that view to the mutations of `useClubActions`, works out when buttons must be blocked,
 * and binds each handler to an id and a child. The cards and rows below it send nothing
 * themselves; they call back, and the refreshed queries bring the new state down again.
 */
import { unwrapList, type ClubActivity } from '@/api-client';
import { t } from '@/i18n';
import { memberPriceLine, nonMemberPriceLine } from '@/lib/clubPrices';
import { BackScreen } from '@/shell/back';
import { AvisFaltaParticipacio } from '@/shell/consent/childNotices';
import { faltaParticipacio } from '@/shell/consent/childStatus';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Card, Column, EmptyCard, Eyebrow, Notice, Screen, Section, T, Text } from '@/ui';

import { useClubActions } from '../actions/useClubActions';
import { holdingsOf } from './activityRules';
import { FixedSeatCard } from './FixedSeatCard';
import { MonthlySeatCard } from './MonthlySeatCard';
import { SessionRow } from './SessionRow';
import { useClubActivity, type ClubActivityView } from './useClubActivity';

export function ClubActivityScreen() {
  // A null id matches no activity, so it ends in the not-found card.
  const view = useClubActivity(useIdParam());
  // A failed load and an id that is not in the list both leave `activity` undefined;
  // `isActivityUnknown` lets the empty card tell them apart.
  const { activity, isActivityUnknown, child } = view;
  // The hooks of `useClubActions` live in `Offering`, so this early return skips none of them and
  // the order of hooks holds.
  if (view.isLoading) return <Screen loading />;

  return (
    <BackScreen title={activity?.name ?? t('club.title')} fallback={routes.club.home}>
      {faltaParticipacio(child) ? (
        <AvisFaltaParticipacio playerId={child?.id} testID="club-falta-participacio" />
      ) : null}
      {activity ? (
        <Offering key={activity.id} {...view} activity={activity} />
      ) : (
        <EmptyCard icon="search" text={t('club.notFound')} loadFailed={isActivityUnknown} />
      )}
    </BackScreen>
  );
}

/**
 * Its parent keys it by activity, so what is kept below it, such as the day chosen for a fixed
 * seat, starts afresh when another activity is shown.
 */
function Offering({
  activity,
  child,
  isMember,
  isMembershipUnknown,
  reservations,
  areReservationsUnknown,
}: ClubActivityView & { activity: ClubActivity }) {
  const actions = useClubActions();
  // While there is no child, or the reservations have not loaded, both results are simply empty:
  // no fixed seat, and no booking or entry in any session.
  const { fixedSeat, standingIn } = holdingsOf(reservations, child?.id, activity.id);
  const seatOffers = unwrapList(activity.seat_offers);
  const sessions = unwrapList(activity.upcoming_sessions);
  // Without a child every button is disabled, so the stand-in id is never sent.
  const forChild = (id: number) => ({ id, player_id: child?.id ?? 0 });
  // Until it is known what the child holds, it could be bought a second time.
  const isBusy = actions.isBusy || !reservations;
  // The fixed-seat card gets `isBusy` without the test for a child, as it shows its buy button
  // only when `isMember` is true. The monthly seats and the session rows have no such gate and
  // need both.
  const disabled = isBusy || !child;

  return (
    <>
      <Summary activity={activity} isMember={isMember} />
      {areReservationsUnknown ? <Notice tone="warning" text={t('common.loadError')} /> : null}
      {activity.plus_plan && activity.is_base ? (
        <FixedSeatCard
          activity={activity}
          seat={fixedSeat}
          isMember={isMember}
          isMembershipUnknown={isMembershipUnknown}
          isBusy={isBusy}
          onBuy={(day_of_week) => actions.buyFixedSeat({ ...forChild(activity.id), day_of_week })}
        />
      ) : null}
      {seatOffers.length > 0 ? (
        <MonthlySeatCard
          offers={seatOffers}
          disabled={disabled || actions.isBuyingMonthlySeat}
          onBuy={(month) => actions.buyMonthlySeat({ ...forChild(activity.id), month })}
        />
      ) : null}
      <Section title={t('club.sessionsTitle')} titleColor={T.teal}>
        {sessions.length === 0 ? <EmptyCard icon="calendar" text={t('club.noSessions')} /> : null}
        {sessions.map((session, index) => {
          // Booking, joining, releasing and taking back act on the session's id. Accepting swaps
          // in the entry's id, and cancelling passes the booking itself, which brings its own id
          // and child.
          const target = forChild(session.session_id);
          return (
            <SessionRow
              key={session.session_id ?? index}
              session={session}
              standing={standingIn(session.session_id)}
              disabled={disabled || actions.isSeatBusy(target)}
              onBook={() => actions.book(target)}
              onJoin={() => actions.join(target)}
              onAccept={(entryId) => actions.accept(forChild(entryId))}
              onCancel={actions.cancel}
              onRelease={() => actions.release(target)}
              onTakeBack={() => actions.takeBack(target)}
            />
          );
        })}
      </Section>
      {child ? null : (
        <Text variant="small" tone="tertiary" align="center">
          {t('club.myBookings.empty')}
        </Text>
      )}
    </>
  );
}

/**
 * Both prices stay visible and the one that applies is set larger. While membership is unknown
 * `isMember` is false, so the non-member price is the large one.
 */
function Summary({ activity, isMember }: { activity: ClubActivity; isMember: boolean }) {
  return (
    <Card tint={T.tealSoft} gap="sm">
      <Eyebrow tone="accent">{activity.activity_type?.label}</Eyebrow>
      {activity.description ? <Text>{activity.description}</Text> : null}
      <Column gap="xxs">
        <Text variant={isMember ? 'title' : 'small'} testID="price-member">
          {memberPriceLine(activity.member_price_cents)}
        </Text>
        <Text variant={isMember ? 'small' : 'title'} testID="price-non-member">
          {nonMemberPriceLine(activity.non_member_price_cents)}
        </Text>
      </Column>
    </Card>
  );
}
