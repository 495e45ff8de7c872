import { concat, EMPTY, ignoreElements, map, mergeMap, of } from 'rxjs';
import { saveUserLocations, expireToken } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { changeAtService } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { orTell } from '@/base/effects/orTell';
import { userSettingsDocument } from '@/base/settings/actions';
import { appLoggedIn } from '@/core/actions';
import { getUserLocations, storeReferralCredit } from '@/feature/profile/actions';
import { navigateBack } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import {
  disconnectAppServer,
  getReferralCredit,
  getUserSettings,
  timelineAddItem,
  updateConnectedDevices,
  uploadFbToken,
} from '../actions';

const finishConnecting: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(updateConnectedDevices),
    mergeMap(({ payload: { userid, connectedType } }) => {
      const before = User.settings(store.getState())[connectedType];
      const settings$ = userService.getUserSettings$(userid).pipe(
        map(({ data: { stats } }) => {
          if (stats[connectedType] !== before) InfoBlock.showDoneBlock();
          return userSettingsDocument(userid, stats);
        }),
        orTell,
      );
      return concat(of(navigateBack()), settings$);
    }),
  );

const disconnect: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(disconnectAppServer),
    mergeMap(({ payload: { appType } }) =>
      changeAtService(
        () => userService.requestDisconnect$(appType),
        () => {
          InfoBlock.showDoneBlock();
          return [getUserSettings({ userid: User.signedInId(store.getState()) })];
        },
        dialogs.errorDisconnect,
      ),
    ),
  );

const saveFbToken: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(uploadFbToken),
    mergeMap(({ payload: { userId, token } }) =>
      changeAtService(
        () => userService.setFbToken$(userId, token),
        () => {
          InfoBlock.showDoneBlock();
          return [userSettingsDocument(userId, { FbToken: token })];
        },
        token ? dialogs.errorConnect : dialogs.errorDisconnect,
      ),
    ),
  );

const loadFbToken: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(appLoggedIn),
    mergeMap(() => {
      const self = User.signedInId(store.getState());
      return userService.getFbToken$(self).pipe(
        map(({ token }) => userSettingsDocument(self, { FbToken: token })),
        orFail(),
      );
    }),
  );

const tellTrainer: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(timelineAddItem),
    mergeMap(() => userService.timelineAddEvent$().pipe(ignoreElements(), orFail())),
  );

const loadCredit: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(getReferralCredit),
    mergeMap(({ payload }) => userService.getReferralCredit$(payload).pipe(map(storeReferralCredit), orFail())),
  );

/** The trainer's own ones, also inside a client's account. */
const loadLocations: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(getUserLocations),
    mergeMap(() =>
      userService.getLocations$(User.signedInId(store.getState())).pipe(
        map(({ locations }) => saveUserLocations(locations)),
        orFail(),
      ),
    ),
  );

const endToken: AppEpic = (action$, store, { oAuth2Service }) =>
  action$.pipe(
    ofAction(expireToken),
    checkConnectionBefore(() => {
      const token = User.token(store.getState());
      return token ? oAuth2Service.expireToken$(token).pipe(ignoreElements(), orFail()) : EMPTY;
    }),
  );

export const connectionsEpic = combineEpics(
  finishConnecting,
  disconnect,
  saveFbToken,
  loadFbToken,
  tellTrainer,
  loadCredit,
  loadLocations,
  endToken,
);
