import { concat, filter, mergeMap, of, takeUntil } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { cancelUpload, clearData } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { navigateBack } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { refreshClientList } from '@/feature/clients/actions';
import { addFile, nextFile, uploadFailed, uploadProgress } from '@/feature/files/actions';
import { units as unitsOf } from '@/base/settings/units';
import * as User from '@/base/account/selectors';
import { trainerListsEpic } from './trainerListsEpic';
import { addProfileIcon, updateUserProfile, uploadProfileIcon, userProfileUpdate } from './actions';

const loadOne: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(updateUserProfile),
    mergeMap(({ payload }) => {
      const state = store.getState();
      const id = payload.id ?? User.signedInId(state);
      return userService.getProfile$(id, unitsOf(state).unitBodystats).pipe(
        mergeMap(({ data: { usrProfile } }) => usrProfile.slice(0, 1).map((profile) => userProfileUpdate(id, profile))),
        orFail(),
      );
    }),
  );

const queuePicture: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(addProfileIcon),
    mergeMap(({ payload: { fileInfo, userid } }) => {
      const { routes, index } = store.getState().nav;
      const add = addFile({ type: 'profileIcon', fileInfo, userid });
      return routes[index]?.routeName === 'ImageCropper' ? [navigateBack(), add] : [add];
    }),
  );

const sendPicture: AppEpic = (action$, store, { fileService }) =>
  action$.pipe(
    ofAction(uploadProfileIcon),
    mergeMap(({ payload: { file } }) => {
      const { uri = '', fileName, contentType, attachType = 'profileIcon' } = file.fileInfo;
      const userid = file.userid ?? User.signedInId(store.getState());
      const isTrainer = User.isTrainer(store.getState());
      const arrived = [
        uploadProgress(100),
        updateUserProfile(userid),
        ...(isTrainer ? [refreshClientList()] : []),
        nextFile(),
      ];
      const upload$ = fileService.uploadFile$(
        { attachTo: userid, uri, filename: fileName, fileType: contentType, attachType },
        uploadProgress,
      );
      return concat(
        of(uploadProgress(0)),
        upload$.pipe(mergeMap((report) => (uploadProgress.match(report) ? [report] : arrived))),
      ).pipe(
        orFail(() => of(uploadFailed({ id: file.id }))),
        takeUntil(
          action$.pipe(
            filter(
              (action) => clearData.match(action) || (cancelUpload.match(action) && action.payload.id === file.id),
            ),
          ),
        ),
      );
    }),
  );

export const profileEpic = combineEpics(loadOne, queuePicture, sendPicture, trainerListsEpic);
