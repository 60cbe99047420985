/*
 * Offers the button that activates or deactivates a user account, with a question to confirm it
 * first. The same wording object serves the button and the question, so the two stay in step.
 */
import { type AdminUser, adminUsersApi, queryKeys } from '@/api-client';
import { useAlertingMutation } from '@/ui';

import { ActivationButton } from '../activation/ActivationButton';
import { activationQuestion, type ActivationWording } from '../activation/activationQuestion';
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
  // The mutation is given the state to reach, not a signal to flip: for an active user the button
  // passes false, which picks the question and is then sent as `is_active`. Both the user's own
  // query and the list are invalidated, as each shows the state.
  const change = useAlertingMutation({
    mutationFn: (is_active: boolean) => adminUsersApi.update(id, { is_active }),
    asks: (is_active) => activationQuestion(WORDING, is_active, name),
    invalidates: [queryKeys.admin.user(id), queryKeys.admin.users()],
    busy: 'untilAnswered',
    errorAlert: PROFILE_ERROR_ALERT,
  });

  return (
    <ActivationButton
      isActive={isActive}
      wording={WORDING}
      activateVariant="primary"
      size="lg"
      loading={change.isPending}
      onPress={() => change.mutate(!isActive)}
      testID="user-toggle-btn"
    />
  );
}
