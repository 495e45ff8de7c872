import { concat, defer, EMPTY, map, mergeMap, of, switchMap, takeUntil, timer, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { whileBusy } from '@/base/effects/whileBusy';
import { saveType } from '@/feature/graphs/actions';
import { converGraphNavTimeframeToQdUsageType } from '@/feature/graphs/model';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { isMissingData, mapDataByDate, type HealthDay } from './days';
import { setDateTimeTo6pm, sumSleepDataByDate, TYPE } from './model';
import { defaultFilterOption, getStartEndDateByNumberOfMonth, type Period } from './periods';

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openHealthDataGraph),
    mergeMap(({ payload: { type } }) => [
      navigateTo('Graphs', { type, transition: { type: 'slideVertical' } }),
      actions.resetGraph(),
      saveType(type),
      actions.getHealthDataByGraphTypeAndEndDate(type, getCurrentDate()),
      qdUsageThrowEvent(EVENT_ACTION.GRAPH_VIEW, { type }),
      qdUsageThrowEvent(EVENT_ACTION.GRAPH_NAV_TIMEFRAME_2W, { type }),
    ]),
  );

const periodEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.saveDateFilterHealthData),
    mergeMap(({ payload: { dateFilter } }) => {
      const { type } = store.getState().selectedGraph;
      return [
        actions.getHealthDataByGraphTypeAndEndDate(type, getCurrentDate(), dateFilter),
        qdUsageThrowEvent(converGraphNavTimeframeToQdUsageType(dateFilter), { type }),
      ];
    }),
  );

/** Milliseconds. Of quick taps on an arrow only the last one loads. */
const PAUSE = 500;

const moveEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.graphChangeWindow, actions.saveDateFilterHealthData, actions.openHealthDataGraph),
    switchMap((action) => {
      if (!actions.graphChangeWindow.match(action)) return EMPTY;
      return timer(PAUSE).pipe(
        map(() => {
          const { type, duration } = store.getState().selectedGraph;
          return actions.getHealthDataByGraphTypeAndEndDate(type, action.payload.date, duration);
        }),
      );
    }),
  );

interface Answer {
  days: readonly HealthDay[];
  isTracked: boolean;
}

function ask(
  service: ServiceRegistry['healthDataService'],
  userID: number,
  type: string,
  period: Period,
): Observable<Answer> {
  const { startDate, endDate } = period;
  if (type !== TYPE.sleep) {
    return service
      .getList$({ userID, type, startDate, endDate })
      .pipe(map(({ data }) => ({ days: data.healthData ?? [], isTracked: data.isTracked ?? false })));
  }
  // The first night began on the evening before.
  const startTime = setDateTimeTo6pm(dayjs(startDate).subtract(1, 'day'));
  return service.getListSleep$({ userID, startTime, endTime: setDateTimeTo6pm(endDate) }).pipe(
    map(({ data }) => ({
      days: sumSleepDataByDate(data.sleep ?? []).filter(({ date }) => date >= startDate && date <= endDate),
      isTracked: data.isTracked ?? false,
    })),
  );
}

const BUSY = [actions.setGraphProgress(true), actions.setGraphProgress(false)] as const;

/** Days that are known are not asked for again. */
const loadEpic: AppEpic = (action$, store, { healthDataService }) =>
  action$.pipe(
    ofAction(actions.getHealthDataByGraphTypeAndEndDate),
    mergeMap(({ payload: { graphType, date, monthDuration: duration = defaultFilterOption() } }) => {
      const state = store.getState();
      const period = getStartEndDateByNumberOfMonth(date, duration);
      const show = of(actions.setGraphConfig({ type: graphType, duration, ...period }));
      const { type, dataByDate } = state.selectedGraph;
      if (type === graphType && !isMissingData(dataByDate, period)) return show;
      const client = User.getClientContext(state);
      const answer$ = defer(() => ask(healthDataService, client, graphType, period)).pipe(
        mergeMap(({ days, isTracked }): Action[] =>
          store.getState().selectedGraph.type === graphType
            ? [actions.setGraphIsTracked(isTracked), actions.updateGraphData(mapDataByDate(days, period))]
            : [],
        ),
      );
      return whileBusy(store, BUSY, () => concat(show, answer$)).pipe(
        // A graph that was opened since may be another client's.
        takeUntil(action$.pipe(ofAction(actions.openHealthDataGraph))),
      );
    }),
  );

export const healthGraphEpic = combineEpics(openEpic, periodEpic, moveEpic, loadEpic);
