import { DEFAULT_SIGN_IN_CODE } from './accounts';
import { API_PREFIX } from './core/app';
import { listen } from './listen';
import { createDemoServer } from './server';

function wholeSetting(name: string, fallback: number): number {
  const value = Number(process.env[name] || fallback);
  if (!Number.isInteger(value)) throw new Error(`${name} must be a whole number.`);
  return value;
}

async function main() {
  const host = process.env.DEMO_HOST || '127.0.0.1';
  const code = process.env.DEMO_CODE || DEFAULT_SIGN_IN_CODE;
  if (!/^\d{6}$/.test(code)) throw new Error('DEMO_CODE must have six digits.');

  const server = createDemoServer({ code, dayOffset: wholeSetting('DEMO_DAY_OFFSET', 0) });
  const { port } = await listen(server, { host, port: wholeSetting('DEMO_PORT', 4010) });
  console.log(`Demo back end: http://${host}:${port}${API_PREFIX} (sign-in code ${code})`);
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(
    error.code === 'EADDRINUSE'
      ? "The demo back end's port is in use. Free it, or set DEMO_PORT to another."
      : error.message,
  );
  process.exitCode = 1;
});
