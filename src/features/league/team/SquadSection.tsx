/*
 * Shows the squad of a team with a switch for released players, a count against the squad limits
 * and a release link on each live line, and offers a sheet to assign a player. Section and sheet
 * take the same squad object from useTeamSquad: the add button opens the assigner, and the sheet
 * edits its form. The switch only changes state in that hook, which then supplies other lines.
 */
import { t } from '@/i18n';
import { Card, Column, CrudSheet, ListCard, LoadingState, Text, ToggleRow } from '@/ui';

import { PickerFields } from '../forms/PickerFields';
import { SectionWithButton } from '../SectionWithButton';
import { RosterRow } from './RosterRow';
import { squadMeta } from './rosterRules';
import type { TeamSquad } from './teamRequests';

type Props = { squad: TeamSquad };

export function SquadSection({ squad }: Props) {
  return (
    <SectionWithButton
      title={t('league.squad.title')}
      sub={t('league.squad.sub')}
      button={{
        label: t('league.squad.add'),
        // The arrow function keeps the press event from reaching open as an argument.
        onPress: () => squad.assigner.open(),
        testID: 'league-squad-add',
      }}
    >
      <Card pad={0}>
        <ToggleRow
          label={t('league.squad.showReleased')}
          value={squad.showReleased}
          onChange={squad.setShowReleased}
          last
        />
      </Card>
      {squad.isLoading ? (
        <LoadingState compact />
      ) : (
        <>
          <SquadCount squad={squad} />
          <SquadList squad={squad} />
        </>
      )}
    </SectionWithButton>
  );
}

/**
 * Shows the number of live players with the limits, and a warning when it is below the minimum.
 * With limits 3 and 5, a count of 3 gives no warning and a count of 2 does. Nothing here blocks a
 * count above the maximum.
 */
function SquadCount({ squad: { liveCount: count, limits } }: Props) {
  const { min, max } = limits;
  // The checks name undefined and null because zero is a real count and can be a real limit.
  // Without this line a failed load would have no number to compare.
  if (count === undefined || min === null || max === null) return null;

  return (
    <Column gap="xxs" pad="xs">
      <Text variant="strong" testID="league-squad-count">
        {t('league.squad.count', { count, min, max })}
      </Text>
      {count < min ? (
        <Text variant="small" tone="warning" testID="league-squad-below-min">
          {t('league.squad.belowMin', { min })}
        </Text>
      ) : null}
    </Column>
  );
}

/**
 * Lines arrive already sorted with live ones first, and only live ones get the release link,
 * through isCurrent.
 */
function SquadList({ squad: { lines, release, isReleasing } }: Props) {
  return (
    <ListCard emptyText={t('league.squad.empty')}>
      {lines.map((line) => (
        <RosterRow
          key={line.id}
          list="squad"
          id={line.id}
          name={line.player_name}
          meta={squadMeta(line)}
          isCurrent={line.is_live}
          action={{
            label: t('league.squad.release'),
            // The id is that of the assignment, not of the player, and release expects the
            // assignment's.
            onPress: () => release(line.id),
            disabled: isReleasing(line.id),
            testID: `league-squad-release-${line.id}`,
          }}
        />
      ))}
    </ListCard>
  );
}

/**
 * Saving stays disabled while the player id is the empty string of the blank form, which would
 * otherwise be sent as the number 0.
 */
export function AssignSheet({ squad: { assigner, picker } }: Props) {
  // The sheet props are spread first, so the title, the disabled flag and the test ids written
  // after them win over any of the same name.
  const { form, change, sheet } = assigner;

  return (
    <CrudSheet
      {...sheet}
      title={t('league.squad.add')}
      saveDisabled={!form.playerId}
      compact
      testID="league-assign-sheet"
      errorTestID="league-assign-error"
    >
      <PickerFields
        picker={picker}
        label={t('league.squad.player')}
        value={form.playerId}
        onChange={(playerId) => change({ playerId })}
        searchTestID="league-assign-search"
        testID="league-assign-player"
      />
    </CrudSheet>
  );
}
