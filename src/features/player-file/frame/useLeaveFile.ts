import { rutaAnterior, useHandOver, useTornarEnrere } from '@/shell/back';
import { useBackTarget } from '@/shell/routeParams';
import { routes } from '@/shell/routes';

/** The file's back action. `from` counts only when the user has been nowhere else. */
export function useLeaveFile(): () => void {
  const returnPath = useBackTarget();
  const handOver = useHandOver();
  const goBack = useTornarEnrere(routes.players.list);

  return () => {
    if (returnPath && rutaAnterior() === null) handOver(returnPath);
    else goBack();
  };
}
