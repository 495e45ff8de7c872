// Checks everything and counts the tests. A part that fails does not keep the others from running.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildForBrowser, installPackages } from './prepare.mjs';
import { end, run } from './processes.mjs';

const results = mkdtempSync(join(tmpdir(), 'results-'));
const failedParts = [];
const total = { passed: 0, failed: 0 };

async function check(title, work) {
  const start = Date.now();
  const isGood = await work();
  if (!isGood) failedParts.push(title);
  console.log(`${isGood ? 'ok' : 'FAILED'}: ${title} (${((Date.now() - start) / 1000).toFixed(1)} s)\n`);
  return isGood;
}

const tool =
  (name, args, env = {}) =>
  async () =>
    (await run(join('node_modules/.bin', name), args, { env })) === 0;

/** Adds what a test runner wrote into its file. One that wrote none has not come to its tests. */
function count(file, read) {
  try {
    const [passed, failed] = read(JSON.parse(readFileSync(file, 'utf8')));
    total.passed += passed;
    total.failed += failed;
  } catch {
    console.error('The test runner has ended without results.');
  }
}

await installPackages();
await check('types on phones', tool('tsc', ['--noEmit']));
await check('types in browsers', tool('tsc', ['--noEmit', '-p', 'tsconfig.web.json']));
await check('types in tests', tool('tsc', ['--noEmit', '-p', 'tsconfig.scripted.json']));
await check('lint', tool('oxlint', []));
await check('format', tool('oxfmt', ['--check']));
await check('unused packages and files', tool('knip', ['--no-progress']));

const unitTests = join(results, 'unit.json');
await check('unit tests', tool('jest', ['--json', `--outputFile=${unitTests}`]));
count(unitTests, (result) => [
  result.numPassedTests,
  // A file that cannot be read has no tests to count, yet it has failed.
  result.numFailedTests + result.numRuntimeErrorTestSuites,
]);

// It needs the packages that may just have been installed.
const { bringBrowser } = await import('./browser.mjs');
if ((await check('browser', bringBrowser)) && (await check('browser version', buildForBrowser))) {
  const scenarios = join(results, 'scenarios.json');
  await check(
    'browser scenarios',
    tool('playwright', ['test', '--reporter=list,json'], { PLAYWRIGHT_JSON_OUTPUT_FILE: scenarios }),
  );
  count(scenarios, ({ stats }) => [stats.expected + stats.flaky, stats.unexpected]);
}

rmSync(results, { recursive: true });
if (failedParts.length > 0) console.log(`Failed: ${failedParts.join(', ')}`);
console.log(`${total.passed} passed, ${total.failed} failed`);
await end(failedParts.length > 0 ? 1 : 0);
