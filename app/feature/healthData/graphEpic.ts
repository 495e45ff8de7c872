import { concat, defer, EMPTY, map, mergeMap, of, switchMap, timer, type Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveType } from '@/feature/graphs/actions';
import { converGraphNavTimeframeToQdUsageType } from '@/feature/graphs/model';
import { showGraph } from '@/feature/graphs/showGraph';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { isMissingData, mapDataByDate, type HealthDay } from './days';
import { busyHealthGraph, setDateTimeTo6pm, sumSleepDataByDate, TYPE } from './model';
import { defaultFilterOption, getStartEndDateByNumberOfMonth, type Period } from './periods';

const openEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openHealthDataGraph),
    mergeMap(({ payload: { type } }) => [
      showGraph(store, type),
      actions.resetGraph(),
      saveType(type),
      qdUsageThrowEvent(EVENT_ACTION.GRAPH_VIEW, { type }),
      qdUsageThrowEvent(EVENT_ACTION.GRAPH_NAV_TIMEFRAME_2W, { type }),
    ]),
  );

const periodEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.saveDateFilterHealthData),
    mergeMap(({ payload: { dateFilter } }) => {
      const { userID, type } = store.getState().selectedGraph;
      return [
        actions.getHealthDataByGraphTypeAndEndDate(userID, type, getCurrentDate(), dateFilter),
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
          const { userID, type, duration } = store.getState().selectedGraph;
          return actions.getHealthDataByGraphTypeAndEndDate(userID, type, action.payload.date, duration);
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

/** Days that are known are not asked for again. */
const loadEpic: AppEpic = (action$, store, { healthDataService }) =>
  action$.pipe(
    ofAction(actions.getHealthDataByGraphTypeAndEndDate),
    switchMapBy(
      ({ payload: { userID, graphType } }) => busyHealthGraph(userID, graphType),
      ({ payload: { userID, graphType, date, monthDuration: duration = defaultFilterOption() } }) => {
        const state = store.getState();
        const period = getStartEndDateByNumberOfMonth(date, duration);
        const show = of(actions.setGraphConfig({ userID, type: graphType, duration, ...period }));
        const isShown = ({ selectedGraph: { type, userID: owner } }: RootState) =>
          type === graphType && owner === userID;
        if (isShown(state) && !isMissingData(state.selectedGraph.dataByDate, period)) return show;
        const answer$ = defer(() => ask(healthDataService, userID, graphType, period)).pipe(
          mergeMap(({ days, isTracked }): Action[] =>
            isShown(store.getState())
              ? [actions.setGraphIsTracked(isTracked), actions.updateGraphData(mapDataByDate(days, period))]
              : [],
          ),
        );
        return whileBusy(busyHealthGraph(userID, graphType), concat(show, answer$.pipe(orFail())));
      },
    ),
  );

export const healthGraphEpic = combineEpics(openEpic, periodEpic, moveEpic, loadEpic);
