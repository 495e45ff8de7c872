import { clientAccount, makeState, trainerAccount, type StateParts } from '@/testing/state';
import { getSelectedTiles, tileEvents, toTile, withHiddenTile, type Tile, type TileKind } from './model';
import { shownTiles, tilesConfigurationSectionList } from './selectors';
import { tileLinks } from './tileLinks';

const tiles = (...kinds: TileKind[]): Tile[] => kinds.map((type) => ({ type }));
const stateOf = (user: StateParts['user'], chosen: Tile[] | null, fms = false) =>
  makeState({
    user,
    clientDashboard: { configuration: { tiles: chosen, isKnown: true } },
    groupSettings: { [user?.userid ?? 0]: { addons: { fms } } },
  });

test('movement screens are for trainers whose business has booked them', () => {
  const counts = [
    stateOf(clientAccount, null, true),
    stateOf(trainerAccount, null),
    stateOf(trainerAccount, null, true),
  ].map((state) => shownTiles(state).length);
  expect(counts).toEqual([9, 9, 10]);
  expect(shownTiles(stateOf(clientAccount, tiles('fmsScore', 'sleep', 'steps')))).toEqual(['sleep', 'steps']);
});

test('each tile opens a page of its own', () => {
  const pages = Object.values(tileLinks).map(({ open }) => JSON.stringify(open({ type: 'full' })));
  expect(new Set(pages).size).toBe(pages.length);
});

test('the editor lists what shows, and what else could', () => {
  const [shown, hidden] = tilesConfigurationSectionList(stateOf(clientAccount, tiles('sleep', 'steps')));
  expect(shown.data).toEqual([
    { id: 'sleep', title: 'Sleep' },
    { id: 'steps', title: 'Steps' },
  ]);
  expect(hidden.data.map(({ title }) => title)).toEqual([
    'Body Weight',
    'Body Fat',
    'Photos',
    'Caloric Intake',
    'Resting Heart Rate',
    'Blood Pressure',
    'Lean Body Mass',
  ]);
  expect(getSelectedTiles([shown, hidden])).toEqual(tiles('sleep', 'steps'));
});

test('tiles that come or go are counted, a new order is not', () => {
  expect(tileEvents(tiles('steps', 'sleep'), tiles('sleep', 'steps'))).toEqual([]);
  expect(tileEvents(tiles('steps', 'sleep'), tiles('caloricIntake', 'sleep'))).toEqual([
    'configTiles.calorieIn.on',
    'configTiles.step.off',
  ]);
});

test("a client's choice keeps the tile that only the trainer sees", () => {
  const before = tiles('fmsScore', 'steps');
  expect(withHiddenTile(tiles('steps'), before, true)).toEqual(tiles('steps', 'fmsScore'));
  expect(withHiddenTile(tiles('steps'), before, false)).toEqual(tiles('steps'));
  // The usual tiles have it, too.
  expect(withHiddenTile(tiles('steps'), null, true)).toEqual(tiles('steps', 'fmsScore'));
});

test('a tile tells the latest value, whatever the order; a single value still gives a line', () => {
  const entries = [
    { date: '2026-03-10', value: 71 },
    { date: '2026-03-12', value: null },
    { date: '2026-03-07', value: 72 },
  ];
  expect(toTile(entries, 'kg')).toMatchObject({
    value: 71,
    lastRecordedDate: '2026-03-10',
    // Over the change to summer time.
    graphData: [
      { x: 0, y: 72 },
      { x: 3, y: 71 },
    ],
  });
  expect(toTile(entries.slice(0, 1)).graphData).toEqual([
    { x: 0, y: 71 },
    { x: 1, y: 71 },
  ]);
  expect(toTile([])).toMatchObject({ graphData: [], value: 0, lastRecordedDate: '' });
});
