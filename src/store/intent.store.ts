import { create } from 'zustand';

type IntentStore = {
  pendingActivityId: number | null;
  /** The activity that a sign-in took last, and whose sign-in that was. */
  lastTaken: { activityId: number; userId: number } | null;
  setPendingActivity: (activityId: number) => void;
  /** Reading the activity takes it: a second call gives null. */
  consumePendingActivity: () => number | null;
};

/** The public activity that a visitor wanted to join before signing in. Kept in memory only. */
export const useIntentStore = create<IntentStore>()((set, get) => ({
  pendingActivityId: null,
  lastTaken: null,
  setPendingActivity: (pendingActivityId) => set({ pendingActivityId }),
  consumePendingActivity: () => {
    const { pendingActivityId } = get();
    if (pendingActivityId !== null) set({ pendingActivityId: null });
    return pendingActivityId;
  },
}));

/** For the account that has signed in. What another took just before went to the wrong one. */
export function takeChosenActivity(userId: number): number | null {
  const { consumePendingActivity, lastTaken } = useIntentStore.getState();
  const activityId = consumePendingActivity();
  useIntentStore.setState({ lastTaken: activityId === null ? null : { activityId, userId } });
  return activityId ?? (lastTaken && lastTaken.userId !== userId ? lastTaken.activityId : null);
}
