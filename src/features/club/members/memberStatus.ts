/*
 * Finds a child's membership among the family's and turns a status into its text and tone, shared
 * by the home card and the admin list.
 */
import type { ClubMembership, ClubMemberStatus } from '@/api-client';
import { tCode } from '@/i18n';
import type { Tone } from '@/ui';

export function membershipOf(
  memberships: readonly ClubMembership[] | undefined,
  playerId: number | undefined,
): ClubMembership | undefined {
  if (playerId === undefined) return undefined;
  return memberships?.find(({ player_id }) => player_id === playerId);
}

export function memberStatusText(status: ClubMemberStatus): string {
  return tCode('club.memberStatus', status);
}

/**
 * Every status other than active and overdue falls to the muted tone.
 */
export function memberStatusTone(status: ClubMemberStatus): Tone {
  if (status === 'active') return 'accent';
  return status === 'overdue' ? 'warning' : 'tertiary';
}
