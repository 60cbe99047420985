import { useQueryClient, type UseQueryResult } from '@tanstack/react-query';

import {
  queryKeys,
  sessionsApi,
  type Session,
  type SessionChangeScope,
  type UpdateSessionBody,
} from '@/api-client';
import { invalidaRecuperacions } from '@/features/family-sessions';
import { t } from '@/i18n';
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

type Submission = UpdateSessionBody & { form: SessionForm };

export type SessionSource = UseQueryResult<Session | null | undefined>;

export function useSessionEdit(session: Session, source: SessionSource, onSaved: () => void) {
  const queryClient = useQueryClient();
  const [typed, change] = useFormState<Partial<SessionForm>>({});
  const form = { ...formOf(session), ...typed };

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
      // A correction made while the session was being saved is still to be saved.
      if (JSON.stringify(form) === JSON.stringify(sent.form)) onSaved();
    },
  });

  const saving = update.isBusy(session.id);
  const filling = useFreshRecord(source, { isBeingSaved: saving });

  function save() {
    const changes = sessionChanges(session, form);
    if (Object.keys(changes).length > 0)
      askScope((scope) => update.mutate({ scope, changes, form }));
    else
      crossAlert(t('sessions.detail.nothingToSaveTitle'), t('sessions.detail.nothingToSaveBody'));
  }

  return { form, change, filling, save, saving };
}
