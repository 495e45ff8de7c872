import { map } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import { guideUpdate, guideUpdateComplete } from './actions';

/** Trainers who work in a client's account have seen the guide themselves. */
export const guideEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(guideUpdateComplete),
    map(({ payload }) => guideUpdate(User.signedInId(store.getState()), payload.guide)),
  );
