/*
 * Holds the state behind the new-transfer sheet: the form, its two pickers, the price preview and
 * the save. The form is turned into a request body on each render; a preview sends that body and
 * stores the answer next to the body's JSON text. The stored price counts only while the current
 * body has the same text, and saving stays disabled without one, so an edit that alters the body
 * calls for a new preview.
 */
import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import { adminMarketApi, leagueErrorText, queryKeys, type TransferBody } from '@/api-client';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { usePlayerPicker, useUserPicker } from '../lookups/pickers';
import { readQuoteBlock, type QuoteBlock } from './quoteRules';
import {
  changedTransferForm,
  TRANSFER_FORM_INITIAL,
  transferFormToPayload,
  type TransferForm,
} from './transferRules';

type StoredQuote = { quotedBody: string; block: QuoteBlock | null };

export type NewTransfer = ReturnType<typeof useNewTransfer>;

/** The new-transfer form. It can be saved only at a price that the administrator has seen. */
export function useNewTransfer(windowId: number, alsoInvalidate: readonly QueryKey[]) {
  const [stored, setStored] = useState<StoredQuote | null>(null);
  const players = usePlayerPicker('market-transfer-player-picker');
  const coaches = useUserPicker('market-transfer-coach-picker');

  const creator = useSheetForm({
    blank: TRANSFER_FORM_INITIAL,
    async mutationFn({ form }) {
      const payload = transferFormToPayload(windowId, form);
      // The body is built again from the form being saved, and a null one stops the save before a
      // request goes out.
      if (!payload) throw new Error('The transfer form is not complete.');
      await adminMarketApi.createTransfer(payload);
    },
    invalidates: [queryKeys.league.transfers(), ...alsoInvalidate],
    errorText: (error) => leagueErrorText(error, PERHAPS_DONE),
  });

  const previewing = useAlertingMutation({
    mutationFn: (sent: TransferBody) => recordOf(adminMarketApi.preview(sent)),
    opening: creator.isOpen,
    errorAlert: false,
    lateErrorAlert: false,
    // Bound to what was sent: the form may have changed while the answer was on its way.
    onSuccess: (answer, sent) =>
      setStored({ quotedBody: JSON.stringify(sent), block: readQuoteBlock(answer) }),
  });

  const body = transferFormToPayload(windowId, creator.form);
  // A null body has the text "null", which no stored text equals, as `request` sends nothing for a
  // null body. If later edits lead back to the previewed body, its price counts again without a
  // new request.
  const quote = stored?.quotedBody === JSON.stringify(body) ? stored.block : null;

  return {
    form: creator.form,
    players,
    coaches,
    quote,
    open() {
      // Drops the price of the previous opening, so the sheet starts with saving disabled.
      setStored(null);
      creator.open();
    },
    change(changes: Partial<TransferForm>) {
      // Both errors speak of the form as it was before this edit.
      previewing.reset();
      creator.clearError();
      creator.setForm((current) => changedTransferForm(current, changes));
    },
    preview: {
      isPossible: body !== null,
      isPending: previewing.isPending,
      error: leagueErrorText(previewing.error),
      request: () => body && previewing.mutate(body),
    },
    sheet: { ...creator.sheet, saveDisabled: quote === null },
  };
}
