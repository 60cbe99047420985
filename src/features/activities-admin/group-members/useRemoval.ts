/*
 * Wraps a delete request in a mutation that first asks for confirmation, and gives a list two
 * functions: one to start a removal and one to tell whether a given row is busy.
 */
import type { QueryKey } from '@tanstack/react-query';

import { t, type TextKey } from '@/i18n';
import { useAlertingMutation } from '@/ui';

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
  const removal = useAlertingMutation({
    ...write,
    // The name is not sent; it travels with the id only for the question.
    mutationFn: ({ id }: { id: number; name: string }) => request(id),
    rowOf: ({ id }) => id,
    asks: ({ name }) => ({
      title: t(title),
      message: t(message, { name }),
      confirmText: t('admin.scheduleEdit.remove'),
      destructive: true,
    }),
  });

  return {
    // Asked row by row, so a list can mark just the one being removed.
    isLeaving: (id: number) => removal.isBusy(id),
    onRemove: (id: number, name: string) => removal.mutate({ id, name }),
  };
}
