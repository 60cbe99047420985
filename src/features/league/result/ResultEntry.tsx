/*
 * Assembles the form for one match: score, attendance, players' figures, MVP and the save. The
 * attendance hook runs first because the result form takes its object, while the list drawn here
 * edits the same marks and has a save of its own. The draft lives in the form hook; the parts
 * below receive slices of it and send back changes.
 */
import type { LeagueMatchDetail } from '@/api-client';
import { t } from '@/i18n';
import {
  Button,
  Card,
  Column,
  EmptyCard,
  ListCard,
  Notice,
  Row,
  Section,
  SelectField,
  Text,
} from '@/ui';

import { MatchAttendance } from './MatchAttendance';
import { NumCell } from './NumCell';
import { PlayerGroup } from './PlayerGroup';
import { hasSavedResult } from './resultRules';
import { useMatchAttendance } from './useMatchAttendance';
import { useResultForm, type ResultForm } from './useResultForm';

export function ResultEntry({ match }: { match: LeagueMatchDetail }) {
  // Called once, above both users of it: a second call for the list would risk marks that the
  // result form does not see.
  const attendance = useMatchAttendance(match.id);
  const form = useResultForm(match, attendance);

  // Scores go through changeScore rather than the general change, because the two sides are tied
  // together. If somebody else saves 4–4 after a home score of 2 was typed, the away field stays
  // blank instead of turning the pair into 2–4.
  return (
    <>
      <Text variant="small">{t('league.result.sub')}</Text>
      {hasSavedResult(match) ? (
        <Notice tone="warning" text={t('league.result.reSaveWarn')} testID="result-resave-warn" />
      ) : null}
      <Section title={t('league.result.score')}>
        <ListCard>
          <ScoreRow
            label={t('league.rounds.home')}
            team={match.home_team_name}
            value={form.draft.homeScore}
            onChange={(homeScore) => form.changeScore({ homeScore })}
            testID="result-home-score"
          />
          <ScoreRow
            label={t('league.rounds.away')}
            team={match.away_team_name}
            value={form.draft.awayScore}
            onChange={(awayScore) => form.changeScore({ awayScore })}
            testID="result-away-score"
          />
        </ListCard>
      </Section>
      <MatchAttendance
        attendance={attendance}
        teamNames={{
          [match.home_team_id]: match.home_team_name,
          [match.away_team_id]: match.away_team_name,
        }}
      />
      <Players match={match} form={form} />
      {form.saveError ? (
        <Notice tone="danger" text={form.saveError} testID="result-save-error" />
      ) : null}
      <Button
        size="lg"
        full
        disabled={!form.canSave}
        loading={form.isSaving}
        onPress={form.save}
        testID="result-save"
      >
        {t('league.result.save')}
      </Button>
    </>
  );
}

type ScoreRowProps = {
  label: string;
  team: string | null | undefined;
  /**
   * Text from the draft, where an empty string is a score not entered yet and '0' is a real one.
   */
  value: string;
  onChange: (digits: string) => void;
  testID: string;
};

/**
 * The label is used twice: as the visible caption, and through the spread as what a screen reader
 * says for the cell.
 */
function ScoreRow({ team, ...cell }: ScoreRowProps) {
  return (
    <Row padX="lg" padY="md" gap="md">
      <Column flex gap="xxs">
        <Text variant="label">{cell.label}</Text>
        <Text variant="heading" numberOfLines={2}>
          {team}
        </Text>
      </Column>
      <NumCell {...cell} width={72} />
    </Row>
  );
}

function Players({ match, form }: { match: LeagueMatchDetail; form: ResultForm }) {
  const { rows, draft } = form;

  // A failed load replaces both groups and the MVP choice, so nobody fills in half a match; the
  // save is disabled in that state too.
  if (rows.failed) {
    return <EmptyCard loadFailed onRetry={rows.retry} testID="result-squads-error" />;
  }
  // Being empty counts only once loaded, since the list is also empty while the squads are on
  // their way.
  if (rows.loaded && rows.all.length === 0) {
    return <EmptyCard text={t('league.result.noSquad')} testID="result-no-squad" />;
  }

  // The select works with strings, so '' stands for no MVP and goes out as null. Players of both
  // teams are offered.
  const mvpOptions = [
    { value: '', label: t('league.result.noMvp') },
    ...rows.all.map(({ player_id, player_name }) => ({
      value: String(player_id),
      label: player_name ?? '',
    })),
  ];

  // Both groups share one map of drafts and one handler, as player ids are enough to tell the rows
  // apart.
  return (
    <>
      <PlayerGroup
        title={match.home_team_name}
        rows={rows.home}
        drafts={draft.drafts}
        onChange={form.changeStats}
      />
      <PlayerGroup
        title={match.away_team_name}
        rows={rows.away}
        drafts={draft.drafts}
        onChange={form.changeStats}
      />
      {rows.all.length > 0 ? (
        <Card>
          <SelectField
            label={t('league.result.mvp')}
            placeholder=""
            value={draft.mvp}
            onChange={(mvp) => form.change({ mvp })}
            options={mvpOptions}
            testID="result-mvp"
          />
        </Card>
      ) : null}
    </>
  );
}
