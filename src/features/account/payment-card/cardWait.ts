/** One return brings a link and a foreground event, in either order and a moment apart. */
const SAME_RETURN_MS = 2000;

/** The provider tells the back end about a new card, never the app, so the app watches the record. */
export type CardWait = {
  /** Only `confirming` knows that a card is on its way; `watching` claims nothing. */
  phase: 'watching' | 'confirming' | 'timedOut' | 'abandoned';
  /** When the last wait began. Each has a time limit of its own. */
  since: number;
  /** The card that the hosted page is to replace: null for none, missing while unknown. */
  heldCard?: string | null;
};

export type CardWaitEvent =
  | { type: 'completed' | 'foregrounded' | 'rechecked'; at: number }
  | { type: 'pageOpened'; at: number; card: CardWait['heldCard'] }
  | { type: 'seenOnReturn'; card: string | null }
  | { type: 'abandoned' }
  | { type: 'timedOut'; since: number };

export function cardWaitReducer(wait: CardWait, event: CardWaitEvent): CardWait {
  switch (event.type) {
    case 'pageOpened':
      return { phase: 'watching', since: event.at, heldCard: event.card };
    case 'completed':
      return { ...wait, phase: 'confirming', since: event.at };
    case 'rechecked':
      return { ...wait, phase: 'watching', since: event.at };
    case 'foregrounded': {
      const isSameReturn = wait.phase === 'confirming' && event.at - wait.since < SAME_RETURN_MS;
      if (isSameReturn || wait.phase === 'abandoned') return wait;
      return { ...wait, phase: 'watching', since: event.at };
    }
    case 'seenOnReturn':
      // The system may close the app behind the browser: the first card seen may be the old one.
      return wait.heldCard === undefined ? { ...wait, heldCard: event.card } : wait;
    case 'abandoned':
      return { phase: 'abandoned', since: wait.since };
    case 'timedOut':
      // Timers stand still in the background: the limit of an earlier wait may go off on the return.
      if (!isWaiting(wait) || event.since !== wait.since) return wait;
      // A family may stay on the hosted page for longer than a wait lasts.
      if (wait.phase === 'watching') return { ...wait, phase: 'timedOut' };
      return { phase: 'timedOut', since: wait.since };
  }
}

export function isWaiting({ phase }: CardWait): boolean {
  return phase === 'watching' || phase === 'confirming';
}

/** The wait lasts, and the record shows no card or still the one that is being replaced. */
export function shouldPoll(wait: CardWait, card: string | null): boolean {
  return isWaiting(wait) && (card === null || card === wait.heldCard);
}
