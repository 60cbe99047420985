/*
 * Checks the club's responses at run time with zod and derives the matching types from the same
 * schemas, so the two cannot drift apart. Groups of fields that several responses share are kept
 * as plain objects and spread into each schema, which means that a change to one group reaches
 * every response that uses it. The request bodies at the end are types only and are not checked.
 * Throughout, a nullable field must be present even when it is null, while a nullish one may also
 * be absent.
 */
import { z } from 'zod';

import type { CheckoutReturnUrls } from './payments';
import type { ScheduleCalendarBody } from './schedules';
import type { Tolerant } from './tolerant';

/**
 * A whole number above 0. The values 0, 1.5 and '5' all fail, since nothing is converted.
 */
const id = z.int().positive();

/**
 * A closed list: a status outside it fails the parse, so a new one has to be added here before it
 * can be read.
 */
const ClubMemberStatusSchema = z.enum(['active', 'overdue', 'none']);
export type ClubMemberStatus = z.infer<typeof ClubMemberStatusSchema>;

/**
 * Keeps apart who cancelled, the family or administration. The waiting list has a single
 * 'cancelled', so the two sets of statuses cannot be swapped, though both contain 'expired'.
 */
const ClubBookingStatusSchema = z.enum([
  'pending_payment',
  'confirmed',
  'cancelled_family',
  'cancelled_admin',
  'expired',
]);
export type ClubBookingStatus = z.infer<typeof ClubBookingStatusSchema>;

const ClubWaitlistStatusSchema = z.enum([
  'waiting',
  'offered',
  'accepted',
  'expired',
  'declined',
  'cancelled',
]);
export type ClubWaitlistStatus = z.infer<typeof ClubWaitlistStatusSchema>;

/**
 * `subscription_id` may be missing or null whatever the status is; the schema does not link the
 * two.
 */
export const ClubMembershipSchema = z.object({
  player_id: id,
  player_name: z.string(),
  status: ClubMemberStatusSchema,
  subscription_id: id.nullish(),
});
export type ClubMembership = z.infer<typeof ClubMembershipSchema>;

/**
 * Spread into both the dated sessions and the weekly days. `occupied` is always a number, while
 * the other two may be null. Each is checked alone, so nothing here verifies that they add up.
 */
const placeFields = {
  /** Null means no limit. */
  max_players: z.int().nullable(),
  occupied: z.int(),
  free_slots: z.int().nullable(),
};

/**
 * Null is not a price of 0: 0 passes as an amount, while null says that this price does not apply.
 * Code that tests these fields for truth would mix up the two.
 */
const sessionPriceFields = {
  /** Null when members come through a subscription or a seat. */
  member_price_cents: z.int().nullable(),
  /** Null when the activity is for members only. */
  non_member_price_cents: z.int().nullable(),
};
/**
 * Wraps the plain fields in `ZodObject` at the type level only, as there is no schema object to
 * infer from. The request bodies below reuse it.
 */
export type ClubSessionPrices = z.infer<z.ZodObject<typeof sessionPriceFields>>;

/**
 * The part that a family's view of an activity and the public one have in common.
 */
const activityFields = {
  id,
  name: z.string(),
  description: z.string().nullable(),
  activity_type: z.object({ name: z.string(), label: z.string() }),
};

/**
 * `bookable_from` may be absent or null, so a reader must handle a session that states no opening
 * moment.
 */
const ClubUpcomingSessionSchema = z.object({
  session_id: id,
  session_date: z.string(),
  start_time: z.string(),
  end_time: z.string(),
  ...placeFields,
  waitlist_count: z.int(),
  bookable_from: z.string().nullish(),
});
export type ClubUpcomingSession = z.infer<typeof ClubUpcomingSessionSchema>;

/** The plan that reserves a weekly place in an activity. */
const ClubPlusPlanSchema = z.object({
  plan_id: id,
  name: z.string(),
  price_cents: z.int().nullable(),
});
export type ClubPlusPlan = z.infer<typeof ClubPlusPlanSchema>;

