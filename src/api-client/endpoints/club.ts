/*
 * Covers club bookings, waitlists, seats and checkouts for members, plus the admin and public
 * views. The reads, and the writes whose reply is typed, go through `readList`, `readRecord` or
 * `readPage`, which take the pending request. The other writes return the client's promise
 * directly. A place is taken with `book`, or with `joinWaitlist` followed later by `acceptOffer`,
 * and both ways end in the same `ClubCheckoutResult`.
 */
import { apiClient } from '../core/client';
import type { PageQuery } from '../core/envelopes';
import { path } from '../core/paths';
import { readList, readPage, readRecord } from '../core/readers';
import type {
  ClubActivity,
  ClubAdminMember,
  ClubAdminSeatWatch,
  ClubAdminWaitlistEntry,
  ClubBookingBody,
  ClubCheckoutResult,
  ClubMembership,
  ClubPlusCheckoutBody,
  ClubPlusCheckoutResult,
  ClubReservations,
  ClubSeatCheckoutBody,
  CreateClubActivityBody,
  PublicClubActivity,
  UpdateClubActivityBody,
} from '../records/club';
import type { CheckoutReturnUrls } from '../records/payments';
import type { PublicPlan } from '../records/plans';

/**
 * The route names the session or activity, so the body has to say which player the call is for.
 */
type PlayerBody = { player_id: number };

export const clubApi = {
  // The label repeats the name of the method, and the schema is given by name rather than as an
  // object. Both are strings that must be kept in step with the names they refer to.
  membership: () =>
    readList<ClubMembership>(apiClient.get('/club/membership'), {
      label: 'clubApi.membership',
      schema: 'ClubMembershipSchema',
    }),
  activities: () =>
    readList<ClubActivity>(apiClient.get('/club/activities'), {
      label: 'clubApi.activities',
      schema: 'ClubActivitySchema',
    }),
  reservations: () =>
    readRecord<ClubReservations>(apiClient.get('/club/reservations'), {
      label: 'clubApi.reservations',
      schema: 'ClubReservationsSchema',
    }),

  book: (sessionId: number, body: ClubBookingBody) =>
    readRecord<ClubCheckoutResult>(apiClient.post(path`/club/sessions/${sessionId}/book`, body), {
      label: 'clubApi.book',
      schema: 'ClubCheckoutResultSchema',
    }),
  // Takes the id of the booking, not the session id that `book` was called with.
  cancelBooking: (bookingId: number) => apiClient.delete(path`/club/bookings/${bookingId}`),

  joinWaitlist: (sessionId: number, body: PlayerBody) =>
    apiClient.post(path`/club/sessions/${sessionId}/waitlist`, body),
  /** Also declines an open offer. */
  leaveWaitlist: (entryId: number) => apiClient.delete(path`/club/waitlist/${entryId}`),
  // `entryId` is the waitlist entry, not the session. The return URLs may be left out, and the
  // body is then `{}`.
  acceptOffer: (entryId: number, body: Partial<CheckoutReturnUrls> = {}) =>
    readRecord<ClubCheckoutResult>(apiClient.post(path`/club/waitlist/${entryId}/accept`, body), {
      label: 'clubApi.acceptOffer',
      schema: 'ClubCheckoutResultSchema',
    }),

  plusCheckout: (activityId: number, body: ClubPlusCheckoutBody) =>
    readRecord<ClubPlusCheckoutResult>(
      apiClient.post(path`/club/activities/${activityId}/plus/checkout`, body),
      { label: 'clubApi.plusCheckout', schema: 'ClubPlusCheckoutResultSchema' },
    ),
  // The reply is typed as `Partial`, so a caller must check that the field it needs is there. No
  // label or schema name is passed to the reader, unlike in `plusCheckout`.
  seatCheckout: (activityId: number, body: ClubSeatCheckoutBody) =>
    readRecord<Partial<ClubPlusCheckoutResult>>(
      apiClient.post(path`/club/activities/${activityId}/seat/checkout`, body),
    ),
  seatWatch: (activityId: number, body: PlayerBody) =>
    apiClient.post(path`/club/activities/${activityId}/seat-watch`, body),
  seatRelease: (sessionId: number, body: PlayerBody) =>
    apiClient.post(path`/club/sessions/${sessionId}/seat-release`, body),
  // Undoes `seatRelease` on the same route. The second argument of `delete` holds options and not
  // the body, as it does in `post`, so the player has to go under `data`.
  seatUnrelease: (sessionId: number, body: PlayerBody) =>
    apiClient.delete(path`/club/sessions/${sessionId}/seat-release`, { data: body }),
};

export const clubAdminApi = {
  // The same `params` go into the query and to `readPage`, so the request and the reader work from
  // one page query.
  members: (params: PageQuery) =>
    readPage<ClubAdminMember>(apiClient.get('/admin/club/members', { params }), params, {
      label: 'clubAdminApi.members',
      schema: 'ClubAdminMemberSchema',
    }),
  activitySeatWatches: (activityId: number) =>
    readList<ClubAdminSeatWatch>(
      apiClient.get(path`/admin/club/activities/${activityId}/seat-watches`),
      { label: 'clubAdminApi.activitySeatWatches', schema: 'ClubAdminSeatWatchSchema' },
    ),
  sessionWaitlist: (sessionId: number) =>
    readList<ClubAdminWaitlistEntry>(
      apiClient.get(path`/admin/club/sessions/${sessionId}/waitlist`),
      { label: 'clubAdminApi.sessionWaitlist', schema: 'ClubAdminWaitlistEntrySchema' },
    ),
  // Without a reason the key is `undefined` and drops out of the JSON body, which is then an empty
  // object.
  cancelSession: (sessionId: number, reason?: string) =>
    apiClient.post(path`/admin/club/sessions/${sessionId}/cancel`, { reason }),
  createActivity: (body: CreateClubActivityBody) => apiClient.post('/admin/club/activities', body),
  updateActivity: (activityId: number, body: UpdateClubActivityBody) =>
    apiClient.patch(path`/admin/club/activities/${activityId}`, body),
};

export const publicClubApi = {
  activities: () =>
    readList<PublicClubActivity>(apiClient.get('/public/club/activities'), {
      label: 'publicClubApi.activities',
      schema: 'PublicClubActivitySchema',
    }),
  plans: () =>
    readList<PublicPlan>(apiClient.get('/public/plans'), {
      label: 'publicClubApi.plans',
      schema: 'PublicPlanSchema',
    }),
};
