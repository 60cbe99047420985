/*
 * Lists who came to a match, in one card per team, with a chip for present and another for absent
 * beside each player. It keeps no state of its own: the marks are read from the attendance object
 * it is given, and presses go back to that object, which also decides when the list can be saved.
 */
import type { MatchAttendanceRow } from '@/api-client';
import { t } from '@/i18n';
import { groupBy } from '@/lib/collections';
import {
  Button,
  Chip,
  Column,
  EmptyCard,
  ListCard,
  LoadingState,
  Notice,
  Row,
  Section,
  T,
  Text,
} from '@/ui';

import type { Attendance } from './useMatchAttendance';

type Props = {
  /**
   * The same object that ResultEntry hands to the result form, so both work on one set of marks.
   */
  attendance: Attendance;
  /** By team id, to head each team's card. */
  teamNames: Record<number, string | null | undefined>;
};

export function MatchAttendance({ attendance, teamNames }: Props) {
  const { rows, marks, filling } = attendance;

  // Failure and loading are tested before the row count, or a list that never arrived would be
  // shown as an empty one.
  if (filling.hasFailed) {
    return <EmptyCard loadFailed onRetry={filling.retry} testID="attendance-error" />;
  }
  if (filling.isLoading) return <LoadingState compact />;
  if (rows.length === 0)
    return <EmptyCard text={t('league.attendance.empty')} testID="attendance-empty" />;

  // Rows are grouped by team_id, and a team whose name is missing loses its heading but keeps its
  // players.
  return (
    <Section title={t('league.attendance.title')} sub={t('league.attendance.sub')}>
      {attendance.hasNoList ? (
        <Notice tone="warning" text={t('league.attendance.noList')} testID="attendance-no-list" />
      ) : null}
      {[...groupBy(rows, ({ team_id }) => team_id)].map(([teamId, players]) => (
        <ListCard key={String(teamId)} testID={`attendance-team-${teamId}`}>
          {teamNames[teamId] ? (
            <Row padX="lg" padY="sm">
              <Text variant="label">{teamNames[teamId]}</Text>
            </Row>
          ) : null}
          {players.map((player) => (
            <AttendanceRow
              key={player.player_id}
              player={player}
              mark={marks[player.player_id]}
              onMark={(attended) => attendance.mark(player.player_id, attended)}
            />
          ))}
        </ListCard>
      ))}
      <Row justify="end" wrap>
        <Button
          variant="outline"
          size="sm"
          onPress={attendance.markAllPresent}
          testID="attendance-mark-all"
        >
          {t('league.attendance.markAllPresent')}
        </Button>
        <Button
          variant="cta"
          size="sm"
          disabled={!attendance.canSave}
          loading={attendance.isSaving}
          onPress={attendance.save}
          testID="attendance-save"
        >
          {t('league.attendance.save')}
        </Button>
      </Row>
    </Section>
  );
}

type RowProps = {
  player: MatchAttendanceRow;
  /**
   * True is present, false is absent, and null or undefined is not marked yet.
   */
  mark: boolean | null | undefined;
  onMark: (attended: boolean) => void;
};

function AttendanceRow({
  player: { player_id, player_name, family_intent },
  mark,
  onMark,
}: RowProps) {
  // A null intent would fall into the second branch and read as not going, so the caption is left
  // out below when the family has said nothing.
  const intent = family_intent
    ? t('league.attendance.familyGoing')
    : t('league.attendance.familyNotGoing');

  // The strict comparisons matter: with a null mark neither chip is lit, whereas a plain falsy
  // test would show an unmarked player as absent. A chip sets its own value and does not toggle,
  // so pressing a lit one marks the same thing again.
  return (
    <Row reflow padX="lg" padY="md" gap="xs">
      <Column flex gap="xxs">
        <Text variant="strong" numberOfLines={1}>
          {player_name}
        </Text>
        {family_intent == null ? null : <Text variant="caption">{intent}</Text>}
      </Column>
      <Chip
        size="sm"
        active={mark === true}
        softColor={T.teal}
        onPress={() => onMark(true)}
        testID={`attendance-${player_id}-present`}
      >
        {t('league.attendance.present')}
      </Chip>
      <Chip
        size="sm"
        active={mark === false}
        softColor={T.red}
        onPress={() => onMark(false)}
        testID={`attendance-${player_id}-absent`}
      >
        {t('league.attendance.absent')}
      </Chip>
    </Row>
  );
}
