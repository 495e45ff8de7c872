// Runs a TypeScript file once packages and browser version are there: node scripts/run.mjs FILE
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { buildForBrowser, installPackages } from './prepare.mjs';
import { end } from './processes.mjs';

await installPackages();
if (!(await buildForBrowser())) await end(1);
// Only now is the package surely installed.
const { tsImport } = await import('tsx/esm/api');
await tsImport(pathToFileURL(resolve(process.argv[2])).href, import.meta.url);
