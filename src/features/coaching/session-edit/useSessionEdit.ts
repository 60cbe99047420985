import { useQueryClient, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

import {
  queryKeys,
  sessionsApi,
  type Session,
  type SessionChanges,
  type SessionChangeScope,
  type UpdateSessionBody,
} from '@/api-client';
import { invalidaRecuperacions } from '@/features/family-sessions';
import { t } from '@/i18n';
import { isAsSent } from '@/lib/isAsSent';
import { crossAlert, useAlertingMutation, useFormState, useFreshRecord } from '@/ui';

import { formOf, sessionChanges, type SessionForm } from './sessionChanges';

function askScope(send: (scope: SessionChangeScope) => void): void {
  crossAlert(t('sessions.detail.scopeTitle'), t('sessions.detail.scopeBody'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('sessions.detail.scopeOnlyThis'), onPress: () => send('only_this') },
    { text: t('sessions.detail.scopeThisAndFuture'), onPress: () => send('this_and_future') },
    { text: t('sessions.detail.scopeAll'), style: 'destructive', onPress: () => send('all') },
  ]);
}

/** `loadedAt` tells of which load of the session: one that finds no change gives the same object. */
type LastSave = { loadedAt: number; changes: SessionChanges; isStored: boolean };

type Submission = UpdateSessionBody & { typed: Partial<SessionForm> };

export type SessionSource = UseQueryResult<Session | null | undefined>;

export function useSessionEdit(session: Session, source: SessionSource, onSaved: () => void) {
  const queryClient = useQueryClient();
  const [typed, change] = useFormState<Partial<SessionForm>>({});
  const form = { ...formOf(session), ...typed };
  // It may be stored without an answer. Only a session loaded since then tells.
  const [lastSave, setLastSave] = useState<LastSave>();
  const sinceLoad = lastSave?.loadedAt === source.dataUpdatedAt ? lastSave : undefined;
  const sentSinceLoad = { ...session, ...sinceLoad?.changes };

  const update = useAlertingMutation({
    mutationFn: ({ scope, changes }: Submission) =>
      sessionsApi.update(session.id, { scope, changes }),
    subject: 'session',
    rowOf: () => session.id,
    // The next opening waits for the reload itself.
    busy: 'untilAnswered',
    invalidates: (_, { scope }) => [
      queryKeys.sessions.detail(scope === 'only_this' ? session.id : undefined),
      queryKeys.sessions.list(),
    ],
    successAlert: { title: t('admin.common.saved'), message: t('sessions.detail.updated') },
    onAccepted: () => invalidaRecuperacions(queryClient),
    onSuccess(_, sent) {
      setLastSave((last) => last && { ...last, isStored: true });
      if (isAsSent(typed, sent.typed)) onSaved();
    },
  });

  const saving = update.isBusy(session.id);
  const filling = useFreshRecord(source, { isBeingSaved: saving });

  function save() {
    const changes = {
      ...(!sinceLoad?.isStored && sessionChanges(session, form)),
      ...sessionChanges(sentSinceLoad, form),
    };
    if (Object.keys(changes).length === 0) {
      return crossAlert(
        t('sessions.detail.nothingToSaveTitle'),
        t('sessions.detail.nothingToSaveBody'),
      );
    }
    askScope((scope) => {
      setLastSave({
        loadedAt: source.dataUpdatedAt,
        changes: { ...sinceLoad?.changes, ...changes },
        isStored: false,
      });
      update.mutate({ scope, changes, typed });
    });
  }

  return { form, change, filling, save, saving };
}
