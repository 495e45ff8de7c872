import { EMPTY, merge, mergeMap } from 'rxjs';
import { appRehydrateFinished } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import { updateSharedPrefs, waitForRehydrate } from './actions';

/** Typed into a notification: the user takes it for sent. */
const isReply = ({ type }: Action) => type === 'REPLY_TO_MESSENGER_MESSAGE';

/**
 * Until the stored state is there, every reply waits, and of all other actions the last one: they open screens. What it
 * knows outlives a restart of the effects.
 */
export function createRehydrateGate(): AppEpic {
  let isRestored = false;
  let waiting: Action[] = [];

  return (action$) =>
    merge(
      action$.pipe(
        ofAction(waitForRehydrate),
        mergeMap(({ payload: action }) => {
          if (isRestored) return [action];
          waiting = [...waiting.filter((other) => isReply(action) || isReply(other)), action];
          return EMPTY;
        }),
      ),
      action$.pipe(
        ofAction(appRehydrateFinished),
        mergeMap(() => {
          isRestored = true;
          const released = waiting;
          waiting = [];
          return released;
        }),
      ),
    );
}

export const shareUserData: AppEpic = (action$, store, { SharedGroupPrefs }) =>
  action$.pipe(
    ofAction(appRehydrateFinished, updateSharedPrefs),
    mergeMap(() => {
      const state = store.getState();
      if (User.accessToken(state)) SharedGroupPrefs.setAppData(state);
      return EMPTY;
    }),
  );

export const rehydrateEpics = combineEpics(createRehydrateGate(), shareUserData);
