import type { QueryKey } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import type { TextKey } from '@/i18n';
import { type AdminCrudOptions, useAdminCrud } from '@/ui';

import {
  blankForm,
  referenceBody,
  formOf,
  type ReferenceField,
  type ReferenceForm,
} from './referenceForm';

export type ReferenceRecord = { id: number; is_system?: boolean | null };

type RowContent = {
  title: string | null | undefined;
  meta?: string | null;
  badge?: string | null;
  badgeTestID?: string;
  left?: ReactNode;
};

/** All that tells one table's screen from another's. */
export type ReferenceTable<Item extends ReferenceRecord, Body> = {
  queryKey: QueryKey;
  api: AdminCrudOptions<Item, ReferenceForm, Body>['api'];
  title: TextKey;
  count: TextKey;
  createLabel?: TextKey;
  /** In place of "Crear" and "Editar". `edit` may hold the record's title as `name`. */
  sheetTitles?: { create: TextKey; edit: TextKey };
  /** Rows add "-row-" and their id to `row`, and their titles "-name-" and the id. */
  testIDs?: { title: string; row: string };
  row: (item: Item) => RowContent;
  fields: readonly ReferenceField<keyof Item & keyof Body & string>[];
};

export type ReferenceCrud<Item extends ReferenceRecord> = ReturnType<
  typeof useAdminCrud<Item, ReferenceForm, unknown>
>;

export function useReferenceTable<Item extends ReferenceRecord, Body>({
  queryKey,
  api,
  fields,
}: ReferenceTable<Item, Body>): ReferenceCrud<Item> {
  return useAdminCrud({
    queryKey,
    api,
    formInitial: blankForm(fields),
    itemToForm: (item) => formOf(fields, item),
    // The table's type has checked the fields' names against the body.
    formToPayload: (form) => referenceBody(fields, form) as Body,
  });
}
