import { map, mergeMap, of } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { handleNetworkResult } from '@/live/queues/actions';
import type { AppEpic } from '@/root/types';
import { downloadImageProfile } from './actions';

/** Keeps a user's picture on the phone. */
export const downloadProfileImageEpic: AppEpic = (action$, _store, { fileService }) =>
  action$.pipe(
    ofAction(downloadImageProfile),
    mergeMap((action) =>
      fileService.getProfileImage$(action.payload.userid).pipe(
        map(({ status }) => status >= 200 && status < 300),
        orFail(() => of(false)),
        map((isThere) => handleNetworkResult(action, isThere)),
      ),
    ),
  );
