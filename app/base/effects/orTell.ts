import { map, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { dialogs } from '@/ui/texts/dialogs';
import type { Action } from './epic';
import { orFail } from './orFail';
import { getErrorResponseData, isConnected } from './request';

/** In the service's own words, or in these if it has none. Only a missing connection is called that. */
export const tellFailure = (error: unknown, otherwise: string = dialogs.errorRetrieve): Observable<Action> =>
  isConnected().pipe(
    map((isOnline) =>
      isOnline
        ? showInfo(dialogs.error, getErrorResponseData(error)?.message || otherwise)
        : showInfo('', dialogs.errorNoConnection),
    ),
  );

/** For what the user asked for, and nothing on screen shows the failure of. */
export const orTell = orFail<Action, Action>((error) => tellFailure(error));
