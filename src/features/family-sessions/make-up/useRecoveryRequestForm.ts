/*
 * Holds the state of a new make-up request: the reason, document and consent, next to the queries
 * for the session and its justification types. Each render derives from them whether a document is
 * needed, what is still missing and whether the form may be sent. Sending builds a multipart form
 * and, when the family presses OK on the success alert, hands over to the child's activity.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { appendFile, queryKeys, recoveryApi, type FileDescriptor } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { sessionJustificationTypesQuery, sessionQuery } from '@/queries/sessions';
import { useHandOver } from '@/shell/back';
import { routes } from '@/shell/routes';
import { useAlertingMutation } from '@/ui';

import { missingStep, refusesMakeUp, sendFailureText } from './newRequestRules';
import { pickJustification, type JustificationSource } from './pickJustification';

export type RecoveryTarget = { playerId: number; sessionId: number; initialTypeId: number | null };

type NewRequest = { typeId: number; document: FileDescriptor | null };

function useSendRequest(playerId: number, sessionId: number) {
  const handOver = useHandOver();
  // One row per child and session, so that a pending request for a sibling or another session does
  // not make this form busy.
  const row = `${playerId}:${sessionId}`;

  const { mutate, isBusy, isSuccess } = useAlertingMutation({
    async mutationFn({ typeId, document }: NewRequest) {
      const form = new FormData();
      form.append('player_id', String(playerId));
      form.append('justification_type_id', String(typeId));
      // The file must be in the form before it is sent, or the request could go without its
      // document.
      if (document) await appendFile(form, 'document', document);
      return recoveryApi.create(sessionId, form);
    },
    subject: 'new-recovery-request',
    rowOf: () => row,
    invalidates: [queryKeys.recovery.list()],
    successAlert: {
      title: t('recovery.new.receivedTitle'),
      message: t('recovery.new.receivedBody'),
      buttons: [{ text: 'OK', onPress: () => handOver(routes.players.activity(playerId)) }],
    },
    // Goes through sendFailureText so that an upload cut short reads as a document that is too
    // big.
    errorAlert: (error) => ({ message: sendFailureText(error) }),
  });

  return { mutate, isBusy: isBusy(row), isSent: isSuccess };
}

export type RecoveryRequestForm = ReturnType<typeof useRecoveryRequestForm>;

export function useRecoveryRequestForm({ playerId, sessionId, initialTypeId }: RecoveryTarget) {
  const types = useQuery(sessionJustificationTypesQuery(sessionId));
  const { data: session } = useQuery(sessionQuery(sessionId, playerId));
  const request = useSendRequest(playerId, sessionId);

  const [typeId, chooseType] = useState(initialTypeId);
  // The last initialTypeId that was taken over, kept apart from the chosen one. Opening with 7 and
  // then choosing 3 keeps 3 on later renders; a new id such as 9 replaces it. Compared with typeId
  // instead, the 7 would come straight back.
  const [linkedTypeId, setLinkedTypeId] = useState(initialTypeId);
  // The family may give another reason and come back to a form that it had left open.
  if (initialTypeId !== null && initialTypeId !== linkedTypeId) {
    setLinkedTypeId(initialTypeId);
    chooseType(initialTypeId);
  }
  const [document, setDocument] = useState<FileDescriptor | null>(null);
  const [consent, setConsent] = useState(false);

  const loadingTypes = isFirstLoad(types);
  const blocked = refusesMakeUp(session);
  // False while the types load, and when no type has the chosen id.
  const needsDocument = Boolean(types.data?.find(({ id }) => id === typeId)?.requires_document);
  const missing = missingStep({ typeId, needsDocument, document, consent });
  // Success closes the form as the send itself does: canSend and the hint stay off afterwards.
  const open = !blocked && !request.isBusy && !request.isSent;

  return {
    session,
    types: types.data,
    loadingTypes,
    typeId,
    document,
    consent,
    blocked,
    needsDocument,
    sending: request.isBusy,
    // Until the types arrive, nobody knows whether a preselected one needs a document.
    canSend: open && !missing && !loadingTypes,
    hint: open ? missing : null,

    chooseType,
    toggleConsent: () => setConsent((given) => !given),
    async attach(source: JustificationSource) {
      // A cancelled pick keeps the document that was attached before.
      const picked = await pickJustification(source, 'recovery.new.pickerError');
      if (picked) setDocument(picked);
    },
    send() {
      // A document held for another type is hidden, and its consent may never have been given.
      if (typeId !== null) request.mutate({ typeId, document: needsDocument ? document : null });
    },
  };
}
