/*
 * Draws the list and the edit sheet of a reference table from two inputs. The table description
 * says which texts, rows and fields there are; the crud object holds the records and the form, and
 * carries out opening, changing and removing. Pressing create or a row goes to crud, the sheet
 * then reads the edited record and the form from it, and field changes go back the same way, so
 * the view needs no state of its own.
 */
import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudRow, CrudScreen, CrudSheet } from '@/ui';

import { ReferenceFieldInput } from './ReferenceFieldInput';
import { canSave } from './referenceForm';
import type { ReferenceCrud, ReferenceRecord, ReferenceTable } from './referenceTable';

type Props<Item extends ReferenceRecord, Body> = {
  table: ReferenceTable<Item, Body>;
  crud: ReferenceCrud<Item>;
  /** Under the sheet's fields. */
  children?: ReactNode;
};

const PLAIN_TITLES = { create: 'admin.create', edit: 'common.edit' } as const;

/** A table's list and its sheet, drawn from the table's description. */
export function ReferenceTableView<Item extends ReferenceRecord, Body>(props: Props<Item, Body>) {
  const { table, crud } = props;
  const { testIDs } = table;

  return (
    <CrudScreen
      title={t(table.title)}
      titleTestID={testIDs?.title}
      subtitle={t(table.count, { count: crud.items.length })}
      createLabel={table.createLabel && t(table.createLabel)}
      onCreate={crud.openCreate}
      onBack={useTornarEnrere(routes.admin.home)}
      loading={crud.isLoading}
      empty={crud.items.length === 0}
      emptyText={t('common.noData')}
      sheet={<RecordSheet {...props} />}
    >
      {crud.items.map((item) => {
        // The title is split off because a record may lack one, while the row is handed a string
        // in either case.
        const { title, ...content } = table.row(item);
        return (
          <CrudRow
            key={item.id}
            {...content}
            title={title ?? ''}
            metaLines={2}
            locked={Boolean(item.is_system)}
            last={item === crud.items.at(-1)}
            onPress={() => crud.openEdit(item)}
            onDelete={table.api.delete && (() => crud.remove(item.id))}
            testID={testIDs && `${testIDs.row}-row-${item.id}`}
            titleTestID={testIDs && `${testIDs.row}-name-${item.id}`}
          />
        );
      })}
    </CrudScreen>
  );
}

function RecordSheet<Item extends ReferenceRecord, Body>({
  table,
  crud,
  children,
}: Props<Item, Body>) {
  // Without an edited record the sheet is creating one: it takes the create title, and no field is
  // locked as a system record's.
  const { editingItem, form } = crud;
  // A table may bring its own pair of sheet titles; the plain pair serves the rest. The edit text
  // receives the row's title as its name, so list and sheet call the record the same.
  const { create, edit } = table.sheetTitles ?? PLAIN_TITLES;

  return (
    <CrudSheet
      {...crud.sheet}
      title={editingItem ? t(edit, { name: table.row(editingItem).title ?? '' }) : t(create)}
      saveDisabled={!canSave(table.fields, form)}
    >
      {table.fields.map((field) => (
        <ReferenceFieldInput
          key={field.name}
          field={field}
          form={form}
          onChange={(value) => crud.setFormField(field.name, value)}
          isSystem={Boolean(editingItem?.is_system)}
        />
      ))}
      {children}
    </CrudSheet>
  );
}
