/**
 * Sends one request for each item, each after the one before has succeeded. The first failure
 * stops the rest and is thrown as it came. What the server accepted stays accepted, so
 * `onAccepted` hears of those items, if there are any, whether or not the rest went through.
 */
export async function sendInOrder<Item>(
  items: readonly Item[],
  send: (item: Item) => Promise<unknown>,
  onAccepted?: (accepted: Item[]) => void,
): Promise<void> {
  const accepted: Item[] = [];
  try {
    for (const item of items) {
      await send(item);
      accepted.push(item);
    }
  } finally {
    if (accepted.length > 0) onAccepted?.(accepted);
  }
}
