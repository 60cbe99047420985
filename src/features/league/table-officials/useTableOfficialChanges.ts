import { useState } from 'react';

import { adminTableOfficialsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf } from '@/queries/payload';
import { confirmaAccioDelicada, useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';

const GRANTS = [queryKeys.league.tableOfficials()];

/** The chosen user outlives a closing of the sheet; only a grant clears it. */
export function useGrantSheet() {
  const [isOpen, setOpen] = useState(false);
  const [userId, setUserId] = useState('');

  const grant = useAlertingMutation({
    mutationFn: (id: number) => bodyOf(adminTableOfficialsApi.assign(id)),
    invalidates: GRANTS,
    successAlert: (body) => ({
      title: t('league.tableOfficial.adminTitle'),
      message: body?.meta?.already
        ? t('league.tableOfficial.adminAlready')
        : t('league.tableOfficial.adminAdded'),
    }),
    errorAlert: leagueErrorAlert(t('common.error')),
    onSuccess() {
      setOpen(false);
      setUserId('');
    },
  });

  return {
    userId,
    setUserId,
    open: () => setOpen(true),
    /** To spread on the `CrudSheet`. */
    sheet: {
      open: isOpen,
      onOpenChange: setOpen,
      onSave: () => grant.mutate(Number(userId)),
      saveDisabled: !(Number(userId) > 0),
      saving: grant.isPending,
    },
  };
}

export function useRevocation() {
  const revocation = useAlertingMutation({
    mutationFn: adminTableOfficialsApi.revoke,
    rowOf: (userId) => userId,
    invalidates: GRANTS,
    successAlert: {
      title: t('league.tableOfficial.adminTitle'),
      message: t('league.tableOfficial.adminRevoked'),
    },
    errorAlert: leagueErrorAlert(t('common.error')),
  });

  const action = t('league.tableOfficial.adminRevoke');
  return (userId: number) =>
    confirmaAccioDelicada({
      titol: action,
      cos: t('league.tableOfficial.adminRevokeConfirm'),
      confirmar: action,
      onConfirmar: () => revocation.mutate(userId),
    });
}
