/*
 * Writes the row texts for people marked as active and for teams short of the minimum.
 */
import type { BelowMinimumTeam, MarketActive } from '@/api-client';
import { t } from '@/i18n';

import { teamLabel, type TeamNameLookup } from '../transfers/transferTexts';

export function activeRowLabel(mark: MarketActive): string {
  return mark.player_name ?? mark.staff_name ?? '—';
}

export function belowMinimumText(row: BelowMinimumTeam, teamName: TeamNameLookup): string {
  // `||` also passes over an empty label, so a row without any names falls back to the lookup by
  // ID.
  return t('league.market.belowMinimumRow', {
    team: row.team_name ?? (teamLabel(row) || teamName(row.team_id)),
    players: row.missing_players ?? 0,
    coaches: row.missing_coaches ?? 0,
  });
}
