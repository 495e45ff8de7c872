import type { DailyWorkout } from '@/api/workoutRecord';
import type { Action } from '@/base/effects/epic';
import { appRehydrateFinished } from '@/core/actions';
import { dailyWorkoutRemoved, fetchDailyWorkoutDataSuccess } from '@/feature/workout/actions';
import * as actions from './actions';
import type { MessageThread, MessengerMessage } from './model';
import { messengerReducer, storedMessenger, type MessengerState } from './reducer';

const message = (messageID: number | string, more: Partial<MessengerMessage> = {}): MessengerMessage => ({
  messageID,
  type: 'text',
  source: 'user',
  sender: { id: 1, firstName: 'Tom', lastName: 'Reed', type: 'trainer' },
  sentTime: '2026-03-01T10:00:00',
  body: `Text ${messageID}`,
  attachment: null,
  linkInfo: null,
  reactions: [],
  appearRoom: '',
  ...more,
});
const thread = (threadID: number, lastSentTime: string): MessageThread => ({
  threadID,
  threadType: 'mainThread',
  ccUsers: [{ id: threadID, firstName: 'Ann', lastName: 'Lee', type: 'client' }],
  subject: `Subject ${threadID}`,
  excerpt: '',
  lastSentTime,
  unread: true,
  totalUnreadMessages: 3,
  archived: false,
});

const run = (...all: Action[]): MessengerState =>
  all.reduce(messengerReducer, messengerReducer(undefined, { type: '' }));
/** Thread 7 is open with messages 2 and 1. */
const opened = [
  actions.messengerMessagesSave({
    messages: [message(1), message(2)],
    subject: 'S',
    total: 9,
    threadInfo: { threadID: 7 },
  }),
  actions.messengerSetCurrThread(7),
];
const ids = ({ messengerMessages }: MessengerState) => messengerMessages.messages.map(({ messageID }) => messageID);

test('pages come oldest first, and older ones are laid behind', () => {
  const state = run(
    ...opened,
    actions.messengerMessagesSave(
      { messages: [message(-1), message(0)], threadInfo: { threadID: 7 } },
      { append: true },
    ),
  );
  expect(ids(state)).toEqual([2, 1, 0, -1]);
  expect(state.messengerMessages).toMatchObject({ subject: 'S', total: 9 });
  expect(state.lastMessage).toEqual({ 7: 2 });
  const empty = run(actions.messengerMessagesSave({ messages: [], threadInfo: { threadID: 8 } }));
  expect(empty.lastMessage).toEqual({ 8: null });
});

test('two messages that crossed on their way stand there once when the newest page comes anew', () => {
  const state = run(
    ...opened,
    actions.messengerMessagesSave({ messages: [message(2), message(1), message(3)], threadInfo: { threadID: 7 } }),
  );
  expect(ids(state)).toEqual([3, 1, 2]);
});

test('a message that is there already is not added twice', () => {
  const state = run(
    ...opened,
    actions.messengerAppendMessage([message(3)]),
    actions.messengerAppendMessage([message(2)]),
  );
  expect(ids(state)).toEqual([3, 2, 1]);
  expect(state.lastMessage).toEqual({ 7: 3 });
});

test('what came meanwhile is laid on top, without the message that both lists have', () => {
  const stash = [2, 3, 3, 4].map((id) => actions.messengerStashMessage(message(id)));
  const state = run(...opened, ...stash, actions.messengerApplyStash());
  expect(ids(state)).toEqual([4, 3, 2, 1]);
  expect(state).toMatchObject({ stashedMessages: [], lastMessage: { 7: 4 }, messengerMessages: { total: 4 } });
});

test('a file gets the number of the message that the service has made of it', () => {
  const sending = [...opened, actions.messengerAppendMessage([message('temporary')])];
  const sent = run(...sending, actions.messengerUpdateId({ oldMessageID: 'temporary', newMessageID: 3 }));
  expect([ids(sent), sent.lastMessage]).toEqual([[3, 2, 1], { 7: 3 }]);
});

test('a file that waits to be shown stands there once, also when a page has brought its message', () => {
  const state = run(
    ...opened,
    actions.messengerStashMessage(message(3)),
    actions.messengerStashMessage(message('temporary')),
    actions.messengerMessagesSave(
      { messages: [1, 2, 3, 4].map((id) => message(id)), threadInfo: { threadID: 7 } },
      { stash: true },
    ),
    actions.messengerUpdateId({ oldMessageID: 'temporary', newMessageID: 4 }),
    actions.messengerApplyStash(),
  );
  expect(ids(state)).toEqual([4, 3, 2, 1]);
});

test('the first messages of a thread stay when more come, also after it was refreshed below another page', () => {
  const empty = { messages: [], threadInfo: { threadID: 7 } };
  const state = run(
    actions.messengerMessagesSave(empty),
    actions.messengerMessagesSave(empty, { stash: true }),
    actions.messengerAppendMessage([message(1)]),
    actions.messengerStashMessage(message(2)),
    actions.messengerApplyStash(),
  );
  expect(ids(state)).toEqual([2, 1]);
});

