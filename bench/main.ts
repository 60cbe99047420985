// `npm run bench -- heap lists` takes only the named figures; `--no-build` reuses the last builds.
import { parseArgs } from 'node:util';

import { run } from '../scripts/run';
import { buildBoth } from './builds';
import { coldStart } from './coldStart';
import { evaluatedCode } from './evaluatedCode';
import { printFigure, type Figure } from './figure';
import { heapGrowth } from './heap';
import { inputToPaint } from './inputToPaint';
import { openLab, type Lab } from './lab';
import { longLists } from './longLists';
import { repeatedRequests } from './repeatedRequests';
import { androidBytecode, firstLoad } from './sizes';

/**
 * The keys are the names that the command line takes. Their order is also the order of a run that
 * names none.
 */
const FIGURES: Record<string, (lab: Lab) => Promise<Figure>> = {
  bytecode: androidBytecode,
  load: firstLoad,
  start: coldStart,
  code: evaluatedCode,
  input: inputToPaint,
  lists: longLists,
  requests: repeatedRequests,
  heap: heapGrowth,
};

run(async () => {
  const { values, positionals } = parseArgs({
    options: { 'no-build': { type: 'boolean' } },
    allowPositionals: true,
  });
  // Names are looked up before anything is built, so a misspelt one fails at once and not after
  // two exports.
  const measures = (positionals.length > 0 ? positionals : Object.keys(FIGURES)).map((name) => {
    const measure = FIGURES[name];
    if (!measure) throw new Error(`Name any of: ${Object.keys(FIGURES).join(', ')}.`);
    return { name, measure };
  });

  if (!values['no-build']) await buildBoth();
  const lab = await openLab();
  try {
    // The figures share one browser and one lab, so they are taken in turn and do not disturb each
    // other's times.
    for (const { name, measure } of measures) {
      // One figure that cannot be taken does not cost the others.
      await measure(lab).then(printFigure, (error: unknown) => {
        console.error(`\nFAILED  ${name}`, error);
        // Setting the code, and not exiting, lets the remaining figures run and the lab close. A
        // missed target is only printed and does not set it.
        process.exitCode = 1;
      });
    }
  } finally {
    await lab.close();
  }
});
