const PAIRS = 7;

export function median(samples: number[]): number {
  const sorted = samples.toSorted((a, b) => a - b);
  const middle = (sorted.length - 1) / 2;
  return ((sorted[Math.floor(middle)] ?? NaN) + (sorted[Math.ceil(middle)] ?? NaN)) / 2;
}

/** Times two things by turns, so that whatever else the machine is doing weighs on both alike. */
export async function compare(subject: () => Promise<number>, base: () => Promise<number>) {
  const subjectTimes: number[] = [];
  const baseTimes: number[] = [];
  for (let pair = 0; pair < PAIRS; pair++) {
    subjectTimes.push(await subject());
    baseTimes.push(await base());
  }
  const [subjectMs, baseMs] = [median(subjectTimes), median(baseTimes)];
  return {
    ratio: subjectMs / baseMs,
    text: `${subjectMs.toFixed(0)} ms against ${baseMs.toFixed(0)} ms`,
  };
}
