import { useEffect, useLayoutEffect, useRef, useState } from 'react';

const SHIFT_PAUSE_MS = 700;

/** A moment in which taps are ignored. One begins by itself when `rowIds` move under the finger. */
export function usePause(rowIds: readonly unknown[] | undefined) {
  const [pause] = useState(createPause);
  const drawnIds = useRef(rowIds);

  useLayoutEffect(() => {
    if (haveShifted(drawnIds.current ?? [], rowIds ?? [])) pause.begin(SHIFT_PAUSE_MS);
    drawnIds.current = rowIds;
  });
  useEffect(() => pause.end, [pause]);

  return pause;
}

/** Some place now holds another row than it did. */
function haveShifted(before: readonly unknown[], after: readonly unknown[]): boolean {
  return before.some((id, place) => place < after.length && after[place] !== id);
}

function createPause() {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function end() {
    clearTimeout(timer);
    timer = undefined;
  }

  return {
    isOn: () => timer !== undefined,
    begin(ms: number) {
      end();
      timer = setTimeout(end, ms);
    },
    end,
  };
}
