// Measures the app and prints each figure beside its bound. Nothing fails here: machines differ.
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { chromium, type Browser, type BrowserContextOptions, type ConsoleMessage, type Page } from '@playwright/test';
import { bringBrowser } from '../scripts/browser.mjs';
import { EXPO_FOR_BROWSERS } from '../scripts/prepare.mjs';
import { now, setClock } from '../e2e/clock';
import { enter } from '../e2e/people';
import { createService, type Service } from '../service/server';
import type { StoreBench } from './storePage';

const RUNS = 7;

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

const report = (title: string, figure: string, bound: string) =>
  console.log(`${title.padEnd(52)}${figure.padStart(14)}   ${bound}`);

/** The same page as the app's, with another start script. */
function buildPage(name: string, entry: string) {
  const folder = `dist-bench/${name}`;
  mkdirSync(folder, { recursive: true });
  const options = [
    '--platform',
    'web',
    '--dev',
    'false',
    '--entry-file',
    entry,
    '--bundle-output',
    `${folder}/index.js`,
  ];
  const env = { ...process.env, ...EXPO_FOR_BROWSERS };
  execFileSync('node', ['node_modules/expo/bin/cli', 'export:embed', ...options], { stdio: 'ignore', env });
  writeFileSync(`${folder}/index.js`, `//# allFunctionsCalledOnLoad\n${readFileSync(`${folder}/index.js`, 'utf8')}`);
  // It has none of the app's scripts and fonts.
  const page = readFileSync('dist-web/index.html', 'utf8').replaceAll(
    /<script src=.*?<\/script>|<link rel="pre.*?>/g,
    '',
  );
  writeFileSync(`${folder}/index.html`, page.replace('</body>', '<script src="/index.js" defer></script></body>'));
  return createService({ app: folder });
}

/** A phone's window. */
async function openPage(browser: Browser, options: BrowserContextOptions) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, ...options });
  // Every function that is sent to the page calls it, as tsx compiles them.
  await page.context().addInitScript('globalThis.__name = (value) => value');
  await setClock(page.context());
  return page;
}

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** In the page: says on the console when the text has been drawn. */
function announce(awaited: string) {
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent?.includes(awaited)) return;
    observer.disconnect();
    requestAnimationFrame(() => setTimeout(() => console.info(`drawn ${performance.now()}`)));
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

/** The page's time when the text was drawn. To be told costs the page nothing; to be asked again and again slows it. */
async function waitUntilDrawn(page: Page, start: () => Promise<unknown>) {
  const isSaid = { predicate: (message: ConsoleMessage) => message.text().startsWith('drawn ') };
  const [message] = await Promise.all([page.waitForEvent('console', isSaid), start()]);
  return Number(message.text().slice('drawn '.length));
}

/** Milliseconds from opening the address until the text has been drawn, with the processor slowed four times. */
async function coldStart(browser: Browser, text: string, options: BrowserContextOptions) {
  const page = await openPage(browser, options);
  await slowDown(page);
  await page.addInitScript(announce, text);
  const time = await waitUntilDrawn(page, () => page.goto('/'));
  await page.close();
  return time;
}

interface Database {
  stores: { records: { key: string; value: string }[] }[];
}
/** In characters of the browser's storage. */
const STORED = 2_000_000;

/** A client who has used the app for long: signed in, and with the workouts of many plans kept on the phone. */
async function signInForLong(browser: Browser, baseURL: string) {
  const page = await openPage(browser, { baseURL });
  await enter(page, 'client');
  await page.waitForLoadState('networkidle');
  // What the sign-in loaded is written within two seconds.
  await page.waitForTimeout(2000);
  const state = await page.context().storageState({ indexedDB: true });
  await page.close();
  // Playwright's types do not tell of the databases.
  const origins = state.origins as ((typeof state.origins)[number] & { indexedDB: Database[] })[];
  const records = origins.flatMap(({ indexedDB }) => indexedDB.flatMap(({ stores }) => stores[0]?.records ?? []));
  const items = [...origins.flatMap(({ localStorage }) => localStorage), ...records];
  const workouts = records.find(({ key }) => key === 'persist:planWorkouts');
  const { _persist, ...plans } = JSON.parse(workouts?.value ?? '{}') as Record<string, object[]>;
  const plan = Object.values(plans).find(({ length }) => length > 0);
  if (!workouts || !plan) throw new Error('The app has stored no workouts');
  const missing = STORED - items.reduce((length, { value }) => length + value.length, 0);
  const count = Math.ceil(missing / JSON.stringify({ 100000: plan }).length);
  const others = Object.fromEntries(Array.from({ length: count }, (_, i) => [100_000 + i, plan]));
  workouts.value = JSON.stringify({ ...plans, ...others, _persist });
  return state;
}

