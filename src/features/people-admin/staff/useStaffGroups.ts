/*
 * Loads the groups a staff member leads, the active groups and the coach roles, and offers
 * mutations to add and remove an assignment. The chosen group and role are local state, but what
 * callers get is derived from that state and the loaded data. After a write the schedule queries
 * are invalidated, so the lists come from the server again.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminSchedulesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { coachRolesQuery } from '@/queries/reference';
import { activeSchedulesQuery, staffSchedulesQuery } from '@/queries/schedules';
import { useAlertingMutation } from '@/ui';

import { groupOptions } from './staffRules';

const ASSIGNMENT_WRITE = {
  invalidates: [queryKeys.admin.staffSchedules(), queryKeys.admin.schedules()],
  errorAlert: { serverMessage: false },
};

export function useStaffGroups(staffId: number) {
  const ownGroups = useQuery(staffSchedulesQuery(staffId));
  // Until the member's own groups have loaded this is empty, so the options may briefly include a
  // group the member already leads.
  const groups = ownGroups.data ?? [];
  const { data: activeGroups = [] } = useQuery(activeSchedulesQuery());
  const { data: roles = [] } = useQuery(coachRolesQuery());
  const [chosenGroupId, chooseGroup] = useState<number | null>(null);
  const [chosenRoleId, chooseRole] = useState<number>();
  // A slow reload can show that the member already leads the chosen group.
  const groupId = groups.some(({ id }) => id === chosenGroupId) ? null : chosenGroupId;
  // The first role is a fallback and is not stored, so it appears once the roles load and gives
  // way to any explicit choice. Before that the id is undefined.
  const roleId = chosenRoleId ?? roles[0]?.id;

  const assignment = useAlertingMutation({
    ...ASSIGNMENT_WRITE,
    // The group comes in as the mutation's argument, while the role is whichever one is selected.
    mutationFn: (scheduleId: number) =>
      adminSchedulesApi.addCoach(scheduleId, { staff_id: staffId, coach_role_id: roleId }),
    subject: `groups of staff member ${staffId}`,
    rowOf: (scheduleId) => scheduleId,
    // Clears the choice only if it is still the group just added. If group 5 was sent and the user
    // picked 7 before the answer, 7 stays chosen.
    onSuccess: (_, scheduleId) => chooseGroup((chosen) => (chosen === scheduleId ? null : chosen)),
  });

  const removal = useAlertingMutation({
    ...ASSIGNMENT_WRITE,
    mutationFn: adminSchedulesApi.removeCoach,
    subject: 'coach assignment',
    rowOf: (assignmentId) => assignmentId,
    rowIds: groups.map(({ id }) => id),
  });

  return {
    groups,
    noGroupsText: t(ownGroups.isLoading ? 'common.loading' : 'admin.staffScreen.groupsEmpty'),
    groupOptions: groupOptions(activeGroups, groups),
    groupId,
    chooseGroup,
    roleOptions: optionsOf(roles),
    roleId,
    chooseRole,
    assignment,
    removal,
  };
}
