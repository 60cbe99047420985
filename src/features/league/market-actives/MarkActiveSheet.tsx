/*
 * Draws the sheet that marks a player or a staff member of one team as active. The form lives in
 * the `editor` given by the caller. The chosen team drives two queries, whose people fill the
 * select for the current subject, and saving stays disabled until both a team and a person are
 * set.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { groupBy } from '@/lib/collections';
import { joinWithDots } from '@/lib/text';
import { teamAssignmentsQuery, teamStaffQuery } from '@/queries/leagueTeams';
import { CrudSheet, SelectField, type SelectOption, type SheetForm } from '@/ui';

import { roleLabel } from '../labels';
import { squadOptions } from '../lookups/memberOptions';
import { SubjectField } from '../transfers/SubjectField';
import type { MarkForm } from './useMarketActives';

type Props = { editor: SheetForm<MarkForm>; teams: SelectOption[] };

export function MarkActiveSheet({ editor: { form, change, clearError, sheet }, teams }: Props) {
  const teamId = Number(form.teamId);
  const people = usePeopleOf(teamId);
  // The subject doubles as the name of the form field to check, so a person left in the other
  // field does not enable saving. An empty field becomes 0 and fails the test.
  const isComplete = teamId > 0 && Number(form[form.subject]) > 0;

  function chooseTeam(chosen: string) {
    clearError();
    // Both people belong to the old team, and if kept their IDs could be sent with the new one.
    change({ teamId: chosen, player: '', coach: '' });
  }

  return (
    <CrudSheet
      {...sheet}
      compact
      title={t('league.market.markActive')}
      saveDisabled={!isComplete}
      testID="market-active-sheet"
      saveTestID="market-active-save"
      errorTestID="market-active-error"
    >
      <SelectField
        label={t('league.standings.team')}
        value={form.teamId}
        onChange={chooseTeam}
        options={teams}
        testID="market-active-team"
      />
      <SubjectField value={form.subject} onChange={(subject) => change({ subject })} />
      {form.subject === 'player' ? (
        <SelectField
          label={t('league.squad.player')}
          value={form.player}
          onChange={(player) => change({ player })}
          options={people.players}
          testID="market-active-player"
        />
      ) : (
        <SelectField
          label={t('league.staff.person')}
          value={form.coach}
          onChange={(coach) => change({ coach })}
          options={people.staff}
          testID="market-active-staff"
        />
      )}
    </CrudSheet>
  );
}

/** Who is in the team today. */
function usePeopleOf(teamId: number) {
  // With no team chosen the form holds '', which becomes 0, so neither query runs and both lists
  // stay empty.
  const enabled = teamId > 0;
  const { data: squad = [] } = useQuery({ ...teamAssignmentsQuery(teamId), enabled });
  const { data: staff = [] } = useQuery({ ...teamStaffQuery(teamId), enabled });

  // Somebody who holds two offices is still one choice.
  const byPerson = groupBy(
    staff.filter((line) => line.is_active),
    (line) => line.user_id,
  );

  // A user listed as both president and entrenador gives one option: the name once, then the two
  // role labels.
  return {
    players: squadOptions(squad.filter((line) => line.is_live)),
    staff: [...byPerson].map(([userId, offices]) => ({
      value: String(userId),
      label: joinWithDots(
        offices[0]?.full_name,
        ...offices.map((office) => roleLabel(office.league_role)),
      ),
    })),
  };
}
