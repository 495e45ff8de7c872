import { concat, EMPTY, ignoreElements, map, mergeMap, of } from 'rxjs';
import { saveUserLocations, expireToken, updateConnectionToken } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { userSettingsDocument } from '@/base/settings/actions';
import { appLoggedIn } from '@/core/actions';
import { getUserLocations, storeReferralCredit } from '@/feature/profile/actions';
import { navigateBack } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import {
  disconnectAppServer,
  getReferralCredit,
  getUserConnectionToken,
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
        orFail(),
      );
      return concat(of(navigateBack()), settings$);
    }),
  );

const disconnect: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(disconnectAppServer),
    mergeMap(({ payload: { appType } }) =>
      userService.requestDisconnect$(appType).pipe(
        map(() => {
          InfoBlock.showDoneBlock();
          return getUserSettings({ userid: User.signedInId(store.getState()) });
        }),
        orFail(),
      ),
    ),
  );

const saveFbToken: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(uploadFbToken),
    mergeMap(({ payload: { userId, token } }) =>
      userService.setFbToken$(userId, token).pipe(
        map(() => {
          InfoBlock.showDoneBlock();
          return userSettingsDocument(userId, { FbToken: token });
        }),
        orFail(),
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

const loadConnectionToken: AppEpic = (action$, _store, { oAuth2Service }) =>
  action$.pipe(
    ofAction(getUserConnectionToken),
    checkConnectionBefore(() =>
      oAuth2Service.getConnectionToken$().pipe(
        map(({ data }) => updateConnectionToken(data.connectionToken)),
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
  loadConnectionToken,
  endToken,
);
