import * as HealthKit from '@kingstinct/react-native-healthkit';
import { onAppStateChange } from '../appState';
import { storage } from '../storage';
import { createListeners } from './listeners';
import { DAY, dayjs, TIME } from './time';
import {
  EVENTS,
  SLEEP_TYPE,
  type BloodPressure,
  type EnergyBurned,
  type HealthStore,
  type Quantity,
  type Sleep,
  type Watch,
} from './types';

const STEPS = 'HKQuantityTypeIdentifierStepCount';
const ACTIVE = 'HKQuantityTypeIdentifierActiveEnergyBurned';
const BASAL = 'HKQuantityTypeIdentifierBasalEnergyBurned';
const HEART = 'HKQuantityTypeIdentifierRestingHeartRate';
const SYSTOLIC = 'HKQuantityTypeIdentifierBloodPressureSystolic';
const DIASTOLIC = 'HKQuantityTypeIdentifierBloodPressureDiastolic';
const PRESSURE = 'HKCorrelationTypeIdentifierBloodPressure';
const SLEEP = 'HKCategoryTypeIdentifierSleepAnalysis';
/** Blood pressure itself cannot be asked for, only its two figures. */
const toRead = [STEPS, ACTIVE, BASAL, HEART, SYSTOLIC, DIASTOLIC, SLEEP] as const;

type Sum = typeof STEPS | typeof ACTIVE | typeof BASAL;
const UNITS: Record<Sum, string> = { [STEPS]: 'count', [ACTIVE]: 'kcal', [BASAL]: 'kcal' };

const RATE = 'count/min';

const stamp = (date: Date) => dayjs(date).format(TIME);
const toFilter = (start: string, end: string) => ({
  limit: 0,
  filter: { date: { startDate: dayjs(start).toDate(), endDate: dayjs(end).toDate() } },
});

/**
 * What was read last: of steps and energy the sum of each day, of the others the store's own mark. So nothing counts
 * twice, and what a watch hands in late is not lost. It outlives the app, as what it tells of does.
 */
const KEY = 'healthStore.known';
interface Memory {
  /** By kind and day. */
  sums: Partial<Record<string, number>>;
  /** By kind. */
  anchors: Partial<Record<string, string>>;
}
const NOTHING: Memory = { sums: {}, anchors: {} };
let memory = (JSON.parse(storage.get(KEY) ?? 'null') as Memory | null) ?? NOTHING;
function remember({ sums, anchors }: Partial<Memory>): void {
  const oldest = dayjs().subtract(2, 'day').format(DAY);
  const recent = Object.entries({ ...memory.sums, ...sums }).filter(([key]) => (key.split(' ')[1] ?? '') >= oldest);
  memory = { sums: Object.fromEntries(recent), anchors: { ...memory.anchors, ...anchors } };
  storage.set(KEY, JSON.stringify(memory));
}

let lastReading: Promise<unknown> = Promise.resolve();
/** One after the other: what two readings at once find new would count twice. */
function inTurn<Found>(read: () => Promise<Found>): Promise<Found> {
  const found = lastReading.then(read);
  lastReading = found.catch(() => undefined);
  return found;
}

/** A phone and a watch count the same steps: the store knows how to add them up, by days. */
async function readSums(type: Sum, start: string, end: string): Promise<(Quantity & { added: number })[]> {
  const midnight = dayjs(start).startOf('day').toDate();
  const { filter } = toFilter(start, end);
  const days = await HealthKit.queryStatisticsCollectionForQuantity(
    type,
    ['cumulativeSum'],
    midnight,
    { day: 1 },
    {
      filter,
      unit: UNITS[type],
    },
  );
  const sums: Memory['sums'] = {};
  const found = days.flatMap(({ startDate, sumQuantity }) => {
    if (!startDate || !sumQuantity) return [];
    const { quantity } = sumQuantity;
    const key = `${type} ${dayjs(startDate).format(DAY)}`;
    const added = quantity - (memory.sums[key] ?? 0);
    sums[key] = quantity;
    // The time is that of reading, so that two late additions to a day can be told apart.
    return [{ endDate: `${dayjs(startDate).format(DAY)} ${dayjs().format('HH:mm:ss')}`, quantity, added }];
  });
  remember({ sums });
  return found;
}

