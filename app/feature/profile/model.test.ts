import { toStored } from './model';

test('whose profiles are needed, or were loaded last, are there after a restart', () => {
  const loaded = (minute: number) => ({ timestamp: `2026-05-13 10:${String(minute).padStart(2, '0')}:00` });
  const clients = Object.fromEntries(Array.from({ length: 250 }, (_, i) => [100 + i, loaded(i % 50)]));
  const stored = toStored({ ...clients, 1: { firstName: 'Ann' }, 21: { firstName: 'Tom' }, credit: 3 }, [1, 100]);
  expect(stored).toMatchObject({ 1: { firstName: 'Ann' }, 100: loaded(0), 110: loaded(10), credit: 3 });
  expect([Object.keys(stored).length, 21 in stored, 109 in stored]).toEqual([203, false, false]);
});
