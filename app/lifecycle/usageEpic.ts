import { defer, ignoreElements, mergeMap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { ofAction } from '@/base/effects/epic';
import { os } from '@/platform/os';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import { qdUsageThrowEvent } from './usageActions';

/** Misspelt since ever; the statistics know Android so. */
const PLATFORM = os === 'android' ? 'andriod' : 'ios';

/** One request for each event. An event that doesn't arrive is not counted, and nobody hears of it. */
export const usageEventEpic: AppEpic = (action$, store, { QdUsageService }) =>
  action$.pipe(
    ofAction(qdUsageThrowEvent),
    mergeMap(({ payload: { eventAction, extraParams, label } }) =>
      // Zero stands for nobody.
      defer(() =>
        QdUsageService.throwEvent(User.signedInId(store.getState()) || 0, eventAction, PLATFORM, extraParams, label),
      ).pipe(ignoreElements(), orFail()),
    ),
  );
