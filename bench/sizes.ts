/*
 * Works out two size figures from builds on disk: the bytes of the Android bytecode, and the
 * gzipped weight of the scripts that a browser asks for on a first load. For the second, a page
 * visit only tells which scripts count; their sizes come from the build's own files, each
 * compressed here by itself.
 */
import { globSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import type { Page } from '@playwright/test';

import { ANDROID_BUILD, BROWSER_BUILD } from './builds';
import type { Figure } from './figure';
import type { Lab } from './lab';
import { FAMILY_HOME, LANDING, openScreen, type Screen } from './screens';

export async function androidBytecode(): Promise<Figure> {
  const [bundle] = globSync(`${ANDROID_BUILD}/**/*.hbc`);
  if (!bundle) throw new Error(`No bytecode in ${ANDROID_BUILD}.`);
  return { name: 'Android bytecode', value: statSync(bundle).size / 1e6, target: 8.5, unit: 'MB' };
}

/** Without the comments that point to the source map, which a published build does not have. */
function gzippedSize(file: string) {
  return gzipSync(readFileSync(file, 'utf8').replaceAll(/\n\/\/# .*/g, '')).length;
}

/** Every script that a first screen fetches, its lazy ones included. */
async function scriptsOf(page: Page, screen: Screen) {
  const files = new Set<string>();
  // Listening starts before the navigation, or the first scripts would be missed. The set counts a
  // script once however often it is requested.
  page.on('request', (request) => {
    if (request.resourceType() !== 'script') return;
    files.add(path.join(BROWSER_BUILD, decodeURIComponent(new URL(request.url()).pathname)));
  });
  await openScreen(page, screen);
  // The screen's paint comes before some lazy scripts are requested, so the sum waits for the
  // network to go quiet.
  await page.waitForLoadState('networkidle');
  const kB = [...files].reduce((sum, file) => sum + gzippedSize(file), 0) / 1e3;
  return { kB, text: `${kB.toFixed(0)} kB in ${files.size} scripts` };
}

export async function firstLoad(lab: Lab): Promise<Figure> {
  const landing = await lab.visit({}, (page) => scriptsOf(page, LANDING));
  const home = await lab.visit({ as: 'family' }, (page) => scriptsOf(page, FAMILY_HOME));
  // The heavier screen is the figure, so meeting the target means that both do.
  return {
    name: 'Browser first load, gzip',
    value: Math.max(landing.kB, home.kB),
    target: 560,
    unit: 'kB',
    details: [`the landing: ${landing.text}`, `the family home: ${home.text}`],
  };
}
