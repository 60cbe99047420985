import { create } from 'zustand';

type IntentStore = {
  pendingActivityId: number | null;
  lastTaken: { activityId: number; userId: number } | null;
  setPendingActivity: (activityId: number) => void;
  /** Takes the activity for the account that has signed in: a second call gives null. */
  consumePendingActivity: (userId: number) => number | null;
};

/** The public activity that a visitor wanted to join before signing in. Kept in memory only. */
export const useIntentStore = create<IntentStore>()((set, get) => ({
  pendingActivityId: null,
  lastTaken: null,
  setPendingActivity: (pendingActivityId) => set({ pendingActivityId }),
  consumePendingActivity(userId) {
    const { pendingActivityId: activityId, lastTaken } = get();
    set({
      pendingActivityId: null,
      lastTaken: activityId === null ? null : { activityId, userId },
    });
    if (activityId !== null || lastTaken?.userId === userId) return activityId;
    // What another account took just before went to the wrong one.
    return lastTaken?.activityId ?? null;
  },
}));
