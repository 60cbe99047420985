import { useQuery } from '@tanstack/react-query';

import { playerQuery } from '@/queries/players';
import { parseId } from '@/shell/routeParams';
import { usePlayerIdDeLaFitxa } from '@/ui';

/** Whose file is open. When the route names nobody, `enabled` keeps a tab's queries from running. */
export function useFilePlayerId() {
  const id = parseId(usePlayerIdDeLaFitxa());
  return { playerId: id ?? 0, enabled: id !== null };
}

/** The child's record, as the tabs share it. */
export function useFilePlayer() {
  const { playerId, enabled } = useFilePlayerId();
  return useQuery({ ...playerQuery(playerId), enabled });
}
