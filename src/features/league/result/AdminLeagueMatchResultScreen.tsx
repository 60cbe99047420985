/*
 * Opens the match named in the route and places its teams' names above the form for its result.
 * One id serves the query, the check for a save under way and the choice of record to open. Until
 * a record is let through, the page shows its loading, failed or empty state in place of the form.
 */
import { useQuery } from '@tanstack/react-query';

import { leagueErrorText } from '@/api-client';
import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { adminMatchQuery } from '@/queries/leagueMatches';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Column, EmptyState, LoadFailedState, Text, useFreshRecord, useSendingRows } from '@/ui';

import { ResultEntry } from './ResultEntry';
import { matchSubtitle } from './resultRules';
import { MATCH_RESULT } from './useResultForm';

export function AdminLeagueMatchResultScreen() {
  const matchId = useIdParam();
  // Without a valid id the query is disabled, so the 0 is never requested.
  const query = useQuery({ ...adminMatchQuery(matchId ?? 0), enabled: matchId !== null });
  const isBeingSaved = useSendingRows(MATCH_RESULT)(matchId);
  const { record, ...filling } = useFreshRecord(query, { opening: matchId, isBeingSaved });
  // The record decides whether the form may appear, but the data comes from the query, so later
  // refetches reach the open form.
  const match = record && query.data;
  const frame = { title: t('league.result.title'), fallback: routes.admin.league.teams };

  if (!match) {
    return (
      <BackScreen {...frame} loading={filling.isLoading}>
        {filling.hasFailed ? (
          <LoadFailedState
            text={leagueErrorText(query.error) ?? undefined}
            // The cache tries again by itself only while it holds nothing.
            onRetry={query.data ? filling.retry : undefined}
            testID="result-load-error"
          />
        ) : (
          <EmptyState icon="search" text={t('common.noData')} />
        )}
      </BackScreen>
    );
  }

  // The key on ResultEntry mounts it anew for another match, so a draft never carries over from
  // one match to the next.
  return (
    <BackScreen {...frame} testID="league-match-result">
      {/* It scrolls with the form: fixed above the number pad, it would leave no room to type in. */}
      <Column gap="xs">
        <Text variant="display" role="heading">
          {joinFilled(' — ', [match.home_team_name, match.away_team_name])}
        </Text>
        <Text tone="secondary">{matchSubtitle(match)}</Text>
      </Column>
      <ResultEntry key={match.id} match={match} />
    </BackScreen>
  );
}
