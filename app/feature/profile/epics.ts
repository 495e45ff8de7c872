import { EMPTY, filter, map, mergeMap, of } from 'rxjs';
import { ask } from '@/base/effects/ask';
import { orFail } from '@/base/effects/orFail';
import { errorItemNotFound, showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { withConnectionCheck } from '@/base/effects/request';
import { isDeepEqual } from '@/core/isDeepEqual';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { dialogs } from '@/ui/texts/dialogs';
import { upload as texts } from '@/ui/texts/uploads';
import { navigateTo } from '@/navigation/actions';
import { Workflow } from '@/navigation/workflow/selectors';
import type { AppEpic, RootState } from '@/root/types';
import { addFile, uploadFailed } from '@/feature/files/actions';
import { units as unitsOf } from '@/base/settings/units';
import { cancelUpload, retryUpload } from '@/core/actions';
import { storeClientSummary } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { queuedProfilePhotos } from './selectors';
import { trainerListsEpic } from './trainerListsEpic';
import {
  addProfileIcon,
  getClientSummary,
  getUserProfiles,
  openProfile,
  refreshUserProfiles,
  updateUserProfile,
  userProfileAssign,
} from './actions';

/** A cached profile opens also without a connection. */
const open: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openProfile),
    withConnectionCheck(),
    mergeMap(([{ payload }, isOnline]): Action[] => {
      const { transitionType, mode, from } = payload;
      const state = store.getState();
      const id = payload.id ?? User.openAccountId(state);
      const isCached = User.profileById(state, id) !== undefined;
      if (!isCached && !isOnline) return [showInfo(dialogs.errorNoConnection)];
      const transition = { type: transitionType ?? 'slideVertical' };
      return [
        navigateTo('Profile', { title: 'Profile', id, mode, transition }),
        qdUsageThrowEvent(EVENT_ACTION.DIALOG_PROFILE_OPEN, from ? { from } : undefined),
      ];
    }),
  );

const loadSummary: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(getClientSummary),
    mergeMap(({ payload: { clientID } }) =>
      userService.getClientSummary$(clientID).pipe(
        map(({ data }) => storeClientSummary(clientID, data)),
        orFail(),
      ),
    ),
  );

const loadNeeded: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(refreshUserProfiles),
    map(() => {
      const state = store.getState();
      const self = User.signedInId(state);
      const trainer = User.isClient(state) ? User.profile(state, self).trainerID : null;
      const ids = [self, trainer, state.session.userid];
      return getUserProfiles(ids.filter((id) => typeof id === 'number'));
    }),
  );

/** A page that was opened without a cached profile waits for it behind its progress. What is written there stays. */
function isAwaited(state: RootState, id: number): boolean {
  const top = state.nav.routes[state.nav.index];
  const isShown = top?.routeName === 'Profile' && top.params?.id === id;
  return isShown && !User.profileById(state, id) && !Workflow.screens(state)?.[top.key];
}

const loadOne: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(updateUserProfile),
    mergeMap(({ payload }) => {
      const state = store.getState();
      const id = payload.id ?? User.signedInId(state);
      return userService.getProfile$(id, unitsOf(state).unitBodystats).pipe(
        mergeMap(({ data: { usrProfile } }) => {
          const [profile] = usrProfile;
          if (!profile) throw new Error('The service knows no such profile');
          const held = User.profileById(store.getState(), id);
          // What was saved meanwhile is not in the answer.
          if (held !== User.profileById(state, id)) return [updateUserProfile(id)];
          // What is the same is not stored again: another load would take that for a save.
          return isDeepEqual({ ...held, ...profile }, held) ? [] : [userProfileAssign(id, profile)];
        }),
        orFail(() => (isAwaited(store.getState(), id) ? of(errorItemNotFound('', true)) : EMPTY)),
      );
    }),
  );

const queuePicture: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(addProfileIcon),
    mergeMap(({ payload: { fileInfo, userid } }) => [
      // It takes the place of one that did not arrive.
      ...queuedProfilePhotos(store.getState(), userid).map(({ id }) => cancelUpload({ id })),
      addFile({ type: 'profileIcon', fileInfo, userid }),
    ]),
  );

const tellRefusal: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(uploadFailed),
    filter(({ payload }) =>
      store.getState().uploader.queue.some(({ id, type }) => id === payload.id && type === 'profileIcon'),
    ),
    mergeMap(({ payload }) =>
      ask(texts.errorUpload, texts.errorPicture, [
        { text: dialogs.cancel, style: 'cancel' },
        { text: texts.retry, actions: [retryUpload(payload)] },
      ]),
    ),
  );

export const profileEpic = combineEpics(
  open,
  loadSummary,
  loadOne,
  loadNeeded,
  queuePicture,
  tellRefusal,
  trainerListsEpic,
);
