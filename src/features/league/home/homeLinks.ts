/*
 * Builds menu rows for the league home: a group row that depends on the enrolment, and a fixed
 * list of market rows. Pressing a row pushes its own route.
 */
import { router } from 'expo-router';

import type { LeagueGroup } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import type { MenuLink } from '@/ui';

import { groupCountLine } from '../groups/groupTexts';

export function groupLink(enrolment: LeagueGroup | undefined): MenuLink | null {
  // An enrolment that is still undefined gives null as well, so the caller has to cope with having
  // no row.
  if (!enrolment?.can_form_group) return null;
  return {
    featherIcon: 'users',
    label: t('leagueGroup.title'),
    sub: enrolment.group ? groupCountLine(enrolment.group) : t('leagueGroup.entrySub'),
    onPress: () => router.push(routes.league.group),
    testID: 'see-league-group',
  };
}

export const MARKET_LINKS: MenuLink[] = [
  {
    featherIcon: 'repeat',
    label: t('league.proposals.entry'),
    sub: t('league.proposals.entrySub'),
    onPress: () => router.push(routes.league.proposals),
    testID: 'see-proposals',
  },
  {
    featherIcon: 'user-check',
    label: t('league.actives.entry'),
    sub: t('league.actives.entrySub'),
    onPress: () => router.push(routes.league.actives),
    testID: 'see-actives',
  },
];
