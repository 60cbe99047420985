/*
 * Lists the people who may act as table officials and lets an administrator add one through a
 * sheet or revoke one from its row. The grants query feeds the list, and both mutations invalidate
 * it, so a change appears once the query has been read again. The user id ties the parts together:
 * it is the key of a row, the argument of a revocation and the value the sheet saves.
 */
import { useQuery } from '@tanstack/react-query';

import type { TableOfficialGrant } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { tableOfficialsQuery } from '@/queries/leagueMatches';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudSheet, IconButton, ListCard, ListRow, Text } from '@/ui';

import { PickerFields } from '../forms/PickerFields';
import { useUserPicker } from '../lookups/pickers';
import { SectionWithButton } from '../SectionWithButton';
import { useGrantSheet, useRevocation } from './useTableOfficialChanges';

export function AdminTableOfficialsScreen() {
  const grants = useQuery(tableOfficialsQuery());
  const picker = useUserPicker('table-official-user-picker');
  // The form keeps the chosen id as text, and saving stays disabled unless Number(userId) is above
  // 0. Text that is no number gives NaN, which fails that comparison just as 0 does, while '7'
  // passes.
  const granting = useGrantSheet();
  // The ids are undefined until the grants have loaded. Each row asks isBusy with its own id, so a
  // pending revocation disables the button of the person concerned and not the whole list.
  const revocation = useRevocation(grants.data?.map(({ user_id }) => user_id));

  return (
    <>
      <BackScreen
        fallback={routes.admin.league.teams}
        title={t('league.tableOfficial.adminTitle')}
        loading={grants.isLoading}
        refreshable
        testID="table-officials"
      >
        <SectionWithButton
          title={t('league.tableOfficial.adminTitle')}
          sub={t('league.tableOfficial.adminSub')}
          button={{
            label: t('league.tableOfficial.adminAdd'),
            // The arrow calls open without arguments, whatever the button passes to its handler.
            onPress: () => granting.open(),
            testID: 'table-official-add',
          }}
        >
          <ListCard emptyText={t('league.tableOfficial.adminEmpty')}>
            {grants.data?.map((grant) => (
              <GrantRow
                key={grant.user_id}
                grant={grant}
                onRevoke={() => revocation.mutate(grant.user_id)}
                isRevoking={revocation.isBusy(grant.user_id)}
              />
            ))}
          </ListCard>
        </SectionWithButton>
      </BackScreen>
      <CrudSheet
        {...granting.sheet}
        title={t('league.tableOfficial.adminAdd')}
        saveLabel={t('common.save')}
        saveDisabled={!(Number(granting.form.userId) > 0)}
        compact
        saveTestID="table-official-save"
      >
        <PickerFields
          label={t('league.tableOfficial.adminPerson')}
          picker={picker}
          value={granting.form.userId}
          onChange={(userId) => granting.change({ userId })}
          testID="table-official-user"
        />
      </CrudSheet>
    </>
  );
}

/**
 * The sentence with a name needs to know who gave the grant; without that, only the date is told.
 * A grant by Montse Aguilar Ferré on 18/11/2026 names both.
 */
function grantedLine({ assigned_by: name, assigned_at }: TableOfficialGrant): string {
  const date = formatDate(assigned_at);
  return name
    ? t('league.tableOfficial.adminAssignedBy', { name, date })
    : t('league.tableOfficial.adminAssignedAt', { date });
}

type GrantRowProps = { grant: TableOfficialGrant; onRevoke: () => void; isRevoking: boolean };

/**
 * The row holds no mutation of its own: the screen passes in the action and its busy state. The
 * inactive caption needs is_active to be exactly false, so a grant that lacks the field shows no
 * warning. An inactive person keeps the revoke button, since the grant is still on the list.
 */
function GrantRow({ grant, onRevoke, isRevoking }: GrantRowProps) {
  return (
    <ListRow
      title={grant.full_name ?? ''}
      sub={grantedLine(grant)}
      right={
        <IconButton
          icon="x"
          tone="danger"
          variant="plain"
          label={joinWithDots(t('league.tableOfficial.adminRevoke'), grant.full_name)}
          disabled={isRevoking}
          onPress={onRevoke}
          testID={`table-official-revoke-${grant.user_id}`}
        />
      }
    >
      {grant.is_active === false ? (
        <Text variant="caption" tone="warning" weight={700}>
          {t('league.tableOfficial.adminInactive')}
        </Text>
      ) : null}
    </ListRow>
  );
}
