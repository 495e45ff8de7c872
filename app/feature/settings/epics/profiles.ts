import { concat, concatMap, debounceTime, mergeMap, of, range, takeWhile, type Observable } from 'rxjs';
import dayjs from 'dayjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { units as unitsOf } from '@/base/settings/units';
import { reloadClientList } from '@/feature/clients/actions';
import {
  getNonCachedUserProfiles,
  getUserProfiles,
  saveUserProfile,
  userProfileAssign,
  userProfilesUpdate,
  userProfileUpdate,
} from '@/feature/profile/actions';
import { toCached } from '@/feature/profile/model';
import { updateSharedPrefs } from '@/lifecycle/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';

const save: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(saveUserProfile),
    mergeMap((action) => {
      const { userid, userProfile, unitBodystats, shouldAssign } = action.payload;
      // Without its unit a height would be taken for one in another.
      const { height: _height, ...withoutHeight } = userProfile;
      const changes = unitBodystats ? userProfile : withoutHeight;
      return saveAtService(
        action,
        () => userService.setProfile$(changes, unitBodystats),
        () => [
          (shouldAssign ? userProfileAssign : userProfileUpdate)(userid, toCached(changes)),
          reloadClientList(),
          updateSharedPrefs(),
        ],
      );
    }),
  );

/** Profiles that are asked for at once. An owner has thousands of clients. */
const PORTION = 200;

/** In the units of the signed-in user, who may sign out before the last of them. */
function loadUserProfiles(ids: number[], store: StateReader<RootState>, services: ServiceRegistry): Observable<Action> {
  const self = User.signedInId(store.getState());
  return range(0, Math.ceil(ids.length / PORTION)).pipe(
    concatMap((index) => {
      const portion = ids.slice(index * PORTION, (index + 1) * PORTION);
      const before = store.getState().userProfile;
      return services.userService.getProfiles$(portion, unitsOf(store.getState()).unitBodystats).pipe(
        mergeMap(({ usrProfile }) => {
          const timestamp = dayjs().format('YYYY-MM-DD HH:mm:ss');
          // What was saved meanwhile is not in the answer, also where it had shown before.
          const changed = portion.filter((id) => store.getState().userProfile[id] !== before[id]);
          const loaded = usrProfile.filter(({ id }) => !changed.includes(id ?? NaN));
          return concat(
            of(userProfilesUpdate(Object.fromEntries(loaded.map((one) => [one.id, { ...one, timestamp }])))),
            loadUserProfiles(changed, store, services),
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
