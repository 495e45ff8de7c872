// Finds the browser that tests and measurements drive, or brings one.
import { spawnSync } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { run } from './processes.mjs';

const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const MAC_APPS = ['Google Chrome', 'Chromium', 'Microsoft Edge'];

const listPlaces = () => [
  ...COMMANDS.flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name))),
  ...MAC_APPS.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
  chromium.executablePath(),
];

/** Some systems have a command that only tells how to install the browser, or lack what a downloaded one needs. */
const isRunning = (file) => spawnSync(file, ['--version'], { stdio: 'ignore' }).status === 0;

/** The path of Chromium, Chrome or Edge, or undefined. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const file = listPlaces().find(isRunning);
  // What this program starts needs not search again.
  if (file) process.env.CHROMIUM = file;
  return file;
}

async function download() {
  console.log('There is no browser yet. Fetching Chromium …');
  await run('node', ['node_modules/@playwright/test/cli.js', 'install', '--no-shell', 'chromium']);
}

async function installPackage() {
  if (process.getuid?.() !== 0) return;
  console.log("Installing the system's own package …");
  const options = { env: { DEBIAN_FRONTEND: 'noninteractive' } };
  await run('apt-get', ['update', '-qq'], options);
  await run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], options);
}

/** False when there is none to be had; what to do has been said then. */
export async function bringBrowser() {
  for (const bring of [download, installPackage]) {
    if (findBrowser()) return true;
    await bring();
  }
  if (findBrowser()) return true;
  console.error(
    'Chromium cannot be fetched. Install it, Chrome or Edge (on Debian: apt-get install chromium), or give its path in CHROMIUM.',
  );
  return false;
}
