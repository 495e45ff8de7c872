import { dropIndex, moved, rowAt, rowMove, toCells, topsOf } from './model';

const sections = [
  { title: 'Shown', data: [{ title: 'A' }, { title: 'B' }] },
  { title: 'Hidden', data: [{ id: 'c', title: 'C' }, { title: 'D' }] },
];
const body = toCells(sections).slice(1);

test.each<[from: number, to: number, place: string]>([
  [0, 2, '0.0 > 1.0'],
  [4, 2, '1.1 > 0.2'],
  [3, 0, '1.0 > 0.0'],
  [0, 4, '0.0 > 1.2'],
  [1, 0, '0.1 > 0.0'],
  [4, 3, '1.1 > 1.0'],
])('a row dragged from %i to %i moves %s, and the owner can repeat that', (from, to, place) => {
  const { fromSection, fromPosition, toSection, toPosition } = rowMove(body, from, to);
  expect(`${fromSection}.${fromPosition} > ${toSection}.${toPosition}`).toBe(place);
  const copy = sections.map((section) => ({ ...section, data: [...section.data] }));
  const [row] = copy[fromSection]?.data.splice(fromPosition, 1) ?? [];
  if (row) copy[toSection]?.data.splice(toPosition, 0, row);
  expect(toCells(copy).slice(1)).toEqual(moved(body, from, to));
});

test.each([
  [0, 24, 0],
  [0, 25, 1],
  [0, 85, 2],
  [0, 999, 3],
  [3, -35, 3],
  [3, -36, 2],
  [3, -999, 0],
])('a row at %i that was dragged by %i lands at %i', (from, distance, to) => {
  expect(dropIndex([48, 48, 70, 48], from, distance)).toBe(to);
});

test.each([
  [-50, 0],
  [0, 0],
  [47, 0],
  [48, 1],
  [165, 2],
  [999, 3],
])('at the height %i stands the row %i', (y, row) => {
  expect(rowAt(topsOf([48, 48, 70, 48]), y)).toBe(row);
});
