import { router } from 'expo-router';

import { rutaAnterior } from '@/shell/routeHistory';
import { useBackTarget } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { useTornarEnrere } from '@/shell/useTornarEnrere';

/** The file's back action. `from` counts only when the user has been nowhere else. */
export function useLeaveFile(): () => void {
  const returnPath = useBackTarget();
  const goBack = useTornarEnrere(routes.players.list);

  return () => {
    if (returnPath && rutaAnterior() === null) router.replace(returnPath);
    else goBack();
  };
}
