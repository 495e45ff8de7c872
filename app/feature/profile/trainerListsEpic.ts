import { groupBy, map, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { inTurn } from '@/base/effects/inTurn';
import { showThenSave } from '@/base/effects/showThenSave';
import { saveAtService } from '@/base/saving/saveAtService';
import { toggle } from '@/core/toggle';
import type { AppEpic } from '@/root/types';
import { saveCertifications, toggleService, userProfileAssign } from './actions';

/** Its mark says at the tap what is meant: another tap before that is saved does not take it back. */
const saveCertificate: AppEpic = (action$, store, { userService }) => {
  const held = (userid: number) => User.profile(store.getState(), userid).certificates ?? [];
  return action$.pipe(
    ofAction(saveCertifications),
    map((action) => ({ action, isMarked: held(action.payload.userid).includes(action.payload.certificate) })),
    inTurn(store, ({ action, isMarked }) => {
      const { userid, certificate } = action.payload;
      const others = held(userid).filter((other) => other !== certificate);
      const certificates = isMarked ? others : [...others, certificate];
      return saveAtService(
        action,
        () => userService.setProfile$({ id: userid, certificates }),
        () => [userProfileAssign(userid, { certificates })],
      );
    }),
  );
};

const saveService: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(toggleService),
    groupBy(({ payload }) => payload.userid),
    mergeMap((ofUser$) =>
      ofUser$.pipe(
        mergeMap(
          showThenSave({
            read: () => User.profile(store.getState(), ofUser$.key).services ?? [],
            choose: ({ payload }, services) => toggle(services, payload.service),
            show: (services) => userProfileAssign(ofUser$.key, { services }),
            save: (services) => userService.setProfile$({ id: ofUser$.key, services }),
          }),
        ),
      ),
    ),
  );

export const trainerListsEpic = combineEpics(saveCertificate, saveService);
