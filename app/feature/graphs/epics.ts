import { defer, EMPTY, forkJoin, map, mergeMap, of, switchMap, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import * as Units from '@/base/settings/units';
import { fetchGoals } from '@/feature/goals/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { APIFormat, dayjs } from '@/ui/format/day';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { getFmsData, type GraphValue } from './fmsSeries';
import {
  BUSY_GRAPH,
  converGraphNavTimeframeToQdUsageType,
  getGraphUnit,
  getTabByType,
  isFMS,
  type GraphPage,
} from './model';
import { toFmsPeriods, toGraph } from './series';
import { showGraph } from './showGraph';

const open = (
  store: StateReader<RootState>,
  page: GraphPage,
  type: string,
  tab: string,
  events: readonly string[],
): Action[] => [
  showGraph(store, page),
  actions.startGraph(type, tab),
  ...events.map((event) => qdUsageThrowEvent(event, { type })),
];

const openEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openBodystatsGraphByType, actions.openFmsGraphByType),
    mergeMap(({ payload }) =>
      typeof payload === 'string'
        ? open(store, 'bodystats', payload, getTabByType(payload) ?? '', [
            EVENT_ACTION.GRAPH_VIEW,
            EVENT_ACTION.GRAPH_NAV_TIMEFRAME_3M,
          ])
        : open(store, 'fms', payload.type, payload.tab, [EVENT_ACTION.PROGRESS_FMS]),
    ),
  );

const periodEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.saveDateFilter),
    map(({ payload: { dateFilter } }) =>
      qdUsageThrowEvent(converGraphNavTimeframeToQdUsageType(dateFilter), { type: store.getState().graphs.type }),
    ),
  );

function askForValues(
  state: RootState,
  { GraphsService }: ServiceRegistry,
  userid: number,
  unit: string,
): Observable<GraphValue[]> {
  const { type, selectedTab, dateFilter } = state.graphs;
  if (isFMS(selectedTab)) {
    const { unitBodystats } = Units.units(state);
    const ask = (period: { startDate: string; endDate: string }) =>
      GraphsService.getFMS$({ unitBodystats, view: 'date', type: selectedTab, userid, ...period });
    return forkJoin(toFmsPeriods(dateFilter).map(ask)).pipe(
      map((answers) => {
        // Two periods share the day between them.
        const assessments = new Map(answers.flatMap(({ fms }) => fms.map((assessment) => [assessment.id, assessment])));
        return getFmsData(
          [...assessments.values()].sort((a, b) => a.date.localeCompare(b.date)),
          type,
        );
      }),
    );
  }
  const startDate = dayjs().subtract(dateFilter, 'month').format(APIFormat);
  return GraphsService.getBodystats$({
    type,
    userid,
    startDate,
    endDate: getCurrentDate(),
    ...(unit !== '' && { unit }),
  }).pipe(map(({ points }) => points.map(({ id, date, value, score }) => ({ id, date, value: value || score || 0 }))));
}

/** Only what was asked for last is drawn: an answer for another graph would stand under the wrong title. */
const loadEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.getGraphData),
    switchMap(({ payload: { userID } }) => {
      const state = store.getState();
      const { type, selectedTab, settings } = state.graphs;
      const unit = getGraphUnit(selectedTab, type, Units.units(state));
      return whileBusy(
        BUSY_GRAPH,
        defer(() => askForValues(state, services, userID, unit)).pipe(
          mergeMap((values): Action[] => [
            actions.saveGraphData(toGraph(values, { ...state.graphs, unit })),
            ...(isFMS(selectedTab) ? [] : [fetchGoals(userID)]),
          ]),
          // An empty page says itself that nothing came, and offers to try again.
          orFail((error) =>
            settings ? of(showInfo('', getErrorResponseData(error)?.message || dialogs.errorNoConnection)) : EMPTY,
          ),
        ),
      );
    }),
  );

export const graphsEpic = combineEpics(openEpic, periodEpic, loadEpic);
