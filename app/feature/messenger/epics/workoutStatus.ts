import { defer, EMPTY, filter, map, mergeMap } from 'rxjs';
import { combineEpics, exhaustMapBy, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { workoutMembers } from '../workoutStatus';

/** So many members stand beside a post. */
const FIRST = 3;
const PAGE = 5;

const refresh: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.handleWodWorkoutStatus),
    filter(({ payload }) => Boolean(payload.messageID)),
    mergeMap(({ payload: { messageID } }) => [
      actions.fetchWODWorkoutStatus(messageID, 'started', 0, FIRST),
      actions.fetchWODWorkoutStatus(messageID, 'finished', 0, FIRST),
    ]),
  );

const load: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.fetchWODWorkoutStatus),
    mergeMap(({ payload: { messageID, statusType, start, count } }) =>
      defer(() => messengerService.getWorkoutStatus$(messageID, statusType, start, count)).pipe(
        map(({ total, users }) => actions.saveWODWorkoutStatus(messageID, total, users, statusType)),
        orFail(),
      ),
    ),
  );

const loadMore: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.fetchMoreWODWorkoutStatus),
    exhaustMapBy(
      ({ payload }) => `${payload.messageID} ${payload.statusType}`,
      ({ payload: { messageID, statusType } }) => {
        const find = () => workoutMembers(store.getState(), messageID, statusType);
        const known = find();
        if (known.users.length >= known.total) return EMPTY;
        return defer(() => messengerService.getWorkoutStatus$(messageID, statusType, known.users.length, PAGE)).pipe(
          // The list may have begun anew meanwhile, and this page would leave a gap.
          filter(() => find() === known),
          map(({ total, users }) => actions.appendWODWorkoutStatus(messageID, total, users, statusType)),
          orFail(),
        );
      },
    ),
  );

export const workoutStatusEpic = combineEpics(refresh, load, loadMore);
