import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { ActiveCandidacy, MemberLeagueTeam } from '@/api-client';
import { t } from '@/i18n';
import { squadQuery } from '@/queries/league';
import { Button, CrudSheet, Row, SelectField } from '@/ui';

import { myTeamOptions, squadOptions } from '../lookups/memberOptions';
import { isListed } from './candidacyRules';
import { useNominating } from './candidacyWrites';

type Props = {
  windowId: number | null;
  candidacies: readonly ActiveCandidacy[];
  teams: readonly MemberLeagueTeam[];
};

/** The choices outlive the sheet, so that a club can nominate several players of one team. */
function useNomination({ windowId, candidacies, teams }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [teamId, setTeamId] = useState('');
  const [playerId, setPlayerId] = useState('');
  const { data: squad = [] } = useQuery({ ...squadQuery(Number(teamId)), enabled: teamId !== '' });
  const nominating = useNominating(() => {
    setOpen(false);
    setPlayerId('');
  });

  return {
    open: () => setOpen(true),
    team: {
      value: teamId,
      options: myTeamOptions(teams),
      onChange(id: string) {
        setTeamId(id);
        setPlayerId('');
      },
    },
    player: {
      value: playerId,
      options: squadOptions(squad.filter(({ player_id }) => !isListed(candidacies, player_id))),
      onChange: setPlayerId,
    },
    sheet: {
      open: isOpen,
      onOpenChange: setOpen,
      saveDisabled: !teamId || !playerId,
      saving: nominating.isPending,
      onSave: () =>
        nominating.mutate({
          market_window_id: windowId,
          team_id: Number(teamId),
          player_id: Number(playerId),
        }),
    },
  };
}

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
