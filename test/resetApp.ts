import type { StoreApi } from 'zustand';

import { useAuthStore } from '@/store/auth.store';
import { useIntentStore } from '@/store/intent.store';
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { usePlayerStore } from '@/store/player.store';
import { useAppDialogStore } from '@/ui';

function resetStore<State>(store: StoreApi<State>) {
  store.setState(store.getInitialState(), true);
}

/**
 * Modules outlive a test, so whatever they hold is put back as a fresh process would have it.
 * The query cache, the back history and the reading of the secure storage belong to the root
 * layout's mount, and start over by themselves.
 */
export async function resetApp() {
  resetStore(useAuthStore);
  resetStore(usePlayerStore);
  resetStore(useIntentStore);
  resetStore(useConfirmacioParticipacio);
  resetStore(useAppDialogStore);
}
