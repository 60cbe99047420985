import {
  type QueryKey,
  skipToken,
  useMutation,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { type SetStateAction, useState } from 'react';

import { type ListBody, listMeta, unwrapList } from '@/api-client';
import { t } from '@/i18n';

import { crossAlert } from '../dialogs/alerts';
import { useSingleFlightMutation } from '../mutations/useSingleFlightMutation';
import { confirmDelete } from './confirmDelete';

type CrudApi<Item, Payload, Meta> = {
  /** The records come as the response's body, or inside the body's `data` beside a `meta`. */
  list: () => Promise<{ data: ListBody<Item, Meta>; meta?: Meta }>;
  create: (payload: Payload) => Promise<unknown>;
  update: (id: number, payload: Payload) => Promise<unknown>;
  /** Without it nothing can be deleted. */
  delete?: (id: number) => Promise<unknown>;
};

export type AdminCrudOptions<Item, Form, Payload, Meta = unknown> = {
  /** The cache holds the bare array of records under this key. */
  queryKey: QueryKey;
  api: CrudApi<Item, Payload, Meta>;
  formInitial: Form;
  itemToForm: (item: Item) => Form;
  formToPayload: (form: Form, editingItem: Item | null) => Payload;
  /** Further keys that a change makes stale, such as the lookup list that other screens read. */
  alsoInvalidate?: readonly QueryKey[];
};

const NO_ITEMS: never[] = [];

/** The list, the edit sheet and the requests of a catalogue screen. */
export function useAdminCrud<
  Item extends { id: number },
  Form extends object,
  Payload,
  Meta = unknown,
>({
  queryKey,
  api,
  formInitial,
  itemToForm,
  formToPayload,
  alsoInvalidate = [],
}: AdminCrudOptions<Item, Form, Payload, Meta>) {
  const queryClient = useQueryClient();
  const list = useRecords(queryKey, api.list);
  const { openWith, ...sheet } = useEditSheet<Item, Form>(formInitial);

  function invalidate() {
    for (const key of [queryKey, ...alsoInvalidate])
      void queryClient.invalidateQueries({ queryKey: key });
  }

  const saving = useSingleFlightMutation({
    mutationFn: ({ item, payload }: { item: Item | null; payload: Payload }) =>
      item ? api.update(item.id, payload) : api.create(payload),
    onSuccess: invalidate,
  });

  const deletion = useMutation({
    mutationFn: async (id: number) => api.delete?.(id),
    onSuccess: invalidate,
    onError: () => crossAlert(t('common.confirm'), t('admin.deleteError')),
  });

  function openCreate() {
    saving.reset();
    openWith(null, formInitial);
  }

  function openEdit(item: Item) {
    saving.reset();
    openWith(item, itemToForm(item));
  }

  function save() {
    const { form, editingItem, closeSheet } = sheet;
    // Tied to this call, so that a slow save cannot close a sheet opened since for another record.
    saving.mutate(
      { item: editingItem, payload: formToPayload(form, editingItem) },
      { onSuccess: closeSheet },
    );
  }

  function remove(id: number) {
    if (api.delete) confirmDelete(() => deletion.mutate(id));
  }

  return {
    ...list,
    ...sheet,
    openCreate,
    openEdit,
    save,
    remove,
    isSaving: saving.isPending,
    saveError: saving.error,
  };
}

function useRecords<Item, Meta>(queryKey: QueryKey, list: CrudApi<Item, never, Meta>['list']) {
  // Other screens expect the bare array under the list's key. The `meta` is cached beside it, so
  // that it is still there when the screen opens again on a fresh list and asks for nothing.
  const metaKey = ['list-meta', queryKey];
  const { data: meta } = useQuery<Meta>({ queryKey: metaKey, queryFn: skipToken });

  const { data, isLoading, isFetched } = useQuery({
    queryKey,
    queryFn: async ({ client }) => {
      const response = await list();
      client.setQueryData(metaKey, listMeta(response.data) ?? response.meta);
      return unwrapList(response.data);
    },
  });

  const items: Item[] = data ?? NO_ITEMS;
  // A failed load is tried again every few seconds, which must not take the page away each time.
  return { items, meta, isLoading: isLoading && !isFetched };
}

/** The state of a sheet that creates or edits one record. */
export function useEditSheet<Item, Form>(formInitial: Form) {
  const [isSheetOpen, setOpen] = useState(false);
  const [editingItem, setEditingItem] = useState<Item | null>(null);
  // A closed sheet has no draft and shows `formInitial`, so nothing has to follow it in an effect.
  const [draft, setDraft] = useState<Form | null>(null);

  function setForm(change: SetStateAction<Form>) {
    setDraft((current) => (change instanceof Function ? change(current ?? formInitial) : change));
  }

  function setFormField<Key extends keyof Form>(key: Key, value: Form[Key]) {
    setForm((current) => ({ ...current, [key]: value }));
  }

  function setIsSheetOpen(open: boolean) {
    setOpen(open);
    if (!open) setDraft(null);
  }

  function openWith(item: Item | null, form: Form) {
    setEditingItem(item);
    setDraft(form);
    setOpen(true);
  }

  function closeSheet() {
    setIsSheetOpen(false);
    setEditingItem(null);
  }

  const form = draft ?? formInitial;
  return {
    isSheetOpen,
    setIsSheetOpen,
    editingItem,
    form,
    setForm,
    setFormField,
    openWith,
    closeSheet,
  };
}
