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

/** A row has gone or moved. Even the last one counts: at the end of a page the rest slide down. */
function haveShifted(before: readonly unknown[], after: readonly unknown[]): boolean {
  return after.length > 0 && before.some((id, place) => after[place] !== id);
}

export type Pause = ReturnType<typeof createPause>;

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
