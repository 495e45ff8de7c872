import { of, throwError } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { replyToMessage } from '../actions';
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
