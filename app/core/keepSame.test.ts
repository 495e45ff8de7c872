import { createKeeper } from './keepSame';

test('what has not changed stays the same object, wherever it stands', () => {
  const keep = createKeeper<{ key: string; text: string }>();
  const [a, b] = keep([
    { key: 'a', text: 'one' },
    { key: 'b', text: 'two' },
  ]);
  const next = keep([
    { key: 'b', text: 'two' },
    { key: 'a', text: 'changed' },
  ]);
  expect(next[0]).toBe(b);
  expect(next[1]).toEqual({ key: 'a', text: 'changed' });
  expect(next[1]).not.toBe(a);
});
