/*
 * Keeps the state behind a group's coach list: reads the coaches, the staff and the roles, and
 * adds or removes a coach. Both picks of the add panel live in one object, and a request carries
 * the very object it was made from. When the answer comes, comparing that object with the current
 * one tells whether the user has moved on to another coach. Adding and removing refresh the list
 * through the same query key.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import { adminSchedulesApi, queryKeys, type CoachAssignmentBody } from '@/api-client';
import { adminStaffQuery } from '@/queries/adminPeople';
import { coachRolesQuery } from '@/queries/reference';
import { scheduleCoachesQuery } from '@/queries/schedules';
import { routes } from '@/shell/routes';
import { useAlertingMutation, useFormState } from '@/ui';

import { useRemoval } from './useRemoval';

type Choice = { staffId: number | null; roleId: number | null };

type Addition = { body: CoachAssignmentBody; from: Choice };

const NO_CHOICE: Choice = { staffId: null, roleId: null };

export type GroupCoaches = ReturnType<typeof useGroupCoaches>;

export function useGroupCoaches(scheduleId: number, showHistory: boolean) {
  const [showAdd, setShowAdd] = useState(false);
  const [choice, choose, setChoice] = useFormState(NO_CHOICE);
  const { staffId, roleId } = choice;

  const list = useQuery(scheduleCoachesQuery(scheduleId, showHistory));
  const staff = useQuery(adminStaffQuery());
  const { data: coachRoles = [] } = useQuery(coachRolesQuery());
  const invalidates = [queryKeys.admin.scheduleCoaches(scheduleId)];

  const assignment = useAlertingMutation({
    // Only the body goes to the server; the choice travels along for the callbacks to compare.
    mutationFn: ({ body }: Addition) => adminSchedulesApi.addCoach(scheduleId, body),
    opening: showAdd,
    subject: `group ${scheduleId} new coach`,
    // The staff id names the row, so the busy flag returned below follows the person who is picked
    // now.
    rowOf: ({ body }) => body.staff_id,
    invalidates,
    errorAlert: { fallback: 'admin.scheduleEdit.addError' },
    // Whoever has begun to choose the next coach keeps the panel and the choice.
    onAccepted: (_, { from }) => setChoice((current) => (current === from ? NO_CHOICE : current)),
    // Compared by reference, not by content: if staff 7 with role 2 was sent and the role is
    // changed to 3 meanwhile, the choice is another object and the panel stays open.
    onSuccess: (_, { from }) => choice === from && setShowAdd(false),
  });

  const removal = useRemoval({
    request: adminSchedulesApi.removeCoach,
    subject: 'group coach',
    invalidates,
    title: 'admin.scheduleEdit.removeCoachTitle',
    message: 'admin.scheduleEdit.removeCoachBody',
  });

  function onAdd() {
    // Both picks are required. The check also narrows the types, so the body holds no null.
    if (staffId === null || roleId === null) return;
    const body = { staff_id: staffId, coach_role_id: roleId };
    assignment.mutate({ body, from: choice });
  }

  return {
    coaches: list.data ?? [],
    isLoading: list.isLoading,
    showHistory,
    showAdd,
    setShowAdd,
    staffList: staff.data ?? [],
    isStaffLoading: staff.isLoading,
    coachRoles,
    pendingCoachStaffId: staffId,
    setPendingCoachStaffId: (id: number) => choose({ staffId: id }),
    pendingCoachRoleId: roleId,
    setPendingCoachRoleId: (id: number) => choose({ roleId: id }),
    onAdd,
    adding: assignment.isBusy(staffId),
    ...removal,
    goToStaff: () => router.push(routes.admin.staff),
  };
}
