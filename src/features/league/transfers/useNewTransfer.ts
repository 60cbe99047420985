import type { QueryKey } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { adminMarketApi, leagueErrorText, queryKeys, type TransferBody } from '@/api-client';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation, useSingleFlightMutation } from '@/ui';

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
  const [isOpen, setOpen] = useState(false);
  const [form, setForm] = useState(TRANSFER_FORM_INITIAL);
  const [stored, setStored] = useState<StoredQuote | null>(null);
  const opening = useRef(0);
  const players = usePlayerPicker('market-transfer-player-picker');
  const coaches = useUserPicker('market-transfer-coach-picker');

  const previewing = useSingleFlightMutation({
    mutationFn: (sent: TransferBody) => recordOf(adminMarketApi.preview(sent)),
    // Bound to what was sent: the form may have changed while the answer was on its way.
    onSuccess: (answer, sent) =>
      setStored({ quotedBody: JSON.stringify(sent), block: readQuoteBlock(answer) }),
  });

  const creation = useAlertingMutation({
    mutationFn: adminMarketApi.createTransfer,
    invalidates: [queryKeys.league.transfers(), ...alsoInvalidate],
    errorAlert: false,
  });

  const body = transferFormToPayload(windowId, form);
  const quote = stored?.quotedBody === JSON.stringify(body) ? stored.block : null;

  // A request under way is left alone, so that it keeps its button busy.
  function clearErrors() {
    for (const request of [previewing, creation]) if (request.isError) request.reset();
  }

  function save() {
    if (!body || !quote) return;
    const sentFrom = opening.current;
    creation.mutate(body, {
      // A slow answer must not close the sheet over a draft that was begun since.
      onSuccess() {
        if (opening.current === sentFrom) setOpen(false);
      },
    });
  }

  return {
    form,
    players,
    coaches,
    quote,
    open() {
      opening.current += 1;
      clearErrors();
      setForm(TRANSFER_FORM_INITIAL);
      setStored(null);
      setOpen(true);
    },
    change(changes: Partial<TransferForm>) {
      clearErrors();
      setForm((current) => changedTransferForm(current, changes));
    },
    preview: {
      isPossible: body !== null,
      isPending: previewing.isPending,
      error: leagueErrorText(previewing.error),
      request: () => body && previewing.mutate(body),
    },
    sheet: {
      open: isOpen,
      onOpenChange: setOpen,
      onSave: save,
      saveDisabled: quote === null,
      saving: creation.isPending,
      error: leagueErrorText(creation.error),
    },
  };
}
