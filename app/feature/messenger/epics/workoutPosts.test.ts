import { of, Subject, throwError } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import * as actions from '../actions';
import { workoutPostsEpic } from './workoutPosts';

const workout = { id: '31', title: 'Engine Circuit', type: 'workoutInterval' };

function start() {
  const reply = jest.fn((..._args: unknown[]) => of({ messageID: 70 }));
  const route = (routeName: string) => ({ key: routeName, routeName });
  const app = runEpics([workoutPostsEpic], {
    state: {
      user: trainerAccount,
      messenger: { threadInfo: { threadID: 7 }, currThread: 7 },
      videoWorkout: { importWorkout: { selectedWorkoutList: [workout] } } as never,
      nav: { index: 2, routes: ['MessengerThread', 'ImportWorkoutScreen', 'CommentDialog'].map(route) } as never,
    },
    services: { messengerService: { reply } },
  });
  return { ...app, reply, messenger: () => app.getState().messenger };
}

test('a workout is posted once, stands in its thread under the number of the service, and the pages close', () => {
  const { dispatch, reply, messenger, types } = start();
  const answer$ = new Subject<{ messageID: number }>();
  reply.mockReturnValueOnce(answer$);
  dispatch(actions.postSelectedWorkout('Have fun'));
  dispatch(actions.postSelectedWorkout('Have fun'));
  expect(messenger()).toMatchObject({ importWorkoutInProgress: true, messengerMessages: { messages: [] } });
  answer$.next({ messageID: 70 });
  answer$.complete();
  expect(reply.mock.calls).toEqual([[7, 'Have fun', 'workoutInterval', null, null, { workoutID: 31 }]]);
  expect(messenger()).toMatchObject({
    importWorkoutInProgress: false,
    messengerMessages: { messages: [{ messageID: 70, body: 'Have fun', workoutInfo: { workoutID: 31 } }] },
  });
  expect(types()).toContain('QDNavigation@BACK_TO');
});

test('when the post fails, that is told, and its words stay where they were written', () => {
  const { dispatch, reply, messenger, types } = start();
  reply.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.postSelectedWorkout('Have fun'));
  expect(messenger()).toMatchObject({ importWorkoutInProgress: false, messengerMessages: { messages: [] } });
  expect(types()).toContain('SHOW_INFO');
  expect(types()).not.toContain('QDNavigation@BACK_TO');
});
