import { useState } from 'react';

import { playerGuardiansApi, queryKeys, type RelationshipType } from '@/api-client';
import { RelationshipChoice } from '@/features/sign-in';
import { t } from '@/i18n';
import { CrudSheet, SheetField, useAlertingMutation } from '@/ui';

type Props = { playerId: number; current: RelationshipType; open: boolean; onClose: () => void };

export function EditRelationshipSheet({ playerId, current, open, onClose }: Props) {
  const [relationship, setRelationship] = useState(current);
  const change = useAlertingMutation({
    mutationFn: () =>
      playerGuardiansApi.updateMyRelationship(playerId, { relationship_type: relationship }),
    invalidates: [queryKeys.players.guardians(playerId)],
    errorAlert: false,
    onSuccess: onClose,
  });

  return (
    <CrudSheet
      compact
      open={open}
      onOpenChange={onClose}
      title={t('playerGuardians.editRelationship')}
      saving={change.isPending}
      onSave={() => change.mutate()}
    >
      <SheetField label={t('onboarding.createPlayer.relationship')}>
        <RelationshipChoice value={relationship} onChange={setRelationship} />
      </SheetField>
    </CrudSheet>
  );
}
