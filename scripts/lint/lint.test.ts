import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';

/** A file, a slip in it, and what lint says to do. */
const SLIPS: [string, string, string][] = [
  [
    'app/feature/goals/epics.ts',
    `const load = (goalService) => goalService.get$(1).pipe(map(save));
     const epic = (action$, _store, { goalService }) => action$.pipe(ofAction(open), mergeMap(() => load(goalService)));`,
    'pipe it through orFail',
  ],
  [
    'app/feature/goals/loading.ts',
    `const epic = (action$, _store, { goalService }) =>
       action$.pipe(ofAction(open), mergeMap(() => whileBusy('goals', goalService.get$(1).pipe(map(save)))));`,
    'pipe it through orFail',
  ],
  [
    'app/feature/goals/pacing.ts',
    `const epic = (action$, _store, { goalService }) =>
       action$.pipe(ofAction(open), exhaustMapBy(idOf, () => goalService.get$(1).pipe(map(save))));`,
    'pipe it through orFail',
  ],
  [
    'app/feature/goals/reading.ts',
    `const epic = (action$, _store, { goalService }) =>
       action$.pipe(ofAction(open), mergeMap(async () => { const goals = await goalService.get(1); return save(goals); }));`,
    'pipe it through orFail',
  ],
  [
    'app/feature/goals/ui/Day.tsx',
    'const isNew = (date) => dayjs().diff(date) < 2; const Day = ({ date }) => isNew(date) && <New />;',
    'useToday and useNow',
  ],
  ['app/feature/goals/ui/Goal.tsx', "import { createGoalService } from '@/api/goal';", 'A screen dispatches an action'],
  [
    'app/feature/goals/ui/Goals.tsx',
    "import { goals } from '../reducer/goals'; import { x } from '@/root/x';",
    'app/root',
  ],
  [
    'app/feature/goals/ui/Hours.tsx',
    'const Hours = ({ date }) => useMemo(() => dayjs().diff(date), [date]);',
    'useNow',
  ],
  [
    'app/feature/goals/ui/Photo.tsx',
    'const leave = () => dispatch(navigateBack()); const save = async () => { await files.locate(uri); leave(); };',
    'close with useLeave',
  ],
  [
    'app/feature/goals/ui/Picture.tsx',
    'const leave = () => dispatch(navigateBack()); const save = () => files.locate(uri).then(leave);',
    'close with useLeave',
  ],
  [
    'app/feature/goals/view.ts',
    'const open$ = (goalService) => goalService.get$(1).pipe(map(({ id }) => navigateTo("CustomGoal", { id })));',
    'give the request to steer',
  ],
  ['app/feature/goals/waiting.ts', 'interface GoalsState { isLoading: boolean }', 'whileBusy of app/base/busy'],
  ['app/root/epics.ts', "import { goalsEpic } from '@/feature/goals/epics';", 'Give goalsEpic its place'],
  ['service/operations/index.ts', "import { goalOperations } from './goal';", 'Give goalOperations its place'],
];
const SOUND = `const view = (store, goalService) => steer(store, goalService.get$(1).pipe(map(() => navigateBack())));
  const load = (goalService) => goalService.get$(1).pipe(map(save));
  const epic = (action$, _store, { goalService }) =>
    action$.pipe(ofAction(open), mergeMap(() => load(goalService).pipe(orFail())));`;

test('lint says what to do about a slip', () => {
  const folder = mkdtempSync(join(tmpdir(), 'lint-'));
  const write = (file: string, text: string) => {
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    writeFileSync(join(folder, file), text);
  };
  const rules = Object.fromEntries(
    ['clock', 'forgotten', 'layers', 'names', 'requests', 'steering', 'waiting'].map((name) => [
      `app/${name}`,
      'error',
    ]),
  );
  write('.oxlintrc.json', JSON.stringify({ jsPlugins: [resolve('scripts/lint/index.mjs')], categories: {}, rules }));
  write('app/feature/habits/epics.ts', SOUND);
  for (const [file, text] of SLIPS) write(file, text);

  const { stdout } = spawnSync(resolve('node_modules/.bin/oxlint'), ['--format=json'], { cwd: folder });
  rmSync(folder, { recursive: true });
  const found = (JSON.parse(String(stdout)) as { diagnostics: { filename: string; code: string; message: string }[] })
    .diagnostics;
  const said = found
    .filter(({ code }) => code.startsWith('app'))
    .map(({ filename, message }) => [filename, message] as const)
    .sort(([first], [second]) => first.localeCompare(second));
  expect(said).toEqual(SLIPS.map(([file, , advice]) => [file, expect.stringContaining(advice)]));
});
