import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import type { ReactNode } from 'react';

import { leagueErrorText, type Competition } from '@/api-client';
import { t } from '@/i18n';
import { adminMatchesQuery } from '@/queries/leagueMatches';
import { routes } from '@/shell/routes';
import { Column, EmptyCard, ListCard, LoadingState, Notice, ScreenList, Section } from '@/ui';

import { CalendarActions } from './CalendarActions';
import { groupMatches, groupTitle, nextRound, type MatchGroup } from './calendarRules';
import { matchItemToForm, NEW_MATCH_FORM } from './matchForm';
import { MatchRow } from './MatchRow';
import { MatchSheet } from './MatchSheet';
import { useMatchDeletion, useMatchSheet } from './useCalendarChanges';

type Props = {
  competition: Competition;
  /** They scroll away with the list. */
  filters: ReactNode;
};

export function CompetitionCalendar({ competition, filters }: Props) {
  const {
    data: groups = [],
    error,
    isPending,
  } = useQuery({ ...adminMatchesQuery(competition), select: groupMatches });
  const editor = useMatchSheet(competition);
  const askToDelete = useMatchDeletion();

  const header = (
    <Column gap="lg">
      {filters}
      <CalendarActions
        competition={competition}
        onNewMatch={() => editor.open({ ...NEW_MATCH_FORM, round: String(nextRound(groups)) })}
      />
      {error ? (
        <Notice tone="danger" text={leagueErrorText(error)} testID="league-rounds-list-error" />
      ) : null}
    </Column>
  );

  function renderEmpty() {
    if (isPending) return <LoadingState />;
    return error ? undefined : (
      <EmptyCard icon="calendar" text={t('league.rounds.empty')} testID="league-rounds-empty" />
    );
  }

  function renderGroup({ item: group }: { item: MatchGroup }) {
    return (
      <Section title={groupTitle(group)}>
        <ListCard>
          {group.matches.map((match) => (
            <MatchRow
              key={match.id}
              match={match}
              onOpen={() => router.push(routes.admin.league.match(match.id))}
              onEdit={() => editor.open({ ...matchItemToForm(match), matchId: match.id })}
              onDelete={() => askToDelete(match)}
            />
          ))}
        </ListCard>
      </Section>
    );
  }

  return (
    <>
      <ScreenList
        data={groups}
        gap="lg"
        renderItem={renderGroup}
        ListHeaderComponent={header}
        ListEmptyComponent={renderEmpty()}
      />
      <MatchSheet competition={competition} editor={editor} />
    </>
  );
}
