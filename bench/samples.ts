/** Single times differ by a tenth or more, and some targets leave less of a margin. */
const PAIRS = 15;

export function median(samples: number[]): number {
  const sorted = samples.toSorted((a, b) => a - b);
  const middle = (sorted.length - 1) / 2;
  return ((sorted[Math.floor(middle)] ?? NaN) + (sorted[Math.ceil(middle)] ?? NaN)) / 2;
}

/**
 * The median of the faster half. What else the machine does only adds to a time: on some days to every
 * third one, and by as much again.
 */
export function undisturbed(samples: number[]): number {
  const fastestFirst = samples.toSorted((a, b) => a - b);
  return median(fastestFirst.slice(0, Math.ceil(samples.length / 2)));
}

/** Samples two things by turns, so that whatever else the machine is doing weighs on both alike. */
export async function byTurns<Sample>(subject: () => Promise<Sample>, base: () => Promise<Sample>) {
  const subjects: Sample[] = [];
  const bases: Sample[] = [];
  for (let pair = 0; pair < PAIRS; pair++) {
    subjects.push(await subject());
    bases.push(await base());
  }
  return [subjects, bases] as const;
}

export function against(subjectMs: number, baseMs: number): string {
  return `${subjectMs.toFixed(0)} ms against ${baseMs.toFixed(0)} ms`;
}
