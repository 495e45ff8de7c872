import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

// What is written must also be joined to the app, and types can't see that it was forgotten.

const APP = join(__dirname, '..');
const sources = readdirSync(APP, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
  .map((file) => ({ file, text: readFileSync(join(APP, file), 'utf8') }));
const find = (pattern: RegExp) =>
  sources.flatMap(({ file, text }) => [...text.matchAll(pattern)].map(([, found = '']) => ({ file, found })));

test('every epic belongs to another, or to the list in epics.ts', () => {
  const imported = new Set(
    find(/^import \{([^}]*)\}/gm).flatMap(({ found }) => found.split(',').map((name) => name.trim().split(' ')[0])),
  );
  const epics = find(/^export const (\w+(?=: AppEpic\b)|(?!create|combine)\w*Epics?\b)/gm);
  expect(epics.length).toBeGreaterThan(50);
  const isJoinedWhereItStands = ({ file, found }: (typeof epics)[number]) =>
    (sources.find((source) => source.file === file)?.text.split(new RegExp(`\\b${found}\\b`)).length ?? 0) > 2;
  expect(epics.filter((epic) => !imported.has(epic.found) && !isJoinedWhereItStands(epic))).toEqual([]);
});

/** Screens and other parts whose code is loaded when it is first needed. */
test('every default export is loaded somewhere', () => {
  const loaded = new Set(find(/\b(?:import|require|from)[ (]'[^'\n]*?(\w+)'/g).map(({ found }) => found));
  const written = find(/^(export default)\b/gm).map(({ file }) => file);
  expect(written.length).toBeGreaterThan(10);
  expect(written.filter((file) => !loaded.has(basename(file).split('.')[0] ?? ''))).toEqual([]);
});

/** Types that two creators are meant to share. */
const SHARED: string[] = [];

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
  expect([...seen].flatMap(([type, creators]) => (creators.size > 1 ? [type] : []))).toEqual(SHARED);
});
