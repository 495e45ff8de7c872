import { filter, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { loadPages } from '@/base/pagedList/loadPages';
import { userSettingsDocument } from '@/base/settings/actions';
import { getUserSettings } from '@/feature/settings/actions';
import { connectivityChange } from '@/live/connectivity/actions';
import { navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import { refreshNotificationCenter } from '@/notifications/center/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { PAGE } from './model';

const loadEpic = loadPages({
  on: [actions.getTimelineList],
  userID: User.signedInId,
  wish: ({ payload: { direction, start } }, { timeline: { timelineData }, timelineFilter, user }, isLoading) => {
    // What is newer can wait: the tab asks for it whenever it is entered.
    if (!user.token || (isLoading && direction === 'newer')) return null;
    return { query: timelineFilter, start: start ?? timelineData?.length ?? 0, direction };
  },
  begun: ({ direction, start }) => [
    actions.showActivityIndicator(true, direction),
    ...(direction === 'older' && start === 0 ? [actions.clearTimelineData()] : []),
  ],
  ask: ({ query, start, direction }, { timelineService }, state) =>
    timelineService.getList$({
      filter: { ...query, trainerID: query.view === 'trainer' ? User.signedInId(state) : null },
      start,
      count: PAGE,
      startDate: direction === 'newer' ? (state.timeline.timelineData?.[0]?.date ?? null) : null,
      direction,
    }),
  arrived: ({ items }, { direction }) => [actions.saveTimelineData(items, direction)],
  ended: ({ direction }) => [actions.showActivityIndicator(false, direction)],
});

const loadNewer: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.getTimelineListOnStartReached),
    checkConnectionBefore(() => of(actions.getTimelineList('newer', 0))),
  );

/** Without a connection the tab stays blank: it fills as soon as there is one again. */
const fillWhenBack: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(connectivityChange),
    filter(({ payload: isOnline }) => {
      const state = store.getState();
      return isOnline && User.isTrainer(state) && state.timeline.timelineData === null;
    }),
    map(() => actions.getTimelineList('older', 0)),
  );

/** Who reads the notifications has seen that there are new ones. */
const refresh: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.refreshOverviewData),
    mergeMap(() => {
      const state = store.getState();
      const userid = User.signedInId(state);
      if (!User.isTrainer(state)) return [getUserSettings({ userid })];
      if (!watchTop(store, 'NotificationCenter')())
        return [actions.getTimelineList('older', 0), getUserSettings({ userid })];
      return [
        refreshNotificationCenter(),
        userSettingsDocument(userid, { hasNewNotification: false }),
        actions.getTimelineList(state.timeline.timelineData?.length ? 'newer' : 'older', 0),
      ];
    }),
  );

const changeFilter: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.setTimelineFilter),
    mergeMap(({ payload }) => [actions.saveTimelineFilter(payload), actions.getTimelineList('older', 0)]),
  );

const openFilter: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openTimelineFilterScreen),
    map(() => navigateTo('TimelineFilter')),
  );

export const timelineEpic = combineEpics(loadEpic, loadNewer, fillWhenBack, refresh, changeFilter, openFilter);
