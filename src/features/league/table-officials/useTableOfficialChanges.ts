import { adminTableOfficialsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf } from '@/queries/payload';
import { confirmaAccioDelicada, useAlertingMutation, useRowsJustMoved, useSheetForm } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';

const GRANTS = [queryKeys.league.tableOfficials()];
const NOBODY = { userId: '' };

/** The chosen user outlives a closing of the sheet; only a grant clears it. */
export function useGrantSheet() {
  return useSheetForm({
    blank: NOBODY,
    keptDraft: () => NOBODY,
    mutationFn: ({ form }) => bodyOf(adminTableOfficialsApi.assign(Number(form.userId))),
    invalidates: GRANTS,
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
  const haveRowsJustMoved = useRowsJustMoved(userIds);
  const revocation = useAlertingMutation({
    mutationFn: adminTableOfficialsApi.revoke,
    subject: 'table official revocation',
    rowOf: (userId) => userId,
    invalidates: GRANTS,
    successAlert: {
      title: t('league.tableOfficial.adminTitle'),
      message: t('league.tableOfficial.adminRevoked'),
    },
    errorAlert: leagueErrorAlert(t('common.error')),
  });

  const action = t('league.tableOfficial.adminRevoke');
  function ask(userId: number) {
    if (haveRowsJustMoved()) return;
    confirmaAccioDelicada({
      titol: action,
      cos: t('league.tableOfficial.adminRevokeConfirm'),
      confirmar: action,
      onConfirmar: () => revocation.mutate(userId),
    });
  }

  return { ask, isBusy: revocation.isBusy };
}
