/*
 * Holds the state and the writes behind the staff sheet. The sheet form handles creating and
 * saving edits, and a separate mutation switches a member between active and inactive. Both share
 * the same write settings, so either one refreshes the staff queries.
 */
import type { UseQueryResult } from '@tanstack/react-query';

import { adminStaffApi, queryKeys, type StaffMember } from '@/api-client';
import { withSameId } from '@/lib/collections';
import { crossConfirm, useAlertingMutation, useSheetForm } from '@/ui';

import { activationQuestion, type ActivationWording } from '../activation/activationQuestion';
import { canCreate, changesBody, createBody, EMPTY_STAFF_FORM, staffForm } from './staffRules';

export type StaffEditor = ReturnType<typeof useStaffEditor>;

/**
 * With `serverMessage` off, a failed write shows a generic alert and keeps the server's own text
 * off the screen.
 */
const STAFF_WRITE = {
  subject: 'staff member',
  invalidates: [queryKeys.admin.staff()],
  errorAlert: { serverMessage: false },
};

export const STAFF_ACTIVATION: ActivationWording = {
  deactivate: {
    title: 'admin.staffScreen.deactivateMember',
    message: 'admin.staffScreen.deactivateConfirm',
    confirm: 'admin.staffDeactivate',
  },
  activate: {
    title: 'admin.staffScreen.activateMember',
    message: 'admin.staffScreen.activateConfirm',
    confirm: 'admin.staffActivate',
  },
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
    // A null `item` means the sheet was opened blank, so the save creates a member.
    mutationFn: ({ form, item }) =>
      item
        ? adminStaffApi.update(item.id, changesBody(form))
        : adminStaffApi.create(createBody(form)),
  });

  const activation = useAlertingMutation({
    ...STAFF_WRITE,
    // Sends the opposite of the state in the member it was given, so that member must be the one
    // the question was asked about.
    mutationFn: ({ id, is_active }: StaffMember) =>
      adminStaffApi.update(id, { is_active: !is_active }),
    // Changes are tracked by member, and with `never` a pending one does not hold up the next.
    rowOf: ({ id }) => id,
    busy: 'never',
  });

  // Declining the question leaves the sheet open and sends nothing. After a yes the sheet closes
  // without waiting for the server's answer.
  async function toggleActive(member: StaffMember) {
    const question = activationQuestion(STAFF_ACTIVATION, !member.is_active, member.full_name);
    if (!(await crossConfirm(question))) return;
    activation.mutate(member);
    editor.close();
  }

  // An existing member can always be saved, since both of its text fields may be empty. Only a new
  // one has to pass `canCreate`.
  return {
    ...editor,
    member: editor.item,
    canSave: editor.item !== null || canCreate(editor.form),
    toggleActive,
  };
}
