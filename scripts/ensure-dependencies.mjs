// Runs before anything is installed, on whatever Node the machine has: built-in modules only.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const STAMP = 'node_modules/.installed-lockfile';

const lockfile = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');

if (!existsSync(STAMP) || readFileSync(STAMP, 'utf8') !== lockfile) {
  console.log('Installing dependencies…');
  // The `node` package's install script supplies the Node version that Expo needs, and the
  // engine warnings about the machine's own Node would only mislead.
  const install = spawnSync('npm ci --ignore-scripts=false --include=dev --loglevel=error', {
    stdio: 'inherit',
    shell: true,
  });
  if (install.status !== 0) process.exit(install.status ?? 1);
  writeFileSync(STAMP, lockfile);
}
