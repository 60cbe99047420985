import { useQuery } from '@tanstack/react-query';

import { type Observation, observationsApi, queryKeys } from '@/api-client';
import { BLANK_OBSERVATION, type ObservationDraft } from '@/features/player-file';
import { newestFirst } from '@/lib/collections';
import { todayLocalISO } from '@/lib/dates';
import { isFirstLoad } from '@/queries/loadState';
import { playerObservationsQuery } from '@/queries/observations';
import { playerDetailQuery } from '@/queries/players';
import { useAlertingMutation, useEditSheet } from '@/ui';

type CommentDraft = ObservationDraft & { observation_date: string };

function draftOf(comment: Observation | null): CommentDraft {
  return {
    category: comment?.category ?? BLANK_OBSERVATION.category,
    body: comment?.body ?? BLANK_OBSERVATION.body,
    is_private: comment?.is_private ?? BLANK_OBSERVATION.is_private,
    observation_date: comment?.observation_date ?? todayLocalISO(),
  };
}

export function usePlayerComments(playerId: number) {
  const { data: player } = useQuery(playerDetailQuery(playerId));
  const comments = useQuery(playerObservationsQuery(playerId));
  const sheet = useEditSheet<Observation, CommentDraft>(draftOf(null));

  const write = useAlertingMutation({
    mutationFn({ observation_date, ...draft }: CommentDraft) {
      const fields = { ...draft, body: draft.body.trim() };
      // An edited comment keeps its date.
      return sheet.editingItem
        ? observationsApi.update(playerId, sheet.editingItem.id, fields)
        : observationsApi.create({ ...fields, player_id: playerId, observation_date });
    },
    invalidates: [queryKeys.players.observations(playerId)],
    errorAlert: { bareText: false, fallback: 'common.errorBody' },
    onSuccess: sheet.closeSheet,
  });

  return {
    name: player?.first_name,
    comments: newestFirst(comments.data ?? [], ({ observation_date }) => observation_date),
    isLoading: isFirstLoad(comments),
    sheet,
    /** With null, for a new comment. */
    openSheet: (comment: Observation | null) => sheet.openWith(comment, draftOf(comment)),
    isSaving: write.isPending,
    save: () => write.mutate(sheet.form),
  };
}
