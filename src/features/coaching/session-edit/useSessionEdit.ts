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

export type SessionSource = UseQueryResult<Session | null | undefined>;

export function useSessionEdit(session: Session, source: SessionSource, onSaved: () => void) {
  const queryClient = useQueryClient();
  const [typed, change] = useFormState<Partial<SessionForm>>({});

  const update = useAlertingMutation({
    mutationFn: (body: UpdateSessionBody) => sessionsApi.update(session.id, body),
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
    onSuccess: onSaved,
  });

  const saving = update.isBusy(session.id);
  const { record, ...filling } = useFreshRecord(source, { isBeingSaved: saving });
  const filledFrom = record ?? session;
  const form = { ...formOf(filledFrom), ...typed };

  function save() {
    const changes = sessionChanges(filledFrom, form);
    if (Object.keys(changes).length > 0) askScope((scope) => update.mutate({ scope, changes }));
    else
      crossAlert(t('sessions.detail.nothingToSaveTitle'), t('sessions.detail.nothingToSaveBody'));
  }

  return { form, change, filling, save, saving };
}
