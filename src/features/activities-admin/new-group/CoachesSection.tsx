/*
 * Lets the user build the list of coaches for a group that does not exist yet. The list belongs to
 * the form of the new group, and adding or removing a coach replaces it through the edit callback;
 * nothing is sent from here. The staff and role queries supply both the choices of the picker and
 * the names in the list, since the form holds only ids. A half-made pick stays inside the picker
 * until it is complete.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import type { CoachAssignmentBody } from '@/api-client';
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { adminStaffQuery } from '@/queries/adminPeople';
import { coachRolesQuery } from '@/queries/reference';
import { routes } from '@/shell/routes';
import {
  Button,
  Card,
  Divider,
  ListRow,
  LoadingState,
  Notice,
  Section,
  SelectField,
  Text,
  TextLink,
  type SelectOption,
} from '@/ui';

import { withCoach } from './newGroupRules';
import type { NewGroupFormProps } from './useNewGroup';

type Options = SelectOption<number>[];

/**
 * Gives undefined while the options are still loading, when the id is not among them, or when a
 * coach has no role. The caller supplies the text for those cases.
 */
function labelOf(options: Options, id: number | undefined): string | undefined {
  return options.find(({ value }) => value === id)?.label;
}

export function CoachesSection({ form: { coaches }, edit }: NewGroupFormProps) {
  const staffList = useQuery(adminStaffQuery());
  // Missing data becomes an empty list, so the rows can be drawn before either query answers.
  const staff = optionsOf(staffList.data);
  const roles = optionsOf(useQuery(coachRolesQuery()).data);

  // A coach without a known name is shown by id, and one without a known role by a dash, so the
  // row can still be removed. Removal compares object references: the filter must get the same
  // object that the row was drawn from.
  return (
    <Section title={t('admin.schedulesNew.coaches')}>
      <Card gap="md">
        {coaches.length === 0 ? (
          <Text variant="small" italic>
            {t('admin.schedulesNew.noCoachesYet')}
          </Text>
        ) : null}
        {coaches.map((coach) => (
          <ListRow
            key={`${coach.staff_id}-${coach.coach_role_id}`}
            title={
              labelOf(staff, coach.staff_id) ??
              t('admin.schedulesNew.staffFallback', { id: coach.staff_id })
            }
            sub={labelOf(roles, coach.coach_role_id) ?? '—'}
            right={
              <TextLink
                tone="danger"
                onPress={() => edit({ coaches: coaches.filter((other) => other !== coach) })}
              >
                {t('admin.schedulesNew.remove')}
              </TextLink>
            }
          />
        ))}
        <Divider />
        {staff.length > 0 ? (
          <CoachPicker
            staff={staff}
            roles={roles}
            onAdd={(coach) => edit({ coaches: withCoach(coaches, coach) })}
          />
        ) : (
          <NoStaff isLoading={staffList.isLoading} />
        )}
      </Card>
    </Section>
  );
}

/**
 * An empty staff list has two meanings: still loading, or nothing to offer. Only the second shows
 * the notice with the way to the staff screen.
 */
function NoStaff({ isLoading }: { isLoading: boolean }) {
  if (isLoading) return <LoadingState compact />;
  return (
    <Notice
      tone="danger"
      title={t('admin.schedulesNew.noStaffTitle')}
      text={t('admin.schedulesNew.noStaffBody')}
    >
      <TextLink onPress={() => router.push(routes.admin.staff)}>
        {t('admin.schedulesNew.goToStaff')}
      </TextLink>
    </Notice>
  );
}

type CoachPickerProps = {
  staff: Options;
  roles: Options;
  onAdd: (coach: CoachAssignmentBody) => void;
};

function CoachPicker({ staff, roles, onAdd }: CoachPickerProps) {
  // Null stands for no pick. These are kept out of the form so that an unfinished pick cannot end
  // up in the request.
  const [staffId, setStaffId] = useState<number | null>(null);
  const [roleId, setRoleId] = useState<number | null>(null);

  function add() {
    // Repeats the condition that disables the button, and narrows both ids to numbers for the call
    // below.
    if (staffId === null || roleId === null) return;
    onAdd({ staff_id: staffId, coach_role_id: roleId });
    // Both picks are cleared even when the person was already listed and the list therefore stays
    // as it was.
    setStaffId(null);
    setRoleId(null);
  }

  // The first option of each select has the empty text as its value, and choosing it turns the
  // pick back into null. The conversion treats any falsy value alike, so an id of 0 would also
  // count as no pick.
  return (
    <>
      <SelectField<number | ''>
        label={t('admin.staff')}
        options={[{ value: '', label: t('admin.schedulesNew.pickStaffOption') }, ...staff]}
        placeholder={t('admin.schedulesNew.pickStaffPlaceholder')}
        value={staffId}
        onChange={(id) => setStaffId(id || null)}
        testID="select-staff"
      />
      <SelectField<number | ''>
        label={t('admin.schedulesNew.role')}
        options={[{ value: '', label: t('admin.schedulesNew.pickRoleOption') }, ...roles]}
        placeholder={t('admin.schedulesNew.pickRolePlaceholder')}
        value={roleId}
        onChange={(id) => setRoleId(id || null)}
        testID="select-role"
      />
      <Button
        full
        variant="outline"
        icon="plus"
        disabled={staffId === null || roleId === null}
        onPress={add}
      >
        {t('admin.schedulesNew.addCoach')}
      </Button>
    </>
  );
}
