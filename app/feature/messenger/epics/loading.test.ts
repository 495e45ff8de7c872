import { NEVER, of, Subject, throwError } from 'rxjs';
import { pagesOf } from '@/base/pagedList/usePages';
import { appLoggedIn } from '@/core/actions';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { tray } from '@/platform/push/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { logoutUser } from '@/base/account/actions';
import * as actions from '../actions';
import { threadsOf } from '../selectors';
import { loadingEpics } from './loading';
import { messagesEpic } from './messages';
import { openingEpic } from './opening';
import { busyThreads, type MessageThread, type MessengerMessage } from '../model';
import type { MessengerState } from '../reducer';

const SELF = clientAccount.userid;
const settle = () => jest.advanceTimersByTimeAsync(0);
const aSecond = () => jest.advanceTimersByTimeAsync(1000);

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());
const thread = (threadID: number, threadType = 'mainThread') =>
  ({
    threadID,
    threadType,
    lastSentTime: '2026-03-01T10:00:00',
    unread: true,
    totalUnreadMessages: 2,
  }) as MessageThread;

function start(messenger: Partial<MessengerState> = {}) {
  const messengerService = {
    getThreads: jest.fn((..._args: unknown[]) => of({ threads: [thread(1)], total: 45 })),
    getThread: jest.fn((..._args: unknown[]) => of({ thread: thread(1) })),
    getMessage: jest.fn((messageID: number) => of({ messageID } as MessengerMessage & { messageID: number })),
    getMessages: jest.fn((..._args: unknown[]) => of({ messages: [] as MessengerMessage[], subject: '', total: 0 })),
    getUnreadCount: jest.fn((_userID: number, view: string) =>
      of({ unread: true, count: { normal: 2, userGroup: 3, all: 5 }[view] ?? 0 }),
    ),
    setStatus: jest.fn((..._args: unknown[]) => of({})),
  };
  const app = runEpics([loadingEpics, messagesEpic, openingEpic], {
    state: { user: clientAccount, userProfile: { [SELF]: { trainerID: 1 } }, messenger },
    services: { messengerService },
  });
  app.actions.length = 0;
  return { ...app, messengerService };
}

test('the list grows page by page, and a refresh begins anew', () => {
  const { dispatch, getState, messengerService } = start();
  dispatch(actions.refreshMessengerThreads());
  messengerService.getThreads.mockReturnValueOnce(of({ threads: [thread(1), thread(2)], total: 45 }));
  dispatch(actions.getMessengerThreads());
  dispatch(actions.getMessengerThreads({ clientID: 30 }));
  expect(messengerService.getThreads.mock.calls).toEqual([
    [SELF, 'inbox', null, 0, 20, ''],
    [SELF, 'inbox', null, 1, 20, ''],
    [SELF, 'byClient', 30, 0, 20, ''],
  ]);
  expect(getState().messenger.messengerThreads).toHaveLength(2);
  expect(getState().messenger.byId[30]?.threads).toHaveLength(1);
  dispatch(actions.getMessengerThreads({ clientID: null, start: 0 }));
  expect(getState().messenger).toMatchObject({ messengerThreads: [thread(1)], pmThread: thread(1) });
});

test('a refresh is as long as the list that somebody has scrolled through', () => {
  const messengerThreads = Array.from({ length: 40 }, (_, i) => thread(i));
  const { dispatch, messengerService } = start({ messengerThreads, messengerThreadsTotal: 45 });
  dispatch(actions.refreshMessengerThreads());
  expect(messengerService.getThreads.mock.calls[0]).toEqual([SELF, 'inbox', null, 0, 40, '']);
});

test('one page loads at a time, and a failed one does not block the next', async () => {
  const { dispatch, getState, messengerService } = start();
  const answer$ = new Subject<never>();
  messengerService.getThreads.mockReturnValueOnce(answer$);
  dispatch(actions.getMessengerThreads());
  dispatch(actions.refreshMessengerThreads());
  expect(pagesOf(getState(), busyThreads(null))).toEqual({ loading: 'first', failed: null });
  answer$.error(new Error('offline'));
  expect(pagesOf(getState(), busyThreads(null))).toEqual({ loading: null, failed: 'first' });
  await aSecond();
  dispatch(actions.refreshMessengerThreads());
  expect(messengerService.getThreads).toHaveBeenCalledTimes(2);
});

