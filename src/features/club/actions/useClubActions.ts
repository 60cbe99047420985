/*
 * Builds the mutations that the club's family screens call, and returns their `mutate` functions
 * with the busy flags. Plain writes go through `useChange`, which adds the shared subject, the
 * refresh of the club's data and that of the child's. Those that may need a payment go through
 * `useCheckout`, which is built on `useChange` and opens the payment page. When a booking or a
 * seat purchase is refused, `refusalOf` may name a next step, and the dialog's second button then
 * runs `takeStep`, which navigates or starts another mutation.
 */
import { useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';

import { clubApi, queryKeys, type ClubWaitlistEntry } from '@/api-client';
import { checkoutReturnUrls, openCheckout, watchOnReturn } from '@/features/enrolment';
import { t } from '@/i18n';
import { useInvalidatePlayer } from '@/queries/invalidation';
import { selectLinkedChild } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';
import { useAlertingMutation, type AlertingMutationOptions, type ErrorAlert } from '@/ui';

import { confirmCancel, confirmDecline, confirmLeave, confirmRelease } from './confirmations';
import { NEXT_STEP_LABELS, refusalOf, type NextStep, type RefusableAction } from './refusals';

/** The session, activity, booking or waiting-list entry to act on, and the child it is for. */
type Target = { id: number; player_id: number };

/**
 * Without a `checkout_url`, or with `data` null, there is no page to open and the dialog says that
 * the place is booked.
 */
type CheckoutAnswer = { data: { checkout_url?: string } | null };

export type ClubActions = ReturnType<typeof useClubActions>;

/**
 * What the family holds and the activities with their sessions are refreshed together, since a
 * booking shows in both.
 */
const CLUB_DATA = [queryKeys.club.reservations(), queryKeys.club.activities()];

/** These writes exclude one another on all of the club's screens: never two checkouts at once. */
const RESERVATIONS = 'club reservations';

/**
 * The default alert of the changes here, and the base over which `offerNextStep` lays its own
 * title, message and buttons.
 */
const FAILURE: ErrorAlert = { title: t('club.title'), fallback: 'club.errors.generic' };
const BOOKED = { title: t('club.booked'), message: t('club.bookedBody') };

/**
 * Both ids are needed, because the same session can be busy for one child and free for a sibling:
 * session 12 for child 5 gives `12/5`.
 */
const placeOf = ({ id, player_id }: Target) => `${id}/${player_id}`;

/**
 * Adapts a client call that takes an id and a body to a mutation that takes one target. Only
 * `player_id` goes into the body, so a whole booking can be passed without its other fields being
 * sent.
 */
const forChild =
  (request: (id: number, body: { player_id: number }) => Promise<unknown>) =>
  ({ id, player_id }: Target) =>
    request(id, { player_id });

/**
 * Everything that a family can do in the club, with its questions and its dialogs. A list whose rows
 * can move gives their ids in order.
 */
export function useClubActions(rowIds?: readonly number[]) {
  // It uses `joining` and `watching`, which are declared further down. That works because it runs
  // only when a button is pressed, after the hook has finished.
  function takeStep(step: NextStep, target: Target): void {
    if (step === 'becomeMember') {
      // The child is selected before the move, so that the club's home opens for the child who was
      // refused and not for a sibling.
      selectLinkedChild(target.player_id, routes.club.home);
      router.push(routes.club.home);
    } else if (step === 'joinWaitlist') joining.mutate(target);
    else watching.mutate(target);
  }

  // The action is fixed when the mutation is built; the error and the target arrive when it fails.
  // The button keeps that target, so the next step is for the same child even if another has been
  // selected since.
  const offerNextStep =
    (action: RefusableAction) =>
    (error: Error, target: Target): ErrorAlert => {
      // For `book`, the reason `nonmember_before_release` gives a dialog with a `joinWaitlist`
      // button; a reason that `refusalOf` does not know gives plain `FAILURE`.
      const refusal = refusalOf(action, error);
      if (!refusal) return FAILURE;
      const { title, message, nextStep } = refusal;
      return {
        ...FAILURE,
        title: t(title),
        message: message && t(message),
        buttons: [
          { text: t('common.cancel'), style: 'cancel' },
          { text: t(NEXT_STEP_LABELS[nextStep]), onPress: () => takeStep(nextStep, target) },
        ],
      };
    };

  const booking = useCheckout({
    mutationFn: ({ id, player_id }: Target) =>
      clubApi.book(id, { player_id, ...checkoutReturnUrls() }),
    errorAlert: offerNextStep('book'),
  });
  // Here `id` is that of the waiting-list entry, not of the session. The request does not send
  // `player_id`, but `useChange` still needs it to refresh the child's data.
  const accepting = useCheckout({
    mutationFn: ({ id }: Target) => clubApi.acceptOffer(id, checkoutReturnUrls()),
    rowIds,
  });
  // Here `id` is the activity's; the child and the optional day go into the body.
  const buyingFixedSeat = useCheckout({
    mutationFn: ({ id, ...body }: Target & { day_of_week?: number }) =>
      clubApi.plusCheckout(id, { ...body, ...checkoutReturnUrls() }),
    errorAlert: offerNextStep('buyFixedSeat'),
  });
  const buyingMonthlySeat = useCheckout({
    mutationFn: ({ id, ...body }: Target & { month: string }) =>
      clubApi.seatCheckout(id, { ...body, ...checkoutReturnUrls() }),
    // The rest of the screen stays free meanwhile.
    subject: 'club monthly seat',
    errorAlert: offerNextStep('buyMonthlySeat'),
  });

  const joining = useChange({
    mutationFn: forChild(clubApi.joinWaitlist),
    successAlert: { title: t('club.inWaitlist'), message: t('club.inWaitlistBody') },
  });
  const cancelling = useChange({
    mutationFn: forChild(clubApi.cancelBooking),
    asks: confirmCancel,
    rowIds,
  });
  const leaving = useChange({
    mutationFn: forChild(clubApi.leaveWaitlist),
    // The request is the same in both cases; only the question differs, since giving up an offered
    // place is more than leaving the queue.
    asks: ({ status }: ClubWaitlistEntry) => (status === 'offered' ? confirmDecline : confirmLeave),
    rowIds,
  });

  // Releasing and taking back share one subject and one row key. `isSeatBusy` asks `releasing`
  // alone and relies on this to notice a take-back too.
  const onePlace = { subject: 'club fixed seat', rowOf: placeOf };
  const releasing = useChange({
    mutationFn: forChild(clubApi.seatRelease),
    asks: confirmRelease,
    ...onePlace,
  });
  const takingBack = useChange({ mutationFn: forChild(clubApi.seatUnrelease), ...onePlace });

  // It goes past `useChange` because a watch alters no reservation: it invalidates nothing and
  // does not take the `RESERVATIONS` subject.
  const watching = useAlertingMutation({
    mutationFn: forChild(clubApi.seatWatch),
    rowOf: placeOf,
    successAlert: {
      title: t('club.seatWatch.subscribedTitle'),
      message: t('club.seatWatch.subscribedBody'),
    },
    errorAlert: FAILURE,
    deferToParticipationSheet: true,
  });

  // `isBusy` asks `booking` alone, which answers for the other writes under `RESERVATIONS` as
  // well. The monthly seat has its own subject and therefore its own flag.
  return {
    isBusy: booking.isBusy(),
    isBuyingMonthlySeat: buyingMonthlySeat.isBusy(),
    /** The fixed seat is being released for that session, or taken back. */
    isSeatBusy: (session: Target) => releasing.isBusy(placeOf(session)),
    book: booking.mutate,
    join: joining.mutate,
    accept: accepting.mutate,
    buyFixedSeat: buyingFixedSeat.mutate,
    buyMonthlySeat: buyingMonthlySeat.mutate,
    takeBack: takingBack.mutate,
    release: releasing.mutate,
    cancel: cancelling.mutate,
    leave: leaving.mutate,
  };
}

/** A write that changes the club's data and the child's. */
function useChange<Answer, Sent extends Target>(options: AlertingMutationOptions<Answer, Sent>) {
  const invalidatePlayer = useInvalidatePlayer();

  return useAlertingMutation<Answer, Sent>({
    subject: RESERVATIONS,
    invalidates: CLUB_DATA,
    errorAlert: FAILURE,
    deferToParticipationSheet: true,
    ...options,
    // It stands after `...options` so that it wraps the caller's `onAccepted` instead of being
    // replaced by it.
    onAccepted(answer, target) {
      // A `player_id` of 0 means that no child is selected, and there is nothing to refresh.
      if (target.player_id) invalidatePlayer(target.player_id);
      // The caller's promise is returned so that the mutation can wait for it; `handleCheckout`
      // depends on this.
      return options.onAccepted?.(answer, target);
    },
  });
}

/** It stays in flight until the browser has the page, and fails if that does not open. */
function useCheckout<Sent extends Target>(options: AlertingMutationOptions<CheckoutAnswer, Sent>) {
  const queryClient = useQueryClient();

  async function handleCheckout({ data }: CheckoutAnswer) {
    if (!data?.checkout_url) return;
    // Awaited, so that a page that does not open rejects here and the watch for the family's
    // return never starts.
    await openCheckout(data.checkout_url);
    watchOnReturn(queryClient);
  }

  // The settings below come after `...options`, so a caller cannot replace them.
  return useChange<CheckoutAnswer, Sent>({
    ...options,
    opensBrowser: true,
    // Gives `BOOKED` when there was nothing to pay, and false when the payment page has opened
    // instead.
    successAlert: ({ data }) => !data?.checkout_url && BOOKED,
    onAccepted: handleCheckout,
  });
}
