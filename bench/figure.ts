export type Figure = {
  name: string;
  value: number;
  /** The most that `value` may be. */
  target: number;
  unit: 'MB' | 'kB' | 'ms' | 'times' | 'modules' | 'requests';
  /** What the value was worked out from. */
  details?: string[];
};

export function printFigure({ name, value, target, unit, details = [] }: Figure) {
  const verdict = value <= target ? 'met' : 'MISSED';
  const shown = `${value.toFixed(unit === 'MB' || unit === 'times' ? 2 : 0)} ${unit}`;
  const wanted = target === 0 ? 'none' : `at most ${target} ${unit}`;
  console.log(`\n${verdict.padEnd(8)}${name.padEnd(56)}${shown.padEnd(14)}target: ${wanted}`);
  for (const line of details) console.log(`${' '.repeat(10)}${line}`);
}
