/*
 * Keeps the draft in its own state, lets the shared fields edit it, and sends it with today's date
 * when the sheet is saved. Success closes the sheet, and the player's observations and timeline
 * are invalidated so that both can pick up the new comment.
 */
import { useState } from 'react';

import { observationsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { CrudSheet, useAlertingMutation } from '@/ui';

import { BLANK_OBSERVATION, type ObservationDraft, ObservationFields } from './ObservationFields';

const TEST_IDS = {
  category: 'comentari-categoria',
  body: 'comentari-body',
  private: 'comentari-privat',
};

type Props = { open: boolean; onOpenChange: (open: boolean) => void; playerId: number };

/** Writes a comment on one child. An unsaved draft waits for the next opening. */
export function ComentariSheet({ open, onOpenChange, playerId }: Props) {
  const [draft, setDraft] = useState(BLANK_OBSERVATION);

  const save = useAlertingMutation({
    // The trimmed body has to follow the spread, or the draft's raw text would overwrite it.
    mutationFn: (sent: ObservationDraft) =>
      observationsApi.create({
        ...sent,
        body: sent.body.trim(),
        player_id: playerId,
        observation_date: todayLocalISO(),
      }),
    opening: open,
    // The next opening shows the same draft, which must not be sent twice.
    rowOf: () => playerId,
    busy: 'untilAnswered',
    invalidates: [queryKeys.players.observations(playerId), queryKeys.players.timeline(playerId)],
    errorAlert: { title: t('playerComments.title'), byStatus: PERHAPS_DONE, bareText: false },
    // Compared by identity: every edit makes a new object, so a draft changed while the request
    // was out is kept, and only the one that was sent is blanked.
    onAccepted: (_, sent) =>
      setDraft((current) => (current === sent ? BLANK_OBSERVATION : current)),
    onSuccess: () => onOpenChange(false),
  });

  // A body of nothing but spaces counts as empty and keeps saving disabled.
  return (
    <CrudSheet
      open={open}
      onOpenChange={onOpenChange}
      title={t('playerComments.newTitle')}
      saveDisabled={draft.body.trim() === ''}
      saving={save.isPending}
      onSave={() => save.mutate(draft)}
    >
      <ObservationFields draft={draft} onChange={setDraft} testIDs={TEST_IDS} />
    </CrudSheet>
  );
}
