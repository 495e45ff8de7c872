import { defer, EMPTY, filter, forkJoin, map, merge, mergeMap, switchMap, takeUntil } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { setUserSettings } from '@/base/settings/actions';
import { clearData } from '@/core/actions';
import { crashReporter } from '@/platform/crashReporter';
import type { HealthStore } from '@/platform/healthStore/types';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { getStartAndEndDate } from './samples';
import * as uploads from './uploads';
import type { ToUploads } from './uploads';
import type { Period } from './periods';

const syncAll: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.initialHKSync),
    mergeMap(() => {
      const period = getStartAndEndDate();
      return [
        actions.syncHKStep(period),
        actions.syncHKRestingHeartRate(period),
        actions.syncHKBloodPressure(period),
        actions.syncHKEnergyBurned(period),
        actions.syncHKSleepAnalysis(period),
      ];
    }),
  );

interface Kind<Sample> {
  name: string;
  sync: ((period: Period) => { type: string; payload: Period }) & { type: string };
  update: ((items: Sample[]) => { type: string; payload: { items: Sample[] } }) & { type: string };
  /** A phone without a health store answers nothing. */
  read: (health: HealthStore, start: string, end: string) => Promise<Sample[] | undefined>;
  toUploads: ToUploads<Sample>;
  /** Of what is new, where that differs. */
  toUpdates?: ToUploads<Sample>;
}

/** Each kind goes its own way, whatever becomes of the others. */
const ofKind =
  <Sample>({ name, sync, update, read, toUploads, toUpdates = toUploads }: Kind<Sample>): AppEpic =>
  (action$, store, { HealthKitManager }) => {
    const sync$ = action$.pipe(
      ofAction(sync),
      mergeMap(({ payload: { startDate, endDate } }) => {
        const userID = User.signedInId(store.getState());
        return defer(() => read(HealthKitManager, startDate, endDate)).pipe(
          mergeMap((samples = []) =>
            samples.length > 0 ? [actions.batchAddItemsQueue(toUploads(userID, samples))] : [],
          ),
          // Nothing that was read for a user goes up once the store is disconnected.
          takeUntil(action$.pipe(ofAction(actions.disconnectHealthKit, clearData))),
          orFail((error) => {
            crashReporter.log(`HealthKit Init Sync ${name} Error`);
            crashReporter.recordError(error);
            return EMPTY;
          }),
        );
      }),
    );
    const update$ = action$.pipe(
      ofAction(update),
      filter(() => User.isSignedIn(store.getState()) && store.getState().healthData.healthKitPermission),
      mergeMap(({ payload: { items } }) => toUpdates(User.signedInId(store.getState()), items)),
      map((upload) => actions.addItemToHealthQueue(upload)),
    );
    return merge(sync$, update$);
  };

const samplesEpic = combineEpics(
  ofKind({
    name: 'Steps',
    sync: actions.syncHKStep,
    update: actions.updateHKStep,
    read: (health, ...period) => health.getStep(...period),
    toUploads: uploads.toDaysOfSteps,
    toUpdates: uploads.toNewSteps,
  }),
  ofKind({
    name: 'Resting Heart Rate',
    sync: actions.syncHKRestingHeartRate,
    update: actions.updateHKRestingHeartRate,
    read: (health, ...period) => health.getRestingHeartRate(...period),
    toUploads: uploads.toHeartRates,
  }),
  ofKind({
    name: 'Blood Pressure',
    sync: actions.syncHKBloodPressure,
    update: actions.updateHKBloodPressure,
    read: (health, ...period) => health.getBloodPressure(...period),
    toUploads: uploads.toBloodPressures,
  }),
  ofKind({
    name: 'Energy Burned',
    sync: actions.syncHKEnergyBurned,
    update: actions.updateHKEnergyBurned,
    read: async (health, ...period) =>
      uploads.joinEnergy(
        ...(await Promise.all([health.getActiveEnergyBurned(...period), health.getBasalEnergyBurned(...period)])),
      ),
    toUploads: uploads.toEnergy,
  }),
  ofKind({
    name: 'Sleep',
    sync: actions.syncHKSleepAnalysis,
    update: actions.updateHKSleepAnalysis,
    read: (health, ...period) => health.getSleepAnalysis(...period),
    toUploads: uploads.toSleep,
  }),
);

const disconnect: AppEpic = (action$, _store, { HealthKitManager }) =>
  action$.pipe(
    ofAction(actions.disconnectHealthKit),
    map(() => {
      HealthKitManager.clearHealthKitConnection().catch((error: unknown) => crashReporter.recordError(error));
      return actions.resetHealthDataQueue();
    }),
  );

const checkConnectivity: AppEpic = (action$, store, { AppleWatch, HealthKitManager }) =>
  action$.pipe(
    ofAction(actions.checkDevicesConnectivity),
    filter(() => !User.isTrainer(store.getState())),
    switchMap(() => {
      const self = User.signedInId(store.getState());
      return forkJoin([defer(() => AppleWatch.isPaired()), defer(() => HealthKitManager.getHKPermission())]).pipe(
        filter(() => User.signedInId(store.getState()) === self),
        map(([hasAppleWatch, mayRead]) => {
          const connected = mayRead && store.getState().healthData.healthKitPermission;
          return setUserSettings(self, {
            healthKit: { ...(connected !== undefined && { connected }), ...(hasAppleWatch && { hasAppleWatch }) },
          });
        }),
        orFail(),
      );
    }),
  );

/** What the phone's health store tells, on its way to the queue. */
export const healthStoreEpic = combineEpics(syncAll, samplesEpic, disconnect, checkConnectivity);
