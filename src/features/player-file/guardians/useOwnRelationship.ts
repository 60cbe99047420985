/*
 * Edits the signed-in guardian's own relationship to a child. The form is filled from the guardian
 * list, except that an unsaved choice wins over the stored value, and saving invalidates that
 * list.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

import {
  type GuardianPlayer,
  playerGuardiansApi,
  queryKeys,
  type RelationshipType,
} from '@/api-client';
import { useSheetForm } from '@/ui';

export type OwnRelationship = ReturnType<typeof useOwnRelationship>;

const BLANK: { relationship_type: RelationshipType } = { relationship_type: 'father' };

export function useOwnRelationship(playerId: number, guardians: UseQueryResult<GuardianPlayer[]>) {
  // A choice that was not saved waits for the next opening.
  const [unsaved, keep] = useState<RelationshipType>();

  const editor = useSheetForm({
    blank: BLANK,
    edits: {
      source: guardians,
      // Finds the link again by user_id in the current list, so the form follows the list's row
      // and not the one passed to open.
      find: (links, own: GuardianPlayer) => links.find(({ user_id }) => user_id === own.user_id),
      toForm: (link) => ({ relationship_type: unsaved ?? link.relationship_type }),
    },
    idOf: () => playerId,
    mutationFn: ({ form }) => playerGuardiansApi.updateMyRelationship(playerId, form),
    subject: 'own relationship',
    invalidates: [queryKeys.players.guardians(playerId)],
    errorAlert: false,
    // Forgets the choice only if it is the one just saved, so that a later one is not lost.
    onAccepted: (_, { form }) =>
      keep((chosen) => (chosen === form.relationship_type ? undefined : chosen)),
  });

  function choose(relationship_type: RelationshipType) {
    keep(relationship_type);
    editor.change({ relationship_type });
  }

  return {
    sheet: editor.sheet,
    open: editor.openFor,
    relationship: editor.form.relationship_type,
    choose,
  };
}
