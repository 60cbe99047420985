import { errorReason, missatgeDelServidor } from '@/api-client';
import type { TextKey } from '@/i18n';

export type RefusableAction = 'book' | 'buyFixedSeat' | 'buyMonthlySeat';

export type NextStep = 'joinWaitlist' | 'becomeMember' | 'watchSeats';

/** Without a `message`, the dialog repeats the server's words. */
type Refusal = { title: TextKey; message?: TextKey; nextStep: NextStep };

export const NEXT_STEP_LABELS = {
  joinWaitlist: 'club.joinWaitlistCta',
  becomeMember: 'club.joinCta',
  watchSeats: 'club.seatWatch.cta',
} satisfies Record<NextStep, TextKey>;

function needsMembership(message: TextKey): Refusal {
  return { title: 'club.plus.needsMemberTitle', message, nextStep: 'becomeMember' };
}

/** The refusals that a family can do something about; null for any other failure. */
export function refusalOf(action: RefusableAction, error: unknown): Refusal | null {
  const reason = errorReason(error);
  const lacksMembership = reason === 'club_membership_required';

  switch (action) {
    case 'book':
      return reason === 'nonmember_before_release'
        ? { title: 'club.title', nextStep: 'joinWaitlist' }
        : null;
    case 'buyMonthlySeat':
      return lacksMembership ? needsMembership('club.seat.needsMemberNote') : null;
    case 'buyFixedSeat':
      // The server sometimes refuses a non-member in words alone, with no reason.
      if (lacksMembership || missatgeDelServidor(error)?.includes('socis actius')) {
        return needsMembership('club.plus.needsBothNote');
      }
      return reason === 'plus_capacity_full'
        ? {
            title: 'club.seatWatch.fullTitle',
            message: 'club.seatWatch.fullBody',
            nextStep: 'watchSeats',
          }
        : null;
  }
}
