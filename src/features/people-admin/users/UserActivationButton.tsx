import { type AdminUser, adminUsersApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { Button, useAlertingMutation } from '@/ui';

import { type ActivationWording, confirmActivation } from '../activation/confirmActivation';

const WORDING: ActivationWording = {
  deactivate: {
    title: 'admin.usuaris.deactivateUser',
    message: 'admin.usuaris.deactivateConfirm',
    confirm: 'admin.userDeactivate',
  },
  activate: {
    title: 'admin.usuaris.activateUser',
    message: 'admin.usuaris.activateConfirm',
    confirm: 'admin.userActivate',
  },
};

export function UserActivationButton({ user }: { user: AdminUser }) {
  const { id, full_name: name, is_active: isActive } = user;
  const change = useAlertingMutation({
    mutationFn: (is_active: boolean) => adminUsersApi.update(id, { is_active }),
    invalidates: [queryKeys.admin.user(id), queryKeys.admin.users()],
    errorAlert: { bareText: false, ownMessage: true, fallback: 'common.error' },
  });

  return (
    <Button
      full
      size="lg"
      variant={isActive ? 'danger' : 'primary'}
      loading={change.isPending}
      onPress={() =>
        confirmActivation({ isActive, name, wording: WORDING, onConfirm: change.mutate })
      }
      testID="user-toggle-btn"
    >
      {t(WORDING[isActive ? 'deactivate' : 'activate'].title)}
    </Button>
  );
}
