/*
 * Lists the staff of a team, present and former, with a link to remove those still active, and
 * offers a sheet that adds a person in a role. Both parts work on the one object returned by
 * useTeamStaff, so the button here opens the sheet there, and a saved person reaches the list
 * through the queries that the hook invalidates.
 */
import { t } from '@/i18n';
import { CrudSheet, ListCard, LoadingState, SegmentedControl, SheetField } from '@/ui';

import { PickerFields } from '../forms/PickerFields';
import { codeOptions, LEAGUE_ROLES, roleLabel } from '../labels';
import { SectionWithButton } from '../SectionWithButton';
import { RosterRow } from './RosterRow';
import { staffMeta } from './rosterRules';
import type { TeamStaff } from './teamRequests';

type Props = { staff: TeamStaff };

export function StaffSection({ staff: { lines, isLoading, adder, remove, isRemoving } }: Props) {
  return (
    <SectionWithButton
      title={t('league.staff.title')}
      button={{
        label: t('league.staff.add'),
        // Called without arguments, so the press event does not end up as input to open.
        onPress: () => adder.open(),
        testID: 'league-staff-add',
      }}
    >
      {isLoading ? (
        <LoadingState compact />
      ) : (
        <ListCard emptyText={t('league.staff.empty')}>
          {lines.map((line) => (
            <RosterRow
              key={line.id}
              list="staff"
              id={line.id}
              name={line.full_name}
              meta={staffMeta(line)}
              isCurrent={line.is_active}
              action={{
                label: t('league.staff.remove'),
                // This is the id of the staff line, not of the person. The link is disabled per
                // line, so one removal under way need not hold up the others.
                onPress: () => remove(line.id),
                disabled: isRemoving(line.id),
                testID: `league-staff-remove-${line.id}`,
              }}
            />
          ))}
        </ListCard>
      )}
    </SectionWithButton>
  );
}

/**
 * Needs a chosen person before it can save. The role needs no such check, because the blank form
 * already starts with one.
 */
export function StaffSheet({ staff: { adder, picker } }: Props) {
  // Each change passes just the field that was touched, so choosing another role leaves the person
  // as chosen.
  const { form, change, sheet } = adder;

  return (
    <CrudSheet
      {...sheet}
      title={t('league.staff.add')}
      saveDisabled={!form.userId}
      testID="league-staff-sheet"
      errorTestID="league-staff-save-error"
    >
      <PickerFields
        picker={picker}
        label={t('league.staff.person')}
        value={form.userId}
        onChange={(userId) => change({ userId })}
        searchTestID="league-staff-search"
        testID="league-staff-user"
      />
      <SheetField label={t('league.staff.role')}>
        <SegmentedControl
          options={codeOptions(LEAGUE_ROLES, roleLabel)}
          value={form.role}
          onChange={(role) => change({ role })}
        />
      </SheetField>
    </CrudSheet>
  );
}