/** What every start loads and compiles, to the byte: a new feature adds next to nothing. */
function measureScripts() {
  const page = readFileSync('dist-web/index.html', 'utf8');
  const sizes = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, name]) => statSync(`dist-web${name}`).size);
  const total = sizes.reduce((sum, size) => sum + size, 0);
  report('Scripts of a start', `${(total / 1000).toFixed(1)} KB`, 'less than 1 more with a feature');
}

const STARTS = 20;

/** Of the quickest quarter. Whatever else the machine does only adds to some of the times. */
function best(times: number[]) {
  const quickest = [...times].sort((a, b) => a - b).slice(0, times.length / 4);
  return quickest.reduce((sum, time) => sum + time, 0) / quickest.length;
}

async function measureStarts(browser: Browser, emptyURL: string, baseURL: string) {
  const storageState = await signInForLong(browser, baseURL);
  const starts = { empty: [] as number[], signIn: [] as number[], signedIn: [] as number[] };
  for (let run = 0; run < STARTS; run++) {
    starts.empty.push(await coldStart(browser, 'Ready', { baseURL: emptyURL }));
    starts.signIn.push(await coldStart(browser, 'Welcome', { baseURL }));
    starts.signedIn.push(await coldStart(browser, 'THINGS TO DO', { baseURL, storageState }));
  }
  const compare = (times: number[]) => (best(times) / best(starts.empty)).toFixed(2);
  report('Start to the sign-in screen / start of an empty page', compare(starts.signIn), 'at most 2.0');
  report('Start of a signed-in client, 2 MB stored / the same', compare(starts.signedIn), 'at most 2.5');
}

const ROWS = 3000;
/** Milliseconds between two of them. */
const PAUSE = 1_200_000;
/** So many more come in a second. */
const LIVE = 50;

/** The messages of a group, all of them loaded at once; the processor is slowed four times. */
async function measureThread(browser: Browser, baseURL: string, { data }: Service) {
  const page = await openPage(browser, { baseURL });
  await enter(page, 'client');
  await page.route('**/message/getMessages', async (route) => {
    const response = await route.fetch();
    const answer = (await response.json()) as { messages: { workoutInfo: object | null }[] };
    const texts = answer.messages.filter(({ workoutInfo }) => !workoutInfo);
    const messages = Array.from({ length: ROWS }, (_, messageID) => {
      const sentTime = new Date(now().getTime() - (ROWS - messageID) * PAUSE).toISOString().slice(0, -1);
      return { ...texts[messageID % texts.length], messageID, sentTime, body: `Row ${messageID}.` };
    });
    await route.fulfill({ response, json: { ...answer, messages, total: ROWS } });
  });
  const open = () => page.getByRole('button', { name: 'Harbour Runners' }).click();
  const newest = page.getByText(`Row ${ROWS - 1}.`);
  const close = async () => {
    await page.getByRole('button', { name: 'Close' }).last().click();
    await newest.waitFor({ state: 'detached' });
  };
  // The first time its code is loaded, too.
  await open();
  await newest.waitFor();
  await slowDown(page);
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    await close();
    await page.evaluate(announce, `Row ${ROWS - 1}.`);
    const drawn = await waitUntilDrawn(page, open);
    const arrived = await page.evaluate(() => {
      const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      return answers.findLast(({ name }) => name.endsWith('message/getMessages'))?.responseEnd ?? NaN;
    });
    times.push(drawn - arrived);
  }
  const frame = await page.evaluate(async () => {
    let list: Element | undefined;
    // It draws its first rows alone.
    for (let frame = 0; !list && frame < 1000; frame++) {
      await new Promise(requestAnimationFrame);
      list = [...document.querySelectorAll('div')].findLast(
        ({ scrollHeight, clientHeight }) => scrollHeight > clientHeight * 2,
      );
    }
    if (!list) throw new Error('No list to scroll');
    const start = performance.now();
    const steps = 200;
    for (let i = 0; i < steps; i++) {
      list.scrollBy(0, 100);
      await new Promise(requestAnimationFrame);
    }
    const time = (performance.now() - start) / steps;
    list.scrollTo(0, 0);
    return time;
  });
  report(`A thread of ${ROWS} messages opens within`, `${Math.round(median(times))} ms`, 'at most 300 ms');
  report('A frame while it scrolls', `${frame.toFixed(1)} ms`, 'at most 20 ms');

  await page.unroute('**/message/getMessages');
  await page.waitForTimeout(1000);
  const { threadID, senderID } = data.messages.messages.findLast(({ workoutInfo }) => workoutInfo)!;
  const longest = page.evaluate(async () => {
    const end = performance.now() + 2000;
    let longestFrame = 0;
    for (let last = performance.now(); last < end;) {
      await new Promise(requestAnimationFrame);
      longestFrame = Math.max(longestFrame, performance.now() - last);
      last = performance.now();
    }
    return longestFrame;
  });
  for (let i = 0; i < LIVE; i++) {
    data.messages.addMessage({ threadID, senderID, body: `Live ${i}.` });
    await page.waitForTimeout(1000 / LIVE);
  }
  report(`The longest frame while ${LIVE} messages come a second`, `${Math.round(await longest)} ms`, 'at most 200 ms');
  await page
    .getByText(`Live ${LIVE - 1}.`)
    .last()
    .waitFor();
  await page.close();
}

