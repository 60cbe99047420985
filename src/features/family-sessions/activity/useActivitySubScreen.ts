import { useTornarEnrere } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { useHideParentTabHeader } from '@/shell/useHideParentTabHeader';

/** For a screen stacked on a child's activity: it draws its own header, and goes back there. */
export function useActivitySubScreen() {
  useHideParentTabHeader();
  const playerId = useIdParam();
  const fallback = playerId === null ? routes.home : routes.players.activity(playerId);
  return { playerId, goBack: useTornarEnrere(fallback) };
}
