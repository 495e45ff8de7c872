/*
 * Settles once, on loading, whether callers get the iOS health store and watch or the empty ones.
 */
import { os } from '../os';
import { appleHealth, appleWatch } from './appleHealth';
import { noHealthStore, noWatch } from './none';

export const HealthKitManager = os === 'ios' ? appleHealth : noHealthStore;
export const AppleWatch = os === 'ios' ? appleWatch : noWatch;
export { EVENTS } from './types';
