import { adminStaffApi, queryKeys, type StaffMember } from '@/api-client';
import { useAlertingMutation, useEditSheet } from '@/ui';

import { canCreate, changesBody, createBody, EMPTY_STAFF_FORM, staffForm } from './staffRules';

export type StaffEditor = ReturnType<typeof useStaffEditor>;

const STAFF_WRITE = {
  invalidates: [queryKeys.admin.staff()],
  errorAlert: { serverMessage: false },
};

export function useStaffEditor() {
  const sheet = useEditSheet<StaffMember, typeof EMPTY_STAFF_FORM>(EMPTY_STAFF_FORM);
  const { editingItem: member, form, closeSheet } = sheet;

  const saving = useAlertingMutation({
    ...STAFF_WRITE,
    mutationFn: () =>
      member
        ? adminStaffApi.update(member.id, changesBody(form))
        : adminStaffApi.create(createBody(form)),
  });

  const activation = useAlertingMutation({
    ...STAFF_WRITE,
    mutationFn: ({ id, is_active }: StaffMember) =>
      adminStaffApi.update(id, { is_active: !is_active }),
  });

  function open(chosen: StaffMember | null) {
    // A slow save must not close a sheet that has been opened since for somebody else.
    saving.reset();
    sheet.openWith(chosen, chosen ? staffForm(chosen) : EMPTY_STAFF_FORM);
  }

  function toggleActive(chosen: StaffMember) {
    // The sheet does not wait for the answer, so the previous member's may still be on its way.
    activation.reset();
    activation.mutate(chosen);
    closeSheet();
  }

  return {
    isOpen: sheet.isSheetOpen,
    member,
    form,
    setField: sheet.setFormField,
    open,
    close: closeSheet,
    canSave: member !== null || canCreate(form),
    isSaving: saving.isPending,
    save: () => saving.mutate(undefined, { onSuccess: closeSheet }),
    toggleActive,
  };
}
