import type { MemberLeagueTeam } from '@/api-client';
import { uniqueBy } from '@/lib/collections';
import { idOptions } from '@/lib/options';
import type { SelectOption } from '@/ui';

/** The server lists a team once for each child in it, and again for an office held in it. */
export function myTeamOptions(teams: readonly MemberLeagueTeam[]): SelectOption[] {
  return idOptions(
    uniqueBy(teams, ({ id }) => id),
    (team) => team.club_name,
  );
}

export function squadOptions(
  squad: readonly { player_id: number; player_name?: string | null }[],
): SelectOption[] {
  return squad.map((line) => ({ value: String(line.player_id), label: line.player_name ?? '' }));
}