/**
 * The day runs from 1 to 7, so 0, which JavaScript's `getDay` gives for Sunday, fails the parse.
 * Null is accepted too.
 */
const ClubPlusDaySchema = z.object({
  day_of_week: z.int().min(1).max(7).nullable(),
  start_time: z.string(),
  end_time: z.string(),
  ...placeFields,
});
export type ClubPlusDay = z.infer<typeof ClubPlusDaySchema>;

/** One month's seat on sale. */
const ClubSeatOfferSchema = z.object({
  month: z.string(),
  month_label: z.string(),
  price_cents: z.int(),
  sessions_count: z.int().nullable(),
  available: z.boolean(),
  opens_at: z.string().nullable(),
});
export type ClubSeatOffer = z.infer<typeof ClubSeatOfferSchema>;

/**
 * `plus_plan` must be present and may be null, whereas `plus_days` and `seat_offers` may be absent
 * but not null. A reader has to test for each case in its own way.
 */
export const ClubActivitySchema = z.object({
  ...activityFields,
  /** A weekly activity rather than a one-off one. */
  is_base: z.boolean(),
  ...sessionPriceFields,
  plus_plan: ClubPlusPlanSchema.nullable(),
  plus_days: z.array(ClubPlusDaySchema).optional(),
  seat_offers: z.array(ClubSeatOfferSchema).optional(),
  upcoming_sessions: z.array(ClubUpcomingSessionSchema),
});
export type ClubActivity = Tolerant<z.infer<typeof ClubActivitySchema>>;

/**
 * Shared by bookings and waiting list entries. The status is left out because each has its own
 * list of values.
 */
const reservationFields = {
  id,
  session_id: id,
  player_id: id,
  activity_name: z.string(),
  schedule_name: z.string().nullish(),
  session_date: z.string(),
  start_time: z.string(),
};

const ClubBookingSchema = z.object({
  ...reservationFields,
  status: ClubBookingStatusSchema,
  price_cents_charged: z.int(),
  /** When a booking that waits for payment lapses. */
  expires_at: z.string().nullable(),
});
export type ClubBooking = z.infer<typeof ClubBookingSchema>;

/**
 * A position counts from 1: 0 fails, while null or an absent field passes.
 */
const ClubWaitlistEntrySchema = z.object({
  ...reservationFields,
  status: ClubWaitlistStatusSchema,
  offer_expires_at: z.string().nullable(),
  position: z.int().positive().nullish(),
});
export type ClubWaitlistEntry = z.infer<typeof ClubWaitlistEntrySchema>;

/**
 * The status is open text, unlike those of bookings and the waiting list, so a comparison with a
 * misspelt value is not caught by the compiler.
 */
const ClubPlusSeatSchema = z.object({
  player_id: id,
  activity_id: id,
  subscription_id: id,
  status: z.string(),
});
export type ClubPlusSeat = z.infer<typeof ClubPlusSeatSchema>;

/** Every child's reservations. An absent list is empty. */
export const ClubReservationsSchema = z.object({
  bookings: z.array(ClubBookingSchema),
  waitlist: z.array(ClubWaitlistEntrySchema),
  plus: z.array(ClubPlusSeatSchema).optional(),
  /** Plus seats given back for one session. */
  seat_releases: z.array(z.object({ session_id: z.int(), player_id: z.int() })).optional(),
});
/**
 * `plus` and `seat_releases` may be missing, so a reader supplies the empty list; `bookings` and
 * `waitlist` must be in the response for the parse to succeed.
 */
export type ClubReservations = Tolerant<z.infer<typeof ClubReservationsSchema>>;

