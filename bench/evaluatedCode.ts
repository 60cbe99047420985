/*
 * Opens the family home under JavaScript coverage and traces the functions that ran back to their
 * source files. It then counts the files of other features that the home screen does not import,
 * directly or through further feature files. The source maps come from the build on disk, so they
 * must belong to the scripts the lab serves.
 */
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

import type { Coverage } from '@playwright/test';

import { BROWSER_BUILD } from './builds';
import type { Figure } from './figure';
import type { Lab } from './lab';
import { FAMILY_HOME, openScreen } from './screens';

const FEATURES = 'src/features/';
const HOME = `${FEATURES}home/`;

type Script = Awaited<ReturnType<Coverage['stopJSCoverage']>>[number];
/** Metro writes one section for each module. */
type SourceMap = { sections: { offset: { line: number }; map: { sources: string[] } }[] };

/** The source files of which this script ran some function. A module's body is one. */
function filesRunBy({ url, source = '', functions }: Script): string[] {
  if (!url.endsWith('.js')) return [];
  const mapFile = path.join(BROWSER_BUILD, `${decodeURIComponent(new URL(url).pathname)}.map`);
  const { sections }: SourceMap = JSON.parse(readFileSync(mapFile, 'utf8'));
  const lineEnds = [...source.matchAll(/\n/g)].map(({ index }) => index);

  return functions.flatMap(({ ranges: [whole] }) => {
    // The first range spans the whole function, and a count of 0 means it never ran. The range at
    // offset 0 is the script's own wrapper, which belongs to no module.
    if (!whole || whole.count === 0 || whole.startOffset === 0) return [];
    const line = lineEnds.findIndex((end) => end > whole.startOffset);
    const file = sections.findLast(({ offset }) => offset.line <= line)?.map.sources[0];
    return file ? [file.replace(/^\//, '')] : [];
  });
}

/** A feature's file with all that it imports from the features, at any depth. */
function withImports(file: string, found = new Set<string>()): Set<string> {
  // Ends the walk when files import each other in a circle.
  if (found.has(file)) return found;
  found.add(file);
  const imports = /^(?:import|export) (?!type )[^;]*? from '(\.[^']+|@\/features\/[^']+)'/gm;
  for (const [, name = ''] of readFileSync(file, 'utf8').matchAll(imports)) {
    const stem = name.startsWith('@') ? `src${name.slice(1)}` : path.posix.join(file, '..', name);
    const imported = [`${stem}.ts`, `${stem}.tsx`, `${stem}/index.ts`].find(existsSync);
    if (imported) withImports(imported, found);
  }
  return found;
}

export async function evaluatedCode(lab: Lab): Promise<Figure> {
  const scripts = await lab.visit({ as: 'family' }, async (page) => {
    await page.coverage.startJSCoverage();
    await openScreen(page, FAMILY_HOME);
    return page.coverage.stopJSCoverage();
  });
  const evaluated = [...new Set(scripts.flatMap(filesRunBy))];
  const homeScreen = `${HOME}HomeScreen.tsx`;
  // Without this check, maps that yield no usable names would give no strays and so meet the
  // target.
  if (!evaluated.includes(homeScreen)) throw new Error('The source maps do not name the home.');

  const imported = withImports(homeScreen);
  const ofOthers = evaluated.filter((file) => file.startsWith(FEATURES) && !file.startsWith(HOME));
  const strays = ofOthers.filter((file) => !imported.has(file));
  return {
    name: 'Code of other features evaluated by then',
    value: strays.length,
    target: 0,
    unit: 'modules',
    details: [`besides ${ofOthers.length - strays.length} that the home imports`, ...strays],
  };
}
