// Bundles the app for Android and iOS, and tries out that both native projects can be generated.
import { copyFileSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { EXPO, installPackages } from './prepare.mjs';
import { end, run } from './processes.mjs';

const BUNDLES = 'dist-phones';
const expo = async (args, cwd = '.') =>
  (await run('node', [resolve('node_modules/expo/bin/cli'), ...args], { env: EXPO, cwd })) === 0;

async function generateProjects() {
  // Expo writes into the project and changes package.json, so it gets a copy.
  const copy = mkdtempSync(join(tmpdir(), 'native-'));
  for (const name of ['package.json', 'app.config.js']) copyFileSync(name, join(copy, name));
  for (const name of ['app', 'modules', 'node_modules']) symlinkSync(resolve(name), join(copy, name));
  const isDone = await expo(['prebuild', '--no-install'], copy);
  rmSync(copy, { recursive: true });
  return isDone;
}

await installPackages();
const isBundled = await expo(['export', '--platform', 'android', '--platform', 'ios', '--output-dir', BUNDLES]);
if (isBundled && (await generateProjects())) {
  console.log(`Both native projects can be generated. The bundles are in ${BUNDLES}.`);
  await end();
} else await end(1);
