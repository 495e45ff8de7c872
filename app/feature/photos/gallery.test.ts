import { findNearest, findPlace } from './gallery';
import { buildSets, type Pose } from './model';

const photo = (id: number, date: string, pose: Pose) => ({ id, date, pose, numberOfComments: 0 });
const sets = buildSets({
  userID: 21,
  headers: {},
  photos: [photo(1, '2025-03-10', 'back'), photo(2, '2025-03-04', 'side'), photo(3, '2025-03-04', 'back')],
});

test.each([
  ['at the photo, whatever the day', 1, '2025-03-04', { pose: 'back', date: '2025-03-10' }],
  ['else on the day, at its first pose', 9, '2025-03-04', { pose: 'side', date: '2025-03-04' }],
  ['nowhere on a day without photos', 0, '2025-03-05', undefined],
])('the gallery opens %s', (_name, id, date, place) => {
  expect(findPlace(sets, id, date)).toEqual(place);
});

test.each([
  ['the same day', '2025-03-04', 1],
  ['the nearest', '2025-03-09', 0],
  ['of two as near the oldest of all', '2025-03-02', 2],
  ['else the newer', '2025-03-07', 0],
])('a day without photos gives way: %s', (_name, date, index) => {
  const days = ['2025-03-10', '2025-03-04', '2025-02-28'].map((day) => ({ date: day }));
  expect(findNearest(days, date)).toBe(index);
});
