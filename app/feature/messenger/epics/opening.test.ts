import { of, Subject, throwError } from 'rxjs';
import { RequestError } from '@/api/httpClient';
import { isBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { checkUserPermission } from '@/feature/clientAdmin/actions';
import { addToQueue } from '@/feature/files/actions';
import { userGroupGetList, userGroupsSave } from '@/feature/userGroups/actions';
import type { UserGroupRecord } from '@/feature/userGroups/model';
import { openGroup } from '@/feature/userGroups/openGroup';
import { newMessage } from '@/live/actions';
import { navigateBack, restoreTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import * as actions from '../actions';
import {
  busyThread,
  messageModelWithAttachment,
  type MessagePage,
  type MessageThread,
  type MessengerMessage,
  type Participant,
  type ThreadStatus,
} from '../model';
import type { MessengerState } from '../reducer';
import { messengerEpic } from './messengerEpic';

const ANN: Participant = { id: 21, firstName: 'Ann', lastName: 'Lee', type: 'client' };
const BEN = { ...ANN, id: 22, firstName: 'Ben' };
const thread = (threadID: number, person = ANN) =>
  ({ threadID, threadType: 'mainThread', ccUsers: [person], subject: '', excerpt: '' }) as unknown as MessageThread;
const page = (...ids: number[]): MessagePage => ({
  messages: ids.map((messageID) => ({ messageID, body: '', sentTime: '' }) as MessengerMessage),
  subject: '',
  total: ids.length,
});

const settle = () => jest.advanceTimersByTimeAsync(0);
beforeEach(() => {
  jest.useFakeTimers();
  // The thread's screen has yet to join.
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => void jest.useRealTimers());

function start({ user = trainerAccount, messenger = {} as Partial<MessengerState>, userProfile = {} } = {}) {
  const messengerService = {
    getThread: jest.fn((people: number[] | null, _self: number, id: number | null) =>
      of<{ thread?: MessageThread }>({
        thread: thread(id ?? (people?.[0] ?? 0) + 100, people?.[0] === 22 ? BEN : ANN),
      }),
    ),
    getThreads: jest.fn(() => of({ threads: [] as MessageThread[], total: 0 })),
    getMessages: jest.fn((threadID: number) => of(page(threadID * 10))),
    getMessage: jest.fn((messageID: number) => of({ messageID } as MessengerMessage & { messageID: number })),
    getUnreadCount: jest.fn(() => of({ unread: false, count: 0 })),
    setStatus: jest.fn((..._args: unknown[]) => of({})),
    reply: jest.fn((..._args: unknown[]) => of({ messageID: 999 })),
    sendMessage: jest.fn((..._args: unknown[]) => of({})),
    createThread: jest.fn(() => of({ threadsID: 1 })),
  };
  const app = runEpics([messengerEpic], {
    state: { user, messenger: { messengerThreadsTotal: 2, ...messenger }, userProfile },
    services: { messengerService, userService: { checkUserPermission$: () => of({}) } as never },
  });
  const shown = () => {
    const { threadInfo, messengerMessages, currThread, visit } = app.getState().messenger;
    const ids = messengerMessages.messages.map(({ messageID }) => messageID);
    return {
      header: threadInfo.threadID,
      ids,
      currThread,
      isLoading: isBusy(app.getState(), busyThread(visit.opening)),
    };
  };
  const openRow = (row: MessageThread) => app.dispatch(actions.openMessengerThread(row.threadID, row));
  const opening = () => app.getState().nav.routes.at(-1)?.opening ?? 0;
  /** What the screens do. */
  const close = (id: number, status: ThreadStatus = 'read') => {
    const closed = opening();
    app.dispatch(navigateBack());
    app.dispatch(actions.messengerCloseThread(closed, id, status));
  };
  return { ...app, messengerService, shown, openRow, opening, close };
}

test('a thread that loads slowly does not take the place of the one opened since, and a reply goes to that', async () => {
  const { close, messengerService, shown, openRow } = start();
  const late$ = new Subject<MessagePage>();
  messengerService.getMessages.mockReturnValueOnce(late$);
  openRow(thread(1));
  expect(shown()).toEqual({ header: 1, ids: [], currThread: null, isLoading: true });
  close(1);
  openRow(thread(2, BEN));
  late$.next(page(10));
  late$.error(new Error('offline'));
  expect(shown()).toEqual({ header: 2, ids: [20], currThread: 2, isLoading: false });
  await settle();
  expect(messengerService.setStatus.mock.calls).toEqual([[2, 'read']]);
});

test.each([
  ['is gone', 403, { threadNotFoundErrState: true, errorState: false }],
  ['cannot be loaded', 500, { threadNotFoundErrState: false, errorState: true }],
])('a thread that %s says so, under its own name', (_name, code, expected) => {
  const { getState, messengerService, openRow, shown } = start();
  openRow(thread(1));
  const refused = new RequestError('', {} as never, { data: { code } } as never);
  messengerService.getMessages.mockReturnValueOnce(throwError(() => refused));
  openRow(thread(2, BEN));
  expect(getState().messenger).toMatchObject(expected);
  expect(shown()).toEqual({ header: 2, ids: [], currThread: null, isLoading: false });
});

test('a group that is gone leaves the list of groups', () => {
  const { dispatch, messengerService, types } = start();
  const refused = new RequestError('', {} as never, { data: { code: 403 } } as never);
  messengerService.getMessages.mockReturnValue(throwError(() => refused));
  dispatch(actions.openMessengerThread(3, { id: 7, numberOfUsers: 3 }));
  expect(types()).toContain(userGroupGetList.type);
});

test('what arrives while the thread loads is not missing', async () => {
  const { dispatch, messengerService, shown, openRow } = start();
  const page$ = new Subject<MessagePage>();
  messengerService.getMessages.mockReturnValueOnce(page$);
  openRow(thread(1));
  const arrive = (messageID: number) =>
    dispatch(newMessage({ type: 'msg.new', threadID: 1, threadType: 'mainThread', messageID, sender: { id: 21 } }));
  arrive(11);
  arrive(12);
  page$.next(page(10, 11));
  await settle();
  expect(shown().ids).toEqual([12, 11, 10]);
});

test('a text that arrives while its thread is opened again stands there', () => {
  const { dispatch, messengerService, shown, openRow } = start();
  const [answer$, page$] = [new Subject<{ messageID: number }>(), new Subject<MessagePage>()];
  messengerService.reply.mockReturnValueOnce(answer$);
  dispatch(actions.replyToMessage(1, 'Hello'));
  messengerService.getMessages.mockReturnValueOnce(page$);
  openRow(thread(1));
  answer$.next({ messageID: 11 });
  page$.next(page(10));
  expect(shown().ids).toEqual([11, 10]);
});

test('what was not sent into a thread is there when it is opened again, and can be sent', () => {
  const { dispatch, getState, shown, openRow } = start();
  const owner = User.signedInId(getState());
  const wait = (messageID: string, threadID: number, more: object = {}) =>
    dispatch(
      addToQueue({ id: 1, owner, type: 'messenger', fileInfo: { messageID, threadID, comment: 'Look' }, ...more }),
    );
  wait('failed', 1, { failed: true });
  wait('later', 1);
  wait('sent', 1, { done: true });
  wait('of another thread', 2);
  wait('of another user', 1, { owner: 99 });
  openRow(thread(1));
  expect(shown().ids).toEqual(['later', 'failed', 10]);
  expect(getState().messenger.messengerMessages.messages[1]).toMatchObject({ body: 'Look', sender: { id: owner } });
});

test('a person without a thread gets an empty one, and a client writes to the trainer', () => {
  const userProfile = { 21: { ...ANN, trainerID: 1 }, 1: { id: 1, firstName: 'Tom', lastName: 'Reed' } };
  for (const [user, open, id] of [
    [trainerAccount, actions.openPmThreadById(21), 21],
    [clientAccount, actions.openPmThread(), 1],
  ] as const) {
    const { dispatch, getState, messengerService, shown } = start({ user, userProfile });
    messengerService.getThread.mockReturnValue(of({}));
    dispatch(open);
    const { threadInfo } = getState().messenger;
    expect([threadInfo.threadID, threadInfo.ccUsers?.map((person) => person.id)]).toEqual([null, [id]]);
    expect(shown().isLoading).toBe(false);
  }
});

test('while the thread of newly chosen people is looked up, nothing stands there that a message could go to', () => {
  const { dispatch, messengerService, shown } = start();
  const late$ = new Subject<{ thread: MessageThread }>();
  const answers = [of({ thread: thread(121) }), late$, throwError(() => new Error('offline'))];
  messengerService.getThread.mockImplementation((people) => (people && answers.shift()) || of({}));
  dispatch(actions.getThread([21]));
  expect(shown()).toMatchObject({ header: 121, ids: [1210] });
  dispatch(actions.getThread([21, 22]));
  expect(shown()).toMatchObject({ header: undefined, ids: [] });
  dispatch(actions.getThread([22]));
  late$.next({ thread: thread(7) });
  expect(shown()).toMatchObject({ header: undefined, ids: [] });
});

test('a thread that opens in place of another is a new screen, so that nothing written for the one goes to the other', () => {
  const { dispatch, getState } = start();
  const openings = [
    actions.openPmThreadById(21),
    actions.openPmThreadById(22),
    actions.openThreadByAction(5),
    actions.openThreadByAction(6),
  ].map((open) => {
    dispatch(open);
    return getState().nav.routes.at(-1)?.opening;
  });
  expect(new Set(openings).size).toBe(4);
  dispatch(actions.openThreadByAction(6));
  expect(getState().nav.routes.at(-1)?.opening).toBe(openings[3]);
});

test('the thread of a first message comes on screen, unless the user has left', async () => {
  const { close, dispatch, messengerService, getState, shown } = start();
  const send = () => dispatch(actions.sendMassMessage(1, [22], 'Hello', 'single'));
  dispatch(actions.composeNewMessage({ type: 'newMessageCompose' }));
  send();
  await settle();
  expect(shown()).toMatchObject({ header: 122, currThread: 122 });
  expect(getState().messenger.threadInfo.resetComposerView).toBe(true);

  const late$ = new Subject<object>();
  messengerService.sendMessage.mockReturnValueOnce(late$);
  send();
  await settle();
  close(122);
  late$.next({});
  expect(shown()).toMatchObject({ header: undefined, currThread: null });
});

test('a thread comes back as it was when the one above it closes, and loads after a restart or a failure', async () => {
  const { close, dispatch, getState, messengerService, opening, openRow, shown } = start();
  openRow(thread(1));
  const below = opening();
  const { nav } = getState();
  openRow(thread(2, BEN));
  expect(shown()).toMatchObject({ header: 2, ids: [20] });
  close(2);
  dispatch(restoreTo(nav));
  messengerService.getMessages.mockReturnValueOnce(of(page(10, 11)));
  dispatch(actions.threadComesBack(below));
  expect(shown()).toMatchObject({ header: 1, ids: [11, 10], currThread: 1 });

  const restarted = start({ messenger: {} });
  restarted.dispatch(restoreTo(nav));
  restarted.messengerService.getMessages.mockReturnValueOnce(throwError(() => new Error('offline')));
  restarted.dispatch(actions.threadComesBack(below));
  expect(restarted.getState().messenger.errorState).toBe(true);
  restarted.dispatch(actions.threadComesBack(below));
  expect(restarted.shown()).toMatchObject({ header: 1, ids: [10], currThread: 1 });
});

test('a group’s thread that comes back knows what was changed on a page above, while another thread was open', () => {
  const { close, dispatch, getState, opening, openRow } = start();
  const group = { id: 7, threadID: 3, numberOfUsers: 3, role: 'admin' } as UserGroupRecord;
  dispatch(openGroup(group));
  const below = opening();
  openRow(thread(2, BEN));
  close(2);
  dispatch(userGroupsSave({ userGroups: [{ ...group, role: 'member' }] }));
  dispatch(actions.threadComesBack(below));
  expect(getState().messenger.threadInfo).toMatchObject({ threadID: 3, role: 'member' });
});

test.each([
  ['again, since each start forgets it', actions.updateOpenedMessageThread()],
  ['for the receiver of a new message', actions.getThread([21])],
  [
    'for the receiver of a first photo',
    actions.sendFirstMessage({
      message: messageModelWithAttachment({ contentType: 'image/png', fileName: 'a.png' }, ANN),
      file: { type: 'messenger', fileInfo: { threadID: null } },
    }),
  ],
])('the way into the client’s account is looked up %s', async (_name, action) => {
  const { dispatch, openRow, types } = start();
  openRow(thread(1));
  const before = types().length;
  dispatch(action);
  await settle();
  expect(types().slice(before)).toContain(checkUserPermission.type);
});

test.each(['read', 'unread'] as const)(
  'the row of a thread is loaded once the service knows it as %s',
  async (status) => {
    const { close, messengerService, openRow, types } = start();
    const told$ = new Subject<object>();
    messengerService.setStatus.mockImplementation((_id, told) => (told === status ? told$ : of({})));
    openRow(thread(1));
    await settle();
    close(1, status);
    await settle();
    const before = types().filter((type) => type === 'UPDATE_THREAD_IN_THREADS').length;
    told$.next({});
    expect(messengerService.setStatus.mock.calls.at(-1)).toEqual([1, status]);
    expect(types().filter((type) => type === 'UPDATE_THREAD_IN_THREADS')).toHaveLength(before + 1);
  },
);

test('the first words of the other person come into the thread that was open without any', async () => {
  const { dispatch, shown, messengerService } = start({ userProfile: { 21: ANN } });
  messengerService.getThread.mockReturnValueOnce(of({}));
  dispatch(actions.openPmThreadById(21));
  await settle();
  expect(shown()).toMatchObject({ header: null, currThread: null });
  dispatch(newMessage({ type: 'msg.new', threadID: 121, threadType: 'mainThread', messageID: 1, sender: { id: 21 } }));
  await settle();
  expect(shown()).toMatchObject({ header: 121, ids: [1210], currThread: 121 });
});

test('a late answer that nobody has written yet does not take the thread from the first message', async () => {
  const { dispatch, shown, messengerService } = start({ userProfile: { 21: ANN } });
  const late$ = new Subject<{ thread?: MessageThread }>();
  messengerService.getThread.mockReturnValueOnce(of({})).mockReturnValueOnce(late$);
  dispatch(actions.openPmThreadById(21));
  dispatch(actions.updateOpenedMessageThread());
  dispatch(actions.getThread([21], true));
  late$.next({});
  expect(shown()).toMatchObject({ header: 121, currThread: 121 });
});
