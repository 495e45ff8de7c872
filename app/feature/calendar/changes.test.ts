import { infoEpic } from '@/base/alerts/epics';
import { appointmentsEpic } from '@/feature/appointments/epics';
import { bodyStatsEpic } from '@/feature/bodyStats/epics';
import { cardioEpics } from '@/feature/cardio/epics';
import { fmsEpic } from '@/feature/fms/epics';
import { habitsEpic } from '@/feature/habits/epics';
import { photosEpic } from '@/feature/photos/epics';
import { dailyWorkoutEpics } from '@/feature/workout/scheduleEpics';
import { navigateTo } from '@/navigation/actions';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { network } from '@/platform/http/index.scripted';
import type { Action } from '@/base/effects/epic';
import { runEpics } from '@/testing/epics';
import { calendarItem } from '@/testing/calendar';
import { trainerAccount } from '@/testing/state';
import { completeCalendarItem, moveItem, refreshCalendar, removeCalendarItemWithDaily } from './actions';
import { itemEpics } from './itemEpics';
import type { CalendarItemKind } from './model';
import { moveItemEpic } from './moveEpic';

const owners = [appointmentsEpic, bodyStatsEpic, cardioEpics, dailyWorkoutEpics, fmsEpic, habitsEpic, photosEpic];
const [DATE, NEXT] = ['2020-03-05', '2020-03-06'];
const CLIENT = 21;
const item = <Kind extends CalendarItemKind>(type: Kind) => ({ id: 5, type, date: DATE, userID: CLIENT });

const LISTS = ['appointment/getAppointmentTypeList', 'habits/getList'];

/** Answers these operations, and refuses all others. */
async function run(type: CalendarItemKind, action: Action, answers: Record<string, object> = {}) {
  const sent: string[] = [];
  network.answer = ({ url }) => {
    const operation = url.split('/').slice(-2).join('/');
    // Lists follow each change.
    if (!LISTS.includes(operation)) sent.push(operation);
    return operation in answers ? { body: answers[operation] } : { status: 500 };
  };
  const data = [{ date: DATE, items: [calendarItem(type, { detail: { trainerID: 1 } })] }];
  const calendar = { data, loaded: data };
  const app = runEpics([infoEpic, itemEpics, moveItemEpic, ...owners], { state: { calendar, user: trainerAccount } });
  const settle = async () => {
    for (let step = 0; step < 40; step++) await new Promise(setImmediate);
  };
  app.dispatch(action);
  await settle();
  const days = () => app.getState().calendar.data.flatMap(({ date, items }) => items.map(() => date));
  const refreshes = () => app.actions.filter(refreshCalendar.match).length;
  return { ...app, sent, settle, days, refreshes };
}

const photos = { photos: [{ date: DATE, front: 5, side: 6, back: 0 }] };
const OWNERS: Partial<Record<CalendarItemKind, [removes: string, moves?: string]>> = {
  workoutRegular: ['dailyWorkout/delete', 'dailyWorkout/set'],
  cardio: ['dailyCardio/delete', 'dailyCardio/set'],
  bodyStat: ['bodystats/delete', 'bodystats/set'],
  fms: ['fms/delete', 'fms/set'],
  photo: ['photos/delete', 'photos/move'],
  reminderPhoto: ['reminder/delete', 'reminder/set'],
  habit: ['habits/deleteDailyItem'],
  appointment: ['appointment/delete'],
};
test.each(Object.entries(OWNERS))(
  '%s: what is deleted or moved reaches the service, and comes back when that refuses',
  async (name, operations) => {
    const type = name as CalendarItemKind;
    const [removes, moves] = operations;
    const prepare = { 'photos/getPhotoListByDate': photos, 'calendar/getList': { calendar: [] } };
    const withCode = (code: number) => Object.fromEntries(operations.map((operation) => [operation, { code, id: 5 }]));
    for (const [isRefused, ends] of [
      [false, withCode(0)] as const,
      [true, withCode(5)] as const,
      [true, {}] as const,
    ]) {
      const answers = { ...prepare, ...ends };
      const removal = await run(type, removeCalendarItemWithDaily(item(type)), answers);
      expect([removal.sent.at(-1), removal.days(), removal.refreshes()]).toEqual([removes, isRefused ? [DATE] : [], 1]);
      if (!moves) continue;
      const move = await run(type, moveItem({ ...item(type), newDate: NEXT }), answers);
      expect(move.sent).toContain(moves);
      expect([move.days(), move.refreshes()]).toEqual([[isRefused ? DATE : NEXT], 1]);
    }
  },
);

