import { create } from 'zustand';

type IntentStore = {
  pendingActivityId: number | null;
  setPendingActivity: (activityId: number) => void;
  /** Reading the activity takes it: a second call gives null. */
  consumePendingActivity: () => number | null;
};

/** The public activity that a visitor wanted to join before signing in. Kept in memory only. */
export const useIntentStore = create<IntentStore>()((set, get) => ({
  pendingActivityId: null,
  setPendingActivity: (pendingActivityId) => set({ pendingActivityId }),
  consumePendingActivity() {
    const { pendingActivityId } = get();
    set({ pendingActivityId: null });
    return pendingActivityId;
  },
}));