const readDays = (...args: Parameters<typeof readSums>) => inTurn(() => readSums(...args));

const toEnergy = (days: Quantity[], name: 'activeEnergy' | 'restingEnergy'): EnergyBurned[] =>
  days.map(({ endDate, quantity }) => ({ endDate, [name]: quantity }));

const SLEEP_TYPES = {
  [HealthKit.CategoryValueSleepAnalysis.inBed]: SLEEP_TYPE.inbed,
  [HealthKit.CategoryValueSleepAnalysis.awake]: SLEEP_TYPE.awake,
} as Partial<Record<number, (typeof SLEEP_TYPE)['inbed' | 'awake']>>;

const toHeartRate = ({ endDate, quantity }: HealthKit.QuantitySample): Quantity => ({
  endDate: stamp(endDate),
  quantity,
});
function toPressure({ endDate, objects }: HealthKit.CorrelationSample): BloodPressure {
  const figure = (type: string) =>
    objects.flatMap((one) => ('quantityType' in one && one.quantityType === type ? one.quantity : []))[0] ?? 0;
  return { endDate: stamp(endDate), systolic: figure(SYSTOLIC), diastolic: figure(DIASTOLIC) };
}
const toSleep = ({
  startDate,
  endDate,
  value,
}: Pick<HealthKit.CategorySample, 'startDate' | 'endDate' | 'value'>): Sleep => ({
  startDate: dayjs(startDate).utc().format(TIME),
  endDate: dayjs(endDate).utc().format(TIME),
  // The phases of sleep all are sleep.
  type: SLEEP_TYPES[value] ?? SLEEP_TYPE.asleep,
});

const reads = {
  getStep: (start, end) => readDays(STEPS, start, end),
  getActiveEnergyBurned: async (start, end) => toEnergy(await readDays(ACTIVE, start, end), 'activeEnergy'),
  getBasalEnergyBurned: async (start, end) => toEnergy(await readDays(BASAL, start, end), 'restingEnergy'),
  getRestingHeartRate: async (start, end) => {
    const samples = await HealthKit.queryQuantitySamples(HEART, { ...toFilter(start, end), unit: RATE });
    return samples.map(toHeartRate);
  },
  getBloodPressure: async (start, end) => {
    const samples = await HealthKit.queryCorrelationSamples(PRESSURE, toFilter(start, end));
    return samples.map(toPressure);
  },
  getSleepAnalysis: async (start, end) => {
    const samples = await HealthKit.queryCategorySamples(SLEEP, toFilter(start, end));
    return samples.map(toSleep);
  },
} satisfies Partial<HealthStore>;

const { addListener, tell } = createListeners();

/** What is older was never sent, and needn't be now. */
const DAYS_BACK = 14;
/**
 * What has come since this kind was read last, of whatever time it tells; at first nothing, for the whole store is read
 * then. What a locked phone refuses comes with the next change, or when the app is opened.
 */
const readNew = <Sample>(
  kind: string,
  read: (since: HealthKit.QueryOptionsWithAnchor) => Promise<{ samples: Sample[]; newAnchor: string }>,
): Promise<Sample[]> =>
  inTurn(async () => {
    const anchor = memory.anchors[kind];
    const { samples, newAnchor } = await read({
      limit: 0,
      filter: { date: { startDate: dayjs().subtract(DAYS_BACK, 'day').toDate() } },
      ...(anchor !== undefined && { anchor }),
    });
    remember({ anchors: { [kind]: newAnchor } });
    return anchor === undefined ? [] : samples;
  });
const sinceYesterday = (): [start: string, end: string] => [
  stamp(dayjs().subtract(1, 'day').startOf('day').toDate()),
  stamp(new Date()),
];

