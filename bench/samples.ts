const ROUNDS = 7;

export function median(samples: number[]): number {
  const sorted = samples.toSorted((a, b) => a - b);
  const middle = (sorted.length - 1) / 2;
  return ((sorted[Math.floor(middle)] ?? NaN) + (sorted[Math.ceil(middle)] ?? NaN)) / 2;
}

/** The median of each timing. They take turns, so that whatever else the machine is doing weighs on all alike. */
export async function medians<Name extends string>(timings: Record<Name, () => Promise<number>>) {
  const all = Object.entries<() => Promise<number>>(timings).map(([name, time]) => ({
    name,
    time,
    samples: [] as number[],
  }));
  for (let round = 0; round < ROUNDS; round++) {
    for (const { time, samples } of all) samples.push(await time());
  }
  const entries = all.map(({ name, samples }) => [name, median(samples)]);
  return Object.fromEntries(entries) as Record<Name, number>;
}

export function against(subjectMs: number, baseMs: number): string {
  return `${subjectMs.toFixed(0)} ms against ${baseMs.toFixed(0)} ms`;
}
