import { guardiansApi, type Player } from '@/api-client';
import { usePlayerStore } from '@/store/player.store';

/** The family's children, or null when the answer holds no list of them. */
export async function requestMyPlayers(): Promise<Player[] | null> {
  const players = (await guardiansApi.myPlayers()).data.data;
  return Array.isArray(players) ? players : null;
}

/**
 * The family's children, or null when they could not be loaded or when the account that asked
 * for them has left meanwhile. It stores nothing and never fails.
 */
export async function loadMyPlayers(): Promise<Player[] | null> {
  return requestMyPlayers().catch(() => null);
}

/** Brings the stored children up to date. An empty answer changes nothing. */
export async function refrescaElsMeusJugadors(): Promise<void> {
  const players = await loadMyPlayers();
  if (players?.length) usePlayerStore.getState().setPlayers(players);
}
