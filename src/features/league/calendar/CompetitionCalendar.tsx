/*
 * Lists a competition's matches in titled groups and lets an administrator open, edit, delete and
 * add them. One query feeds the groups, the proposed round of a new match and the ids handed to
 * the deletion hook. A single editor serves both new and existing matches, and its sheet is
 * mounted beside the list, so it does not scroll with it.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import type { ReactNode } from 'react';

import { leagueErrorText, type Competition } from '@/api-client';
import { t } from '@/i18n';
import { adminMatchesQuery } from '@/queries/leagueMatches';
import { routes } from '@/shell/routes';
import { Column, EmptyCard, GroupedList, LoadingState, Notice, SectionTitle } from '@/ui';

import { CalendarActions } from './CalendarActions';
import { groupMatches, groupTitle, nextRound } from './calendarRules';
import { NEW_MATCH_FORM } from './matchForm';
import { MatchRow } from './MatchRow';
import { MatchSheet } from './MatchSheet';
import { useMatchDeletion, useMatchSheet } from './useCalendarChanges';

type Props = {
  competition: Competition;
  /** They scroll away with the list. */
  filters: ReactNode;
};

export function CompetitionCalendar({ competition, filters }: Props) {
  // `select` groups the matches for this component only; the query cache keeps the answer as it
  // was fetched.
  const calendar = useQuery({ ...adminMatchesQuery(competition), select: groupMatches });
  const { data: groups = [], error, isLoading } = calendar;
  // After a failed load nobody knows which round comes next.
  const round = calendar.data ? String(nextRound(groups)) : '';
  const editor = useMatchSheet(competition, calendar);
  // One deletion serves the whole list, and `isBusy` is asked for each match, so a row shows its
  // own state.
  const deletion = useMatchDeletion(groups.flatMap(({ matches }) => matches.map(({ id }) => id)));

  // The header stays above the list in each state, so the filters and the error remain visible
  // when there are no matches. `round` comes after the spread because it has to replace the blank
  // form's value.
  const header = (
    <Column gap="lg">
      {filters}
      <CalendarActions
        competition={competition}
        isLoading={isLoading}
        onNewMatch={() => editor.open({ ...NEW_MATCH_FORM, round })}
      />
      {error ? (
        <Notice tone="danger" text={leagueErrorText(error)} testID="league-rounds-list-error" />
      ) : null}
    </Column>
  );

  // "No matches" may be said only after a load that succeeded. After a failure nothing is drawn
  // here, as the header already shows the error.
  function renderEmpty() {
    if (isLoading) return <LoadingState />;
    return error ? undefined : (
      <EmptyCard icon="calendar" text={t('league.rounds.empty')} testID="league-rounds-empty" />
    );
  }

  return (
    <>
      <GroupedList
        groups={groups.map((group) => ({
          key: group.key,
          heading: <SectionTitle title={groupTitle(group)} />,
          items: group.matches,
        }))}
        gap="lg"
        renderItem={(match) => (
          <MatchRow
            match={match}
            onOpen={() => router.push(routes.admin.league.match(match.id))}
            onEdit={() => editor.openFor(match)}
            onDelete={() => deletion.mutate(match)}
            isDeleting={deletion.isBusy(match.id)}
          />
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={renderEmpty()}
      />
      <MatchSheet competition={competition} editor={editor} />
    </>
  );
}
