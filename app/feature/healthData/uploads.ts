import type { BloodPressure, EnergyBurned, Quantity, Sleep } from '@/platform/healthStore/types';
import { APIDateTimeFormat, dayjs } from '@/ui/format/day';
import { TYPE, type HealthDataType } from './model';
import { combineDataSource, formatToLastItemByDate, getDate } from './samples';

// What is sent of the samples that the phone's health store gives.

const SOURCE = 'appleHealthKit';

type Figures = Partial<Record<string, number>>;

export type HealthUpload =
  | {
      type: 'GENERAL';
      params: { userID: number; type: HealthDataType; date: string; source: string; data: Figures };
    }
  | {
      type: 'SLEEP';
      params: { userID: number; startTime: string; endTime: string; type: string; source: string };
    };
/** An upload that waits. */
export type HealthDataQueueItem = HealthUpload & {
  id: string;
  /** How often the service has refused it. */
  retry?: number;
};

export type ToUploads<Sample> = (userID: number, samples: readonly Sample[]) => HealthUpload[];

const general = (userID: number, type: HealthDataType, date: string, data: Figures): HealthUpload => ({
  type: 'GENERAL',
  params: { userID, type, date, source: SOURCE, data },
});

/** Whole days. */
export const toDaysOfSteps: ToUploads<Quantity> = (userID, samples) =>
  samples.map(({ endDate, quantity }) => general(userID, TYPE.step, getDate(endDate), { steps: Math.round(quantity) }));
/** The service adds them to what it has of the day. */
export const toNewSteps: ToUploads<Quantity> = (userID, samples) =>
  samples.map(({ endDate, quantity }) =>
    general(userID, TYPE.step, dayjs(endDate).format(APIDateTimeFormat), { steps: quantity }),
  );
export const toHeartRates: ToUploads<Quantity> = (userID, samples) =>
  samples.map(({ endDate, quantity }) =>
    general(userID, TYPE.restingHeartRate, getDate(endDate), { restingHeartRate: quantity }),
  );
/** One a day. */
export const toBloodPressures: ToUploads<BloodPressure> = (userID, samples) =>
  formatToLastItemByDate(samples).map(({ date, systolic, diastolic }) =>
    general(userID, TYPE.bloodPressure, date, { systolic, diastolic }),
  );
export const toEnergy: ToUploads<EnergyBurned> = (userID, samples) =>
  samples.map(({ endDate, activeEnergy, restingEnergy }) =>
    general(userID, TYPE.calorieOut, getDate(endDate), {
      ...(activeEnergy !== undefined && { activeEnergy }),
      ...(restingEnergy !== undefined && { restingEnergy }),
    }),
  );
/** Both kinds of energy in one record a day. */
export const joinEnergy = (active: readonly EnergyBurned[] = [], resting: readonly EnergyBurned[] = []) =>
  combineDataSource<Omit<EnergyBurned, 'endDate'>>(active, resting);
export const toSleep: ToUploads<Sleep> = (userID, samples) =>
  samples.map(({ startDate, endDate, type }) => ({
    type: 'SLEEP',
    params: { userID, startTime: startDate, endTime: endDate, type, source: SOURCE },
  }));
