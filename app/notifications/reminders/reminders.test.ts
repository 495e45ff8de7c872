import { calendarUpdated, clearData } from '@/core/actions';
import type { CalendarDay, CalendarItem } from '@/feature/calendar/model';
import { push } from '@/platform/push';
import { tray } from '@/platform/push/index.scripted';
import { calendarItem } from '@/testing/calendar';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { registerPush } from '../actions';
import { getDeviceInfoForPush } from '../registration';
import { removeAll, saveReminder } from './actions';
import { reminderEpic } from './epic';
import { createReminderMessage, remindersTimeConfig, reminderTimeValue } from './model';

const item = (type: CalendarItem['type'], title = '', status = 'scheduled') => calendarItem(type, { title, status });
const day = (date: string, ...items: CalendarItem[]): CalendarDay => ({ date, items });

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-07T06:59:01') });
  tray.reset();
});
afterEach(() => jest.useRealTimers());

test('the text lists what is to do; the banner ends after the first thing', () => {
  const one = createReminderMessage(day('', item('cardio', 'Run'), item('habit', 'Sleep', 'tracked')));
  expect(one).toEqual({ body: 'Remember to do 1 thing today:\n* Complete Run', limit: one.body.length });
  const { body, limit } = createReminderMessage(day('', item('bodyStat'), item('reminderPhoto')));
  expect(body).toBe('Remember to do 2 things today:\n* Track your body stats\n* Take your progress photos');
  expect(body.slice(0, limit)).toBe('Remember to do 2 things today:\n* Track your body stats');
});

test('the hours to choose from', () => {
  expect(remindersTimeConfig.map(({ name }) => name).join()).toBe(
    'Off,5am,6am,7am,8am,9am,10am,11am,12pm,1pm,2pm,3pm,4pm,5pm,6pm,7pm,8pm,9pm,10pm',
  );
  expect([0, 7, 12, 22, 23].map((reminderTime) => reminderTimeValue({ reminderTime }))).toEqual([
    '',
    '7am',
    '12pm',
    '10pm',
    undefined,
  ]);
});

const days = [
  day('2026-03-06', item('cardio', 'Run')),
  // At seven is in less than a minute.
  day('2026-03-07', item('cardio', 'Run')),
  // The clocks go forward in the night before.
  day('2026-03-08', item('cardio', 'Run'), item('bodyStat')),
  day('2026-03-09', item('cardio', 'Run', 'tracked')),
];
const timer = { id: 't', message: 'Time is up!', data: { local: true, action: 'workoutTimer.open' } };
const waiting = () => tray.waiting.map(({ date }) => date?.toString().slice(0, 21));

function start(user = clientAccount, reminderTime = 7) {
  push.schedule(timer);
  return runEpics([reminderEpic], {
    state: { user, userSettings: { [user.userid]: { reminderTime } }, calendar: { data: days } },
  });
}

test('the calendar plans the reminders of the coming days anew when they change, and leaves a running timer alone', () => {
  const { dispatch, getState } = start();
  dispatch(calendarUpdated());
  const [first] = getState().reminder.data;
  dispatch(calendarUpdated());
  expect(getState().reminder.data[0]).toBe(first);
  expect(waiting()).toEqual([undefined, 'Sun Mar 08 2026 07:00']);
  expect(tray.waiting[1]).toMatchObject({ id: getState().reminder.data[0]?.id, data: { action: 'calendar.open' } });

  // As it was planned where seven o'clock is two hours later.
  dispatch(saveReminder({ data: getState().reminder.data.map((one) => ({ ...one, at: one.at + 7_200_000 })) }));
  dispatch(calendarUpdated());
  expect(getState().reminder.data[0]?.id).not.toBe(first?.id);

  dispatch(removeAll());
  dispatch(clearData());
  expect(tray.waiting).toEqual([timer]);
  expect(getState().reminder.data).toEqual([]);
});

test('what an iPhone did not keep before notifications were allowed is planned anew once they are', () => {
  const { dispatch } = start();
  dispatch(calendarUpdated());
  tray.waiting = [];
  dispatch(registerPush({ ...getDeviceInfoForPush('t'), withTest: false }));
  dispatch(calendarUpdated());
  expect(waiting()).toEqual(['Sun Mar 08 2026 07:00']);
});

test.each([
  ['turned off', clientAccount, 0],
  ["a trainer's", trainerAccount, 7],
])('%s: no reminders', (_name, user, hour) => {
  const { dispatch, getState } = start(user, hour);
  dispatch(calendarUpdated());
  expect(tray.waiting).toEqual([timer]);
  expect(getState().reminder.data).toEqual([]);
});