test('the list of another filter or client takes the place of the one on its way, and a refresh means it', async () => {
  const { dispatch, getState, messengerService } = start({ messengerThreads: [thread(3)], messengerThreadsTotal: 1 });
  const late$ = new Subject<{ threads: MessageThread[]; total: number }>();
  messengerService.getThreads.mockReturnValueOnce(late$);
  dispatch(actions.refreshMessengerThreads());
  dispatch(actions.storeMessengerMessagesFilterType('archived'));
  expect(threadsOf(getState().messenger, null)).toEqual({ threads: [], total: null });
  dispatch(actions.refreshMessengerThreads());
  late$.next({ threads: [thread(2)], total: 1 });
  expect(threadsOf(getState().messenger, null).threads).toEqual([thread(1)]);

  const ofClient$ = new Subject<{ threads: MessageThread[]; total: number }>();
  messengerService.getThreads.mockReturnValueOnce(ofClient$);
  dispatch(actions.getMessengerThreads({ clientID: 30 }));
  await aSecond();
  dispatch(actions.refreshMessengerThreads());
  ofClient$.next({ threads: [thread(5)], total: 1 });
  expect(threadsOf(getState().messenger, 30).threads).toEqual([thread(5)]);
  await aSecond();
  // The list of all may lack what has come meanwhile.
  dispatch(actions.resetRequestParams());
  expect(messengerService.getThreads.mock.calls.map(([, view]) => view)).toEqual([
    'inbox',
    'archived',
    'byClient',
    'archived',
  ]);
});

test("a thread's row is loaded by its id; a group's goes to the groups", async () => {
  const { dispatch, actions: sent, messengerService } = start({ pmThread: { threadID: 1 } });
  dispatch(actions.updateThread(1));
  messengerService.getThread.mockReturnValueOnce(of({ thread: thread(8, 'userGroupThread') }));
  dispatch(actions.updateThread(8));
  messengerService.getThread.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.updateThread(1));
  await aSecond();
  expect(messengerService.getThread.mock.calls[0]).toEqual([null, SELF, 1, 'threadID']);
  expect(sent.filter(({ type }) => type !== 'UPDATE_THREAD_IN_THREADS')).toEqual([
    actions.messengerUpdateThread({ ...thread(1), receiving: true }, null),
    actions.savePmThread(thread(1)),
    { type: 'GROUP_INCREASE_UNREAD', payload: { ...thread(8, 'userGroupThread'), receiving: true } },
  ]);
});

test('a new message is shown and read; it waits while the user reads older ones', async () => {
  const shown = start({ currThread: 7 });
  shown.dispatch(actions.getMessengerMessage(70, 7));
  await settle();
  expect(shown.getState().messenger).toMatchObject({ messengerMessages: { messages: [{ messageID: 70 }] } });
  expect(shown.messengerService.setStatus.mock.calls).toEqual([[7, 'read']]);

  const reading = start({ currThread: 7, isLastMsgVisible: false });
  reading.dispatch(actions.getMessengerMessage(70, 7));
  await settle();
  expect(reading.getState().messenger.stashedMessages).toHaveLength(1);
  expect(reading.messengerService.setStatus).not.toHaveBeenCalled();
});

