import { useInsertionEffect, useLayoutEffect, useState } from 'react';

type Opening = { key: unknown; isOver: boolean; isInView: boolean };

/** One showing of a form. It is over when `key` changes, even back to an earlier value, or on unmount. */
export function useOpening(key: unknown): Opening {
  const [opening, setOpening] = useState<Opening>({ key, isOver: false, isInView: true });
  // The only kind of effect that a screen keeps while it is out of sight.
  useInsertionEffect(() => begin(opening), [opening]);
  useLayoutEffect(() => show(opening), [opening]);
  if (Object.is(opening.key, key)) return opening;

  const next = { key, isOver: false, isInView: true };
  setOpening(next);
  return next;
}

function begin(opening: Opening) {
  opening.isOver = false;
  return () => void (opening.isOver = true);
}

function show(opening: Opening) {
  opening.isInView = true;
  return () => void (opening.isInView = false);
}
