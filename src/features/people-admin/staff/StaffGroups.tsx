/*
 * Lists the groups a staff member leads and lets an admin add or remove one. The hook holds the
 * choices, the queries and the two mutations, and the markup reads them. Choosing a group reveals
 * the role select and the add button, and clearing the choice hides them again.
 */
import { t } from '@/i18n';
import { Button, CrossPlatformSelect, IconButton, ListCard, ListRow, Section, Text } from '@/ui';

import { assignmentLine } from './staffRules';
import { useStaffGroups } from './useStaffGroups';

/** Changes here reach the server at once, without the sheet's save button. */
export function StaffGroups({ staffId }: { staffId: number }) {
  // What the destructuring does not name stays together in `choice`: the options, the role and the
  // setters of the two selects.
  const { groups, groupId, assignment, removal, ...choice } = useStaffGroups(staffId);

  return (
    <Section title={t('admin.staffScreen.groupsTitle')} testID="staff-grups">
      <ListCard emptyText={choice.noGroupsText}>
        {groups.map((group) => {
          // Two ids are in play: the group's id keys the row, while a removal needs the id of the
          // assignment that ties the member to the group. Without an assignment id the button is
          // disabled and a press sends nothing. It is also disabled while a removal is being sent.
          const { id, activity, coach_assignment_id: assignmentId } = group;
          return (
            <ListRow
              key={id}
              title={activity?.name ?? '—'}
              sub={assignmentLine(group)}
              right={
                <IconButton
                  icon="x"
                  tone="danger"
                  variant="plain"
                  label={`Treure del grup ${group.name ?? ''}`}
                  disabled={removal.isSending || !assignmentId || removal.isBusy(assignmentId)}
                  onPress={() => assignmentId && removal.mutate(assignmentId)}
                  testID={`staff-grup-treure-${id}`}
                />
              }
            />
          );
        })}
      </ListCard>
      <CrossPlatformSelect
        placeholder={t('admin.staffScreen.groupsPick')}
        options={choice.groupOptions}
        value={groupId}
        onValueChange={choice.chooseGroup}
        testID="staff-grup"
      />
      {groupId === null ? null : (
        <>
          <CrossPlatformSelect
            placeholder={t('admin.staffScreen.groupsRole')}
            options={choice.roleOptions}
            value={choice.roleId}
            onValueChange={choice.chooseRole}
            testID="staff-paper"
          />
          <Button
            full
            variant="outline"
            loading={assignment.isBusy(groupId)}
            onPress={() => assignment.mutate(groupId)}
          >
            {t('admin.staffScreen.groupsAdd')}
          </Button>
        </>
      )}
      <Text variant="caption">{t('admin.staffScreen.groupsHint')}</Text>
    </Section>
  );
}
