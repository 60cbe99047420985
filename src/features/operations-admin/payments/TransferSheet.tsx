/*
 * Lets the admin pick a new holder for one subscription and sends the choice. The guardians come
 * from a query by player, holderOptions turns them into choices without the current payer, and the
 * mutation closes the sheet through onClose once it succeeds.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { AdminPayment } from '@/api-client';
import { t } from '@/i18n';
import { adminPlayerGuardiansQuery } from '@/queries/adminPeople';
import { CrudSheet, Notice, SelectField, Text } from '@/ui';

import { holderOptions, payerLine } from './paymentRules';
import { useHolderTransfer } from './usePaymentActions';

export type Transfer = { payment: AdminPayment; subscriptionId: number; playerId: number };

type Props = Transfer & { onClose: () => void };

/** Hands a subscription to another of the child's guardians, who pays from the next charge on. */
export function TransferSheet({ payment, subscriptionId, playerId, onClose }: Props) {
  // Select values are text, so the chosen user id stays a string here and becomes a number again
  // on save. Until one is chosen, the save button is disabled.
  const [newHolder, setNewHolder] = useState('');
  // While there is no data yet, the empty default makes the field show the text for no guardians.
  const { data: guardians = [] } = useQuery(adminPlayerGuardiansQuery(playerId));
  const transfer = useHolderTransfer(subscriptionId, onClose);
  const options = holderOptions(guardians, payment.user_id);
  const label = t('adminPayments.transfer.target');
  const nobody = t('adminPayments.transfer.noGuardians');

  return (
    <CrudSheet
      open
      onOpenChange={onClose}
      title={t('adminPayments.transfer.title')}
      saveLabel={t('adminPayments.transfer.cta')}
      saveDisabled={!newHolder}
      saving={transfer.isPending}
      saveTestID="transfer-save"
      onSave={() => transfer.mutate(Number(newHolder))}
    >
      <Text variant="strong" numberOfLines={2}>
        {payerLine(payment)}
      </Text>
      <Notice text={t('adminPayments.transfer.hint')} />
      <SelectField
        label={label}
        value={newHolder}
        onChange={setNewHolder}
        options={options}
        placeholder={options.length > 0 ? label : nobody}
        emptyText={nobody}
        testID="transfer-target"
      />
    </CrudSheet>
  );
}
