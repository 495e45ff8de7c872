import { concatMap, debounceTime, map, mergeMap, range, takeWhile, type Observable } from 'rxjs';
import dayjs from 'dayjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { units as unitsOf } from '@/base/settings/units';
import { reloadClientList } from '@/feature/clients/actions';
import {
  getNonCachedUserProfiles,
  getUserProfiles,
  saveUserProfile,
  toggleUserProfileLoading,
  userProfileAssign,
  userProfilesUpdate,
  userProfileUpdate,
} from '@/feature/profile/actions';
import { toCached } from '@/feature/profile/model';
import { updateSharedPrefs } from '@/lifecycle/actions';
import { navigateBack } from '@/navigation/actions';
import { topRoute } from '@/navigation/selectors';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';

const save: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(saveUserProfile),
    mergeMap(({ payload: { userid, userProfile, unitBodystats, shouldAssign } }) => {
      const isEditor = topRoute(store.getState()) === 'EditProfile';
      const isOpen = watchTop(store);
      // Without its unit a height would be taken for one in another.
      const { height: _height, ...withoutHeight } = userProfile;
      const changes = unitBodystats ? userProfile : withoutHeight;
      return userService.setProfile$(changes, unitBodystats).pipe(
        mergeMap(() => [
          (shouldAssign ? userProfileAssign : userProfileUpdate)(userid, toCached(changes)),
          reloadClientList(),
          ...(isEditor && isOpen() ? [navigateBack()] : []),
          updateSharedPrefs(),
        ]),
        orFail(),
        startWithEndWith(toggleUserProfileLoading(true), toggleUserProfileLoading(false)),
      );
    }),
  );

/** Profiles that are asked for at once. An owner has thousands of clients. */
const PORTION = 200;

/** In the units of the signed-in user, who may sign out before the last of them. */
function loadUserProfiles(
  ids: number[],
  store: StateReader<RootState>,
  { userService }: ServiceRegistry,
): Observable<Action> {
  const self = User.signedInId(store.getState());
  return range(0, Math.ceil(ids.length / PORTION)).pipe(
    concatMap((index) => {
      const portion = ids.slice(index * PORTION, (index + 1) * PORTION);
      return userService.getProfiles$(portion, unitsOf(store.getState()).unitBodystats).pipe(
        map(({ usrProfile }) => {
          const timestamp = dayjs().format('YYYY-MM-DD HH:mm:ss');
          return userProfilesUpdate(
            Object.fromEntries(usrProfile.map((profile) => [profile.id, { ...profile, timestamp }])),
          );
        }),
        orFail(),
      );
    }),
    takeWhile(() => User.signedInId(store.getState()) === self),
  );
}

const load: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(getUserProfiles),
    mergeMap(({ payload }) => loadUserProfiles(payload.userid, store, services)),
  );

const loadMissing: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(getNonCachedUserProfiles),
    debounceTime(1000),
    mergeMap(({ payload }) =>
      loadUserProfiles(User.usersNeedDownloadProfile(payload.ids, store.getState().userProfile), store, services),
    ),
  );

export const profilesEpic = combineEpics(save, load, loadMissing);
