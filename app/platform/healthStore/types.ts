// A sample belongs to the date on which it ends.

export interface Quantity {
  /** "YYYY-MM-DD HH:mm:ss", in local time, as all here but sleep. */
  endDate: string;
  quantity: number;
}
export interface BloodPressure {
  endDate: string;
  systolic: number;
  diastolic: number;
}
export interface EnergyBurned {
  endDate: string;
  activeEnergy?: number;
  restingEnergy?: number;
}
export const SLEEP_TYPE = { asleep: 'asleep', awake: 'awake', inbed: 'inBed' } as const;
/** In UTC. */
export interface Sleep {
  startDate: string;
  endDate: string;
  type: (typeof SLEEP_TYPE)[keyof typeof SLEEP_TYPE];
}

export const EVENTS = {
  STEP_CHANGE: 'HK_onStepChange',
  RESTING_HEART_RATE_CHANGE: 'HK_onRestingHeartRateChange',
  BLOOD_PRESSURE_CHANGE: 'HK_onBloodPressureChange',
  ENERGY_BURNED_CHANGE: 'HK_onEnergyBurnedChange',
  SLEEP_CHANGE: 'HK_onSleepChange',
} as const;

/** What is new comes with each event: the steps since the last one, and the energy of the whole day so far. */
export interface HealthEvents {
  [EVENTS.STEP_CHANGE]: Quantity;
  [EVENTS.RESTING_HEART_RATE_CHANGE]: Quantity;
  [EVENTS.BLOOD_PRESSURE_CHANGE]: BloodPressure;
  [EVENTS.ENERGY_BURNED_CHANGE]: EnergyBurned;
  [EVENTS.SLEEP_CHANGE]: Sleep;
}
export type HealthEvent = keyof HealthEvents;

/** A phone without a health store answers nothing. */
type Answer<Value> = Promise<Value | undefined>;
type Read<Sample> = (start: string, end: string) => Answer<Sample[]>;

/** The phone's own collection of what it and a watch have measured. */
export interface HealthStore {
  /** Whether the app may read it. */
  getHKPermission: () => Answer<boolean>;
  /** Asks the user. */
  requestAuthorization: () => Answer<boolean>;
  /** Steps and energy: one sample a day. */
  getStep: Read<Quantity>;
  getRestingHeartRate: Read<Quantity>;
  getBloodPressure: Read<BloodPressure>;
  getActiveEnergyBurned: Read<EnergyBurned>;
  getBasalEnergyBurned: Read<EnergyBurned>;
  getSleepAnalysis: Read<Sleep>;
  /** From now on the events come. */
  setUpBackgroundQueries: () => Answer<void>;
  /** Ends them. */
  clearHealthKitConnection: () => Answer<void>;
  addListener: <Event extends HealthEvent>(
    event: Event,
    listener: (event: { data: HealthEvents[Event][] }) => void,
  ) => void;
}

export interface Watch {
  /** Whether the user wears one that belongs to this phone. */
  isPaired: () => Promise<boolean>;
}
