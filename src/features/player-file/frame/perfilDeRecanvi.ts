import { parseId, type RouteParam } from '@/shell/routeParams';

type OpenedFile = { idUrl: RouteParam; haFallat: boolean; seleccionatId?: number | null };

/** The file to show in place of one that cannot be shown: the selected child's, or none. */
export function perfilDeRecanvi({ idUrl, haFallat, seleccionatId }: OpenedFile): number | null {
  const playerId = parseId(idUrl);
  if (playerId !== null && !haFallat) return null;
  // When the file that failed is the selected child's own, going there would loop.
  return seleccionatId && Number(seleccionatId) !== playerId ? seleccionatId : null;
}
