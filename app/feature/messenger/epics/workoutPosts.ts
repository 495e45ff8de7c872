import { concat, defer, exhaustMap, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { fetchWorkoutList, resetSelectedWorkoutList } from '@/feature/masterImport/actions';
import { fetchDefDataSuccess } from '@/feature/workoutDef/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { backTo, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { messageModel } from '../model';
import { getSender } from '../selectors';
import { orTell } from './orTell';
import { isOnScreen, tellRow } from './ownRow';

const choose: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openImportMasterWorkoutsFromMessenger),
    mergeMap(({ payload: commentProps }) => [
      resetSelectedWorkoutList(),
      fetchWorkoutList(),
      qdUsageThrowEvent('groups.msg.wod.click'),
      navigateTo('ImportWorkoutScreen', { title: 'Master Workouts', commentProps }),
    ]),
  );

/** Nothing shows before the service has the post. When it fails, the words to it stay where they were written. */
const post: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.postSelectedWorkout),
    exhaustMap(({ payload: { comment } }) => {
      const { messenger, videoWorkout } = store.getState();
      const { threadID } = messenger.threadInfo;
      const [workout] = videoWorkout.importWorkout.selectedWorkoutList;
      if (!threadID || !workout) return [];
      const { id, type = 'text' } = workout;
      const workoutInfo = { workoutID: Number(id) };
      const isWaiting = watchTop(store, 'CommentDialog');
      return concat(
        of(actions.importWorkoutInProgress(true)),
        defer(() => messengerService.reply(threadID, comment, type, null, null, workoutInfo)).pipe(
          mergeMap(({ messageID }): Action[] => {
            const state = store.getState();
            const message = { ...messageModel(getSender(state)), messageID, body: comment, type, workoutInfo };
            return [
              ...tellRow(state, threadID, comment, message.sentTime),
              ...(isOnScreen(state, threadID) ? [actions.messengerAppendMessage([message])] : []),
              qdUsageThrowEvent('groups.msg.send', { type: 'wod' }),
              ...(isWaiting() ? [backTo('MessengerThread')] : []),
            ];
          }),
          orTell,
        ),
        of(actions.importWorkoutInProgress(false)),
      );
    }),
  );

/** What a post says of its workout. */
const loadDefinition: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(actions.fetchWorkoutItem),
    exhaustMapBy(
      ({ payload }) => payload.workoutID,
      ({ payload: { workoutID } }) =>
        defer(() => workoutDefService.get(User.openAccountId(store.getState()), [workoutID])).pipe(
          map((answer) => fetchDefDataSuccess(answer, workoutID)),
          orFail(),
        ),
    ),
  );

export const workoutPostsEpic = combineEpics(choose, post, loadDefinition);
