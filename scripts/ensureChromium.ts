/*
 * Makes sure that a Chromium can be found, looking again before each installer so that the next
 * one runs only if still needed.
 */
import { spawnSync } from 'node:child_process';

import { findChromium } from './chromium';
import { run } from './run';

/**
 * With -n, sudo fails instead of waiting for a password.
 */
const sudo = process.getuid?.() === 0 ? '' : 'sudo -n ';

const INSTALLERS = [
  `${sudo}apt-get update -qq && ${sudo}apt-get install -y -qq --no-install-recommends chromium`,
  'playwright install chromium',
];

run(async () => {
  for (const installer of INSTALLERS) {
    if (findChromium()) return;
    console.log(`No Chromium found. Trying: ${installer}`);
    // The exit status is not read: the next search decides whether it worked.
    spawnSync(installer, { stdio: 'inherit', shell: true });
  }
  if (!findChromium()) {
    throw new Error('The journeys need Chromium. Install it, or set CHROMIUM_PATH to its binary.');
  }
});
