/**
 * Writes a report to the console, as an error or a warning by its level.
 */
export type Report = { level: 'warning' | 'error'; extra?: Record<string, unknown> };

export function reportToConsole(message: string, { level, extra }: Report): void {
  console[level === 'error' ? 'error' : 'warn'](message, extra);
}
