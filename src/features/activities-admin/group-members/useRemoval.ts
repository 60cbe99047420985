import type { QueryKey } from '@tanstack/react-query';

import { t, type TextKey } from '@/i18n';
import { confirmaAccioDelicada, useAlertingMutation } from '@/ui';

type RemovalOptions = {
  request: (id: number) => Promise<unknown>;
  subject: string;
  invalidates: readonly QueryKey[];
  title: TextKey;
  /** Names the person. */
  message: TextKey;
};

/** Takes somebody out of a group, after asking. The other rows stay usable meanwhile. */
export function useRemoval({ request, title, message, ...write }: RemovalOptions) {
  const removal = useAlertingMutation({ ...write, mutationFn: request, rowOf: (id) => id });

  return {
    isLeaving: (id: number) => removal.isBusy(id),
    onRemove: (id: number, name: string) =>
      confirmaAccioDelicada({
        titol: t(title),
        cos: t(message, { name }),
        confirmar: t('admin.scheduleEdit.remove'),
        onConfirmar: () => removal.mutate(id),
      }),
  };
}