/** Without a `checkout_url` there is nothing to pay and the booking is done. */
export const ClubCheckoutResultSchema = z.object({
  booking: z.looseObject({}).optional(),
  checkout_url: z.string().optional(),
});
/**
 * `booking` has no known fields in this type: `looseObject({})` accepts any object and keeps its
 * keys, so its presence can be tested but its content is unchecked.
 */
export type ClubCheckoutResult = z.infer<typeof ClubCheckoutResultSchema>;

/**
 * Here the `checkout_url` is required, so a response without one fails instead of counting as a
 * finished booking.
 */
export const ClubPlusCheckoutResultSchema = z.object({
  checkout_url: z.string(),
  session_id: z.string().optional(),
});
export type ClubPlusCheckoutResult = z.infer<typeof ClubPlusCheckoutResultSchema>;

export const ClubAdminMemberSchema = z.object({
  player_id: id,
  player_name: z.string(),
  status: ClubMemberStatusSchema,
  since: z.string(),
  has_plus: z.boolean(),
});
export type ClubAdminMember = z.infer<typeof ClubAdminMemberSchema>;

/**
 * `offered_at` may be absent, but `offer_expires_at` must be present, with null when there is no
 * expiry to give.
 */
export const ClubAdminWaitlistEntrySchema = z.object({
  id,
  player_id: id,
  player_name: z.string(),
  status: ClubWaitlistStatusSchema,
  is_member_at_join: z.boolean(),
  joined_at: z.string(),
  offered_at: z.string().nullish(),
  offer_expires_at: z.string().nullable(),
});
export type ClubAdminWaitlistEntry = z.infer<typeof ClubAdminWaitlistEntrySchema>;

/** A family that asked to hear when a seat frees. */
export const ClubAdminSeatWatchSchema = z.object({
  id,
  player_id: id.nullable(),
  player_name: z.string(),
  created_at: z.string(),
  notified_at: z.string().nullable(),
});
export type ClubAdminSeatWatch = z.infer<typeof ClubAdminSeatWatchSchema>;

/**
 * The day is any whole number or null here, without the 1 to 7 limit of `ClubPlusDaySchema`.
 */
const PublicClubScheduleSchema = z.object({
  day_of_week: z.int().nullable(),
  start_time: z.string(),
  end_time: z.string(),
  is_base: z.boolean(),
  ...sessionPriceFields,
  free_slots: z.int().nullable(),
});
export type PublicClubSchedule = z.infer<typeof PublicClubScheduleSchema>;

/**
 * `extend` makes a new schema, so the billing interval is accepted here and `ClubPlusPlanSchema`
 * stays as it is elsewhere. The schedule as a whole may be null, so read it before its prices.
 */
export const PublicClubActivitySchema = z.object({
  ...activityFields,
  schedule: PublicClubScheduleSchema.nullable(),
  plus_plan: ClubPlusPlanSchema.extend({ billing_interval: z.string().nullish() }).nullable(),
});
export type PublicClubActivity = Tolerant<z.infer<typeof PublicClubActivitySchema>>;

/**
 * The base of the checkout bodies: a seat adds a required month, and a plus place adds an optional
 * day of the week.
 */
export type ClubBookingBody = CheckoutReturnUrls & { player_id: number };

export type ClubSeatCheckoutBody = ClubBookingBody & { month: string };

export type ClubPlusCheckoutBody = ClubBookingBody & { day_of_week?: number };

export type CreateClubActivityBody = {
  name: string;
  activity_type_id: number;
  description: string | null;
  is_public: boolean;
  /**
   * Joins the calendar fields, both prices and the fields below into one flat object. The prices
   * must be written out, null included.
   */
  schedule: ScheduleCalendarBody &
    ClubSessionPrices & {
      season_id: number;
      location_id: number;
      start_time: string;
      end_time: string;
      max_players: number | null;
    };
};

/**
 * Only the prices can be changed through this body. Both are required, so to change one the caller
 * sends the other again with its present value.
 */
export type UpdateClubActivityBody = { schedule: ClubSessionPrices };
