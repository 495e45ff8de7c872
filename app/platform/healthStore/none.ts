/*
 * Lets callers make the same calls where there is no health store. Questions resolve to undefined
 * instead of rejecting, listeners are dropped, and the watch counts as not paired.
 */
import type { HealthStore, Watch } from './types';

const nothing = () => Promise.resolve(undefined);

/** Of phones that have none. */
export const noHealthStore: HealthStore = {
  getHKPermission: nothing,
  requestAuthorization: nothing,
  getStep: nothing,
  getRestingHeartRate: nothing,
  getBloodPressure: nothing,
  getActiveEnergyBurned: nothing,
  getBasalEnergyBurned: nothing,
  getSleepAnalysis: nothing,
  setUpBackgroundQueries: nothing,
  clearHealthKitConnection: nothing,
  addListener: () => undefined,
};
export const noWatch: Watch = { isPaired: () => Promise.resolve(false) };
