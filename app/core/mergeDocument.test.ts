import { mergeDocument } from './mergeDocument';

test.each([
  ['absent members stay, null replaces', { a: 1, b: 2 }, { a: undefined, b: null }, { a: 1, b: null }],
  ['records merge in turn', { a: { x: 1, y: 2 } }, { a: { y: 3, z: 4 } }, { a: { x: 1, y: 3, z: 4 } }],
  ['lists merge by place', { a: ['a', 'b', 'c'] }, { a: ['x'] }, { a: ['x', 'b', 'c'] }],
  ['another kind replaces', { a: [1], b: { x: 1 } }, { a: { x: 1 }, b: [2] }, { a: { x: 1 }, b: [2] }],
  ['nothing known before', undefined, { a: 1 }, { a: 1 }],
])('%s', (_name, old, fresh, merged) => expect(mergeDocument<unknown>(old, fresh)).toEqual(merged));

test('an equal document changes nothing, so nothing is drawn again', () => {
  const old = { a: { x: [1, { y: 2 }] }, b: 1 };
  expect(mergeDocument(old, { a: { x: [1, { y: 2 }] } })).toBe(old);
  expect(mergeDocument(old, { b: 2 }).a).toBe(old.a);
});
