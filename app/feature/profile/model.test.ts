import { toStored } from './model';

test('neither other people nor a save that was cut off outlive a restart', () => {
  const state = { 1: { firstName: 'Ann' }, 21: { firstName: 'Tom' }, credit: 3 };
  expect(toStored(state, [1])).toEqual({ 1: { firstName: 'Ann' }, credit: 3 });
});
