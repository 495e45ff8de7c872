import {
  concat,
  defer,
  exhaustMap,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  type Observable,
} from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { noOp } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { showInfo } from '@/base/alerts/actions';
import { setUserSettings } from '@/base/settings/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { getNextStatus, PAGE_LENGTH } from './model';
import { openTarget } from './openTarget';
import { shownItems, shownTotal, shownView } from './selectors';

const navigation: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(
      actions.openNotificationCenter,
      actions.openNotificationFilterScreen,
      actions.SetNotificationFilter,
      actions.switchIntoThread,
    ),
    mergeMap((action): Action[] => {
      const state = store.getState();
      if (actions.openNotificationFilterScreen.match(action)) return [navigateTo('NotificationFilter')];
      if (actions.SetNotificationFilter.match(action))
        return [actions.saveNotificationFilter(action.payload.filter), actions.refreshNotificationCenter()];
      if (actions.switchIntoThread.match(action)) return openTarget(action.payload.item, state);
      const isNew = User.own.hasNewNotificationFlag(state);
      return [
        navigateTo('NotificationCenter', { transition: { type: isNew ? 'slideVertical' : 'slideHorizontal' } }),
        qdUsageThrowEvent('notifCenter.open'),
        ...(isNew ? [setUserSettings(User.signedInId(state), { hasNewNotification: false })] : []),
        actions.refreshNotificationCenter(),
      ];
    }),
  );

const loading: AppEpic = (action$, store, { NotificationCenterService }) => {
  /** The first page of the chosen view, or the one after what is shown. */
  const loadPage = (append: boolean): Observable<Action> =>
    defer(() => {
      const state = store.getState();
      const start = append ? shownItems(state).length : 0;
      const page$ = NotificationCenterService.getList$(User.signedInId(state), shownView(state), start, PAGE_LENGTH);
      return concat(
        of(actions.toggleLoading(true)),
        page$.pipe(
          map(({ data }) => actions.updateNotificationList(data.notifications, data.total, append)),
          orFail(() => of(actions.updateNotificationError())),
          // What was emptied stays empty: the user has left, or has read all.
          takeUntil(action$.pipe(ofAction(actions.clearNotificationData))),
        ),
        of(actions.toggleLoading(false)),
      );
    });

  const refresh$ = action$.pipe(ofAction(actions.refreshNotificationCenter));
  return merge(
    refresh$.pipe(switchMap(() => loadPage(false))),
    action$.pipe(
      ofAction(actions.extendNotificationCenter),
      exhaustMap(() => {
        const state = store.getState();
        if (shownTotal(state) <= shownItems(state).length) return of(noOp());
        return concat(
          of(actions.notificationShowActivityIndicator(true)),
          // Once the list begins anew, the page belongs to another one.
          loadPage(true).pipe(takeUntil(refresh$)),
          of(actions.notificationShowActivityIndicator(false)),
        );
      }),
    ),
  );
};

const marks: AppEpic = (action$, store, { NotificationCenterService }) =>
  merge(
    action$.pipe(
      ofAction(actions.setRead),
      mergeMap(() =>
        NotificationCenterService.setRead$(User.signedInId(store.getState())).pipe(
          map(() =>
            shownView(store.getState()) === 'unread'
              ? actions.clearNotificationData()
              : actions.refreshNotificationCenter(),
          ),
          orFail((error: unknown) =>
            of(showInfo(dialogs.error, getErrorResponseData(error)?.message ?? dialogs.errorSetRead)),
          ),
        ),
      ),
    ),
    action$.pipe(
      ofAction(actions.toggleNotificationItemStatus),
      mergeMap(({ payload: { id } }) => {
        const item = shownItems(store.getState()).find((candidate) => candidate.id === id);
        return concat(
          of(actions.toggleExtend(false), actions.toggleItemStatus(id)),
          // The mark stays as the user has set it, whatever the server says.
          NotificationCenterService.setStatus$(id, getNextStatus(item?.status)).pipe(ignoreElements(), orFail()),
          of(actions.toggleExtend(true)),
        );
      }),
    ),
  );

export const notificationCenterEpic = combineEpics(navigation, loading, marks);
