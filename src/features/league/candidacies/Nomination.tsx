/*
 * Offers a button and a sheet with which a member puts forward a player from one of their teams.
 * useNomination holds the logic and returns props ready to spread into the fields, and Nomination
 * only lays them out. The choice runs in order: the team decides which squad is loaded, and the
 * squad decides which players can be picked.
 */
import { useQuery } from '@tanstack/react-query';

import type { ActiveCandidacy, MemberLeagueTeam } from '@/api-client';
import { t } from '@/i18n';
import { squadQuery } from '@/queries/league';
import { Button, CrudSheet, Row, SelectField } from '@/ui';

import { myTeamOptions, squadOptions } from '../lookups/memberOptions';
import { isListed } from './candidacyRules';
import { useNominationSheet } from './candidacyWrites';

type Props = {
  windowId: number | null;
  candidacies: readonly ActiveCandidacy[];
  teams: readonly MemberLeagueTeam[];
};

function useNomination({ windowId, candidacies, teams }: Props) {
  const { form, change, open, sheet } = useNominationSheet(windowId);
  const { teamId, playerId } = form;
  // Number('') is 0, so without the enabled test an empty choice would ask for the squad of team
  // 0. Until the squad arrives the player list is empty.
  const { data: squad = [] } = useQuery({ ...squadQuery(Number(teamId)), enabled: teamId !== '' });

  return {
    // The wrapper keeps the button's press event from reaching open as an argument.
    open: () => open(),
    team: {
      value: teamId,
      options: myTeamOptions(teams),
      // Clears the player too, since the one chosen belongs to the previous team's squad and could
      // otherwise be sent with the new team.
      onChange: (id: string) => change({ teamId: id, playerId: '' }),
    },
    player: {
      value: playerId,
      options: squadOptions(squad.filter(({ player_id }) => !isListed(candidacies, player_id))),
      onChange: (id: string) => change({ playerId: id }),
    },
    sheet: { ...sheet, saveDisabled: !teamId || !playerId },
  };
}

/**
 * Saving needs both a team and a player. Players with a listed candidacy are already filtered out
 * of the options, so they cannot be nominated twice from here.
 */
export function Nomination(props: Props) {
  const { open, team, player, sheet } = useNomination(props);

  return (
    <Row justify="end">
      <Button size="sm" icon="plus" onPress={open} testID="nominate-new">
        {t('league.actives.nominate')}
      </Button>
      <CrudSheet {...sheet} title={t('league.actives.nominate')} compact>
        <SelectField {...team} label={t('league.actives.nominateTeam')} testID="nominate-team" />
        <SelectField
          {...player}
          label={t('league.actives.nominateSubject')}
          testID="nominate-player"
        />
      </CrudSheet>
    </Row>
  );
}