const EXERCISES = 40;
const SETS = 5;
const KEYS = 15;

/** A figure typed into a set of a long workout, until it has been drawn; the processor is slowed four times. */
async function measureTyping(browser: Browser, baseURL: string) {
  const page = await openPage(browser, { baseURL });
  await enter(page, 'client');
  await page.route('**/dailyWorkout/get', async (route) => {
    const response = await route.fetch();
    const answer = (await response.json()) as { dailyWorkouts: { exercises: { def: object }[] }[] };
    const dailyWorkouts = answer.dailyWorkouts.map(({ exercises: [first], ...workout }) => ({
      ...workout,
      exercises: Array.from({ length: EXERCISES }, (_, i) => {
        return { ...first, dailyExerciseID: i + 1, def: { ...first?.def, name: `Press ${i}`, sets: SETS } };
      }),
    }));
    await route.fulfill({ response, json: { ...answer, dailyWorkouts } });
  });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  for (const name of ['Add', 'WORKOUT', 'Upper Body Strength', 'START NOW']) await press(name);
  // Then all of it is drawn.
  await page.getByText('INSERT EXERCISE').waitFor();
  await page.getByLabel('Press 0, set 2, reps').click();
  await slowDown(page);
  await page.evaluate(() => {
    document.addEventListener(
      'keydown',
      ({ timeStamp }) =>
        requestAnimationFrame(() => setTimeout(() => console.info(`drawn ${performance.now() - timeStamp}`))),
      true,
    );
  });
  const times: number[] = [];
  for (let i = 0; i < KEYS; i++) {
    times.push(await waitUntilDrawn(page, () => page.keyboard.press(i % 2 ? 'Backspace' : '5')));
    // Nobody types faster; what a key leaves to be done later is done then.
    await page.waitForTimeout(200);
  }
  report(`A key in a workout of ${EXERCISES * SETS} sets`, `${Math.round(median(times))} ms`, 'at most 120 ms');
  await page.close();
}

async function measureStore(browser: Browser, baseURL: string) {
  const page = await browser.newPage({ baseURL });
  await page.goto('/');
  const ask = (name: keyof StoreBench) =>
    page.evaluate((key) => (globalThis as unknown as { storeBench: StoreBench }).storeBench[key](), name);
  // The first second still compiles, and a busy machine steals some.
  const counts = [await ask('countDispatches'), await ask('countDispatches'), await ask('countDispatches')];
  report('Actions that the whole store takes in a second', String(Math.max(...counts)), 'at least 20000');
  report('Writes of a stored slice that changes 100 times', String(await ask('countWrites')), 'at most 5');
  await page.close();
}

async function measure() {
  if (!(await bringBrowser())) process.exit(1);
  const services = [
    buildPage('empty', 'bench/emptyPage.tsx'),
    buildPage('store', 'bench/storePage.ts'),
    createService({ now: now() }),
  ] as const;
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const [emptyURL, storeURL, appURL] = await Promise.all([
    services[0].listen(),
    services[1].listen(),
    services[2].listen(),
  ]);
  measureScripts();
  await measureStarts(browser, emptyURL, appURL);
  await measureThread(browser, appURL, services[2]);
  await measureTyping(browser, appURL);
  await measureStore(browser, storeURL);
  await browser.close();
  services.forEach((service) => service.close());
}

void measure();
