import type { RouteParams } from '@/navigation/model';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount } from '@/testing/state';
import * as actions from '../actions';
import type { MessengerMessage } from '../model';
import { firstMessageEpic } from './firstMessage';
import { workoutPostsEpic } from './workoutPosts';

const workout = { workoutID: 31, type: 'workoutInterval' };

test.each([
  ['stands in its thread under the number of the service', undefined],
  ['that is refused is told of, and stands nowhere', refusal({ message: 'Only leaders post here' })],
])('a posted workout %s', async (_what, error) => {
  const reply = jest.fn(async (..._args: unknown[]) => {
    if (error) throw error;
    return { messageID: 70 };
  });
  const {
    dispatch,
    getState,
    actions: all,
  } = runEpics([workoutPostsEpic], {
    state: {
      user: trainerAccount,
      messenger: { threadInfo: { threadID: 7 }, currThread: 7 },
    },
    services: { messengerService: { reply } as never },
  });
  dispatch(actions.postSelectedWorkout('Have fun', 7, workout));
  await new Promise(setImmediate);
  expect(reply.mock.calls).toEqual([[7, 'Have fun', 'workoutInterval', null, null, { workoutID: 31 }]]);
  const posted = { messageID: 70, body: 'Have fun', workoutInfo: { workoutID: 31 } };
  expect(getState().messenger.messengerMessages.messages).toMatchObject(error ? [] : [posted]);
  const told = all.filter(({ type }) => type === 'SHOW_INFO').map(({ payload }) => payload);
  expect(told).toMatchObject(error ? [{ message: 'Only leaders post here' }] : []);
});

test('a posted workout stands below what others wrote while it was chosen', async () => {
  const { dispatch, getState } = runEpics([workoutPostsEpic], {
    state: { user: trainerAccount, messenger: { threadInfo: { threadID: 7 }, currThread: 7 } },
    services: { messengerService: { reply: async () => ({ messageID: 70 }) } as never },
  });
  dispatch(actions.messengerStashMessage({ messageID: 69 } as MessengerMessage));
  dispatch(actions.postSelectedWorkout('Have fun', 7, workout));
  await new Promise(setImmediate);
  dispatch(actions.messengerApplyStash());
  expect(getState().messenger.messengerMessages.messages.map(({ messageID }) => messageID)).toEqual([70, 69]);
});

test('a workout goes into the thread it was chosen for, whatever was opened above meanwhile', () => {
  const { dispatch, getState } = runEpics([workoutPostsEpic, firstMessageEpic], {
    state: { user: trainerAccount, messenger: { threadInfo: { threadID: 7 } } },
  });
  const top = () => getState().nav.routes.at(-1)!;
  const threadInfo = { threadID: 7 };
  dispatch(actions.openImportMasterWorkoutsFromMessenger({ attachmentInfo: { isWOD: true }, threadInfo }));
  const { commentProps } = top().params as RouteParams['ImportWorkoutScreen'];
  dispatch(actions.updateThreadInfo({ threadID: 8 }));
  dispatch(actions.openCommentDialog(commentProps));
  expect(top()).toMatchObject({ routeName: 'CommentDialog', params: { props: { threadInfo } } });
});
