import { concat, merge, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange, toRefuse } from '@/base/effects/change';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { pageEnded } from '@/base/pagedList/actions';
import { loadPages } from '@/base/pagedList/loadPages';
import { pagesOf } from '@/base/pagedList/usePages';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { showInfo } from '@/base/alerts/actions';
import { setUserSettings } from '@/base/settings/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { getNextStatus, MARKING, NOTIFICATIONS, PAGE_LENGTH } from './model';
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
      if (actions.openNotificationFilterScreen.match(action))
        // A swipe would throw away what was chosen there.
        return [navigateTo('NotificationFilter', { transition: { type: 'slideHorizontal', disableGesture: true } })];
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

/** What was emptied stays empty: the user has left, or has read all. Nor does what was marked meanwhile come back. */
const loading = loadPages({
  on: [actions.refreshNotificationCenter, actions.extendNotificationCenter],
  stopOn: [actions.clearNotificationData, actions.toggleItemStatus],
  userID: User.signedInId,
  name: () => NOTIFICATIONS,
  wish: (action, state, isLoading) => {
    const query = shownView(state);
    const start = shownItems(state).length;
    // As long as what it replaces: who has scrolled down finds the same place again.
    if (actions.refreshNotificationCenter.match(action))
      return { query, start: 0, count: Math.max(start, PAGE_LENGTH), isChanged: true };
    return isLoading || shownTotal(state) <= start ? null : { query, start, count: PAGE_LENGTH };
  },
  ask: ({ query, start, count }, { NotificationCenterService }, state) =>
    NotificationCenterService.getList$(User.signedInId(state), query, start, count),
  arrived: ({ data }, { start }) => [actions.updateNotificationList(data.notifications, data.total, start > 0)],
});

const marks: AppEpic = (action$, store, { NotificationCenterService }) =>
  merge(
    action$.pipe(
      ofAction(actions.setRead),
      mergeMap(() =>
        NotificationCenterService.setRead$(User.signedInId(store.getState())).pipe(
          mergeMap((): Action[] =>
            shownView(store.getState()) === 'unread'
              ? [actions.clearNotificationData(), pageEnded(NOTIFICATIONS)]
              : [actions.refreshNotificationCenter()],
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
        const isLoading = () => pagesOf(store.getState(), NOTIFICATIONS).loading !== null;
        const wasLoading = isLoading();
        return concat(
          of(actions.toggleItemStatus(id)),
          whileBusy(
            MARKING,
            sendChange(
              () => NotificationCenterService.setStatus$(id, getNextStatus(item?.status)),
              () => (wasLoading || isLoading() ? [actions.refreshNotificationCenter()] : []),
              // Only the list knows where it stood.
              (refusal) => concat(toRefuse()(refusal), of(actions.refreshNotificationCenter())),
            ),
          ),
        );
      }),
    ),
  );

export const notificationCenterEpic = combineEpics(navigation, loading, marks);
