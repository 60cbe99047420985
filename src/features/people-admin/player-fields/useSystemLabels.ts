import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { adminPlayerFieldLabelsApi, type PlayerFieldLabel, queryKeys } from '@/api-client';
import { sendInOrder } from '@/lib/sendInOrder';
import { adminPlayerFieldLabelsQuery } from '@/queries/adminPeople';
import { invalidateKeys } from '@/queries/invalidation';
import { isFirstLoad } from '@/queries/loadState';
import { useAlertingMutation } from '@/ui';

import { changedRows, currentValue, type LabelEdits, type LabelValue } from './fieldRules';

export type SystemLabels = ReturnType<typeof useSystemLabels>;

const LABEL_KEYS = [queryKeys.admin.playerFieldLabels(), queryKeys.ref.playerFieldLabels()];
const NO_EDITS: LabelEdits = new Map();

export function useSystemLabels() {
  const queryClient = useQueryClient();
  const labels = useQuery(adminPlayerFieldLabelsQuery());
  const items = labels.data ?? [];
  const [edits, setEdits] = useState(NO_EDITS);
  const changed = changedRows(items, edits);

  const saving = useAlertingMutation({
    mutationFn: () =>
      sendInOrder(changed, (row) =>
        adminPlayerFieldLabelsApi.update(row.field_key, currentValue(row, edits)),
      ),
    errorAlert: { bareText: false },
    onSuccess: () => setEdits(NO_EDITS),
    // After a failure too: the rows sent before it have been stored.
    onSettled: () => invalidateKeys(queryClient, LABEL_KEYS),
  });

  function edit(row: PlayerFieldLabel, change: Partial<LabelValue>) {
    setEdits((made) => new Map(made).set(row.field_key, { ...currentValue(row, made), ...change }));
  }

  return {
    items,
    isLoading: isFirstLoad(labels),
    shownValue: (row: PlayerFieldLabel) => currentValue(row, edits),
    edit,
    canSave: changed.length > 0,
    isSaving: saving.isPending,
    save: () => saving.mutate(),
  };
}
