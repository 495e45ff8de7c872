import { map, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData, isConnected } from '@/base/effects/request';
import { dialogs } from '@/ui/texts/dialogs';

/** In the service's own words if it has any. Only a missing connection is called that. */
export const tellFailure = (error: unknown): Observable<Action> =>
  isConnected().pipe(
    map((isOnline) =>
      isOnline
        ? showInfo(dialogs.error, getErrorResponseData(error)?.message || dialogs.errorRetrieve)
        : showInfo('', dialogs.errorNoConnection),
    ),
  );

/** For what the user asked for, and nothing on screen shows the failure of. */
export const orTell = orFail<Action, Action>(tellFailure);