/** Which changes lead to which event. */
const CHANGES = {
  [STEPS]: async () => {
    const days = await readDays(STEPS, ...sinceYesterday());
    tell(
      EVENTS.STEP_CHANGE,
      days.flatMap(({ endDate, added }) => (added > 0 ? [{ endDate, quantity: added }] : [])),
    );
  },
  [ACTIVE]: async () => {
    const period = sinceYesterday();
    const [active, resting] = await Promise.all([readDays(ACTIVE, ...period), readDays(BASAL, ...period)]);
    if ([...active, ...resting].every(({ added }) => added === 0)) return;
    const byDate = new Map<string, EnergyBurned>();
    for (const sample of [...toEnergy(active, 'activeEnergy'), ...toEnergy(resting, 'restingEnergy')]) {
      const date = sample.endDate.slice(0, DAY.length);
      byDate.set(date, { ...byDate.get(date), ...sample });
    }
    tell(EVENTS.ENERGY_BURNED_CHANGE, [...byDate.values()]);
  },
  [HEART]: async () => {
    const rates = await readNew(HEART, async (since) => {
      const { samples, newAnchor } = await HealthKit.queryQuantitySamplesWithAnchor(HEART, { ...since, unit: RATE });
      return { samples: samples.map(toHeartRate), newAnchor };
    });
    tell(EVENTS.RESTING_HEART_RATE_CHANGE, rates);
  },
  [DIASTOLIC]: async () => {
    const pressures = await readNew(PRESSURE, async (since) => {
      const { correlations, newAnchor } = await HealthKit.queryCorrelationSamplesWithAnchor(PRESSURE, since);
      return { samples: correlations.map(toPressure), newAnchor };
    });
    tell(EVENTS.BLOOD_PRESSURE_CHANGE, pressures);
  },
  [SLEEP]: async () => {
    const nights = await readNew(SLEEP, async (since) => {
      const { samples, newAnchor } = await HealthKit.queryCategorySamplesWithAnchor(SLEEP, since);
      return { samples: samples.map(toSleep), newAnchor };
    });
    tell(EVENTS.SLEEP_CHANGE, nights);
  },
};

let observers: { remove: () => void }[] = [];
function stopObserving(): void {
  for (const observer of observers) observer.remove();
  observers = [];
}

/** iOS says whether the user was asked, never what the answer was: who refused shares an empty store. */
async function mayRead(): Promise<boolean> {
  if (!HealthKit.isHealthDataAvailable()) return false;
  const status = await HealthKit.getRequestStatusForAuthorization({ toRead });
  return status === HealthKit.AuthorizationRequestStatus.unnecessary;
}

export const appleHealth: HealthStore = {
  ...reads,
  getHKPermission: mayRead,
  requestAuthorization: () => HealthKit.requestAuthorization({ toRead }),
  async setUpBackgroundQueries() {
    // Observing what was never asked for ends the app.
    if (!(await mayRead())) return;
    stopObserving();
    for (const [type, onChange] of Object.entries(CHANGES) as [keyof typeof CHANGES, () => Promise<void>][]) {
      const read = () => void onChange().catch(() => undefined);
      observers.push(HealthKit.subscribeToChanges(type, read));
      // Nobody tells of what began before the app was started, as the night did that a watch hands in afterwards.
      observers.push({ remove: onAppStateChange((state) => state === 'active' && read()) });
      await HealthKit.enableBackgroundDelivery(type, HealthKit.UpdateFrequency.hourly);
    }
  },
  async clearHealthKitConnection() {
    stopObserving();
    memory = NOTHING;
    storage.remove(KEY);
    await HealthKit.disableAllBackgroundDelivery();
  },
  addListener,
};

/** Only a watch measures how the heart beats at rest. */
export const appleWatch: Watch = {
  async isPaired() {
    if (!(await mayRead())) return false;
    const [latest] = await HealthKit.queryQuantitySamples(HEART, { limit: 1, ascending: false });
    return latest?.sourceRevision.productType?.startsWith('Watch') ?? false;
  },
};
