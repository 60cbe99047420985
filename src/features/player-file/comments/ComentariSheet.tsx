import { useState } from 'react';

import { observationsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { CrudSheet, useAlertingMutation } from '@/ui';

import { BLANK_OBSERVATION, ObservationFields } from './ObservationFields';

const TEST_IDS = {
  category: 'comentari-categoria',
  body: 'comentari-body',
  private: 'comentari-privat',
};

type Props = { open: boolean; onOpenChange: (open: boolean) => void; playerId: number };

/** Writes a comment on one child. An unsaved draft waits for the next opening. */
export function ComentariSheet({ open, onOpenChange, playerId }: Props) {
  const [draft, setDraft] = useState(BLANK_OBSERVATION);
  const body = draft.body.trim();

  const save = useAlertingMutation({
    mutationFn: () =>
      observationsApi.create({
        ...draft,
        body,
        player_id: playerId,
        observation_date: todayLocalISO(),
      }),
    invalidates: [queryKeys.players.observations(playerId), queryKeys.players.timeline(playerId)],
    errorAlert: { title: t('playerComments.title'), bareText: false },
    onSuccess() {
      setDraft(BLANK_OBSERVATION);
      onOpenChange(false);
    },
  });

  return (
    <CrudSheet
      open={open}
      onOpenChange={onOpenChange}
      title={t('playerComments.newTitle')}
      saveDisabled={body === ''}
      saving={save.isPending}
      onSave={() => save.mutate()}
    >
      <ObservationFields draft={draft} onChange={setDraft} testIDs={TEST_IDS} />
    </CrudSheet>
  );
}
