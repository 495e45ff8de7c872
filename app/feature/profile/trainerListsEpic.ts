import { groupBy, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { inTurn } from '@/base/effects/inTurn';
import { orFail } from '@/base/effects/orFail';
import { showThenSave } from '@/base/effects/showThenSave';
import { toggle } from '@/core/toggle';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { saveCertifications, toggleService, userProfileAssign } from './actions';

const saveCertificate: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(saveCertifications),
    inTurn(store, ({ payload: { userid, certificate } }) => {
      const certificates = toggle(User.profile(store.getState(), userid).certificates ?? [], certificate);
      return userService.setProfile$({ id: userid, certificates }).pipe(
        map(() => userProfileAssign(userid, { certificates })),
        orFail(() => of(showInfo(dialogs.errorSave))),
      );
    }),
  );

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
