/*
 * Draws the sheet in which one league match is created or edited. It holds no form state of its
 * own: the values come from the editor's form, and each field hands its new value back through
 * change, keyed by the form field it belongs to. Whether saving is possible is decided by
 * matchFormToPayload, the same conversion that builds the request body, so the button and the
 * request agree on what a complete match is.
 */
import { useQuery } from '@tanstack/react-query';

import type { Competition, LeagueMatch } from '@/api-client';
import { t } from '@/i18n';
import { idOptions } from '@/lib/options';
import { nomesDigits } from '@/lib/text';
import { leagueTeamsQuery } from '@/queries/leagueTeams';
import {
  Column,
  CrudSheet,
  DatePicker,
  Input,
  Row,
  SegmentedControl,
  SelectField,
  SheetField,
  type SheetForm,
} from '@/ui';

import { codeOptions, MATCH_PHASES, matchPhaseLabel } from '../labels';
import { hasSameTeams, matchFormToPayload, NEW_MATCH_FORM, type MatchForm } from './matchForm';

type Props = { competition: Competition; editor: SheetForm<MatchForm, LeagueMatch> };

/**
 * The presence of item separates the two modes: with one the title speaks of editing, without one
 * of a new match. The fields are the same in both.
 */
export function MatchSheet({ competition, editor: { item, form, change, sheet } }: Props) {
  const teams = useQuery(leagueTeamsQuery(competition));
  // A team with an empty or absent name is listed under its club's name. Both team selectors share
  // this list, so the same team can be picked twice, and hasSameTeams has to catch it.
  const teamOptions = idOptions(teams.data, (team) => team.name || team.club_name);

  // The sheet's own props are spread first so that the ones below win. For error this matters: the
  // same-team message covers a server error while both selectors agree, and the server error shows
  // again once they differ.
  return (
    <CrudSheet
      {...sheet}
      title={t(item ? 'league.rounds.editMatch' : 'league.rounds.newMatch')}
      saveLabel={t('common.save')}
      saveDisabled={matchFormToPayload(form) === null}
      error={hasSameTeams(form) ? t('league.rounds.sameTeam') : sheet.error}
      testID="league-rounds-match-sheet"
      saveTestID="league-rounds-match-save"
      errorTestID="league-rounds-match-error"
    >
      <SheetField label={t('league.rounds.round')}>
        <Input
          value={form.round}
          clean={nomesDigits}
          onChangeText={(round) => change({ round })}
          keyboardType="number-pad"
          testID="league-rounds-round"
        />
      </SheetField>
      <SelectField
        label={t('league.rounds.home')}
        value={form.home_team_id}
        onChange={(home_team_id) => change({ home_team_id })}
        options={teamOptions}
        testID="league-rounds-home"
      />
      <SelectField
        label={t('league.rounds.away')}
        value={form.away_team_id}
        onChange={(away_team_id) => change({ away_team_id })}
        options={teamOptions}
        testID="league-rounds-away"
      />
      <SheetField label={t('league.rounds.date')}>
        <Row reflow align="start">
          <Column flex>
            <DatePicker
              value={form.date}
              onChange={(date) => change({ date })}
              testID="league-rounds-date"
            />
          </Column>
          <Input
            value={form.time}
            onChangeText={(time) => change({ time })}
            placeholder={NEW_MATCH_FORM.time}
            autoCapitalize="none"
            autoCorrect={false}
            align="center"
            width={96}
            testID="league-rounds-time"
          />
        </Row>
      </SheetField>
      <SheetField label={t('league.rounds.phase')}>
        <SegmentedControl
          wrap
          options={codeOptions(MATCH_PHASES, matchPhaseLabel)}
          value={form.phase}
          onChange={(phase) => change({ phase })}
        />
      </SheetField>
    </CrudSheet>
  );
}
