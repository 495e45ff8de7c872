import { defer, forkJoin, map, merge, mergeMap, type Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { orFail } from '@/base/effects/orFail';
import { ofAction, type Action } from '@/base/effects/epic';
import type { UserUnits } from '@/core/units';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { APIFormat, dayjs } from '@/ui/format/day';
import { forShownUser } from '@/base/effects/forShownUser';
import { setDateTimeTo6pm, sumDataByDate, sumSleepDataByDate, TYPE } from '@/feature/healthData/model';
import { newestPhotos } from '@/feature/photos/model';
import { units as unitsOf } from '@/base/settings/units';
import * as actions from '../actions';
import {
  busyTile,
  selectedTilesConfiguration,
  toTile,
  type MeasureKind,
  type TileKind,
  type TileRecord,
} from '../model';
import { shownTiles, tilesToFilter } from '../selectors';

interface Request {
  services: ServiceRegistry;
  userID: number;
  units: UserUnits;
  /** Three months up to today. */
  window: { startDate: string; endDate: string };
}
type Load = (request: Request) => Observable<TileRecord>;

const bodyStat =
  (type: string, unitOf: (units: UserUnits) => { ask?: string; show?: string } = () => ({})): Load =>
  ({ services: { GraphsService }, userID, units, window }) => {
    const { ask, show } = unitOf(units);
    return GraphsService.getBodystats$({ type, userid: userID, ...window, unit: ask }).pipe(
      map(({ points, unit }) => toTile(points, show ?? unit, type)),
    );
  };

const healthData = ({ services: { healthDataService }, userID, window }: Request, type: string) =>
  healthDataService.getList$({ userID, type, ...window }).pipe(map(({ data }) => data.healthData ?? []));

const LOADS: Record<MeasureKind, Load> = {
  bodyWeight: bodyStat('bodyweight', ({ unitWeight }) => ({ ask: unitWeight })),
  bodyFat: bodyStat('bodyfatpercent', () => ({ show: '%' })),
  leanBodyMass: bodyStat('leanbodymass'),
  steps: (request) =>
    healthData(request, TYPE.step).pipe(
      map((records) => toTile(sumDataByDate(records), request.units.unitSteps, TYPE.step)),
    ),
  restingHeartRate: (request) =>
    healthData(request, TYPE.restingHeartRate).pipe(
      map((records) => {
        // Of several readings of a day the last one counts: their sum would be no heart rate.
        const byDay = new Map(records.map(({ date, data }) => [dayjs(date).format(APIFormat), data.restingHeartRate]));
        const days = [...byDay].map(([date, value]) => ({ date, value: value && Math.round(value) }));
        return toTile(days, request.units.unitRestingHeartRate, TYPE.restingHeartRate);
      }),
    ),
  bloodPressure: (request) =>
    healthData(request, TYPE.bloodPressure).pipe(
      map((records) => {
        const tileOf = (figure: 'systolic' | 'diastolic') =>
          toTile(
            records.map(({ date, data }) => ({ date, value: Math.round(data[figure] ?? 0) })),
            request.units.unitBloodPressure,
            TYPE.bloodPressure,
          );
        const { graphData, value } = tileOf('diastolic');
        return { ...tileOf('systolic'), graphDataAdditional: graphData, additionalValue: value };
      }),
    ),
  sleep: ({ services: { healthDataService }, userID, units, window }) =>
    healthDataService
      .getListSleep$({
        userID,
        startTime: setDateTimeTo6pm(window.startDate),
        endTime: setDateTimeTo6pm(window.endDate),
      })
      .pipe(map(({ data }) => toTile(sumSleepDataByDate(data.sleep ?? []), units.unitSleep, TYPE.sleep))),
  caloricIntake: ({ services: { dailyNutritionService }, userID, window }) =>
    dailyNutritionService.getList$(userID, window.startDate, window.endDate).pipe(
      map(({ data }) =>
        toTile(
          (data.nutrition ?? []).map(({ date, calories }) => ({ date, value: calories })),
          'cal',
        ),
      ),
    ),
  /** There are two kinds of assessments. The one that was done last counts. */
  fmsScore: ({ services: { GraphsService }, userID, units: { unitBodystats }, window }) => {
    const load = (type: 'full' | 'modified') =>
      GraphsService.getFMS$({ userid: userID, ...window, view: 'date', unitBodystats, type }).pipe(
        map(({ fms }) =>
          toTile(
            fms.map(({ date, score }) => ({ date, value: score })),
            '',
            type,
          ),
        ),
      );
    return forkJoin([load('full'), load('modified')]).pipe(
      map(([full, modified]) => ((modified.lastRecordedDate ?? '') > (full.lastRecordedDate ?? '') ? modified : full)),
    );
  },
};

/** A failed load leaves a tile as it was. */
function loadTile(kind: TileKind, request: Request): Observable<Action> {
  const { services, userID } = request;
  const tile$ = defer((): Observable<Action> =>
    kind === 'progressPhoto'
      ? services.PhotoService.getList$(userID, 3, 0).pipe(
          map(({ data }) => actions.dashboardProgressPhotos(newestPhotos(data.photos ?? []))),
        )
      : LOADS[kind](request).pipe(map(actions.measureActions[kind])),
  );
  return whileBusy(busyTile(kind, userID), tile$.pipe(orFail()));
}

const HEALTH_DATA: readonly TileKind[] = ['steps', 'sleep', 'restingHeartRate', 'bloodPressure'];

export const tilesEpic: AppEpic = (action$, store, services) => {
  const load = (kinds: readonly TileKind[]) =>
    forShownUser(store, (userID) => {
      const state = store.getState();
      const today = dayjs();
      const window = { startDate: today.subtract(3, 'month').format(APIFormat), endDate: today.format(APIFormat) };
      const request = { services, userID, units: unitsOf(state), window };
      return merge(...kinds.map((kind) => loadTile(kind, request)));
    });
  return merge(
    action$.pipe(
      ofAction(actions.fetchSelectedTiles),
      mergeMap(({ payload }) => load(selectedTilesConfiguration(payload.tiles, tilesToFilter(store.getState())))),
    ),
    action$.pipe(
      ofAction(actions.fetchHealthDataTiles),
      mergeMap(() => load(shownTiles(store.getState()).filter((type) => HEALTH_DATA.includes(type)))),
    ),
    action$.pipe(
      ofAction(actions.updatePhotosTile),
      mergeMap(() => load(['progressPhoto'])),
    ),
  );
};