test('what arrived while the phone slept is read where it is in sight, and waits while older messages are read', async () => {
  const message = (messageID: number) => ({ messageID, body: `${messageID}` }) as MessengerMessage;
  const page = (from: number, to: number) => ({
    messages: Array.from({ length: to - from + 1 }, (_, index) => message(from + index)),
    subject: '',
    total: to,
  });
  const ids = (messages: MessengerMessage[]) => messages.map(({ messageID }) => messageID);
  const wake = async (isLastMsgVisible: boolean, arrived: ReturnType<typeof page>) => {
    const messengerMessages = { ...page(1, 3), messages: page(1, 3).messages.reverse() };
    const app = start({ currThread: 7, threadInfo: { threadID: 7 }, isLastMsgVisible, messengerMessages });
    app.messengerService.getMessages.mockReturnValue(of(arrived));
    app.dispatch(actions.updateOpenedMessageThread());
    await settle();
    const shown = ids(app.getState().messenger.messengerMessages.messages);
    app.dispatch(actions.messengerApplyStash());
    const all = ids(app.getState().messenger.messengerMessages.messages);
    return { shown, all, marks: app.messengerService.setStatus.mock.calls };
  };
  expect(await wake(true, page(2, 5))).toEqual({ shown: [5, 4, 3, 2, 1], all: [5, 4, 3, 2, 1], marks: [[7, 'read']] });
  expect(await wake(false, page(2, 5))).toEqual({ shown: [3, 2, 1], all: [5, 4, 3, 2, 1], marks: [] });
  // More than a page: nothing is laid where others are missing.
  expect(await wake(false, page(8, 9))).toEqual({ shown: [3, 2, 1], all: [9, 8], marks: [] });
});

test.each([true, false])('what is sent while the newest ones are on their way stays', (isLastMsgVisible) => {
  const message = (messageID: number | string) => ({ messageID }) as MessengerMessage;
  const messages = [message(3), message('a file'), message(2), message(1)];
  const { dispatch, getState, messengerService } = start({
    currThread: 7,
    threadInfo: { threadID: 7 },
    messengerMessages: { messages, subject: '', total: 4 },
    isLastMsgVisible,
  });
  const late$ = new Subject<{ messages: MessengerMessage[]; subject: string; total: number }>();
  messengerService.getMessages.mockReturnValueOnce(late$);
  dispatch(actions.updateOpenedMessageThread());
  dispatch(actions.messengerUpdateId({ oldMessageID: 'a file', newMessageID: 4 }));
  dispatch(isLastMsgVisible ? actions.messengerAppendMessage([message(5)]) : actions.messengerStashMessage(message(5)));
  late$.next({ messages: [message(2), message(3)], subject: '', total: 3 });
  const { stashedMessages, messengerMessages } = getState().messenger;
  const all = [...stashedMessages, ...messengerMessages.messages];
  expect(all.map(({ messageID }) => messageID)).toEqual([5, 4, 3, 2, 1]);
});

test('all messages of one second are shown, also when they are the first ones of the thread', () => {
  const posts = Array.from({ length: 45 }, (_, index) => {
    const sentTime = `2026-03-01T10:00:0${index < 30 ? 0 : 1}`;
    return { messageID: index + 1, sentTime, minSentTime: '2026-03-01T10:00:00' } as MessengerMessage;
  });
  const { dispatch, getState, messengerService } = start({ currThread: 7 });
  messengerService.getMessages.mockImplementation((_thread, count = 20, begin = 0, _search, startDate) => {
    const found = posts.filter(({ sentTime }) => !startDate || sentTime < (startDate as string)).reverse();
    const messages = found.slice(Number(begin), Number(begin) + Number(count)).reverse();
    return of({ messages, subject: '', total: posts.length });
  });
  dispatch(actions.updateOpenedMessageThread());
  for (let i = 0; i < 5; i++) dispatch(actions.getMessengerMessages());
  const shown = getState().messenger.messengerMessages.messages.map(({ messageID }) => messageID);
  expect(shown.reverse()).toEqual(posts.map(({ messageID }) => messageID));
  expect(messengerService.getMessages).toHaveBeenCalledTimes(3);
});

