/*
 * Names the cache entries for league data: administration, transfer market, families and public
 * pages. Most keys come from `keyFamily` and can be shortened to refresh a whole family. `actives`
 * and `capacity` are written by hand because they fill in a default, so their keys have a fixed
 * length.
 */
import { keyFamily, type KeyFilters } from './keyFamily';

/**
 * The filters travel as one object in a single element. Leaving it out gives the prefix for all
 * filters.
 */
type Filtered = [filters: KeyFilters];

/**
 * `publicCategories` takes a season and `browseCategories` takes nothing. Their family names look
 * alike but are different texts, so neither refreshes the other.
 */
export const league = {
  teams: keyFamily<Filtered>('league-teams'),
  team: keyFamily<[teamId: number]>('league-team'),
  staff: keyFamily<[teamId: number, only: 'active']>('league-team-staff'),
  assignments: keyFamily<[teamId: number, includeReleased: boolean]>('league-assignments'),
  adminMatches: keyFamily<Filtered>('league-admin-matches'),
  adminMatch: keyFamily<[matchId: number]>('league-admin-match'),
  adminMatchAttendance: keyFamily<[matchId: number]>('league-admin-match-attendance'),
  adminStandings: keyFamily<Filtered>('league-admin-standings'),
  adminCapacity: keyFamily('league-admin-capacity'),
  adminModeChange: keyFamily<Filtered>('league-admin-mode-change'),
  adminGroups: keyFamily('admin-league-groups'),
  brackets: keyFamily<Filtered>('league-brackets'),
  awardStatus: keyFamily<[categoryId: number, seasonId: string]>('league-award-status'),
  tableOfficials: keyFamily('league-table-officials'),

  windows: keyFamily<Filtered>('league-windows'),
  transfers: keyFamily<Filtered>('league-transfers'),
  transfer: keyFamily<[transferId: number]>('league-transfer'),
  marketActive: keyFamily<Filtered>('league-market-active'),
  belowMinimum: keyFamily<[windowId: number]>('league-below-minimum'),
  proposals: keyFamily('league-proposals'),
  // Null and undefined both become 'next', while 0 would stay a number. `actives()` is therefore
  // the entry of the next window and not a prefix: it does not reach ['league-actives', 4].
  actives: (windowId?: number | null) => ['league-actives', windowId ?? 'next'] as const,

  myTeams: keyFamily<Filtered>('league-my-teams'),
  standings: keyFamily<Filtered>('league-standings'),
  matches: keyFamily<Filtered>('league-matches'),
  squad: keyFamily<[teamId: number]>('league-squad'),
  playerStats: keyFamily<[playerId: number]>('league-player-stats'),
  group: keyFamily<[playerId: number]>('league-group'),
  familyGroups: keyFamily('league-family-groups'),
  modeChange: keyFamily<[playerId: number]>('league-mode-change'),
  // The flag is written even when it is false, so `capacity(5)` gives ['league-capacity', 5,
  // false] and does not reach the entry that ends in true.
  capacity: (playerId: number, withMixedGroup = false) =>
    ['league-capacity', playerId, withMixedGroup] as const,

  publicClubs: keyFamily('league-public-clubs'),
  publicSeasons: keyFamily('league-public-seasons'),
  publicCategories: keyFamily<[seasonId: number]>('league-public-categories'),
  browseCategories: keyFamily('public-league-categories'),
  publicStandings: keyFamily<Filtered>('league-public-standings'),
  publicMatches: keyFamily<Filtered>('league-public-matches'),
};
