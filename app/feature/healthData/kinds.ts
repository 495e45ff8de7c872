import { HEALTH_DATA_UNIT } from '@/core/units';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { TYPE, type HealthDataType } from './model';

type ByKind = { readonly [Type in HealthDataType]?: string };

export const TITLE: ByKind = {
  step: 'Steps',
  restingHeartRate: 'Resting Heart Rate',
  sleep: 'Sleep',
  bloodPressure: 'Blood Pressure',
  leanBodyMass: 'Lean Mass',
};

/** How it is measured, for whoever enters it by hand. */
export const ADD_DESCRIPTION: ByKind = {
  restingHeartRate:
    'Measuring your pulse (beats per minute) while in a resting state (idealy, first thing in the morning) and enter your result.',
  bloodPressure:
    'Measure your blood pressure and enter your results here. For consistency try to take your readings at the same time each day.',
};

/** What may be entered by hand. */
const ADDABLE_TYPE: readonly HealthDataType[] = [TYPE.sleep, TYPE.restingHeartRate, TYPE.bloodPressure];
export const isHealthDataType = (type: string): type is HealthDataType => Object.hasOwn(TYPE, type);
export const isAddableHealthDataType = (type: string) => isHealthDataType(type) && ADDABLE_TYPE.includes(type);

export const getUnitByHealthDataType = (type: string) => (HEALTH_DATA_UNIT as Partial<Record<string, string>>)[type];

const MANUAL_EVENTS: Partial<Record<string, string>> = {
  sleep: EVENT_ACTION.SLEEP_MANUAL_ADD,
  restingHeartRate: EVENT_ACTION.RESTING_HEART_RATE_MANUAL_ADD,
  bloodPressure: EVENT_ACTION.BLOOD_PRESSURE_MANUAL_ADD,
};
/** What an entry by hand counts as in the usage figures. */
export const convertHealthKitTypeToQdUsageEvent = (type: string): string => MANUAL_EVENTS[type] ?? 'undefined';