test('what arrives after the user went to another thread is not shown there', () => {
  const { dispatch, getState, messengerService } = start({ currThread: 7 });
  const answer$ = new Subject<MessengerMessage & { messageID: number }>();
  messengerService.getMessage.mockReturnValueOnce(answer$);
  dispatch(actions.getMessengerMessage(70, 7));
  dispatch(actions.messengerSetCurrThread(8));
  answer$.next({ messageID: 70 } as never);
  expect(getState().messenger.messengerMessages.messages).toEqual([]);
});

test('offline the read mark is not sent, and the user hears it', async () => {
  const { dispatch, types, messengerService } = start();
  setConnection({ type: 'none' });
  dispatch(actions.setStatus(7, 'read'));
  await settle();
  setConnection({ type: 'wifi' });
  expect(messengerService.setStatus).not.toHaveBeenCalled();
  expect(types()).toEqual(['SET_STATUS', 'SHOW_INFO']);
});

test('a burst of messages asks once a second for each thread and for the totals, and ends with the right ones', async () => {
  const { dispatch, getState, messengerService } = start({ currThread: 7 });
  const inbox = Array.from({ length: 50 }, (_, index) => ({ messageID: index + 1 }) as MessengerMessage);
  let sent = 0;
  messengerService.getMessages.mockImplementation((_thread, count) =>
    of({ messages: inbox.slice(0, sent).slice(-Number(count)), subject: '', total: sent }),
  );
  messengerService.getUnreadCount.mockImplementation(() => of({ unread: true, count: sent }));
  while (sent < 50) {
    const messageID = ++sent;
    dispatch(actions.getMessengerMessage(messageID, 7));
    dispatch(actions.updateThread(7));
    dispatch(actions.updateThread(8));
    dispatch(actions.getTotalUnreadCount());
    await jest.advanceTimersByTimeAsync(50);
  }
  await aSecond();
  await aSecond();
  const { messengerMessages, totalUnreadCount } = getState().messenger;
  expect(messengerMessages.messages.map(({ messageID }) => messageID).reverse()).toEqual(
    inbox.map(({ messageID }) => messageID),
  );
  expect(totalUnreadCount).toMatchObject({ count: 50 });
  expect(messengerService.getThread.mock.calls.length).toBeLessThanOrEqual(8);
  expect(messengerService.getUnreadCount.mock.calls.length).toBeLessThanOrEqual(5 * 3);
});

test('where many threads are busy, one page brings their rows, and only what is missing there is asked for alone', async () => {
  const busy = Array.from({ length: 40 }, (_, index) => thread(index + 1));
  const { dispatch, getState, messengerService } = start({ messengerThreads: busy });
  const now = busy.map((row) => ({ ...row, excerpt: 'New' }));
  messengerService.getThreads.mockReturnValue(of({ threads: now.slice(1), total: 40 }));
  messengerService.getThread.mockImplementation((_people, _self, threadID) =>
    of({ thread: now.find((row) => row.threadID === threadID) as MessageThread }),
  );
  for (const { threadID } of [...busy, ...busy]) dispatch(actions.updateThread(threadID));
  await aSecond();
  expect(getState().messenger.messengerThreads.map(({ excerpt }) => excerpt)).toEqual(busy.map(() => 'New'));
  expect(messengerService.getThreads.mock.calls.length + messengerService.getThread.mock.calls.length).toBe(3);
});

test('the unread totals go to both lists and to the icon, all or none', async () => {
  const { dispatch, getState, messengerService } = start();
  dispatch(appLoggedIn(undefined));
  expect(tray.badge).toBe(5);
  expect(getState().messenger.totalUnreadCount).toEqual({ unread: true, count: 2 });
  expect(getState().userGroups.totalUnreadCount).toEqual({ unread: true, count: 3 });

  messengerService.getUnreadCount.mockReturnValue(of({ unread: false, count: 0 }));
  messengerService.getUnreadCount.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.getTotalUnreadCount());
  await aSecond();
  messengerService.getUnreadCount.mockReturnValueOnce(NEVER);
  dispatch(actions.getTotalUnreadCount());
  await aSecond();
  expect(tray.badge).toBe(5);

  dispatch(logoutUser());
  expect(tray.badge).toBe(0);
});
