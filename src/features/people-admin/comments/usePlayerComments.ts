/*
 * Loads a player's comments and first name, and runs the form that creates or edits a comment.
 * draftOf makes the draft in both cases, from null or from the comment that was opened. A save
 * updates when the form holds an item and creates otherwise, then invalidates the player's
 * observations so that the list follows.
 */
import { useQuery } from '@tanstack/react-query';

import { type Observation, observationsApi, queryKeys } from '@/api-client';
import { BLANK_OBSERVATION, type ObservationDraft } from '@/features/player-file';
import { newestFirst, withSameId } from '@/lib/collections';
import { todayLocalISO } from '@/lib/dates';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { playerObservationsQuery } from '@/queries/observations';
import { playerDetailQuery } from '@/queries/players';
import { useSheetForm } from '@/ui';

type CommentDraft = ObservationDraft & { observation_date: string };

/**
 * Each field falls back on its own, and ?? keeps an is_private of false. Without a comment the
 * date is today's at the moment of the call.
 */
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

  const editor = useSheetForm({
    blank: draftOf(null),
    edits: {
      source: comments,
      find: withSameId<Observation>,
      toForm: draftOf,
    },
    // The date is split off so that the same fields serve both calls, and only create gets it
    // back. A body of " Molt atent. " goes out as "Molt atent.".
    mutationFn({ form: { observation_date, ...draft }, item }) {
      const fields = { ...draft, body: draft.body.trim() };
      // An edited comment keeps its date.
      return item
        ? observationsApi.update(playerId, item.id, fields)
        : observationsApi.create({ ...fields, player_id: playerId, observation_date });
    },
    subject: 'player comment',
    invalidates: [queryKeys.players.observations(playerId)],
    // Only a creation gets PERHAPS_DONE: sending an update twice writes the same fields to the
    // same comment, but a second creation could add another one.
    errorAlert: (_, { item }) => ({
      byStatus: item ? {} : PERHAPS_DONE,
      bareText: false,
      fallback: 'common.errorBody',
    }),
  });

  // The list is empty both while the comments load and when they fail; isLoading marks the first
  // case. It does not wait for the name.
  return {
    name: player?.first_name,
    comments: newestFirst(comments.data ?? [], ({ observation_date }) => observation_date),
    isLoading: comments.isLoading,
    editor,
    /** Dated now: the list may have been on screen since yesterday. */
    openNew: () => editor.open(draftOf(null)),
  };
}
