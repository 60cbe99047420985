/*
 * Reads the demo server's settings from environment variables and throws on a malformed one.
 */
import { DEFAULT_SIGN_IN_CODE } from './accounts';

export function wholeSetting(name: string, fallback: number): number {
  // An unset or empty variable takes the fallback. Text such as 'abc' becomes NaN and is refused,
  // as is 1.5.
  const value = Number(process.env[name] || fallback);
  if (!Number.isInteger(value)) throw new Error(`${name} must be a whole number.`);
  return value;
}

/** What `createDemoServer` takes from the environment. */
export function serverSettings(): { code: string; dayOffset: number } {
  const code = process.env.DEMO_CODE || DEFAULT_SIGN_IN_CODE;
  if (!/^\d{6}$/.test(code)) throw new Error('DEMO_CODE must have six digits.');
  return { code, dayOffset: wholeSetting('DEMO_DAY_OFFSET', 0) };
}