test('what was done since the days were loaded is not deleted as something still to do', async () => {
  const day = { date: DATE, items: [calendarItem('workoutRegular', { status: 'tracked' })] };
  const answers = { 'calendar/getList': { calendar: [day] }, 'dailyWorkout/delete': {} };
  const { sent, days } = await run('workoutRegular', removeCalendarItemWithDaily(item('workoutRegular')), answers);
  expect([sent, days()]).toEqual([['calendar/getList'], [DATE]]);
});

test("a trainer's appointment is deleted although there are no days of a client to ask for", async () => {
  const remove = removeCalendarItemWithDaily(item('appointment'));
  const { sent, days } = await run('appointment', remove, { 'appointment/delete': {} });
  expect([sent, days()]).toEqual([['appointment/delete'], []]);
});

test('a completed habit reaches the service', async () => {
  const complete = completeCalendarItem(item('habit'));
  const done = await run('habit', complete, { 'habits/setDailyItem': {} });
  expect([done.sent, done.refreshes()]).toEqual([['habits/setDailyItem', 'habits/getDailyItem'], 1]);
  await run('habit', complete);
  expect(alerts.pop()?.title).toBe('Unable to add');
});

test('offline nothing changes, and a dragged row goes back', async () => {
  setConnection({ type: 'none' });
  for (const action of [removeCalendarItemWithDaily(item('cardio')), moveItem({ ...item('cardio'), newDate: NEXT })]) {
    const { sent, days } = await run('cardio', action);
    expect([sent, days(), alerts.pop()?.message]).toEqual([[], [DATE], 'Please check your internet connection']);
  }
  setConnection({ type: 'wifi' });
});

test('a day has one set of photos: the user says whether those that are there give way', async () => {
  const move = moveItem({ ...item('photo'), newDate: NEXT });
  const day = {
    calendar: [{ date: NEXT, items: [calendarItem('cardio', { id: 6 }), calendarItem('reminderPhoto', { id: 7 })] }],
  };
  const answers = { 'calendar/getList': day, 'reminder/delete': {}, 'photos/move': {} };
  const { sent, settle, days, getState } = await run('photo', move, answers);
  expect(alerts.at(-1)).toMatchObject({
    title: 'Replace item?',
    message: 'Progress photos already scheduled for 06 Mar 2020.',
  });
  const drawn = getState().calendar.forceReload;
  pressAlertButton('Cancel');
  expect([sent, days(), getState().calendar.forceReload]).toEqual([['calendar/getList'], [DATE], drawn + 1]);

  const again = await run('photo', move, answers);
  pressAlertButton('Replace');
  await settle();
  expect(again.sent).toEqual(['calendar/getList', 'photos/move', 'reminder/delete']);

  const failed = await run('photo', move);
  expect([failed.days(), alerts.pop()?.title]).toEqual([
    [DATE],
    'Unable to move. Please check your internet connection',
  ]);
});

describe.each<[CalendarItemKind, moves: string, removes: string]>([
  ['bodyStat', 'bodystats/set', 'bodystats/delete'],
  ['fms', 'fms/set', 'fms/delete'],
  ['photo', 'photos/move', 'photos/delete'],
])('%s: what gives way', (type, moves, removes) => {
  const day = { calendar: [{ date: NEXT, items: [calendarItem(type, { id: 6 })] }] };
  const there = { 'calendar/getList': day, 'photos/getThumbnailsByDate': { data: [{ date: NEXT, front: 6 }] } };
  test.each<[string, object, string[], string[]]>([
    ['is deleted once the other one is there', { [moves]: { code: 0 }, [removes]: {} }, [moves, removes], []],
    ['stays when that cannot be moved', { [removes]: {} }, [moves], ['What was on that day is still there.']],
    ['is told of when it cannot be deleted', { [moves]: { code: 0 } }, [moves, removes], ['Both are there now.']],
  ])('%s', async (_what, answers, changes, told) => {
    alerts.length = 0;
    const move = moveItem({ ...item(type), newDate: NEXT });
    const { sent, settle } = await run(type, move, { ...there, ...answers });
    pressAlertButton('Replace');
    await settle();
    expect(sent.filter((operation) => operation === moves || operation === removes)).toEqual(changes);
    expect(alerts.map(({ message }) => message?.split('. ').at(-1))).toEqual(told);
  });
});

test('who has gone on to another screen is not taken back by a late answer', async () => {
  let answer = () => {};
  const { dispatch, getState, settle } = await run('bodyStat', { type: 'nothing' });
  network.answer = () => new Promise((resolve) => (answer = () => resolve({ body: {} })));
  dispatch(removeCalendarItemWithDaily(item('bodyStat')));
  await settle();
  dispatch(navigateTo('NotificationCenter'));
  answer();
  await settle();
  expect(getState().nav.routes.at(-1)?.routeName).toBe('NotificationCenter');
});
