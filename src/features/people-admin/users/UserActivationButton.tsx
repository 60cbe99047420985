import { type AdminUser, adminUsersApi, queryKeys } from '@/api-client';
import { useAlertingMutation } from '@/ui';

import { ActivationButton } from '../activation/ActivationButton';
import type { ActivationWording } from '../activation/confirmActivation';
import { PROFILE_ERROR_ALERT } from '../profile/profileErrorAlert';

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
    busy: 'untilAnswered',
    errorAlert: PROFILE_ERROR_ALERT,
  });

  return (
    <ActivationButton
      isActive={isActive}
      name={name}
      wording={WORDING}
      activateVariant="primary"
      size="lg"
      loading={change.isPending}
      onConfirm={change.mutate}
      testID="user-toggle-btn"
    />
  );
}
