import { calendarItem } from '@/testing/calendar';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { showInfo } from '@/base/alerts/actions';
import { deleteCardio } from '@/feature/cardio/actions';
import { removeCalendarItem, removeCalendarItemWithDaily } from './actions';
import { getClickAction, getCompleteAction, getDeleteAction } from './itemActions';
import { itemEpics } from './itemEpics';
import { makeState } from '@/testing/state';
import type { AppointmentItem, CalendarItemKind } from './model';
import { managesAppointment } from './permissions';

const DATE = '2026-03-05';
const item = <Kind extends CalendarItemKind>(type: Kind) => ({ id: 5, type, date: DATE, userID: 21 });
const byTrainer = { title: 'Run', createdBy: { id: 1 } };
const calendar = {
  data: [{ date: DATE, items: [calendarItem('cardio', byTrainer), calendarItem('habit', byTrainer)] }],
};

/** The connection is asked for first. */
const settle = () => new Promise(setImmediate);

async function removeRun(state: StateParts) {
  const { dispatch, actions, getState } = runEpics([itemEpics], { state: { calendar, ...state } });
  dispatch(removeCalendarItemWithDaily(item('cardio')));
  await settle();
  return { answer: actions.slice(1, 3), kinds: getState().calendar.data[0]?.items.map(({ type }) => type) };
}

test('a client deletes what the trainer has scheduled only where the business allows it', async () => {
  expect(await removeRun({ user: clientAccount })).toEqual({
    answer: [showInfo("Scheduled by your trainer. Can't delete.")],
    kinds: ['cardio', 'habit'],
  });
  const permission = { allowClientDeleteScheduled: true };
  const allowed = await removeRun({ user: clientAccount, groupSettings: { 21: { permission } } });
  expect(allowed.kinds).toEqual(['habit']);
  expect((await removeRun({ user: trainerAccount, session: { userid: 21 } })).kinds).toEqual(['habit']);
});

test('the item is gone before its owner deletes it', async () => {
  const { dispatch, types } = runEpics([itemEpics], { state: { calendar, user: trainerAccount } });
  dispatch(removeCalendarItemWithDaily(item('cardio')));
  await settle();
  expect(types()).toEqual([
    removeCalendarItemWithDaily.type,
    removeCalendarItem.type,
    'CALENDAR_DATA',
    deleteCardio.type,
  ]);
});

test.each([
  ['a client', clientAccount, 0, 1, false],
  ['a trainer, of their own', trainerAccount, 0, 1, true],
  ["a trainer, of a colleague's", trainerAccount, 0, 2, false],
  ["a manager, of a colleague's", trainerAccount, 10, 2, true],
])('who deletes appointments, in a client’s calendar, too: %s', (_, user, level, trainerID, isAllowed) => {
  const state = makeState({ user, session: { userid: 21 }, userSettings: { [user.userid ?? 0]: { level } } });
  const appointment = calendarItem('appointment', { detail: { trainerID } }) as AppointmentItem;
  expect(managesAppointment(state, appointment)).toBe(isAllowed);
});

const WORKOUT = ['OPEN_DAILY_WORKOUT', 'DELETE_DAILY_WORKOUT_CALENDAR'];
const owners: Record<CalendarItemKind, string[]> = {
  workoutRegular: WORKOUT,
  workoutCircuit: WORKOUT,
  workoutInterval: WORKOUT,
  workoutVideo: WORKOUT,
  cardio: ['OPEN_CARDIO', 'DELETE_CARDIO'],
  bodyStat: ['OPEN_BODY_STATS', 'DELETE_BODY_STATS'],
  fms: ['OPEN_FMS', 'DELETE_FMS'],
  photo: ['OPEN_PHOTO', 'DELETE_TRACKED_PHOTO_CALENDAR'],
  reminderPhoto: ['OPEN_PHOTO', 'DELETE_PHOTO_REMINDER'],
  nutrition: ['OPEN_NUTRITION', 'NO_OP'],
  habit: ['HABIT_OPEN_PREVIEW', 'HABIT_DELETE_DAILY_ITEM', 'COMPLETE_HABIT'],
  appointment: ['OPEN_CALENDAR_APPOINTMENT', 'APPOINTMENT_REMOVE'],
};
test.each(Object.entries(owners))('%s is opened, deleted and completed by its owner', (name, types) => {
  const type = name as CalendarItemKind;
  const [opened, deleted, completed = 'NO_OP'] = types;
  expect([getClickAction, getDeleteAction, getCompleteAction].map((get) => get(item(type)).type)).toEqual([
    opened,
    deleted,
    completed,
  ]);
});
