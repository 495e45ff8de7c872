import { ignoreElements, map, merge, mergeMap, tap, type Observable } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { getTotalUnreadCount, refreshMessengerThreads, updateOpenedMessageThread } from '@/feature/messenger/actions';
import { refreshOverviewData } from '@/feature/timeline/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { connectivityChange } from './connectivity/actions';

const connection: AppEpic = (action$, _store, { Ws }) => {
  const on = (creator: Parameters<typeof ofAction>[0], act: () => void): Observable<never> =>
    action$.pipe(ofAction(creator), tap(act), ignoreElements());
  return merge(
    on(actions.webSocketConnect, Ws.connect),
    on(actions.webSocketDisconnect, Ws.close),
    on(actions.reConnect, Ws.reconnect),
    on(actions.wsCheck, Ws.check),
    action$.pipe(
      ofAction(connectivityChange),
      map(({ payload: isOnline }) => (isOnline ? actions.reConnect() : actions.webSocketDisconnect())),
    ),
  );
};

const notifications: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.newNotification),
    map(() => refreshOverviewData()),
  );

/** What was told meanwhile is asked for. */
const catchUp: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.liveAgain),
    mergeMap(() => [
      updateOpenedMessageThread(),
      refreshMessengerThreads(),
      userGroupGetList(),
      getTotalUnreadCount(),
      refreshOverviewData(),
    ]),
  );

export const webSocketEpic = combineEpics(connection, notifications, catchUp);
