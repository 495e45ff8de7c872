// Brings packages and browser version up to date, each only when it is missing or its sources changed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { text } from 'node:stream/consumers';
import { ended, giveUp, start } from './processes.mjs';

const PACKAGES = ['package.json', 'package-lock.json', 'patches'];
const SETTINGS = ['app.config.js', 'babel.config.js', 'metro.config.js', 'scripts/prepare.mjs'];
const SOURCES = [...PACKAGES, ...SETTINGS, 'app', 'public', 'index.ts'];
const NO_CONNECTION = /ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ENETUNREACH|ETIMEDOUT|ERR_SOCKET_TIMEOUT/;

/** Expo asks no questions, watches no files and calls nobody. */
export const EXPO = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
/** In browsers a module runs when it is first used also where its default export is imported: the app starts sooner. */
export const EXPO_FOR_BROWSERS = { ...EXPO, EXPO_UNSTABLE_LIVE_BINDINGS: 'false' };

function* filesIn(path) {
  if (!existsSync(path) || path.includes('.test.')) return;
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* filesIn(`${path}/${name}`);
}

/** Files and the build's settings. */
function fingerprint(paths) {
  const hash = createHash('sha1');
  for (const path of paths) for (const file of filesIn(path)) hash.update(file).update(readFileSync(file));
  for (const name of Object.keys(process.env).sort())
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${process.env[name]}`);
  return hash.digest('hex');
}

/** Does the work unless the stamp file says that it was done for the same files. */
async function whenChanged(paths, stamp, work) {
  const now = fingerprint(paths);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return true;
  const isDone = await work();
  if (isDone) writeFileSync(stamp, now);
  return isDone;
}

async function install() {
  console.log('Installing packages …');
  const command = existsSync('node_modules') ? 'install' : 'ci';
  // A patch fits only a package as it was published: npm brings these anew.
  for (const patch of readdirSync('patches'))
    rmSync(`node_modules/${patch.slice(0, patch.lastIndexOf('+')).replace('+', '/')}`, {
      recursive: true,
      force: true,
    });
  // npm would try for more than a minute before it says that nobody answers.
  const options = ['--no-audit', '--no-fund', '--loglevel=error', '--fetch-retry-maxtimeout=10000'];
  const npm = start('npm', [command, ...options], { stdio: ['ignore', 'ignore', 'pipe'] });
  const [code, errors] = await Promise.all([ended(npm), text(npm.stderr)]);
  if (code === 0) return true;
  if (NO_CONNECTION.test(errors))
    await giveUp('The packages cannot be installed: the npm registry does not answer. Check the internet connection.');
  return giveUp(`${errors}\nThe packages cannot be installed; npm says why above.`);
}

export async function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    await giveUp(`Node 20.19 or newer is needed; this is ${process.versions.node}.`);
  await whenChanged(PACKAGES, 'node_modules/.fingerprint', install);
}

/** Characters. */
const PART = 250_000;

/**
 * Chromium compiles scripts on threads of their own, one for each, and in one go if their first line says so. Between
 * two modules a script can be cut: each line only registers one, until the last ones run the app.
 *
 * Expo would also load at the start what any two of the later screens share. It comes with the first of them, see
 * `app/platform/code`.
 */
function cutStartScripts() {
  const page = readFileSync('dist-web/index.html', 'utf8');
  const isRun = (code) => code.startsWith('__r(');
  const cut = (_tag, name) => {
    const parts = [''];
    for (const module of readFileSync(`dist-web/${name}.js`, 'utf8').split(/^(?=__[dr]\()/m)) {
      // Chromium reads the script that runs the app again for the first error of the start, so it is kept short.
      if (parts.at(-1).length + module.length > PART || isRun(module) !== isRun(parts.at(-1))) parts.push('');
      parts.push(parts.pop() + module);
    }
    rmSync(`dist-web/${name}.js`);
    parts.forEach((part, i) => writeFileSync(`dist-web/${name}-${i}.js`, `//# allFunctionsCalledOnLoad\n${part}`));
    const toTag = name.includes('/__common')
      ? (file) => `<link rel="prefetch" as="script" href="${file}">`
      : (file) => `<script src="${file}" defer></script>`;
    return parts.map((_part, i) => toTag(`/${name}-${i}.js`)).join('');
  };
  // The app asks for its fonts when it runs; the browser fetches them before.
  const fonts = [...filesIn('dist-web/assets')].filter((file) => file.endsWith('.ttf'));
  const links = fonts.map(
    (file) => `<link rel="preload" as="font" crossorigin href="${file.replace('dist-web', '')}">`,
  );
  writeFileSync(
    'dist-web/index.html',
    page
      .replaceAll(/<script src="\/([^"]+)\.js" defer><\/script>/g, cut)
      .replace('</head>', `${links.join('')}</head>`),
  );
}

async function build() {
  console.log('Building the browser version …');
  const args = ['node_modules/expo/bin/cli', 'export', '--platform', 'web', '--output-dir', 'dist-web'];
  const expo = start('node', args, { stdio: ['ignore', 'pipe', 'pipe'], env: EXPO_FOR_BROWSERS });
  const [code, ...output] = await Promise.all([ended(expo), text(expo.stdout), text(expo.stderr)]);
  if (code !== 0) {
    console.error(`${output.join('\n')}\nThe browser version cannot be built; Expo says why above.`);
    return false;
  }
  cutStartScripts();
  return true;
}

/** False when it cannot be built; why has been printed then. */
export const buildForBrowser = () => whenChanged(SOURCES, 'dist-web/.fingerprint', build);
