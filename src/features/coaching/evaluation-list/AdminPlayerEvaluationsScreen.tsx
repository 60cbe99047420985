/*
 * Lists a player's evaluations from newest to oldest for an admin, and opens or deletes them. The
 * player comes from the route, and a valid id is needed before the list mounts and its query runs.
 * Creating and editing lead to the same form route, told apart by evalId. A deletion asks first
 * and then invalidates the player's list, which brings the rows up to date.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { type Evaluation, queryKeys, statsApi } from '@/api-client';
import { t } from '@/i18n';
import { newestFirst } from '@/lib/collections';
import { formatDate } from '@/lib/dates';
import { playerEvaluationsQuery } from '@/queries/evaluations';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import {
  Button,
  Column,
  EmptyCard,
  EmptyState,
  Eyebrow,
  LoadingState,
  ScreenList,
  useAlertingMutation,
} from '@/ui';

import { EvaluationRow } from './EvaluationRow';

export function AdminPlayerEvaluationsScreen() {
  // The list scrolls by itself, so the screen around it has its own scrolling turned off.
  const playerId = useIdParam();
  return (
    <BackScreen title="Avaluacions" fallback={routes.admin.players} scroll={false}>
      {playerId === null ? (
        <EmptyState icon="clipboard" text={t('common.noData')} />
      ) : (
        <EvaluationList playerId={playerId} />
      )}
    </BackScreen>
  );
}

/**
 * Declared outside the component so that select keeps the same identity between renders; React
 * Query then sorts again only when the data changes.
 */
function latestFirst(evaluations: readonly Evaluation[]): Evaluation[] {
  return newestFirst(evaluations, (evaluation) => evaluation.evaluation_date);
}

function EvaluationList({ playerId }: { playerId: number }) {
  const query = useQuery({ ...playerEvaluationsQuery(playerId), select: latestFirst });
  const remove = useDeleteEvaluation(playerId);
  const evaluations = query.data ?? [];
  // Without an id the route opens a blank form; with one it opens that evaluation.
  const openForm = (evalId?: number) =>
    router.push(routes.admin.evaluatePlayer(playerId, { evalId }));

  // This return has to stay below the hooks above, which must run in the same order on every
  // render.
  if (query.isLoading) return <LoadingState />;

  return (
    <ScreenList
      refreshable
      data={evaluations}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <EvaluationRow
          evaluation={item}
          onEdit={() => openForm(item.id)}
          onDelete={() => remove(item)}
        />
      )}
      ListHeaderComponent={
        <Column gap="lg">
          <Button full size="lg" testID="evals-new-btn" onPress={() => openForm()}>
            {`+ ${t('stats.newEvaluation')}`}
          </Button>
          <Eyebrow>
            {evaluations.length === 0
              ? t('admin.noEvaluationsYet')
              : t('admin.evaluationsCountSummary', { count: evaluations.length })}
          </Eyebrow>
        </Column>
      }
      ListEmptyComponent={<EmptyCard title="—" text={t('stats.noEvaluations')} />}
    />
  );
}

/**
 * The hook gives back only the mutate function. The whole evaluation is passed to it, not just the
 * id, because the question to the user names its date.
 */
function useDeleteEvaluation(playerId: number) {
  return useAlertingMutation({
    mutationFn: ({ id }: Evaluation) => statsApi.deleteEvaluation(playerId, id),
    asks: ({ evaluation_date }) => ({
      title: t('stats.confirmDeleteTitle'),
      message: t('stats.confirmDeleteBody', { date: formatDate(evaluation_date) }),
      confirmText: t('common.delete'),
      destructive: true,
    }),
    subject: 'evaluation deletion',
    // Ties each deletion to the row of its evaluation.
    rowOf: ({ id }) => id,
    invalidates: [queryKeys.players.evaluations(playerId)],
    errorAlert: { bareText: false, ownMessage: true, fallbackText: 'Error' },
  }).mutate;
}
