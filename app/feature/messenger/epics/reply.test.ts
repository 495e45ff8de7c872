import { of, Subject, type Observable } from 'rxjs';
import { clearData } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount } from '@/testing/state';
import {
  messengerMessagesClear,
  messengerMessagesSave,
  messengerSetCurrThread,
  replyToMessage,
  retryMessage,
} from '../actions';
import type { MessengerMessage } from '../model';
import { failAllTexts } from '../unsentReducer';
import { replyEpic } from './reply';

function start() {
  const answers: Subject<{ messageID: number }>[] = [];
  const reply = jest.fn((..._args: unknown[]) => {
    const answer$ = new Subject<{ messageID: number }>();
    answers.push(answer$);
    return answer$;
  });
  const thread: MessengerMessage[] = [];
  const getMessages = jest.fn((): Observable<{ messages: MessengerMessage[] }> => of({ messages: thread }));
  const app = runEpics([replyEpic], {
    state: { user: clientAccount, messenger: { currThread: 5 } },
    services: { messengerService: { reply, getMessages } as never },
  });
  const { getState } = app;
  return {
    ...app,
    reply,
    getMessages,
    thread,
    answer: (index: number, messageID: number) => answers[index]?.next({ messageID }),
    fail: (index: number, error: Error = new Error('No connection')) => answers[index]?.error(error),
    waiting: () => getState().unsent.texts.map(({ body, failed = false }) => [body, failed]),
    arrived: () => getState().messenger.messengerMessages.messages.map(({ body, messageID }) => [body, messageID]),
    told: () => app.actions.filter(({ type }) => type === 'SHOW_INFO').map(({ payload }) => payload),
  };
}

test('a reply waits in its thread until it has arrived, and is sent again once when it has failed', () => {
  const { dispatch, getState, reply, answer, fail, waiting, arrived, told } = start();
  dispatch(replyToMessage(5, 'Arrives'));
  dispatch(replyToMessage(5, 'Fails'));
  expect([waiting(), arrived()]).toEqual([
    [
      ['Fails', false],
      ['Arrives', false],
    ],
    [],
  ]);
  answer(0, 700);
  fail(1);
  expect([waiting(), arrived(), told()]).toEqual([[['Fails', true]], [['Arrives', 700]], []]);
  const again = retryMessage(getState().unsent.texts[0]?.messageID ?? '', 5);
  dispatch(again);
  dispatch(again);
  expect([waiting(), reply.mock.calls.length]).toEqual([[['Fails', false]], 3]);
});

test('a reply of which only the answer was lost is not sent twice', () => {
  const { dispatch, getState, reply, thread, fail, waiting, arrived } = start();
  dispatch(replyToMessage(5, 'Hello'));
  fail(0);
  const [failed] = getState().unsent.texts;
  if (!failed) throw new Error('Nothing waits');
  thread.push({ ...failed, messageID: 700 });
  dispatch(retryMessage(failed.messageID, 5));
  expect([waiting(), arrived(), reply.mock.calls.length]).toEqual([[], [['Hello', 700]], 1]);
});

test('a reply that a page brings while it is looked for is not sent again', () => {
  const { dispatch, getState, reply, getMessages, fail, waiting, arrived } = start();
  const page$ = new Subject<{ messages: MessengerMessage[] }>();
  getMessages.mockReturnValue(page$);
  dispatch(replyToMessage(5, 'Hello'));
  fail(0);
  const messages = getState().unsent.texts.map((text) => ({ ...text, messageID: 700 }));
  dispatch(retryMessage(getState().unsent.texts[0]?.messageID ?? '', 5));
  dispatch(messengerMessagesSave({ messages, threadInfo: { threadID: 5 } }));
  page$.next({ messages });
  expect([waiting(), arrived(), reply.mock.calls.length]).toEqual([[], [['Hello', 700]], 1]);
});

test.each([
  [
    'a reply that the service refuses',
    false,
    refusal({ message: 'You are not in this group' }),
    'You are not in this group',
  ],
  ['one whose thread was left before it failed', true, new Error('late'), 'Open the conversation again to retry.'],
])('%s waits, and the reason is told', (_what, isLeft, error, reason) => {
  const { dispatch, fail, waiting, told } = start();
  dispatch(replyToMessage(5, 'Hello'));
  if (isLeft) [messengerMessagesClear(), messengerSetCurrThread(null)].forEach(dispatch);
  fail(0, error);
  expect([waiting(), told()]).toEqual([[['Hello', true]], [expect.objectContaining({ message: reason })]]);
});

test('what was cut off waits for its writer after a restart or a sign-out, unless it had arrived', () => {
  const { dispatch, getState, waiting } = start();
  dispatch(replyToMessage(5, 'Had arrived'));
  dispatch(replyToMessage(5, 'Lost'));
  expect(failAllTexts(getState().unsent).texts.map(({ failed }) => failed)).toEqual([true, true]);
  dispatch(clearData());
  const [, cut] = getState().unsent.texts;
  const messages = cut ? [{ ...cut, messageID: 700 }] : [];
  dispatch(messengerMessagesSave({ messages, threadInfo: { threadID: 6 } }));
  expect(waiting()).toEqual([
    ['Lost', true],
    ['Had arrived', true],
  ]);
  dispatch(messengerMessagesSave({ messages, threadInfo: { threadID: 5 } }));
  expect(waiting()).toEqual([['Lost', true]]);
});

test('a text that failed waits although one in the same words has just arrived', () => {
  const { dispatch, getState, answer, fail, waiting } = start();
  dispatch(replyToMessage(5, 'Yes'));
  answer(0, 700);
  dispatch(replyToMessage(5, 'Yes'));
  fail(1);
  const [failed] = getState().unsent.texts;
  const load = (...ids: number[]) => {
    const messages = failed ? ids.map((messageID) => ({ ...failed, messageID })) : [];
    dispatch(messengerMessagesSave({ messages, threadInfo: { threadID: 5 } }));
  };
  load(700);
  expect(waiting()).toEqual([['Yes', true]]);
  load(700, 701);
  expect(waiting()).toEqual([]);
});

test.each([
  ['first', 1, 0],
  ['second', 0, 1],
])(
  'of two texts in the same words the %s one fails, and waits while the other’s answer is late',
  (_which, late, lost) => {
    const { dispatch, getState, answer, fail, waiting } = start();
    for (const _text of [0, 1]) dispatch(replyToMessage(5, 'Yes'));
    fail(lost);
    const messages = getState()
      .unsent.texts.slice(0, 1)
      .map((text) => ({ ...text, messageID: 700 }));
    dispatch(messengerMessagesSave({ messages, threadInfo: { threadID: 5 } }));
    answer(late, 700);
    expect(waiting()).toEqual([['Yes', true]]);
  },
);
