import type { UseQueryResult } from '@tanstack/react-query';

import { adminStaffApi, queryKeys, type StaffMember } from '@/api-client';
import { withSameId } from '@/lib/collections';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { canCreate, changesBody, createBody, EMPTY_STAFF_FORM, staffForm } from './staffRules';

export type StaffEditor = ReturnType<typeof useStaffEditor>;

const STAFF_WRITE = {
  subject: 'staff member',
  invalidates: [queryKeys.admin.staff()],
  errorAlert: { serverMessage: false },
};

export function useStaffEditor(list: UseQueryResult<StaffMember[]>) {
  const editor = useSheetForm({
    ...STAFF_WRITE,
    blank: EMPTY_STAFF_FORM,
    edits: {
      source: list,
      find: withSameId<StaffMember>,
      toForm: staffForm,
    },
    mutationFn: ({ form, item }) =>
      item
        ? adminStaffApi.update(item.id, changesBody(form))
        : adminStaffApi.create(createBody(form)),
  });

  const activation = useAlertingMutation({
    ...STAFF_WRITE,
    mutationFn: ({ id, is_active }: StaffMember) =>
      adminStaffApi.update(id, { is_active: !is_active }),
    rowOf: ({ id }) => id,
    busy: 'never',
  });

  function toggleActive(member: StaffMember) {
    activation.mutate(member);
    editor.close();
  }

  return {
    ...editor,
    member: editor.item,
    canSave: editor.item !== null || canCreate(editor.form),
    toggleActive,
  };
}
