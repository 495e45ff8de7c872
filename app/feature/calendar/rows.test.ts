import { Dimensions } from 'react-native';
import type { CalendarItem } from './model';
import { toDayRows, type ItemRow } from './rows';

const DATE = '2026-03-05';
const item = (part: object): CalendarItem => ({ id: 1, type: 'cardio', status: 'scheduled', title: 'Run', ...part });
const rowsOf = (items: CalendarItem[], unitDistance = 'km') =>
  toDayRows({ date: DATE, items }, '2026-03-04', { unitDistance });
const read = ({ title, subtitle }: ItemRow) => [
  title,
  ...subtitle.map((part) => (typeof part === 'string' ? part : part.text)),
];
const tell = (part: object, unitDistance?: string) => rowsOf([item(part)], unitDistance).map(read)[0];

const [RUNNING, ROWING] = [137, 135];
const target = (exerciseID: number, targetDetail: object) => ({ detail: { exerciseID, targetDetail } });
const appointment = (detail: object) => ({
  type: 'appointment',
  title: 'Yoga',
  detail: { startDate: `${DATE} 09:00:00`, endDate: `${DATE} 10:30:00`, ...detail },
});
const people = ['Ann Bell', 'Tom Cole', 'Eve Drew', 'Max Ember'].map((name) => {
  const [firstname, lastname] = name.split(' ');
  return { firstname, lastname };
});

test.each<[part: object, ...texts: string[]]>([
  [{}, 'Run', 'Complete your scheduled activity'],
  [target(RUNNING, { type: 30, time: 1800, zone: 3 }), 'Run', 'Run for 30 minutes in HR Zone 3.'],
  [target(ROWING, { type: 1, distance: 1, distanceUnit: 'miles' }), 'Run', 'Row for 1610 m.'],
  [target(RUNNING, { type: 10, text: 'Hills!' }), 'Run', 'Hills!'],
  [{ type: 'workoutCircuit', status: 'tracked', detail: { rpe: 7 } }, 'Run', 'Completed.', '7/10'],
  [{ type: 'fms', status: 'tracked', detail: { score: 14 } }, 'FMS Score 14'],
  [{ type: 'nutrition', status: 'tracked', subtitle: '1850 cal' }, 'Run', '1850 cal'],
  [appointment({ attendents: people }), '9 - 10:30 AM Yoga', 'Ann B, 3 other clients'],
  [appointment({ attendents: people.slice(0, 2) }), '9 - 10:30 AM Yoga', 'Ann B.  Tom C.'],
])('%j', (part, ...texts) => expect(tell(part)).toEqual(texts));

test('a narrow window has room for three parts of a subtitle, and comments are always among them', () => {
  const done = {
    status: 'tracked',
    numberOfComments: 2,
    detail: { exerciseID: RUNNING, distance: 5.126, time: 1740 },
  };
  const window = jest.spyOn(Dimensions, 'get');
  window.mockReturnValue({ width: 400, height: 800, scale: 1, fontScale: 1 });
  expect(tell(done)).toEqual(['Run', 'Completed.', '5.13 km', '29 minutes', '2']);
  window.mockReturnValue({ width: 360, height: 640, scale: 1, fontScale: 1 });
  expect(tell(done)).toEqual(['Run', 'Completed.', '5.13 km', '2']);
  window.mockRestore();
});

test('whether a thing is done can be heard, once', () => {
  const rows = rowsOf([
    item({ id: 1, type: 'bodyStat', status: 'tracked' }),
    item({ id: 2, type: 'habit' }),
    item({ id: 3, status: 'tracked' }),
  ]);
  expect(rows.map(({ state }) => state)).toEqual(['Done', 'To do', undefined]);
});

test('the items of a day stand in their order; habits of days to come wait', () => {
  const rows = rowsOf([
    item({ id: 1, type: 'habit' }),
    item({ id: 2, sort: 2, type: 'nutrition' }),
    item({ id: 3, sort: 1 }),
    item({ id: 4, type: 'unheardOf' }),
  ]);
  expect(rows.map(({ id, canDelete, complete }) => [id, canDelete, complete])).toEqual([
    [3, true, null],
    [2, false, null],
    [1, true, 'notYet'],
  ]);
});
