import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { text } from 'node:stream/consumers';
import { ended, giveUp, run, start } from './processes.mjs';

const PACKAGES = ['package.json', 'package-lock.json'];
const SOURCES = [...PACKAGES, 'app', 'index.ts', 'app.config.ts', 'babel.config.js', 'scripts/prepare.mjs'];
export const EXPO = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

function* filesIn(path) {
  if (!existsSync(path) || path.includes('.test.')) return;
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* filesIn(`${path}/${name}`);
}

function fingerprint(paths) {
  const hash = createHash('sha1');
  for (const path of paths) for (const file of filesIn(path)) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Does the work unless it was done for the same files before; the stamp file remembers that. */
async function whenChanged(paths, stamp, work) {
  const now = fingerprint(paths);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;
  await work();
  writeFileSync(stamp, now);
}

async function install() {
  console.log('Installing packages …');
  // Without the lock file's exact set there is nothing to keep; else only what changed is fetched.
  const command = existsSync('node_modules') ? 'install' : 'ci';
  const npm = start('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  const [code, errors] = await Promise.all([ended(npm), text(npm.stderr)]);
  if (code === 0) return;
  if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ENETUNREACH|ETIMEDOUT|ERR_SOCKET_TIMEOUT/.test(errors))
    await giveUp(
      'The packages could not be installed: the npm registry does not answer. Check the internet connection.',
    );
  await giveUp(`${errors}\nThe packages could not be installed; npm says why above.`);
}

/** Installs the packages when they are missing or out of date. */
export async function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    await giveUp(`This needs Node 20.19 or newer; here runs ${process.versions.node}.`);
  await whenChanged(PACKAGES, 'node_modules/.fingerprint', install);
}
