export const CELL_SECTION = 'CELL_SECTION';
export const CELL_ITEM = 'CELL_ITEM';

export interface DraggableSection {
  title: string;
  /** Shown while the section is empty. */
  nullText?: string | undefined;
  data?: readonly { id?: string | undefined; title: string }[] | undefined;
}

export interface Cell {
  key: string;
  type: typeof CELL_SECTION | typeof CELL_ITEM;
  title: string;
  nullText?: string | undefined;
}

/** Where a row was and where it went: section and place among its rows, both from 0. */
export interface RowMove {
  fromSection: number;
  fromPosition: number;
  toSection: number;
  toPosition: number;
}

/** Sections and their rows in one list. */
export const toCells = (sections: readonly DraggableSection[]): Cell[] =>
  sections.flatMap(({ title, nullText, data = [] }) => [
    { key: `cell_section_${title}`, type: CELL_SECTION, title, nullText },
    ...data.map((row): Cell => ({ key: row.id ?? `cell_item_${row.title}`, type: CELL_ITEM, title: row.title })),
  ]);

export function moved<Item>(list: readonly Item[], from: number, to: number): Item[] {
  const others = list.filter((_, index) => index !== from);
  return [...others.slice(0, to), ...list.slice(from, from + 1), ...others.slice(to)];
}

/** The body lacks the first section's header. */
function placeOf(body: readonly Cell[], index: number) {
  const types = body.slice(0, index).map(({ type }) => type);
  return {
    section: types.filter((type) => type === CELL_SECTION).length,
    position: index - types.lastIndexOf(CELL_SECTION) - 1,
  };
}

export function rowMove(body: readonly Cell[], from: number, to: number): RowMove {
  const old = placeOf(body, from);
  const next = placeOf(moved(body, from, to), to);
  return {
    fromSection: old.section,
    fromPosition: old.position,
    toSection: next.section,
    toPosition: next.position,
  };
}

/** Where a row that was dragged this far would land: it takes the place of every row whose middle it has passed. */
export function dropIndex(heights: readonly number[], from: number, distance: number): number {
  const step = Math.sign(distance);
  let index = from;
  let left = Math.abs(distance);
  while (heights[index + step] !== undefined && step !== 0) {
    const height = heights[index + step] ?? 0;
    if (left <= height / 2) break;
    left -= height;
    index += step;
  }
  return index;
}

/** How far a row moves when it takes another's place. */
export const distanceTo = (heights: readonly number[], from: number, to: number): number =>
  to < from
    ? -heights.slice(to, from).reduce((sum, height) => sum + height, 0)
    : heights.slice(from + 1, to + 1).reduce((sum, height) => sum + height, 0);

/** Where each row begins, and where the last one ends. */
export function topsOf(heights: readonly number[]): number[] {
  const tops = [0];
  heights.forEach((height, index) => tops.push((tops[index] ?? 0) + height));
  return tops;
}

/** The row at this height of the list; the first or the last one beyond its ends. */
export function rowAt(tops: readonly number[], y: number): number {
  let [low, high] = [0, Math.max(tops.length - 2, 0)];
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if ((tops[middle] ?? 0) <= y) low = middle;
    else high = middle - 1;
  }
  return low;
}
