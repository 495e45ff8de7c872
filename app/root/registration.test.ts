import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, normalize } from 'node:path';

// What is written must also be joined to the app, and types can't see that it was forgotten.

const APP = join(__dirname, '..');
/** Never called. With it, whatever changes in the app runs these tests. */
const _app = () => import('./AppRoot');
const sources = readdirSync(APP, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
  .map((file) => ({ file, text: readFileSync(join(APP, file), 'utf8') }));
const find = (pattern: RegExp) =>
  sources.flatMap(({ file, text }) => [...text.matchAll(pattern)].map(([, found = '']) => ({ file, found })));

test('every epic belongs to another, or to the list in epics.ts', () => {
  const imported = new Set(
    find(/^import \{([^}]*)\}/gm).flatMap(({ found }) => found.split(',').map((name) => name.trim().split(' ')[0])),
  );
  const epics = find(/^export const (\w+(?=: AppEpic\b)|(?!create|combine)\w*Epics?\b(?! = createAction))/gm);
  expect(epics.length).toBeGreaterThan(50);
  const isJoinedWhereItStands = ({ file, found }: (typeof epics)[number]) =>
    (sources.find((source) => source.file === file)?.text.split(new RegExp(`\\b${found}\\b`)).length ?? 0) > 2;
  const forgotten = epics.filter((epic) => !imported.has(epic.found) && !isJoinedWhereItStands(epic));
  expect(forgotten.map(({ file, found }) => `Name ${found} of ${file} in app/root/epics.ts`)).toEqual([]);
});

/** Screens and other parts whose code is loaded when it is first needed, or which the bundler puts in place of others. */
test('every default export is loaded somewhere', () => {
  const bundler = readFileSync(join(APP, '../metro.config.js'), 'utf8');
  const loaded = new Set(find(/\b(?:import|require|from)[ (]'[^'\n]*?(\w+)'/g).map(({ found }) => found));
  const written = find(/^(export default)\b/gm).map(({ file }) => file);
  expect(written.length).toBeGreaterThan(10);
  const isLoaded = (file: string) => loaded.has(basename(file).split('.')[0] ?? '') || bundler.includes(`/app/${file}`);
  const forgotten = written.filter((file) => !isLoaded(file));
  expect(forgotten.map((file) => `Load ${file}: screens have their place in app/navigation/routes.ts`)).toEqual([]);
});

test('no two actions share a type', () => {
  const seen = new Map<string, Set<unknown>>();
  for (const { file, text } of sources) {
    if (!text.includes('createAction')) continue;
    for (const exported of Object.values(require(join(APP, file)) as Record<string, unknown>)) {
      const type = typeof exported === 'function' && 'type' in exported ? String(exported.type) : undefined;
      if (type) seen.set(type, (seen.get(type) ?? new Set()).add(exported));
    }
  }
  expect(seen.size).toBeGreaterThan(400);
  expect([...seen].flatMap(([type, creators]) => (creators.size > 1 ? [type] : []))).toEqual([]);
});

test('every action that is dispatched is handled', () => {
  /** A folder of actions counts as one. */
  const toModule = (file: string) => file.replace(/\.tsx?$/, '').replace(/(\/actions)\/\w+$/, '$1');
  const creators = new Map<string, string[]>();
  for (const { file, found } of find(/^export const (\w+) = createAction\b/gm))
    creators.set(toModule(file), [...(creators.get(toModule(file)) ?? []), found]);

  const dispatched = new Set<string>();
  const handled = new Set<string>();
  for (const { file, text } of sources) {
    /** The file's own names for creators. */
    const known = new Map(creators.get(toModule(file))?.map((name) => [name, `${toModule(file)} ${name}`]));
    for (const [, names = '', from = ''] of text.matchAll(/^import ([^;]*) from '(.*)';$/gm)) {
      const module = toModule(from.startsWith('@/') ? from.slice(2) : normalize(join(dirname(file), from)));
      const all = /^\* as (\w+)/.exec(names)?.[1];
      for (const name of creators.get(module) ?? []) {
        const one = new RegExp(`\\b${name}\\b(?: as (\\w+))?`).exec(names);
        if (all ?? one) known.set(all ? `${all}.${name}` : (one?.[1] ?? name), `${module} ${name}`);
      }
    }
    if (known.size === 0) continue;
    // Whoever waits for an action names its creator without calling it. Elsewhere a table may name what to dispatch.
    const mayWait = text.includes('ofAction(') || creators.has(toModule(file));
    const code = text.replace(
      /^import [^;]*;$|\/\*[^]*?\*\/|\/\/ .*$|\btypeof [\w.]+|^export const \w+ = createAction/gm,
      '',
    );
    for (const { 0: name, index } of code.matchAll(/(?<![\w.'])(?:\w+\.)?\w+\b(?!['\w]|\??:)/g)) {
      const creator = known.get(name) ?? known.get(name.replace(/\.(match|type)$/, ''));
      const isCalled = code[index + name.length] === '(' && !name.endsWith('.match');
      const isChosen = !mayWait && /[?:] $/.test(code.slice(0, index));
      if (creator) (isCalled || isChosen ? dispatched : handled).add(creator);
    }
  }
  expect(handled.size).toBeGreaterThan(400);
  // Which is there to do nothing.
  handled.add('core/actions noOp');
  expect([...dispatched].filter((creator) => !handled.has(creator))).toEqual([]);
});
