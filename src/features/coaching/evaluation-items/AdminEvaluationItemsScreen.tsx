/*
 * Lets an admin list, create, edit and delete the items on which players are evaluated.
 * useAdminCrud holds the list, the open sheet and the form; this screen supplies the API, the
 * conversions between item and form, and the texts. Pressing a row loads its item into the same
 * sheet that creates new ones, and editingItem tells the two cases apart.
 */
import { adminEvaluationItemsApi, type EvaluationItem, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { errorMessage, PERHAPS_DONE } from '@/lib/errorMessage';
import { joinWithDots } from '@/lib/text';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudRow, CrudScreen, CrudSheet, useAdminCrud } from '@/ui';

import { skillGroupLabel } from '../evaluation/skillGroups';
import { ItemFields } from './ItemFields';
import { BLANK_ITEM, canSaveItem, formToPayload, itemToForm } from './itemForm';

export function AdminEvaluationItemsScreen() {
  const goBack = useTornarEnrere(routes.admin.home);
  // The reference list of items is cached under a key of its own, so it has to be invalidated too,
  // or evaluation forms could go on showing the old items.
  const crud = useAdminCrud({
    queryKey: queryKeys.admin.evaluationItems(),
    alsoInvalidate: [queryKeys.ref.evaluationItems()],
    api: adminEvaluationItemsApi,
    formInitial: BLANK_ITEM,
    itemToForm,
    formToPayload,
    errorText: saveErrorText,
  });
  const { items, editingItem } = crud;

  const sheet = (
    <CrudSheet
      {...crud.sheet}
      title={
        editingItem
          ? t('admin.itemsAvaluacio.edit', { name: editingItem.label })
          : t('admin.itemsAvaluacio.new')
      }
      saveDisabled={!canSaveItem(crud.form)}
      errorTestID="item-save-error"
    >
      <ItemFields form={crud.form} onChange={crud.setFormField} isNew={!editingItem} />
    </CrudSheet>
  );

  return (
    <CrudScreen
      title={t('admin.evaluationItems')}
      subtitle={subtitleOf(items.length, crud.meta?.max_active_per_group)}
      onBack={goBack}
      onCreate={crud.openCreate}
      loading={crud.isLoading}
      empty={items.length === 0}
      emptyText={t('common.noData')}
      sheet={sheet}
    >
      {items.map((item, index) => (
        <CrudRow
          key={item.id}
          title={item.label}
          meta={metaOf(item)}
          badge={item.is_active ? null : t('admin.itemsAvaluacio.inactiveBadge')}
          locked={item.is_system}
          last={index === items.length - 1}
          onPress={() => crud.openEdit(item)}
          onDelete={() => crud.remove(item.id)}
          testID={`item-row-${item.id}`}
        />
      ))}
    </CrudScreen>
  );
}

/**
 * The fallback is an empty string, which becomes null here, so an error without a text of its own
 * gives no message instead of a blank one.
 */
function saveErrorText(error: Error): string | null {
  return errorMessage(error, { byStatus: PERHAPS_DONE, bareText: false, fallbackText: '' }) || null;
}

/**
 * The limit comes with the list's metadata and is undefined until that is there; the plain count
 * is shown then. A limit of 0 would still be shown, as only null and undefined are ruled out.
 */
function subtitleOf(count: number, max: number | null | undefined): string {
  return max == null
    ? t('admin.counts.itemsAvaluacio', { count })
    : t('admin.itemsAvaluacio.subtitle', { count, max });
}

/**
 * An item without a usage count is shown as used 0 times.
 */
function metaOf({ group, usage_count }: EvaluationItem): string {
  return joinWithDots(
    skillGroupLabel(group),
    t('admin.itemsAvaluacio.usageMeta', { count: usage_count ?? 0 }),
  );
}
