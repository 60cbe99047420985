import { useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';

import {
  clubApi,
  elFullDeParticipacioSEnFaCarrec,
  queryKeys,
  type ClubBooking,
  type ClubWaitlistEntry,
} from '@/api-client';
import { checkoutReturnUrls, openCheckout } from '@/features/enrolment';
import { t } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';
import { invalidateKeys, useInvalidatePlayer } from '@/queries/invalidation';
import { routes } from '@/shell/routes';
import { crossAlert, useSingleFlightMutation } from '@/ui';

import { confirmCancel, confirmDecline, confirmLeave, confirmRelease } from './confirmations';
import { NEXT_STEP_LABELS, refusalOf, type NextStep, type RefusableAction } from './refusals';

/** The session, activity, booking or waiting-list entry to act on, and the child it is for. */
type Target = { id: number; player_id: number };

type CheckoutAnswer = { data: { checkout_url?: string } | null };

export type ClubActions = ReturnType<typeof useClubActions>;

function failureText(error: unknown): string {
  return errorMessage(error, { fallback: 'club.errors.generic' });
}

function showFailure(error: unknown): void {
  if (!elFullDeParticipacioSEnFaCarrec(error)) crossAlert(t('club.title'), failureText(error));
}

/** Everything that a family can do in the club, with its questions and its dialogs. */
export function useClubActions() {
  const queryClient = useQueryClient();
  const invalidatePlayer = useInvalidatePlayer();

  function refresh(_answer: unknown, { player_id }: Target) {
    invalidateKeys(queryClient, [queryKeys.club.reservations(), queryKeys.club.activities()]);
    if (player_id) invalidatePlayer(player_id);
  }

  /** The request stays in flight until the browser has the page, and fails if it does not open. */
  async function handleCheckout({ data }: CheckoutAnswer, target: Target) {
    refresh(data, target);
    if (data?.checkout_url) await openCheckout(data.checkout_url);
    else crossAlert(t('club.booked'), t('club.bookedBody'));
  }

  function takeStep(step: NextStep, target: Target): void {
    if (step === 'becomeMember') router.push(routes.club.home);
    else if (step === 'joinWaitlist') joining.mutate(target);
    else watching.mutate(target);
  }

  const offerNextStep = (action: RefusableAction) => (error: Error, target: Target) => {
    const refusal = refusalOf(action, error);
    if (!refusal) return showFailure(error);
    const { title, message, nextStep } = refusal;
    crossAlert(t(title), message ? t(message) : failureText(error), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t(NEXT_STEP_LABELS[nextStep]), onPress: () => takeStep(nextStep, target) },
    ]);
  };

  const booking = useSingleFlightMutation({
    mutationFn: ({ id, player_id }: Target) =>
      clubApi.book(id, { player_id, ...checkoutReturnUrls() }),
    onSuccess: handleCheckout,
    opensBrowser: true,
    onError: offerNextStep('book'),
  });
  const accepting = useSingleFlightMutation({
    mutationFn: ({ id }: Target) => clubApi.acceptOffer(id, checkoutReturnUrls()),
    onSuccess: handleCheckout,
    opensBrowser: true,
    onError: showFailure,
  });
  const buyingFixedSeat = useSingleFlightMutation({
    mutationFn: ({ id, ...body }: Target & { day_of_week?: number }) =>
      clubApi.plusCheckout(id, { ...body, ...checkoutReturnUrls() }),
    onSuccess: handleCheckout,
    opensBrowser: true,
    onError: offerNextStep('buyFixedSeat'),
  });
  const buyingMonthlySeat = useSingleFlightMutation({
    mutationFn: ({ id, ...body }: Target & { month: string }) =>
      clubApi.seatCheckout(id, { ...body, ...checkoutReturnUrls() }),
    onSuccess: handleCheckout,
    opensBrowser: true,
    onError: offerNextStep('buyMonthlySeat'),
  });

  const joining = useChange(clubApi.joinWaitlist, (answer, target) => {
    refresh(answer, target);
    crossAlert(t('club.inWaitlist'), t('club.inWaitlistBody'));
  });
  const watching = useChange(clubApi.seatWatch, () =>
    crossAlert(t('club.seatWatch.subscribedTitle'), t('club.seatWatch.subscribedBody')),
  );
  const cancelling = useChange(clubApi.cancelBooking, refresh);
  const leaving = useChange(clubApi.leaveWaitlist, refresh);
  const releasing = useChange(clubApi.seatRelease, refresh);
  const takingBack = useChange(clubApi.seatUnrelease, refresh);

  return {
    isBusy: [booking, joining, accepting, buyingFixedSeat, cancelling, leaving].some(
      ({ isPending }) => isPending,
    ),
    book: booking.mutate,
    join: joining.mutate,
    accept: accepting.mutate,
    buyFixedSeat: buyingFixedSeat.mutate,
    buyMonthlySeat: buyingMonthlySeat.mutate,
    takeBack: takingBack.mutate,
    release: (session: Target) => confirmRelease(() => releasing.mutate(session)),
    cancel: (held: ClubBooking) => confirmCancel(() => cancelling.mutate(held)),
    leave(entry: ClubWaitlistEntry) {
      const confirm = entry.status === 'offered' ? confirmDecline : confirmLeave;
      return confirm(() => leaving.mutate(entry));
    },
  };
}

/** A change with nothing to pay. Some leave the other rows enabled, so each row has its own flight. */
function useChange(
  request: (id: number, body: { player_id: number }) => Promise<unknown>,
  onSuccess: (answer: unknown, target: Target) => void,
) {
  return useSingleFlightMutation({
    mutationFn: ({ id, player_id }: Target) => request(id, { player_id }),
    rowOf: ({ id }) => id,
    onSuccess,
    onError: showFailure,
  });
}
