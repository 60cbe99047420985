/*
 * Turns the amounts, codes and team ids of transfers into the texts shown on screen, with one
 * naming function shared by the rows and the detail sheet.
 */
import type { LeagueTeam, MarketTransfer } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';

import { durationLabel, kindLabel, statusLabel } from '../labels';

export type TeamNameLookup = (teamId: number | null | undefined) => string;

/** "30 TC" */
export function coinsLabel(amount: number | null | undefined): string {
  // Zero is a real amount and reads "0 TC"; only null and undefined give '', which joinWithDots
  // then skips.
  return amount == null ? '' : t('coins.admin.reasonAmountBadge', { amount });
}

export function teamLabel(team: Pick<LeagueTeam, 'club_name' | 'category_name'>): string {
  return joinWithDots(team.club_name, team.category_name);
}

/** A team of another season, or one that failed to load, goes by its id. */
export function teamNameLookup(teams: readonly LeagueTeam[]): TeamNameLookup {
  // Searches the list it was created with, so a changed list of teams needs a new lookup.
  return (teamId) => {
    if (teamId == null) return '—';
    const team = teams.find(({ id }) => id === teamId);
    return team ? teamLabel(team) : String(teamId);
  };
}

export function transferRowMeta(transfer: MarketTransfer, teamName: TeamNameLookup): string {
  return joinWithDots(
    `${teamName(transfer.from_team_id)} → ${teamName(transfer.to_team_id)}`,
    kindLabel(transfer.transfer_kind),
    durationLabel(transfer.duration_type),
    coinsLabel(transfer.final_cost),
    statusLabel(transfer.status),
  );
}
