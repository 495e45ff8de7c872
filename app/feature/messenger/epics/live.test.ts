import { userProfileAction } from '@/feature/profile/actions';
import type { UserGroupRecord } from '@/feature/userGroups/model';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { reaction, deleteMessage, deleteReaction, editMessage, newMessage } from '@/live/actions';
import { flagLastMsgVisible } from '../actions';
import type { MessageThread } from '../model';
import { liveEpic } from './live';

const [SELF, TRAINER] = [clientAccount.userid, 1];

function start(currThread: number | null) {
  const app = runEpics([liveEpic], {
    state: {
      user: clientAccount,
      messenger: { currThread, messengerThreads: [{ threadID: 7 } as MessageThread] },
      userGroups: { data: [{ threadID: 8 } as UserGroupRecord] },
    },
  });
  app.dispatch(userProfileAction(SELF, { trainerID: TRAINER }));
  app.actions.length = 0;
  return app;
}

const message = (threadID: number, threadType = 'mainThread', sender = TRAINER) =>
  newMessage({ type: 'msg.new', threadID, threadType, messageID: 70, sender: { id: sender } });

const SHOWN = 'GET_MESSENGER_MESSAGE';
const ROW = ['UPDATE_THREAD_IN_THREADS', 'GET_TOTAL_UNREAD_COUNT'];
const LIST = ['REFRESH_MESSENGER_THREADS', 'GET_TOTAL_UNREAD_COUNT'];
const PM = 'MESSENGER_GET_PM_THREAD';

test.each([
  ['in the open private thread', 7, message(7), [SHOWN]],
  ['in another private thread', null, message(7), [...ROW, PM]],
  ['in an unknown thread', null, message(9), LIST],
  ['in an unknown thread that is open', 9, message(9), [SHOWN, ...LIST]],
  ['in the open group', 8, message(8, 'userGroupThread'), [SHOWN]],
  ['in another group', 7, message(8, 'userGroupThread'), ROW],
  ['in a group that the user was added to', null, message(7, 'userGroupThread'), [...LIST, 'USER_GROUP_GET_LIST']],
  ["of the user's own, from another device", 7, message(7, 'mainThread', SELF), []],
])('a message %s', (_name, openThread, event, expected) => {
  const { dispatch, types } = start(openThread);
  dispatch(event);
  expect(types().slice(1)).toEqual(expected);
});

test('a message that waits below older ones counts as unread', () => {
  const { dispatch, types } = start(7);
  dispatch(flagLastMsgVisible(false));
  dispatch(message(7));
  expect(types().slice(2)).toEqual([SHOWN, 'GET_TOTAL_UNREAD_COUNT']);
});

test('changes reach the open thread, and no other', () => {
  const inThread = { threadID: 7, messageID: 70 };
  const by = (id: number) => ({ id, firstName: 'Tom' });
  const cheer = { ...inThread, type: 'msg.reaction', id: 3, reaction: 'cheer', date: '' } as const;
  const events = [
    reaction({ ...cheer, user: by(TRAINER) }),
    reaction({ ...cheer, user: by(SELF) }),
    deleteReaction({ ...inThread, type: 'msg.deleteReaction', messageReactionID: 3 }),
    editMessage({ ...inThread, type: 'msg.update', body: 'new' }),
    deleteMessage({ ...inThread, type: 'msg.delete' }),
  ];
  const answersIn = (openThread: number) => {
    const { dispatch, actions } = start(openThread);
    events.forEach(dispatch);
    return actions.filter(({ type }) => !type.startsWith('WS_'));
  };
  expect(answersIn(8)).toEqual([]);
  expect(answersIn(7)).toEqual([
    { type: 'MESSSENGER_ADD_REACTION', payload: events[0]?.payload },
    { type: 'MESSENGER_REMOVE_REACTION', payload: { messageID: 70, reactionID: 3 } },
    { type: 'MESSENGER_MESSAGE_EDIT', payload: { messageID: 70, body: 'new' } },
    { type: 'MESSSENGER_MESSAGE_DELETE', payload: { messageID: 70 } },
  ]);
});
