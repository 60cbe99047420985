/*
 * Holds the form that invites a guardian by e-mail and sends it. The chosen relationship lives
 * twice, in the form and in kept state that fills the next blank form, so both must change
 * together through choose.
 */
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

const USUAL_RELATIONSHIP: RelationshipType = 'father';

export function useInvitation(playerId: number) {
  // Unlike the e-mail, it waits for the next opening.
  const [kept, keep] = useState(USUAL_RELATIONSHIP);

  const invitation = useSheetForm({
    blank: { email: '', relationship_type: kept },
    // The e-mail is trimmed only here, so the field keeps what was typed.
    mutationFn: ({ form }) =>
      playerGuardiansApi.add(playerId, { ...form, email: form.email.trim() }),
    invalidates: [queryKeys.players.guardians(playerId)],
    errorText: (error) => errorMessage(error, REFUSALS),
    // Goes back to the usual relationship only if the kept one is what was sent; another chosen
    // meanwhile stays.
    onAccepted: (_, { form }) =>
      keep((chosen) => (chosen === form.relationship_type ? USUAL_RELATIONSHIP : chosen)),
  });

  function choose(relationship_type: RelationshipType) {
    keep(relationship_type);
    invitation.change({ relationship_type });
  }

  return { ...invitation, choose };
}
