/*
 * Turns the enrolment data of a child into the state the screen switches on, and into the short
 * texts about groups. The functions are pure, so the hook and the views can call them on every
 * render.
 */
import type { FamilyGroupRow, LeagueGroup, LeagueGroupDetail, LeagueMode } from '@/api-client';
import { t } from '@/i18n';

import { groupModeLine } from '../groups/groupTexts';

type GroupState =
  | { kind: 'notPaid' }
  | { kind: 'individual' | 'noGroup'; mode: LeagueMode }
  | { kind: 'inGroup'; group: LeagueGroupDetail };

export function groupStateOf(enrolment: LeagueGroup | undefined): GroupState {
  // A missing enrolment also ends up here, so callers must handle loading and failure themselves.
  if (!enrolment?.paid_mode) return { kind: 'notPaid' };
  const { paid_mode: mode, can_form_group, group } = enrolment;
  // Tested before the group, so a child who cannot form one is `individual` whatever `group`
  // holds.
  if (!can_form_group) return { kind: 'individual', mode };
  return group ? { kind: 'inGroup', group } : { kind: 'noGroup', mode };
}

/** The mode's sizes win over the group's own limits. */
export function groupSubtitle(group: LeagueGroupDetail, sizes: LeagueGroup['sizes']): string {
  // Each limit falls back by itself: with a group of 8 to 10 and a mode that gives only a maximum
  // of 12, the line says 8 to 12.
  const size = sizes?.[group.mode];
  return groupModeLine(group.mode, {
    min: size?.min ?? group.min_players,
    max: size?.max ?? group.max_players,
  });
}

export function normalizeJoinCode(typed: string): string {
  // Upper case comes first, because the filter would otherwise drop lower-case letters.
  return typed.toUpperCase().replace(/[^A-Z0-9]/g, '');
}

export function familyStatus({ group, can_form_group, paid_mode }: FamilyGroupRow): string {
  if (group) {
    return t('leagueGroup.familyIn', { name: group.name ?? '', count: group.member_count ?? 0 });
  }
  if (can_form_group) return t('leagueGroup.familyNoGroup');
  return t(paid_mode ? 'leagueGroup.familyIndividual' : 'leagueGroup.familyNotPaid');
}
