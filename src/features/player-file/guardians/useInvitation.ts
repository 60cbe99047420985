import { useState } from 'react';

import { playerGuardiansApi, queryKeys, type RelationshipType } from '@/api-client';
import { errorMessage, type ErrorMessageOptions } from '@/lib/errorMessage';
import { useSheetForm } from '@/ui';

export type Invitation = ReturnType<typeof useInvitation>;

const REFUSALS: ErrorMessageOptions = {
  byStatus: { 404: 'playerGuardians.emailNotFound', 409: 'playerGuardians.alreadyLinked' },
  serverMessage: false,
  fallback: 'common.error',
};

export function useInvitation(playerId: number) {
  // Unlike the e-mail, it waits for the next opening.
  const [relationship, setRelationship] = useState<RelationshipType>('father');

  const invitation = useSheetForm({
    blank: { email: '' },
    mutationFn: ({ form: { email } }) =>
      playerGuardiansApi.add(playerId, { email: email.trim(), relationship_type: relationship }),
    invalidates: [queryKeys.players.guardians(playerId)],
    errorText: (error) => errorMessage(error, REFUSALS),
    onSuccess: () => setRelationship('father'),
  });

  return { ...invitation, relationship, setRelationship };
}
