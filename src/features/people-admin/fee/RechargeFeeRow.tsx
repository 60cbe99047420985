/*
 * Offers to put an owed enrolment fee on the next invoice, and draws nothing when useRechargeFee
 * finds none to charge.
 */
import { t } from '@/i18n';
import { NavRow } from '@/ui';

import { useRechargeFee } from './useEnrolmentFee';

export function RechargeFeeRow({ playerId }: { playerId: number }) {
  // While isCharging is true the row is disabled, so it cannot start a second charge.
  const { isChargeable, isCharging, recharge } = useRechargeFee(playerId);
  if (!isChargeable) return null;

  return (
    <NavRow
      featherIcon="refresh-cw"
      label={t('adminMatricula.rechargeNavLabel')}
      sub={t('adminMatricula.rechargeNavSub')}
      disabled={isCharging}
      onPress={recharge}
      testID="hub-matricula-recharge"
    />
  );
}
