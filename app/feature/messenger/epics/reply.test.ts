import { of, Subject, throwError } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import {
  messengerMessagesClear,
  messengerMessagesSave,
  messengerSetCurrThread,
  replyToMessage,
  updateThreadInfo,
} from '../actions';
import { replyEpic } from './reply';

test('a reply shows at once; one that could not be sent is marked', () => {
  const reply = jest.fn(() => of({ messageID: 700 }));
  const { dispatch, getState } = runEpics([replyEpic], {
    state: { user: clientAccount, messenger: { currThread: 5 } },
    services: { messengerService: { reply } },
  });
  dispatch(replyToMessage(5, 'Sent'));
  reply.mockReturnValue(throwError(() => new Error('No connection')));
  dispatch(replyToMessage(5, 'Lost'));
  const rows = getState().messenger.messengerMessages.messages;
  expect(rows.map(({ body, messageID, failed = false }) => [body, messageID === 700, failed])).toEqual([
    ['Lost', false, true],
    ['Sent', true, false],
  ]);
});

test('a reply whose thread was left before it failed is told of, and waits there', () => {
  const [first$, second$] = [new Subject<{ messageID: number }>(), new Subject<{ messageID: number }>()];
  const reply = jest.fn().mockReturnValueOnce(first$).mockReturnValueOnce(second$);
  const { dispatch, getState, types } = runEpics([replyEpic], {
    state: { user: clientAccount, messenger: { currThread: 5 } },
    services: { messengerService: { reply } },
  });
  dispatch(updateThreadInfo({ threadID: 5 }));
  dispatch(replyToMessage(5, 'Arrives'));
  dispatch(replyToMessage(5, 'Lost'));
  dispatch(messengerMessagesClear());
  dispatch(messengerSetCurrThread(null));
  first$.next({ messageID: 700 });
  second$.error(new Error('No connection'));
  expect(types().at(-1)).toBe('SHOW_INFO');
  const open = (threadID: number) => {
    dispatch(messengerMessagesSave({ messages: [], threadInfo: { threadID } }));
    return getState().messenger.messengerMessages.messages.map(({ body, failed }) => [body, failed]);
  };
  expect([open(6), open(5)]).toEqual([[], [['Lost', true]]]);
});
