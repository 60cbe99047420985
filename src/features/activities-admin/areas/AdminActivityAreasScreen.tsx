/*
 * Lists the activity areas and lets an admin create, edit and delete them. One useAdminCrud
 * instance holds the items, the open form and the actions; the list and the sheet share it, so
 * pressing a row fills the form that the sheet shows. The order is edited as text and becomes a
 * number only when the payload is built.
 */
import { type ActivityArea, adminActivityAreasApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { hasStraySeparator, readPlainNumber, zeroIfBlank } from '@/lib/numbers';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudRow, CrudScreen, CrudSheet, Input, SheetField, useAdminCrud } from '@/ui';

/**
 * A new area starts at order 0. The order is text because it is bound to an input.
 */
const EMPTY_FORM = { label: '', description: '', order: '0' };

function useAreas() {
  return useAdminCrud({
    queryKey: queryKeys.admin.activityAreas(),
    api: adminActivityAreasApi,
    formInitial: EMPTY_FORM,
    // Fills every field with text, so the inputs never receive null; an area without an order is
    // edited as "0".
    itemToForm: (area: ActivityArea) => ({
      label: area.label ?? '',
      description: area.description ?? '',
      order: String(area.sort_order ?? 0),
    }),
    // An emptied order is sent as 0. An emptied description is sent as the empty text, not as
    // null, which lets an edit clear it.
    formToPayload: ({ label, order, description }) => ({
      label,
      sort_order: zeroIfBlank(readPlainNumber(order)),
      description,
    }),
  });
}

/** The headings under which families find the activities. */
export function AdminActivityAreasScreen() {
  // Call the hook once, here, and pass the result down: a second call in the sheet would keep a
  // form of its own, which the rows could not open.
  const areas = useAreas();

  return (
    <CrudScreen
      title={t('admin.activityAreas')}
      subtitle={t('admin.counts.arees', { count: areas.items.length })}
      onBack={useTornarEnrere(routes.admin.home)}
      onCreate={areas.openCreate}
      loading={areas.isLoading}
      empty={areas.items.length === 0}
      emptyText={t('common.noData')}
      sheet={<AreaSheet areas={areas} />}
    >
      {areas.items.map((area) => (
        <CrudRow
          key={area.id}
          title={area.label}
          meta={area.description}
          locked={Boolean(area.is_system)}
          last={area === areas.items.at(-1)}
          onPress={() => areas.openEdit(area)}
          onDelete={() => areas.remove(area.id)}
        />
      ))}
    </CrudScreen>
  );
}

/**
 * The same sheet serves both uses: with an item being edited the title names it, and without one
 * it is the title for a new area. Saving is off while the name is empty or the order has a stray
 * separator, the same check that marks the order input as invalid.
 */
function AreaSheet({ areas }: { areas: ReturnType<typeof useAreas> }) {
  // The title uses the name of the stored item, not the form's label, so it does not change while
  // the admin types.
  const { form, setFormField, editingItem } = areas;

  return (
    <CrudSheet
      compact
      {...areas.sheet}
      title={
        editingItem ? t('admin.arees.edit', { name: editingItem.label }) : t('admin.arees.new')
      }
      saveDisabled={form.label === '' || hasStraySeparator(form.order)}
    >
      <SheetField label={t('common.name')}>
        <Input
          placeholder={t('admin.arees.namePlaceholder')}
          value={form.label}
          onChangeText={(label) => setFormField('label', label)}
        />
      </SheetField>
      <SheetField label={t('admin.description')}>
        <Input
          multiline
          placeholder={t('common.optionalPlaceholder')}
          value={form.description}
          onChangeText={(description) => setFormField('description', description)}
        />
      </SheetField>
      <SheetField label={t('admin.tipusActivitats.sortOrderLabel')}>
        <Input
          keyboardType="numeric"
          placeholder="0"
          invalid={hasStraySeparator(form.order)}
          value={form.order}
          onChangeText={(order) => setFormField('order', order)}
        />
      </SheetField>
    </CrudSheet>
  );
}
