/*
 * Offers a single row that switches a player between active and inactive. A press hands the
 * opposite of the current state to the mutation, which asks a question worded for that target
 * before the update goes out with `is_active` alone. The player's query keys are passed for
 * invalidation, so that the hub can pick up the new state.
 */
import { adminPlayersApi } from '@/api-client';
import { t } from '@/i18n';
import { playerKeys } from '@/queries/invalidation';
import { Card, NavRow, Section, T, useAlertingMutation, withAlpha } from '@/ui';

import { activationQuestion, type ActivationWording } from '../activation/activationQuestion';
import { PROFILE_ERROR_ALERT } from '../profile/profileErrorAlert';

/**
 * The confirm keys are the same ones the row uses as its label, so row and button read alike.
 */
const WORDING: ActivationWording = {
  deactivate: {
    title: 'admin.confirmDeactivateTitle',
    message: 'admin.confirmDeactivateBody',
    confirm: 'admin.playerDeactivate',
  },
  activate: {
    title: 'admin.confirmActivateTitle',
    message: 'admin.confirmActivateBody',
    confirm: 'admin.playerActivate',
  },
};

export function DangerZone({ playerId, isActive }: { playerId: number; isActive: boolean }) {
  // The argument is the state to reach: for an inactive player it is true, which selects the
  // question for activating.
  const { mutate: setActive } = useAlertingMutation({
    mutationFn: (is_active: boolean) => adminPlayersApi.update(playerId, { is_active }),
    asks: (is_active) => activationQuestion(WORDING, is_active),
    invalidates: playerKeys(playerId),
    busy: 'untilAnswered',
    errorAlert: PROFILE_ERROR_ALERT,
  });

  return (
    <Section title="Zona perillosa" titleColor={T.red}>
      <Card pad={0} borderColor={withAlpha(T.red, 0.33)}>
        <NavRow
          danger
          last
          featherIcon={isActive ? 'zap-off' : 'zap'}
          label={t(isActive ? 'admin.playerDeactivate' : 'admin.playerActivate')}
          sub={t(isActive ? 'admin.deactivateHint' : 'admin.activateHint')}
          onPress={() => setActive(!isActive)}
          testID="hub-toggle-active"
        />
      </Card>
    </Section>
  );
}