test('messages are edited and deleted, and nobody gives the same reaction twice', () => {
  const cheer = (user: object, id = 5) =>
    actions.messengerAddReaction({ id, reaction: 'cheer', messageID: 2, user: { firstName: 'Ann', ...user } });
  const state = run(
    ...opened,
    actions.messengerMessageEdit(2, 'New text'),
    actions.messengerMessageDelete(1),
    cheer({ id: 4, userID: 4 }),
    cheer({ id: 4, userID: 4 }, 6),
    cheer({ userID: 9 }, 7),
    cheer({ id: 8 }, 8),
    actions.messengerRemoveReaction(2, 7),
  );
  expect(state.messengerMessages.total).toBe(8);
  expect(state.messengerMessages.messages).toEqual([
    expect.objectContaining({
      body: 'New text',
      reactions: [expect.objectContaining({ id: 5 }), expect.objectContaining({ id: 8 })],
    }),
  ]);
});

test('a post knows the workout that its reader has made of it from when it is done until it is deleted', () => {
  const post = message(3, { workoutInfo: { workoutID: 5 } });
  const save = (status: DailyWorkout['status']) =>
    fetchDailyWorkoutDataSuccess({ dailyWorkouts: [{ id: 8, messageID: 3, status } as DailyWorkout] }, 8);
  const started = run(...opened, actions.messengerAppendMessage([post]), save('scheduled'));
  expect(started.messengerMessages.messages[0]).toEqual(post);
  const done = messengerReducer(started, save('tracked'));
  expect(done.messengerMessages.messages[0]?.workoutInfo).toEqual({ workoutID: 5, dailyWorkoutID: 8 });
  const deleted = messengerReducer(done, dailyWorkoutRemoved(8));
  expect(deleted.messengerMessages.messages[0]?.workoutInfo?.dailyWorkoutID).toBeNull();
});

test('a changed row moves up, keeps what is not told, its people and its subject, and the list of its client follows', () => {
  const page = { threads: [thread(1, '2026-03-02T10:00:00'), thread(2, '2026-03-01T10:00:00')], total: 2 };
  const update = { threadID: 2, excerpt: 'Hi', lastSentTime: '2026-03-03T10:00:00', receiving: true };
  const state = run(
    actions.fetchMessengerThreadsSave(page, false),
    actions.fetchMessengerThreadsByIDSave({ threads: [thread(2, '2026-03-01T10:00:00')], total: 5 }, false, 30),
    actions.messengerUpdateThread({ ...update, ccUsers: [], subject: '' }, 30),
    actions.messengerUpdateUnread({ threadID: 1, totalUnreadMessages: 0 }),
  );
  const changed = { ...thread(2, ''), ...update };
  expect(state.messengerThreads).toEqual([
    changed,
    { ...thread(1, '2026-03-02T10:00:00'), unread: false, totalUnreadMessages: 0 },
  ]);
  expect(state.byId).toEqual({ 30: { threads: [changed], total: 5 } });
});

test('the saved request loses its place in the list, or everything', () => {
  const saved = actions.saveRequestParams({ start: 40, count: 5, append: true, clientID: 30, searchTerm: 'Ann' });
  const initial = { view: 'inbox', count: 20, searchTerm: '', append: false, clientID: null };
  expect(run(saved, actions.resetThreadStart()).requestParams).toEqual({ ...initial, clientID: 30, searchTerm: 'Ann' });
  expect(run(saved, actions.resetRequestParams()).requestParams).toEqual(initial);
});

test('after a restart the lists are there, their first pages only; no thread is open, and no client looked for', () => {
  const threads = Array.from({ length: 400 }, (_, id) => thread(id, '2026-03-01T10:00:00'));
  const open = run(
    ...opened,
    actions.fetchMessengerThreadsSave({ threads, total: 400 }, false),
    actions.fetchMessengerThreadsByIDSave({ threads, total: 400 }, false, 30),
    actions.messengerStashMessage(message(3)),
    actions.saveRequestParams({ clientID: 30 }),
  );
  const stored = storedMessenger(open);
  expect([stored.messengerThreads, stored.byId?.[30]?.threads]).toEqual(Array(2).fill(threads.slice(0, 20)));
  const { currThread, threadInfo, messengerMessages, stashedMessages, covered, requestParams } = run();
  const closed = { currThread, threadInfo, messengerMessages, stashedMessages, covered, requestParams };
  const expected = { ...closed, lastMessage: { 7: 2 } };
  expect({ ...run(), ...stored }).toMatchObject(expected);
  // An earlier version has stored the open thread as well.
  expect(messengerReducer(open, appRehydrateFinished())).toMatchObject(expected);
});
