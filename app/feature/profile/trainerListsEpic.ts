import { concat, concatMap, finalize, map, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic } from '@/root/types';
import { saveCertifications, toggleService, userProfileAssign } from './actions';

const toggle = <Entry>(list: readonly Entry[] = [], entry: Entry): Entry[] =>
  list.includes(entry) ? list.filter((one) => one !== entry) : [...list, entry];

/** One after the other: each starts from what the one before has saved. */
const saveCertificate: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(saveCertifications),
    concatMap(({ payload: { userid, certificate } }) => {
      const certificates = toggle(User.profile(store.getState(), userid).certificates, certificate);
      return userService.setProfile$({ id: userid, certificates }).pipe(
        map(() => userProfileAssign(userid, { certificates })),
        orFail(),
      );
    }),
  );

/** Marks at once. What is tapped during a save goes with the next one; what isn't saved loses its mark again. */
const saveService: AppEpic = (action$, store, { userService }) => {
  /** While a save is under way: what the trainer wants by now. */
  let chosen: number[] | null = null;
  const save = (id: number, services: number[], saved: number[]): Observable<Action> =>
    userService.setProfile$({ id, services }).pipe(
      mergeMap(() =>
        chosen && chosen !== services ? save(id, chosen, services) : of(userProfileAssign(id, { services })),
      ),
      orFail(() => of(userProfileAssign(id, { services: saved }))),
    );
  return action$.pipe(
    ofAction(toggleService),
    mergeMap(({ payload: { userid, service } }) => {
      const saved = User.profile(store.getState(), userid).services ?? [];
      const isSaving = chosen !== null;
      const services = toggle(chosen ?? saved, service);
      chosen = services;
      const mark$ = of(userProfileAssign(userid, { services }));
      return isSaving ? mark$ : concat(mark$, save(userid, services, saved)).pipe(finalize(() => (chosen = null)));
    }),
  );
};

export const trainerListsEpic = combineEpics(saveCertificate, saveService);
