/*
 * Holds the questions that club mutations pass as `asks`, to be confirmed before a destructive
 * step. The texts are looked up once, when the module loads, and not each time a question is put.
 */
import { t } from '@/i18n';

/**
 * The one question that words its own way out, `keepBooking`; the others give no `cancelText`.
 */
export const confirmCancel = {
  title: t('club.myBookings.cancelTitle'),
  message: t('club.myBookings.cancelConfirm'),
  confirmText: t('club.myBookings.cancelCta'),
  cancelText: t('club.myBookings.keepBooking'),
  destructive: true,
};

export const confirmRelease = {
  title: t('club.seatRelease.confirmTitle'),
  message: t('club.seatRelease.confirmBody'),
  confirmText: t('club.seatRelease.cta'),
  destructive: true,
};

/**
 * Asked in place of `confirmLeave` when the waiting-list entry is `offered`.
 */
export const confirmDecline = {
  title: t('club.offer.decline'),
  message: t('club.offer.declineConfirm'),
  confirmText: t('club.offer.decline'),
  destructive: true,
};

export const confirmLeave = {
  title: t('club.myBookings.leaveWaitlist'),
  message: t('club.myBookings.leaveConfirm'),
  confirmText: t('club.myBookings.leaveWaitlist'),
  destructive: true,
};

export const confirmCancelSession = {
  title: t('club.admin.cancelSession'),
  message: t('club.admin.cancelSessionConfirm'),
  confirmText: t('club.admin.cancelSession'),
  destructive: true,
};
