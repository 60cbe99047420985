import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import { adminSchedulesApi, queryKeys, type CoachAssignmentBody } from '@/api-client';
import { adminStaffQuery } from '@/queries/adminPeople';
import { coachRolesQuery } from '@/queries/reference';
import { scheduleCoachesQuery } from '@/queries/schedules';
import { routes } from '@/shell/routes';
import { useAlertingMutation } from '@/ui';

import { useRemoval } from './useRemoval';

export type GroupCoaches = ReturnType<typeof useGroupCoaches>;

export function useGroupCoaches(scheduleId: number, showHistory: boolean) {
  const [showAdd, setShowAdd] = useState(false);
  const [pendingCoachStaffId, setPendingCoachStaffId] = useState<number | null>(null);
  const [pendingCoachRoleId, setPendingCoachRoleId] = useState<number | null>(null);

  const { data: coaches = [] } = useQuery(scheduleCoachesQuery(scheduleId, showHistory));
  const { data: staffList = [] } = useQuery(adminStaffQuery());
  const { data: coachRoles = [] } = useQuery(coachRolesQuery());
  const invalidates = [queryKeys.admin.scheduleCoaches(scheduleId)];

  const assignment = useAlertingMutation({
    mutationFn: (body: CoachAssignmentBody) => adminSchedulesApi.addCoach(scheduleId, body),
    invalidates,
    errorAlert: { fallback: 'admin.scheduleEdit.addError' },
    onSuccess() {
      setPendingCoachStaffId(null);
      setPendingCoachRoleId(null);
      setShowAdd(false);
    },
  });

  const onRemove = useRemoval({
    request: adminSchedulesApi.removeCoach,
    invalidates,
    title: 'admin.scheduleEdit.removeCoachTitle',
    message: 'admin.scheduleEdit.removeCoachBody',
  });

  function onAdd() {
    if (pendingCoachStaffId === null || pendingCoachRoleId === null) return;
    assignment.mutate({ staff_id: pendingCoachStaffId, coach_role_id: pendingCoachRoleId });
  }

  return {
    coaches,
    showHistory,
    showAdd,
    setShowAdd,
    staffList,
    coachRoles,
    pendingCoachStaffId,
    setPendingCoachStaffId,
    pendingCoachRoleId,
    setPendingCoachRoleId,
    onAdd,
    adding: assignment.isPending,
    onRemove,
    goToStaff: () => router.push(routes.admin.staff),
  };
}
