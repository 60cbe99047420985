/*
 * Sends one comment to many players and reports the result. The caller passes the selected ids and
 * the draft; on success the players' cached lists are invalidated and onPublished runs.
 */
import { type ObservationBulkBody, observationsApi, queryKeys } from '@/api-client';
import type { ObservationDraft } from '@/features/player-file';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { useAlertingMutation } from '@/ui';

const { observations, timeline } = queryKeys.players;

export function usePublishComment(onPublished: () => void) {
  const { mutate, isPending } = useAlertingMutation({
    mutationFn: (body: ObservationBulkBody) => observationsApi.bulk(body),
    // Each recipient has two lists that show the comment, so three players give six keys.
    invalidates: (_, { player_ids }) =>
      player_ids.flatMap((id) => [observations(id), timeline(id)]),
    // The server's count is preferred; the number of ids sent stands in when the answer has none.
    successAlert: (response, { player_ids }) => ({
      title: t('publicar.doneTitle'),
      message: t('publicar.doneBody', { count: response.data?.data?.count ?? player_ids.length }),
    }),
    errorAlert: { title: t('publicar.title'), byStatus: PERHAPS_DONE, bareText: false },
    onSuccess: onPublished,
  });

  function publish(player_ids: number[], draft: ObservationDraft) {
    // The trimmed body comes after the spread so that it replaces the draft's own.
    const body = { ...draft, player_ids, body: draft.body.trim() };
    mutate({ ...body, observation_date: todayLocalISO() });
  }

  return { publish, isPublishing: isPending };
}
