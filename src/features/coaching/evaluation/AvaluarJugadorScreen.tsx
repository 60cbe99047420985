/*
 * Opens the form for evaluating a player, either blank or filled from an existing evaluation. The
 * route provides the player id, the screen checks the role, and the loader fetches the player, the
 * items and any evaluation before it shows the form. Each step mounts the next only when its own
 * condition holds, so a user without access starts none of the loader's queries.
 */
import { useQuery } from '@tanstack/react-query';

import { esErrorTerminal } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { readNumber } from '@/lib/numbers';
import { fullName } from '@/lib/text';
import { evaluationItemsQuery, evaluationQuery } from '@/queries/evaluations';
import { playerDetailQuery } from '@/queries/players';
import { Redirect, useTornarEnrere } from '@/shell/back';
import { useCanAccess } from '@/shell/roles';
import { parseId, useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import {
  EmptyState,
  ProveidorIdFitxa,
  Screen,
  UntilFilled,
  useFreshRecord,
  usePlayerIdDeLaFitxa,
  useSendingRows,
} from '@/ui';

import { EvaluationForm } from './EvaluationForm';
import { EVALUATION_SAVES } from './useEvaluationForm';

/**
 * The items count as fresh for five minutes (300,000 ms), so opening several evaluations in that
 * time can reuse them.
 */
const ITEMS_STALE_MS = 300_000;

/** The route's own player wins over that of any player file around it. */
export function AvaluarJugadorRoute() {
  return (
    <ProveidorIdFitxa id={useTextParam('id') ?? undefined}>
      <AvaluarJugadorScreen />
    </ProveidorIdFitxa>
  );
}

export function AvaluarJugadorScreen() {
  const playerId = parseId(usePlayerIdDeLaFitxa());
  const evalId = useTextParam('evalId');
  const mayEvaluate = useCanAccess(['admin', 'coach']);

  // Without access the user goes to the player's statistics, or home when the link has no valid
  // player.
  if (!mayEvaluate) {
    return <Redirect href={playerId === null ? routes.home : routes.players.stats(playerId)} />;
  }
  // A link to another player or evaluation starts a form of its own.
  return <EvaluationLoader key={`${playerId}/${evalId}`} playerId={playerId} evalId={evalId} />;
}

function EvaluationLoader({
  playerId,
  evalId,
}: {
  playerId: number | null;
  evalId: string | null;
}) {
  const goBack = useTornarEnrere();
  // Two readings of the same text: isEditing says that it is a number, evaluationId that it is
  // also a usable id. A number that parseId refuses is a bad link, while text that is no number
  // opens a new evaluation.
  const isEditing = readNumber(evalId).kind === 'number';
  const evaluationId = parseId(evalId);
  const title = t(isEditing ? 'stats.editEvaluation' : 'stats.newEvaluation');

  const player = useQuery({ ...playerDetailQuery(playerId ?? 0), enabled: playerId !== null });
  const items = useQuery({ ...evaluationItemsQuery(), staleTime: ITEMS_STALE_MS });
  const hasRecord = playerId !== null && evaluationId !== null;
  // The zeros only fill the arguments; without both ids the query stays disabled.
  const evaluation = useQuery({
    ...evaluationQuery(playerId ?? 0, evaluationId ?? 0),
    enabled: hasRecord,
  });
  // Tells useFreshRecord whether a save of this same evaluation is under way.
  const isBeingSaved = useSendingRows(EVALUATION_SAVES)(evaluationId);
  const { record, ...filling } = useFreshRecord(hasRecord ? evaluation : undefined, {
    isBeingSaved,
  });

  if (filling.isLoading || [player, items].some(isFirstLoad)) return <Screen loading />;

  // A bad link is final and shows the empty state, as does a terminal error; other failures are
  // left to UntilFilled.
  const isBadLink = playerId === null || (isEditing && evaluationId === null);
  if (isBadLink || filling.hasFailed) {
    return (
      <Screen title={title} onBack={goBack}>
        {isBadLink || esErrorTerminal(evaluation.error) ? (
          <EmptyState icon="clipboard" text={t('common.noData')} />
        ) : (
          <UntilFilled filling={filling} />
        )}
      </Screen>
    );
  }
  // For a new evaluation there is no record, so the form gets null. Otherwise it takes the query's
  // current data, with the record as fallback.
  return (
    <EvaluationForm
      title={title}
      playerName={fullName(player.data)}
      playerId={playerId}
      evaluationId={evaluationId}
      evaluation={record ? (evaluation.data ?? record) : null}
      items={items.data}
      onDone={goBack}
    />
  );
}
