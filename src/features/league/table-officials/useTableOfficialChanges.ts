/*
 * Provides the two changes to the grants: a sheet form that gives one and a mutation that asks
 * before it takes one away. Both invalidate the same query, so the list is read again and never
 * edited by hand.
 */
import { adminTableOfficialsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf } from '@/queries/payload';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { actionQuestion } from '../actionQuestion';
import { leagueErrorAlert } from '../leagueErrorAlert';

const GRANTS = [queryKeys.league.tableOfficials()];
const NOBODY = { userId: '' };

/** The chosen user outlives a closing of the sheet; only a grant clears it. */
export function useGrantSheet() {
  return useSheetForm({
    blank: NOBODY,
    keptDraft: () => NOBODY,
    // The form holds the id as text and the request needs a number. The screen's check on the save
    // button keeps NaN from getting here.
    mutationFn: ({ form }) => bodyOf(adminTableOfficialsApi.assign(Number(form.userId))),
    invalidates: GRANTS,
    // Granting to someone who already has it is a success with meta.already set, not an error.
    successAlert: (body) => ({
      title: t('league.tableOfficial.adminTitle'),
      message: body?.meta?.already
        ? t('league.tableOfficial.adminAlready')
        : t('league.tableOfficial.adminAdded'),
    }),
    errorAlert: leagueErrorAlert(t('common.error')),
  });
}

export function useRevocation(userIds: readonly number[] | undefined) {
  return useAlertingMutation({
    mutationFn: adminTableOfficialsApi.revoke,
    asks: actionQuestion(
      'league.tableOfficial.adminRevoke',
      'league.tableOfficial.adminRevokeConfirm',
    ),
    subject: 'table official revocation',
    // The mutation is called with the bare user id, which therefore also names the row that is
    // busy.
    rowOf: (userId) => userId,
    rowIds: userIds,
    invalidates: GRANTS,
    successAlert: {
      title: t('league.tableOfficial.adminTitle'),
      message: t('league.tableOfficial.adminRevoked'),
    },
    errorAlert: leagueErrorAlert(t('common.error')),
  });
}
