import { useEffect, useState } from 'react';

/** Eases from 0 to 1, and starts again whenever a dependency changes. */
export function useEntranceProgress(
  durationMs: number,
  dependencies: readonly (string | number)[],
): number {
  const run = dependencies.join();
  const [frame, setFrame] = useState({ run, progress: 0 });
  const progress = frame.run === run ? frame.progress : 0;
  const isOver = progress === 1;

  useEffect(() => {
    // The screen may come back into view long after the entrance.
    if (isOver) return;
    const start = performance.now();
    let request = requestAnimationFrame(function step() {
      const elapsed = Math.min(1, (performance.now() - start) / durationMs);
      setFrame({ run, progress: 1 - (1 - elapsed) ** 3 });
      if (elapsed < 1) request = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(request);
  }, [run, durationMs, isOver]);

  return progress;
}
