import { defer, map, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { fetchWorkoutList, resetSelectedWorkoutList } from '@/feature/masterImport/actions';
import { fetchDefDataSuccess } from '@/feature/workoutDef/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { messageModel } from '../model';
import { showPost } from '../post';
import { getSender } from '../selectors';
import { tellUnsent } from '../unsent';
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

/** Nothing shows before the service has the post: its form stays open until then. */
const post: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.postSelectedWorkout),
    mergeMap((action) => {
      const { comment, threadID, workout } = action.payload;
      const { type, ...workoutInfo } = workout;
      return saveAtService(
        action,
        () => messengerService.reply(threadID, comment, type, null, null, workoutInfo),
        ({ messageID }): Action[] => {
          const state = store.getState();
          const message = { ...messageModel(getSender(state)), messageID, body: comment, type, workoutInfo };
          return [
            ...tellRow(state, threadID, comment, message.sentTime),
            ...(isOnScreen(state, threadID) ? [showPost(state, message)] : []),
            qdUsageThrowEvent('groups.msg.send', { type: 'wod' }),
          ];
        },
        tellUnsent,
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
