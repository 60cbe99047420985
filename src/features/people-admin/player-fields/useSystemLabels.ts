/*
 * Keeps the built-in labels in three layers: the served rows, the values a save has already
 * stored, and the edits not yet stored. The items merge the first two, and an edit is laid on top
 * when a value is shown or sent. A save works through the changed rows in order, moving each from
 * edits to stored once it is answered.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminPlayerFieldLabelsApi, type PlayerFieldLabel, queryKeys } from '@/api-client';
import { sendInOrder } from '@/lib/sendInOrder';
import { adminPlayerFieldLabelsQuery } from '@/queries/adminPeople';
import { useAlertingMutation, useFreshRecord, useSendingRows } from '@/ui';

import { changedRows, currentValue, type LabelEdits, type LabelValue } from './fieldRules';

export type SystemLabels = ReturnType<typeof useSystemLabels>;

const SUBJECT = 'player field labels';
const LABEL_KEYS = [queryKeys.admin.playerFieldLabels(), queryKeys.ref.playerFieldLabels()];
const NO_EDITS: LabelEdits = new Map();

export function useSystemLabels() {
  const labels = useQuery(adminPlayerFieldLabelsQuery());
  const isBeingSaved = useSendingRows(SUBJECT)();
  const filling = useFreshRecord(labels, { isBeingSaved });
  // The form stays open after a save, and goes on from what that has stored until the list shows it.
  const [stored, setStored] = useState(NO_EDITS);
  const [edits, setEdits] = useState(NO_EDITS);
  const isListFresh = !labels.isFetching && !labels.isError && !isBeingSaved;
  // Setting state while rendering makes React render again at once; the size check stops that from
  // repeating without end.
  if (isListFresh && stored.size > 0) setStored(NO_EDITS);

  const items = (labels.data ?? []).map((row) => ({
    ...row,
    ...stored.get(row.field_key),
  }));
  // Compared with an old list, a label that is put back after a save without an answer would stay.
  const changed = isListFresh
    ? changedRows(items, edits)
    : items.filter(({ field_key }) => edits.has(field_key));

  async function store(row: PlayerFieldLabel) {
    const value = currentValue(row, edits);
    await adminPlayerFieldLabelsApi.update(row.field_key, value);
    setStored((all) => new Map(all).set(row.field_key, value));
    // Compares by identity, not content. A label typed again while its request was under way is a
    // new object, so it stays as an edit for the next save.
    setEdits((made) => new Map([...made].filter(([, typed]) => typed !== value)));
  }

  const saving = useAlertingMutation({
    mutationFn: () => sendInOrder(changed, store),
    subject: SUBJECT,
    busy: 'untilAnswered',
    invalidates: LABEL_KEYS,
    errorAlert: { bareText: false },
  });

  function edit(row: PlayerFieldLabel, change: Partial<LabelValue>) {
    // Builds on the latest edits instead of those of this render, so two quick changes to one row
    // both count.
    setEdits((made) => new Map(made).set(row.field_key, { ...currentValue(row, made), ...change }));
  }

  return {
    items,
    isLoading: labels.isLoading,
    filling,
    shownValue: (row: PlayerFieldLabel) => currentValue(row, edits),
    edit,
    canSave: changed.length > 0,
    isSaving: saving.isPending,
    save: () => saving.mutate(),
  };
}
