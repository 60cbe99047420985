import { useQueryClient } from '@tanstack/react-query';

import {
  queryKeys,
  sessionsApi,
  type Session,
  type SessionChangeScope,
  type UpdateSessionBody,
} from '@/api-client';
import { invalidaRecuperacions } from '@/features/family-sessions';
import { t } from '@/i18n';
import { crossAlert, useAlertingMutation, useFormState } from '@/ui';

import { formOf, sessionChanges } from './sessionChanges';

function askScope(send: (scope: SessionChangeScope) => void): void {
  crossAlert(t('sessions.detail.scopeTitle'), t('sessions.detail.scopeBody'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('sessions.detail.scopeOnlyThis'), onPress: () => send('only_this') },
    { text: t('sessions.detail.scopeThisAndFuture'), onPress: () => send('this_and_future') },
    { text: t('sessions.detail.scopeAll'), style: 'destructive', onPress: () => send('all') },
  ]);
}

export function useSessionEdit(session: Session, onSaved: () => void) {
  const queryClient = useQueryClient();
  const [form, change] = useFormState(() => formOf(session));

  const update = useAlertingMutation({
    mutationFn: (body: UpdateSessionBody) => sessionsApi.update(session.id, body),
    invalidates: [queryKeys.sessions.detail(session.id), queryKeys.sessions.list()],
    successAlert: { title: t('admin.common.saved'), message: t('sessions.detail.updated') },
    onSuccess() {
      invalidaRecuperacions(queryClient);
      onSaved();
    },
  });

  function save() {
    const changes = sessionChanges(session, form);
    if (Object.keys(changes).length > 0) askScope((scope) => update.mutate({ scope, changes }));
    else
      crossAlert(t('sessions.detail.nothingToSaveTitle'), t('sessions.detail.nothingToSaveBody'));
  }

  return { form, change, save, saving: update.isPending };
}
