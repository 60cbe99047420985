/*
 * Offers the three ways to fill a competition's calendar: generating the rounds through a sheet,
 * creating the brackets, and adding a match by hand. The brackets depend on a readiness query,
 * which both enables their button and supplies the hint. The sheet is rendered here, while the
 * form for a new match belongs to the parent.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import type { Competition } from '@/api-client';
import { t } from '@/i18n';
import { bracketReadinessQuery } from '@/queries/leagueMatches';
import { Button, Column, Notice, Row } from '@/ui';

import { bracketsHint } from './calendarRules';
import { GenerationSheet } from './GenerationSheet';
import { useBracketGeneration, useGenerationSheet } from './useCalendarChanges';

/**
 * `isLoading` is the load of the calendar. It blocks only the new match button, whose form is
 * opened with a round worked out from the matches.
 */
type Props = { competition: Competition; isLoading: boolean; onNewMatch: () => void };

export function CalendarActions({ competition, isLoading, onNewMatch }: Props) {
  // Until an answer has arrived `readiness` is `undefined`, which keeps the brackets button
  // disabled.
  const { data: readiness } = useQuery(bracketReadinessQuery(competition));
  const generation = useGenerationSheet(competition);
  const brackets = useBracketGeneration(competition);
  const hint = bracketsHint(readiness);

  return (
    <Column gap="md">
      <Row wrap>
        <Button
          variant="outline"
          size="sm"
          style={styles.grow}
          disabled={generation.isBusy}
          onPress={() => generation.editor.open()}
          testID="league-rounds-generate"
        >
          {t('league.rounds.generate')}
        </Button>
        <Button
          variant="outline"
          size="sm"
          style={styles.grow}
          disabled={!readiness?.ready || brackets.isBusy()}
          onPress={() => brackets.mutate()}
          testID="league-rounds-brackets"
        >
          {t('league.rounds.brackets')}
        </Button>
      </Row>
      <Button full icon="plus" disabled={isLoading} onPress={onNewMatch} testID="league-rounds-new">
        {t('league.rounds.newMatch')}
      </Button>
      {hint ? <Notice tone="neutral" text={hint} testID="league-rounds-brackets-reason" /> : null}
      <GenerationSheet {...generation.editor} />
    </Column>
  );
}

const styles = StyleSheet.create({
  grow: { flexGrow: 1 },
});
