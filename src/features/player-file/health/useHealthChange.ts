/*
 * Manages the draft and saving of a health change for one player. A refusal is shown inside the
 * sheet from local state, and the health queries are refreshed through the player's keys.
 */
import { useState } from 'react';

import { playersApi } from '@/api-client';
import { todayLocalISO } from '@/lib/dates';
import { errorMessage, type ErrorMessageOptions } from '@/lib/errorMessage';
import { playerKeys } from '@/queries/invalidation';
import { useSheetForm } from '@/ui';

import { blankHealthDraft, healthBody, type HealthDraft } from './healthRules';

export type HealthChange = ReturnType<typeof useHealthChange>;

const REFUSAL: ErrorMessageOptions = {
  bareText: false,
  ownMessage: true,
  fallback: 'common.error',
};

export function useHealthChange(playerId: number) {
  // It stays until the next attempt, also when the sheet is closed and opened again.
  const [failure, setFailure] = useState<Error | null>(null);

  const { sheet, form, change, openFor, save } = useSheetForm<HealthDraft, number>({
    blank: blankHealthDraft(todayLocalISO()),
    // Without a status no request is made; the sheet disables saving in that case.
    mutationFn: async ({ form: draft }) =>
      draft.status && playersApi.updateHealth(playerId, healthBody(draft.status, draft)),
    // A correction waits for what it corrects.
    subject: 'player health',
    busy: 'untilAnswered',
    invalidates: playerKeys(playerId),
    errorAlert: false,
    lateErrorAlert: REFUSAL,
    onError: setFailure,
  });

  function onSave() {
    setFailure(null);
    save();
  }

  return {
    sheet: { ...sheet, onSave, error: failure && errorMessage(failure, REFUSAL) },
    draft: form,
    change,
    // Reads the day at each opening, not at render: a screen opened on the 18th and used on the
    // 19th dates the injury the 19th.
    open: () => openFor(playerId, blankHealthDraft(todayLocalISO())),
  };
}
