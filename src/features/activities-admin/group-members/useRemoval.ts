import { useMutation, useQueryClient, type QueryKey } from '@tanstack/react-query';

import { t, type TextKey } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';
import { alertError, confirmaAccioDelicada } from '@/ui';

type RemovalOptions = {
  request: (id: number) => Promise<unknown>;
  invalidates: readonly QueryKey[];
  title: TextKey;
  /** Names the person. */
  message: TextKey;
};

/** Takes somebody out of a group, after asking. The rows stay usable, so removals may overlap. */
export function useRemoval({ request, invalidates, title, message }: RemovalOptions) {
  const queryClient = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: (id: number) => request(id),
    onSuccess: () =>
      Promise.all(invalidates.map((queryKey) => queryClient.invalidateQueries({ queryKey }))),
    onError: (error) => alertError(errorMessage(error)),
  });

  return (id: number, name: string) =>
    confirmaAccioDelicada({
      titol: t(title),
      cos: t(message, { name }),
      confirmar: t('admin.scheduleEdit.remove'),
      onConfirmar: () => mutate(id),
    });
}
