// The schemas that answers are checked against. Only `loadSchemas` imports this file, when the
// first such answer arrives, which keeps zod out of the app's start-up.
export {
  ClubActivitySchema,
  ClubAdminMemberSchema,
  ClubAdminSeatWatchSchema,
  ClubAdminWaitlistEntrySchema,
  ClubCheckoutResultSchema,
  ClubMembershipSchema,
  ClubPlusCheckoutResultSchema,
  ClubReservationsSchema,
  PublicClubActivitySchema,
} from './club';
export { CheckoutSessionSchema, PaymentSchema } from './payments';
export { PlanScheduleSchema, PlanSchema, PublicPlanSchema } from './plans';
export { PlayerDetailSchema, PlayerSchema } from './players';
export {
  ChangePlanResultSchema,
  FreeSubscriptionResultSchema,
  SubscriptionSchema,
} from './subscriptions';
