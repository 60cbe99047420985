import { useState } from 'react';

import { playerGuardiansApi, queryKeys, type RelationshipType } from '@/api-client';
import { RelationshipChoice } from '@/features/sign-in';
import { t } from '@/i18n';
import { errorMessage, type ErrorMessageOptions } from '@/lib/errorMessage';
import { CrudSheet, Input, SheetField, useAlertingMutation } from '@/ui';

const REFUSALS: ErrorMessageOptions = {
  byStatus: { 404: 'playerGuardians.emailNotFound', 409: 'playerGuardians.alreadyLinked' },
  serverMessage: false,
  fallback: 'common.error',
};

type Props = { playerId: number; open: boolean; onClose: () => void };

export function AddGuardianSheet({ playerId, open, onClose }: Props) {
  const [email, setEmail] = useState('');
  const [relationship, setRelationship] = useState<RelationshipType>('father');
  const [error, setError] = useState('');

  function close() {
    setEmail('');
    setError('');
    onClose();
  }

  const invitation = useAlertingMutation({
    mutationFn: () =>
      playerGuardiansApi.add(playerId, { email: email.trim(), relationship_type: relationship }),
    invalidates: [queryKeys.players.guardians(playerId)],
    errorAlert: false,
    onError: (failure) => setError(errorMessage(failure, REFUSALS)),
    onSuccess() {
      setRelationship('father');
      close();
    },
  });

  return (
    <CrudSheet
      compact
      open={open}
      onOpenChange={close}
      title={t('playerGuardians.addGuardian')}
      saveLabel={t('playerGuardians.addGuardian')}
      saveDisabled={email.trim() === ''}
      saving={invitation.isPending}
      onSave={() => invitation.mutate()}
      error={error}
      saveTestID="add-guardian-save"
    >
      <SheetField label={t('common.email')}>
        <Input
          value={email}
          onChangeText={setEmail}
          placeholder={t('common.email')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          testID="add-guardian-email"
        />
      </SheetField>
      <SheetField label={t('onboarding.createPlayer.relationship')}>
        <RelationshipChoice value={relationship} onChange={setRelationship} />
      </SheetField>
    </CrudSheet>
  );
}
