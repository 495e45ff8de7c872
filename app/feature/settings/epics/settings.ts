import { map, mergeMap, takeUntil } from 'rxjs';
import * as User from '@/base/account/selectors';
import { sendChange } from '@/base/effects/change';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { inTurn } from '@/base/effects/inTurn';
import { orFail } from '@/base/effects/orFail';
import { showThenSave } from '@/base/effects/showThenSave';
import { saveAtService } from '@/base/saving/saveAtService';
import { setUserSettings, userSettingsDocument } from '@/base/settings/actions';
import { layOver, type UserSettings } from '@/base/settings/model';
import { userSettingsChanged } from '@/core/actions';
import { refreshCalendar } from '@/feature/calendar/actions';
import type { AppEpic } from '@/root/types';
import {
  getUserSettings,
  saveUserPreferredDataSource,
  saveUserSettings,
  saveUserUnits,
  setFeature,
  setWorkoutChannel,
} from '../actions';
import { activeWorkoutKind, toChannel } from '../model';

const load: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(getUserSettings),
    mergeMap(({ payload: { userid } }) =>
      userService.getUserSettings$(userid).pipe(
        map(({ data }) => userSettingsDocument(userid, data.stats)),
        // What was asked before a save doesn't know of it.
        takeUntil(action$.pipe(ofAction(saveUserSettings, setWorkoutChannel, saveUserUnits, setFeature))),
        orFail(),
      ),
    ),
  );

const afterSave = (userid: number, settings: UserSettings): Action[] => [
  userSettingsDocument(userid, settings),
  userSettingsChanged(undefined),
  refreshCalendar(),
];

const saveQuietly: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(setUserSettings),
    mergeMap(({ payload: { userId, userSettings } }) =>
      userService.setUserSettings$(userId, userSettings).pipe(
        map(() => userSettingsDocument(userId, userSettings)),
        orFail(),
      ),
    ),
  );

const save: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(saveUserSettings, setWorkoutChannel),
    inTurn(store, (action) => {
      const state = store.getState();
      const { userid, userSettings } = saveUserSettings.match(action)
        ? action.payload
        : {
            userid: User.signedInId(state),
            userSettings: toChannel(activeWorkoutKind(User.own.settings(state)), action.payload),
          };
      const settings = layOver(state.userSettings[userid], userSettings);
      return sendChange(
        () => userService.setUserSettings$(userid, settings),
        () => afterSave(userid, settings),
      );
    }),
  );

const saveForm: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(saveUserUnits, saveUserPreferredDataSource),
    mergeMap((action) => {
      const { userid, userSettings } = action.payload;
      return saveAtService(
        action,
        () => userService.setUserSettings$(userid, userSettings),
        () => afterSave(userid, userSettings),
      );
    }),
  );

const switchFeature: AppEpic = (action$, store, { userService }) => {
  const self = () => User.signedInId(store.getState());
  return action$.pipe(
    ofAction(setFeature),
    mergeMap(
      showThenSave({
        read: () => User.featureSettings(store.getState()),
        choose: ({ payload }, features) => ({ ...features, ...payload }),
        show: (feature) => userSettingsDocument(self(), { feature }),
        save: (feature) => userService.setUserSettings$(self(), { feature }),
      }),
    ),
  );
};

export const settingsEpic = combineEpics(load, saveQuietly, save, saveForm, switchFeature);
