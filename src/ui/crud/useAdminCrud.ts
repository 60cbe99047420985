import { hashKey, type QueryKey, skipToken, useQuery } from '@tanstack/react-query';

import { errorStatus, type ListBody, listMeta, unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { withSameId } from '@/lib/collections';
import { PERHAPS_DONE } from '@/lib/errorMessage';

import { useAlertingMutation } from '../mutations/useAlertingMutation';
import type { AlertingMutationOptions } from '../mutations/writeOptions';
import { DELETE_QUESTION } from './deleteQuestion';
import { useSheetForm } from './useSheetForm';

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
  /** Names the records, for a list whose key changes with its filters. */
  subject?: string;
  /** What a deletion says and makes stale, when not the usual. */
  deletion?: Partial<AlertingMutationOptions<unknown, number>>;
  /** The sheet's words for a failed save. Without it the screen tells of `saveError` itself. */
  errorText?: (error: Error) => string | null | undefined;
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
  subject = hashKey(queryKey),
  deletion: deletionOptions,
  errorText,
}: AdminCrudOptions<Item, Form, Payload, Meta>) {
  const { list, meta } = useRecords(queryKey, api.list);
  const invalidates = [queryKey, ...alsoInvalidate];

  const editor = useSheetForm({
    blank: formInitial,
    edits: {
      source: list,
      find: withSameId<Item>,
      toForm: itemToForm,
    },
    mutationFn: ({ form, item }) =>
      item ? api.update(item.id, formToPayload(form, item)) : api.create(formToPayload(form, null)),
    subject,
    invalidates,
    // Without a word, the next press would create the record a second time.
    errorAlert: (error, { item }) =>
      item === null &&
      (errorStatus(error) ?? 0) in PERHAPS_DONE &&
      !errorText?.(error) && { byStatus: PERHAPS_DONE },
    errorText,
  });

  const items: Item[] = list.data ?? NO_ITEMS;
  const deletion = useAlertingMutation({
    mutationFn: async (id: number) => api.delete?.(id),
    asks: DELETE_QUESTION,
    subject: `${subject} deletion`,
    rowOf: (id) => id,
    rowIds: items.map(({ id }) => id),
    invalidates,
    errorAlert: {
      title: t('common.confirm'),
      byStatus: PERHAPS_DONE,
      serverMessage: false,
      fallback: 'admin.deleteError',
    },
    ...deletionOptions,
  });

  return {
    items,
    meta,
    isLoading: list.isLoading,
    /** To spread on the `CrudSheet`. */
    sheet: editor.sheet,
    isSheetOpen: editor.isOpen,
    setIsSheetOpen: (open: boolean) => (open ? editor.open() : editor.close()),
    editingItem: editor.item,
    form: editor.form,
    setForm: editor.setForm,
    setFormField: <Key extends keyof Form>(key: Key, value: Form[Key]) =>
      editor.setForm((current) => ({ ...current, [key]: value })),
    openCreate: () => editor.open(),
    openEdit: (item: Item) => editor.openFor(item),
    closeSheet: editor.close,
    save: editor.save,
    remove: (id: number) => api.delete && deletion.mutate(id),
    isDeleting: deletion.isBusy,
    isSaving: editor.isSaving,
    saveError: editor.error,
  };
}

function useRecords<Item, Meta>(queryKey: QueryKey, load: CrudApi<Item, never, Meta>['list']) {
  // Other screens expect the bare array under the list's key. The `meta` is cached beside it, so
  // that it is still there when the screen opens again on a fresh list and asks for nothing.
  const metaKey = ['list-meta', queryKey];
  const { data: meta } = useQuery<Meta>({ queryKey: metaKey, queryFn: skipToken });

  const list = useQuery({
    queryKey,
    queryFn: async ({ client }) => {
      const response = await load();
      client.setQueryData(metaKey, listMeta(response.data) ?? response.meta);
      return unwrapList(response.data);
    },
  });

  return { list, meta };
}
