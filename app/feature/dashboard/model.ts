import { daysBetween } from '@/ui/format/dateHelper';
import type { ChartPoint } from '@/ui/components/charts/model';
import type { RowMove } from '@/ui/components/draggableSectionList/model';
import { configurableTiles } from '@/ui/texts/dashboard';

// The tiles: what a client measures.

/**
 * In the order in which they show to somebody who has chosen nothing. `key` is where the state holds the tile, `event`
 * names it in the usage statistics.
 */
const tiles = {
  steps: { name: 'Steps', key: 'steps', event: 'step' },
  sleep: { name: 'Sleep', key: 'sleep', event: 'sleep' },
  bodyWeight: { name: 'Body Weight', key: 'weight', event: 'bodyWeight' },
  bodyFat: { name: 'Body Fat', key: 'bodyFat', event: 'bodyFat' },
  progressPhoto: { name: 'Photos', key: 'photos', event: 'photos' },
  caloricIntake: { name: 'Caloric Intake', key: 'calories', event: 'calorieIn' },
  restingHeartRate: { name: 'Resting Heart Rate', key: 'heartRate', event: 'restingHeartRate' },
  bloodPressure: { name: 'Blood Pressure', key: 'bloodPressure', event: 'bloodPressure' },
  fmsScore: { name: 'FMS Score', key: 'fms', event: 'fms' },
  leanBodyMass: { name: 'Lean Body Mass', key: 'leanBodyMass', event: 'leanBodyMass' },
} as const;
export type TileKind = keyof typeof tiles;
export type MeasureKind = Exclude<TileKind, 'progressPhoto'>;
export type MeasureKey = (typeof tiles)[MeasureKind]['key'];
export const keyOfMeasure = (kind: MeasureKind): MeasureKey => tiles[kind].key;

export interface Tile {
  type: TileKind;
}
const DEFAULT_CONFIGURATION = (Object.keys(tiles) as TileKind[]).map((type): Tile => ({ type }));

/** What `useIsBusy` is asked for: a tile, the food of the days, the achievements and their next page of an account. */
export const busyTile = (kind: TileKind, userID: number) => `tile ${kind} ${userID}`;
export const busyFood = (userID: number) => `food of the dashboard ${userID}`;
export const busyAchievements = (userID: number, page: 'first' | 'next') => `achievements ${page} ${userID}`;

export interface TileRecord {
  /** Values by the days since the first one. Absent until the first load. */
  graphData?: ChartPoint[];
  /** The latest one. Sleep counts in seconds. */
  value?: number;
  unit?: string;
  /** "YYYY-MM-DD"; empty without a value. */
  lastRecordedDate?: string;
  /** The measure as the service names it. Of a movement screen: "full" or "modified". */
  type?: string;
  /** Blood pressure has two values: this is the diastolic one. */
  graphDataAdditional?: ChartPoint[];
  additionalValue?: number;
}

export interface PhotosTile {
  /** Absent until the first load. */
  links?: PhotoLinks;
}
/** The photos of the newest day: front, side and back, with gaps. */
export interface PhotoLinks {
  ids: (number | undefined)[];
  lastRecordedDate: string | undefined;
}

export interface Entry {
  date: string;
  value?: number | null | undefined;
}

/** What a tile shows of a series. Days without a value don't count. */
export function toTile(entries: readonly Entry[], unit = '', type = ''): TileRecord {
  const known = entries
    .flatMap(({ date, value }) => (date && typeof value === 'number' ? [{ date, value }] : []))
    .sort((a, b) => a.date.localeCompare(b.date));
  const [first] = known;
  const last = known.at(-1);
  const points = known.map(({ date, value }) => ({ x: daysBetween(first?.date ?? date, date), y: value }));
  const [only] = points;
  return {
    // A single value becomes a line of its own.
    graphData: only && points.length === 1 ? [only, { ...only, x: 1 }] : points,
    value: last?.value ?? 0,
    unit,
    lastRecordedDate: last?.date ?? '',
    type,
  };
}

// Which tiles show.

/** What a user has chosen; null stands for the usual tiles. Kinds that this app doesn't know are left out. */
export function readTiles(answer: { tiles?: readonly { type: string }[] | null }): Tile[] | null {
  const { tiles: chosen = [] } = answer;
  return chosen && chosen.filter((tile): tile is Tile => tile.type in tiles);
}

export const selectedTilesConfiguration = (chosen: readonly Tile[] | null, hidden: readonly TileKind[] = []) =>
  (chosen ?? DEFAULT_CONFIGURATION).map(({ type }) => type).filter((type) => !hidden.includes(type));

export interface TileSection {
  title: string;
  nullText: string;
  data: { id: TileKind; title: string }[];
}

const toRows = (kinds: readonly TileKind[]) => kinds.map((id) => ({ id, title: tiles[id].name }));

/** The editor's list: the tiles that show, and the others that this user may have. */
export function toSections(chosen: readonly Tile[] | null, hidden: readonly TileKind[]): [TileSection, TileSection] {
  const { displayNullText, hideNullText } = configurableTiles;
  const shown = selectedTilesConfiguration(chosen, hidden);
  const others = selectedTilesConfiguration(null, [...hidden, ...shown]);
  return [
    { title: 'DISPLAYED WIDGETS', nullText: displayNullText, data: toRows(shown) },
    { title: 'HIDDEN WIDGETS', nullText: hideNullText, data: toRows(others) },
  ];
}

/** The sections after a row was dragged. */
export function moveTile(sections: readonly TileSection[], move: RowMove): TileSection[] {
  const row = sections[move.fromSection]?.data[move.fromPosition];
  return sections.map((section, index) => {
    const data = section.data.filter((one) => one !== row);
    if (row && index === move.toSection) data.splice(move.toPosition, 0, row);
    return { ...section, data };
  });
}

export const getSelectedTiles = ([shown]: readonly TileSection[]): Tile[] =>
  (shown?.data ?? []).map(({ id }) => ({ type: id }));

const convertTileTypeToQdUsageEventAction = (type: TileKind, isOn: boolean) =>
  `configTiles.${tiles[type].event}.${isOn ? 'on' : 'off'}` as const;

/** The usage events of a change: tiles switched on, then those switched off. A new order is no event. */
export function tileEvents(before: readonly Tile[], after: readonly Tile[]) {
  const missingIn = (list: readonly Tile[]) => (tile: Tile) => list.every(({ type }) => type !== tile.type);
  return [
    ...after.filter(missingIn(before)).map(({ type }) => convertTileTypeToQdUsageEventAction(type, true)),
    ...before.filter(missingIn(after)).map(({ type }) => convertTileTypeToQdUsageEventAction(type, false)),
  ];
}

/** A client never sees the movement screen's tile, but keeps it for the trainer. */
export const withHiddenTile = (edited: readonly Tile[], before: readonly Tile[] | null, isClient: boolean): Tile[] => {
  const has = (list: readonly Tile[]) => list.some(({ type }) => type === 'fmsScore');
  return isClient && has(before ?? DEFAULT_CONFIGURATION) && !has(edited)
    ? [...edited, { type: 'fmsScore' }]
    : [...edited];
};
