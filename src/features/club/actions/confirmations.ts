import { t, type TextKey } from '@/i18n';
import { crossConfirm } from '@/ui';

function confirmation(
  title: TextKey,
  message: TextKey,
  confirm: TextKey,
  cancel: TextKey = 'common.cancel',
) {
  return async (onConfirmed: () => void) => {
    const isConfirmed = await crossConfirm({
      title: t(title),
      message: t(message),
      confirmText: t(confirm),
      cancelText: t(cancel),
      destructive: true,
    });
    if (isConfirmed) onConfirmed();
  };
}

export const confirmCancel = confirmation(
  'club.myBookings.cancelTitle',
  'club.myBookings.cancelConfirm',
  'club.myBookings.cancelCta',
  'club.myBookings.keepBooking',
);

export const confirmRelease = confirmation(
  'club.seatRelease.confirmTitle',
  'club.seatRelease.confirmBody',
  'club.seatRelease.cta',
);

export const confirmDecline = confirmation(
  'club.offer.decline',
  'club.offer.declineConfirm',
  'club.offer.decline',
);

export const confirmLeave = confirmation(
  'club.myBookings.leaveWaitlist',
  'club.myBookings.leaveConfirm',
  'club.myBookings.leaveWaitlist',
);

export const confirmCancelSession = confirmation(
  'club.admin.cancelSession',
  'club.admin.cancelSessionConfirm',
  'club.admin.cancelSession',
);
