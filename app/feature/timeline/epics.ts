import { defer, filter, map, mergeMap, of, takeWhile } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { paced } from '@/base/effects/pace';
import { pageEnded } from '@/base/pagedList/actions';
import { loadPages } from '@/base/pagedList/loadPages';
import { pagesOf } from '@/base/pagedList/usePages';
import { userSettingsDocument } from '@/base/settings/actions';
import { unitsChanged } from '@/core/actions';
import { getUserSettings } from '@/feature/settings/actions';
import { connectivityChange } from '@/live/connectivity/actions';
import { navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import { refreshNotificationCenter } from '@/notifications/center/actions';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from './actions';
import { ACTIVITIES, PAGE, type TimelineFilter } from './model';

const toQuery = (chosen: TimelineFilter, state: RootState) => ({
  filter: { ...chosen, trainerID: chosen.view === 'trainer' ? User.signedInId(state) : null },
  count: PAGE,
});

const loadEpic = loadPages({
  on: [actions.getTimelineList],
  // A page on its way has its figures in the old ones.
  stopOn: [unitsChanged],
  userID: User.signedInId,
  name: () => ACTIVITIES,
  wish: ({ payload: { page } }, { timeline, timelineFilter, user }) =>
    user.token ? { query: timelineFilter, start: page === 'first' ? 0 : timeline.timelineData.length } : null,
  ask: ({ query, start }, { timelineService }, state) =>
    timelineService.getList$({ ...toQuery(query, state), start, startDate: null, direction: 'older' }),
  arrived: ({ items }, { start }) => [actions.saveTimelineData(items, start > 0 ? 'next' : 'first')],
});

/** Asks once for all that is told in a burst. */
const loadNewer: AppEpic = (action$, store, { timelineService }) =>
  action$.pipe(
    ofAction(actions.getNewerActivities),
    paced(({ payload: { part } }) =>
      defer(() => {
        const state = store.getState();
        const { timeline, timelineFilter } = state;
        const [newest] = timeline.timelineData;
        if (!newest) return of(actions.getTimelineList('first'));
        const reach =
          part === 'newer' ? { startDate: newest.date, direction: 'newer' } : { startDate: null, direction: 'older' };
        const query = { ...toQuery(timelineFilter, state), start: 0, ...reach };
        const isChosen = () => store.getState().timelineFilter === timelineFilter;
        return whileBusy(
          ACTIVITIES,
          timelineService.getList$(query).pipe(
            takeWhile(isChosen),
            mergeMap(({ items }) => [actions.saveTimelineData(items, part), pageEnded(ACTIVITIES)]),
            orFail(() => (isChosen() ? of(pageEnded(ACTIVITIES, 'first')) : [])),
          ),
        );
      }),
    ),
  );

const loadNewerOnline: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.getTimelineListOnStartReached),
    checkConnectionBefore(() => of(actions.getNewerActivities())),
  );

const retryWhenBack: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(connectivityChange),
    filter(({ payload: isOnline }) => isOnline && pagesOf(store.getState(), ACTIVITIES).failed !== null),
    map(() => actions.getNewerActivities()),
  );

/** Who reads the notifications has seen that there are new ones. */
const refresh: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.refreshOverviewData),
    paced(() =>
      defer((): Action[] => {
        const state = store.getState();
        const userid = User.signedInId(state);
        if (!User.isTrainer(state)) return [getUserSettings({ userid })];
        return watchTop(store, 'NotificationCenter')()
          ? [
              refreshNotificationCenter(),
              userSettingsDocument(userid, { hasNewNotification: false }),
              actions.getNewerActivities(),
            ]
          : [actions.getNewerActivities('first'), getUserSettings({ userid })];
      }),
    ),
  );

const changeFilter: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.setTimelineFilter),
    mergeMap(({ payload }) => [
      actions.saveTimelineFilter(payload),
      actions.clearTimelineData(),
      actions.getTimelineList('first'),
    ]),
  );

const openFilter: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openTimelineFilterScreen),
    // A swipe would throw away what was chosen there.
    map(() => navigateTo('TimelineFilter', { transition: { type: 'slideHorizontal', disableGesture: true } })),
  );

export const timelineEpic = combineEpics(
  loadEpic,
  loadNewer,
  loadNewerOnline,
  retryWhenBack,
  refresh,
  changeFilter,
  openFilter,
);
