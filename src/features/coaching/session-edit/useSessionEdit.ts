/*
 * Holds what has been typed in a session edit, works out what to send, and asks which days it is
 * for. The form is the loaded session with the typed fields on top, so a reload refreshes the
 * rest. Because a save can go unanswered, or be answered before the session is reloaded,
 * `sinceLoad` remembers what was sent, and `save` compares the form with that as well as with the
 * session. A newer load clears it.
 */
import { useQueryClient, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

import {
  esErrorTerminal,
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

/**
 * Cancelling the alert calls nothing, so no update leaves without a scope.
 */
function askScope(send: (scope: SessionChangeScope) => void): void {
  crossAlert(t('sessions.detail.scopeTitle'), t('sessions.detail.scopeBody'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('sessions.detail.scopeOnlyThis'), onPress: () => send('only_this') },
    { text: t('sessions.detail.scopeThisAndFuture'), onPress: () => send('this_and_future') },
    { text: t('sessions.detail.scopeAll'), style: 'destructive', onPress: () => send('all') },
  ]);
}

/** What has been sent since the session was last loaded. */
type SinceLoad = { changes: SessionChanges; isStored: boolean };

/**
 * `typed` and `before` stay on the client: one tells whether the form has changed since sending,
 * the other is what to go back to after a refusal.
 */
type Submission = UpdateSessionBody & { typed: Partial<SessionForm>; before: SinceLoad | null };

export type SessionSource = UseQueryResult<Session | null | undefined>;

export function useSessionEdit(session: Session, source: SessionSource, onSaved: () => void) {
  const queryClient = useQueryClient();
  const [typed, change] = useFormState<Partial<SessionForm>>({});
  const form = { ...formOf(session), ...typed };
  const [sinceLoad, setSinceLoad] = useState<SinceLoad | null>(null);

  const update = useAlertingMutation({
    mutationFn: ({ scope, changes }: Submission) =>
      sessionsApi.update(session.id, { scope, changes }),
    subject: 'session',
    rowOf: () => session.id,
    // The next opening waits for the reload itself.
    busy: 'untilAnswered',
    // A change to several days passes no id, as the details of other sessions may be out of date
    // too.
    invalidates: (_, { scope }) => [
      queryKeys.sessions.detail(scope === 'only_this' ? session.id : undefined),
      queryKeys.sessions.list(),
    ],
    successAlert: { title: t('admin.common.saved'), message: t('sessions.detail.updated') },
    onAccepted: () => invalidaRecuperacions(queryClient),
    // A field edited while the save was under way keeps the sheet open, so that edit can still be
    // saved. `last` is null when a load has already settled the matter.
    onSuccess(_, sent) {
      setSinceLoad((last) => last && { ...last, isStored: true });
      if (isAsSent(typed, sent.typed)) onSaved();
    },
    onError(error, { before }) {
      // What was refused is not stored, and taking it back could change the other days.
      if (esErrorTerminal(error)) setSinceLoad(before);
    },
  });

  const saving = update.isBusy(session.id);
  const filling = useFreshRecord(source, { isBeingSaved: saving });
  // It may be stored without an answer. Only a load that was asked for since then tells.
  const reloaded = useFreshRecord(source, { opening: sinceLoad, isBeingSaved: saving });
  // Setting state while rendering is allowed here because the condition turns false at once, which
  // ends the repeat.
  if (sinceLoad && reloaded.record) setSinceLoad(null);

  // With 17:30 loaded and 17:00 sent but unanswered, putting back 17:30 matches the session but
  // differs from what was sent, so `start_time` goes out again. Once 17:00 is known to be stored,
  // only the second comparison counts, and an edit of the end sends the end alone.
  function save() {
    const changes = {
      ...(!sinceLoad?.isStored && sessionChanges(session, form)),
      ...sessionChanges({ ...session, ...sinceLoad?.changes }, form),
    };
    if (Object.keys(changes).length === 0) {
      return crossAlert(
        t('sessions.detail.nothingToSaveTitle'),
        t('sessions.detail.nothingToSaveBody'),
      );
    }
    // Nothing is recorded until a scope is chosen. Earlier unsettled changes are merged with the
    // new ones, since the loaded session may show neither.
    askScope((scope) => {
      update.mutate({ scope, changes, typed, before: sinceLoad });
      setSinceLoad({ changes: { ...sinceLoad?.changes, ...changes }, isStored: false });
    });
  }

  return { form, change, filling, save, saving };
}
