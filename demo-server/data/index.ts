// Each export is a table of `db`, under the name it is exported as.
export {
  seedActivities as activities,
  seedActivityAreas as activityAreas,
  seedActivityTypes as activityTypes,
} from './activities';
export {
  seedAttendance as attendance,
  seedAttendanceStatuses as attendanceStatuses,
  seedJustificationTypes as justificationTypes,
} from './attendance';
export {
  seedClubBookings as clubBookings,
  seedClubSeatReleases as clubSeatReleases,
  seedClubSeatWatches as clubSeatWatches,
  seedClubSeats as clubSeats,
  seedClubTerms as clubTerms,
  seedClubWaitlist as clubWaitlist,
} from './club';
export {
  seedCoinMovements as coinMovements,
  seedCoinReasons as coinReasons,
  seedMonthlyGrants as monthlyGrants,
  seedWallets as wallets,
} from './coins';
export { seedConfigParameters as configParameters } from './configParameters';
export {
  seedConsentAnswers as consentAnswers,
  seedConsentVersions as consentVersions,
} from './consent';
export { seedContentPages as contentPages } from './contentPages';
export { seedEnrollmentFees as enrollmentFees } from './enrollmentFees';
export {
  seedEvaluationItems as evaluationItems,
  seedEvaluations as evaluations,
  seedObservations as observations,
} from './evaluations';
export { seedHolidays as holidays } from './holidays';
export { seedHostedPages as hostedPages } from './hostedPages';
export { seedLeagueMatches as leagueMatches, seedLeagueTeams as leagueTeams } from './league';
export { seedClubBadges as clubBadges, seedClubs as clubs } from './leagueClubs';
export {
  seedLeagueEnrollments as leagueEnrollments,
  seedLeagueGroupMembers as leagueGroupMembers,
  seedLeagueGroups as leagueGroups,
  seedModeChanges as modeChanges,
} from './leagueEnrollment';
export {
  seedCandidacies as candidacies,
  seedMarketActives as marketActives,
  seedMarketTransfers as marketTransfers,
  seedMarketWindows as marketWindows,
} from './leagueMarket';
export {
  seedLeagueAwards as leagueAwards,
  seedTeamAssignments as teamAssignments,
  seedTeamStaff as teamStaff,
} from './leagueSquads';
export {
  seedMatchAttendance as matchAttendance,
  seedMatchStats as matchStats,
  seedTableGrants as tableGrants,
} from './matchSheets';
export { seedAssets as assets, seedFolders as folders } from './media';
export { seedPayments as payments } from './payments';
export {
  seedPlanAllowances as planAllowances,
  seedPlanCategories as planCategories,
  seedPlanDiscounts as planDiscounts,
  seedPlanPrices as planPrices,
  seedPlans as plans,
  seedServiceTypes as serviceTypes,
} from './plans';
export {
  seedCustomFieldValues as customFieldValues,
  seedCustomFields as customFields,
  seedPlayerFieldLabels as playerFieldLabels,
} from './playerFields';
export {
  seedHealthRecords as healthRecords,
  seedHealthStatuses as healthStatuses,
} from './playerHealth';
export { seedGuardianLinks as guardianLinks, seedPlayers as players } from './players';
export {
  seedRecoveryOptions as recoveryOptions,
  seedRecoveryRequests as recoveryRequests,
} from './recoveryRequests';
export {
  seedCategories as categories,
  seedCoachRoles as coachRoles,
  seedGenders as genders,
  seedLocations as locations,
  seedNivells as nivells,
  seedPositions as positions,
  seedProvinces as provinces,
  seedSchools as schools,
  seedSeasons as seasons,
} from './reference';
export {
  seedEnrollments as enrollments,
  seedGroupChanges as groupChanges,
  seedScheduleCoaches as scheduleCoaches,
  seedSchedules as schedules,
} from './schedules';
export { seedSessions as sessions } from './sessions';
export { seedStaff as staff } from './staff';
export { seedSubscriptions as subscriptions } from './subscriptions';
export {
  seedPhones as phones,
  seedPushTokens as pushTokens,
  seedRegisterCodeRequests as registerCodeRequests,
  seedUsers as users,
} from './users';
