/*
 * Shows the coaches of a group as rows and, in a panel, the form that adds one. Both live on one
 * `GroupCoaches` object: the block spreads it into the section, the panel and the rows, and each
 * takes from it what it needs. Choices in the panel and presses on a row go back through its
 * callbacks, so no state is kept here.
 */
import type { ScheduleCoach } from '@/api-client';
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { joinFilled } from '@/lib/text';
import { Button, ChipChoice, ListRow, LoadingState, SheetField, Text, TextLink } from '@/ui';

import { membershipPeriod } from './memberRules';
import { MembersSection } from './MembersSection';
import type { GroupCoaches } from './useGroupCoaches';

export function CoachesBlock(props: GroupCoaches) {
  return (
    <MembersSection
      {...props}
      title={t('admin.scheduleEdit.coachesTitle')}
      addLabel={t('admin.scheduleEdit.addCoach')}
      emptyText={t('admin.scheduleEdit.noCoachAssigned')}
      panel={<AddCoachPanel {...props} />}
    >
      {props.coaches.map((coach) => (
        <CoachRow key={coach.id} {...props} coach={coach} />
      ))}
    </MembersSection>
  );
}

function AddCoachPanel({
  staffList,
  isStaffLoading,
  coachRoles,
  pendingCoachStaffId,
  setPendingCoachStaffId,
  pendingCoachRoleId,
  setPendingCoachRoleId,
  onAdd,
  adding,
  goToStaff,
}: GroupCoaches) {
  // Loading is checked before the empty list. The other way round, a list that is empty only
  // because it is still loading would read as having no staff.
  if (isStaffLoading) return <LoadingState compact />;
  if (staffList.length === 0) {
    return (
      <>
        <Text tone="danger">{t('admin.scheduleEdit.noStaff')}</Text>
        <TextLink onPress={goToStaff}>{t('admin.scheduleEdit.createStaffFirst')}</TextLink>
      </>
    );
  }
  // The button needs both a person and a role. The test is against null, so an id of 0 would still
  // count as a choice.
  return (
    <>
      <SheetField label={t('admin.staff')}>
        <ChipChoice
          size="sm"
          options={optionsOf(staffList)}
          value={pendingCoachStaffId}
          onChange={setPendingCoachStaffId}
          testIDPrefix="coach-staff"
        />
      </SheetField>
      <SheetField label={t('admin.schedulesNew.role')}>
        <ChipChoice
          size="sm"
          options={optionsOf(coachRoles)}
          value={pendingCoachRoleId}
          onChange={setPendingCoachRoleId}
          testIDPrefix="coach-role"
        />
      </SheetField>
      <Button
        full
        size="sm"
        onPress={onAdd}
        disabled={pendingCoachStaffId === null || pendingCoachRoleId === null}
        loading={adding}
      >
        {t('admin.scheduleEdit.add')}
      </Button>
    </>
  );
}

function CoachRow({
  coach,
  onRemove,
  isLeaving,
}: { coach: ScheduleCoach } & Pick<GroupCoaches, 'onRemove' | 'isLeaving'>) {
  // The name of the linked staff member comes first, then the one on the coach entry itself, and
  // an empty text when both are missing.
  const name = coach.staff?.full_name ?? coach.full_name ?? '';
  // A coach with an `unassigned_at` date is a past one and gets no remove link. For the others the
  // link is disabled while `isLeaving` holds, so a second press cannot ask again.
  return (
    <ListRow
      title={joinFilled(' — ', [name, coach.coach_role?.label])}
      sub={membershipPeriod(coach.assigned_at, coach.unassigned_at)}
      right={
        coach.unassigned_at ? null : (
          <TextLink
            tone="danger"
            disabled={isLeaving(coach.id)}
            onPress={() => onRemove(coach.id, name)}
            testID={`coach-remove-${coach.id}`}
          >
            {t('admin.scheduleEdit.remove')}
          </TextLink>
        )
      }
    />
  );
}
