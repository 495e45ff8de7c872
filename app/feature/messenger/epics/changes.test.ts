import { NEVER, of, Subject, throwError } from 'rxjs';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import * as actions from '../actions';
import type { MessengerMessage } from '../model';
import { changesEpic } from './changes';

const settle = () => jest.advanceTimersByTimeAsync(0);
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

function start() {
  const messengerService = {
    messageReact: jest.fn((..._args: unknown[]) => of({ reactionID: 5 })),
    deleteReaction: jest.fn((..._args: unknown[]) => of({})),
    editMessage: jest.fn((..._args: unknown[]) => of({})),
    setArchive: jest.fn((..._args: unknown[]) => of({})),
    getThreadSettings: jest.fn((_threadID: number) => of({ notification: 'none' as const })),
  };
  const send = jest.fn();
  const message = { messageID: 70, body: 'Old', reactions: [] as MessengerMessage['reactions'] } as MessengerMessage;
  const app = runEpics([changesEpic], {
    state: {
      user: clientAccount,
      messenger: { messengerMessages: { messages: [message], subject: '', total: 1 } },
    },
    services: { messengerService, Ws: { send } },
  });
  const shown = () => app.getState().messenger.messengerMessages.messages[0];
  return { ...app, messengerService, send, shown };
}

test('a reaction is given once, however fast one taps, and the next tap takes it back', () => {
  const { dispatch, messengerService, shown } = start();
  const answer$ = new Subject<{ reactionID: number }>();
  messengerService.messageReact.mockReturnValueOnce(answer$);
  dispatch(actions.messageReact(70, 'cheer'));
  dispatch(actions.messageReact(70, 'cheer'));
  expect(shown()?.reactions).toEqual([]);
  answer$.next({ reactionID: 5 });
  answer$.complete();
  expect(shown()?.reactions).toEqual([expect.objectContaining({ id: 5, reaction: 'cheer' })]);
  dispatch(actions.messageReact(70, 'cheer'));
  expect(shown()?.reactions).toEqual([]);
  expect(messengerService.messageReact).toHaveBeenCalledTimes(1);
  expect(messengerService.deleteReaction.mock.calls).toEqual([[5]]);
});

test('a text changes once the service has it, and a refusal is told', async () => {
  const { dispatch, messengerService, shown, types } = start();
  messengerService.editMessage.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.messengerMessageEditRequest(70, 'New'));
  await settle();
  expect([shown()?.body, types().at(-1)]).toEqual(['Old', 'SHOW_INFO']);
  dispatch(actions.messengerMessageEditRequest(70, 'New'));
  await settle();
  expect(shown()?.body).toBe('New');
});

test('until its own settings have come, a thread does not show those of another', () => {
  const { dispatch, getState, messengerService } = start();
  dispatch(actions.getThreadSettings(1));
  expect(getState().messenger.notification).toBe('none');
  messengerService.getThreadSettings.mockReturnValueOnce(NEVER);
  dispatch(actions.getThreadSettings(2));
  expect(getState().messenger.notification).toBeUndefined();
});

test('archiving closes the thread once the service has done it', async () => {
  const { dispatch, types, messengerService } = start();
  setConnection({ type: 'none' });
  dispatch(actions.setArchive(7, true));
  await settle();
  setConnection({ type: 'wifi' });
  expect([types().at(-1), messengerService.setArchive.mock.calls]).toEqual(['SHOW_INFO', []]);
  messengerService.setArchive.mockReturnValueOnce(throwError(() => new Error('timeout')));
  dispatch(actions.setArchive(7, true));
  await settle();
  expect(types()).not.toContain('QDNavigation@NAVIGATE_BACK');
  expect(types().filter((type) => type === 'SHOW_INFO')).toHaveLength(2);
  dispatch(actions.setArchive(7, true));
  await settle();
  expect(types()).toEqual(expect.arrayContaining(['QDNavigation@NAVIGATE_BACK', 'REFRESH_MESSENGER_THREADS']));
});

test('typing is told twice a second at most, and only of a thread', async () => {
  const { dispatch, send } = start();
  dispatch(actions.messengerTypeing());
  for (let key = 0; key < 10; key++) dispatch(actions.messengerTypeing(7));
  expect(send.mock.calls).toEqual([[{ threadID: 7, type: 'msg.typing' }]]);
  await jest.advanceTimersByTimeAsync(500);
  dispatch(actions.messengerTypeing(7));
  expect(send).toHaveBeenCalledTimes(2);
});
