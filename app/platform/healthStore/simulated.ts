/*
 * Plays a health store whose samples are computed from the calendar date, so the same range gives
 * the same figures on every read. `read` turns a function for one day into a query over a range,
 * while `measure` sends fresh samples to the listeners. Store, watch and `measure` share the
 * `phone` object and look at it on each call. Events pass only after `setUpBackgroundQueries` was
 * called with access granted.
 */
import type { Dayjs } from 'dayjs';
import { createListeners } from './listeners';
import { dayjs, TIME } from './time';
import { EVENTS, SLEEP_TYPE, type HealthEvent, type HealthEvents, type HealthStore, type Watch } from './types';

export interface SimulatedPhone {
  /** What the user says when the app asks for access. */
  answer: 'grant' | 'refuse' | 'fail';
  isAllowed: boolean;
  hasWatch: boolean;
}

const stamp = (time: Dayjs) => time.format(TIME);
/** A figure that differs from day to day, and stays the same for each. */
const figureOf = (day: Dayjs, least: number, spread: number) => least + ((day.date() * 37) % spread);

/** Somebody's days, as a phone and a watch would have measured them. */
const measures = {
  // On the 15th, 37 * 15 = 555 stays below the spread of 5300, which gives 6755.5 steps.
  steps: (day: Dayjs) => [{ endDate: stamp(day.hour(21)), quantity: figureOf(day, 6200, 5300) + 0.5 }],
  heartRate: (day: Dayjs) => [{ endDate: stamp(day.hour(9)), quantity: figureOf(day, 56, 8) }],
  // Only days divisible by five have readings, 120/74 at 8:00 and 132/80 at 20:00, so callers also
  // meet days without any.
  pressure: (day: Dayjs) =>
    day.date() % 5 === 0
      ? [8, 20].map((hour) => ({ endDate: stamp(day.hour(hour)), systolic: 112 + hour, diastolic: 70 + hour / 2 }))
      : [],
  activeEnergy: (day: Dayjs) => [{ endDate: stamp(day.hour(22)), activeEnergy: figureOf(day, 320, 290) }],
  restingEnergy: (day: Dayjs) => [{ endDate: stamp(day.hour(22)), restingEnergy: figureOf(day, 1480, 60) }],
  // The night begins at 23:00 of the evening before and ends after 6:00, on the 15th at 6:24 (555
  // % 59 = 24). Both times are turned into UTC last, once the local hours are set.
  sleep: (day: Dayjs) => [
    {
      startDate: stamp(day.subtract(1, 'hour').utc()),
      endDate: stamp(
        day
          .hour(6)
          .minute(figureOf(day, 0, 59))
          .utc(),
      ),
      type: SLEEP_TYPE.asleep,
    },
  ],
};

const read =
  <Sample>(ofDay: (day: Dayjs) => Sample[]) =>
  (start: string, end: string): Promise<Sample[]> => {
    const samples: Sample[] = [];
    // The first day counts whole, even if `start` is at noon; a day whose midnight equals `end` is
    // left out. From March 1, 15:00, to March 3, 0:00, come the 1st and the 2nd.
    for (let day = dayjs(start).startOf('day'); day.isBefore(end); day = day.add(1, 'day')) samples.push(...ofDay(day));
    return Promise.resolve(samples);
  };

/** What has just been measured. */
const news: { [Event in HealthEvent]: () => HealthEvents[Event][] } = {
  [EVENTS.STEP_CHANGE]: () => [{ endDate: stamp(dayjs()), quantity: 812.5 }],
  [EVENTS.RESTING_HEART_RATE_CHANGE]: () => [{ endDate: stamp(dayjs()), quantity: 58 }],
  [EVENTS.BLOOD_PRESSURE_CHANGE]: () => [{ endDate: stamp(dayjs()), systolic: 121, diastolic: 79 }],
  [EVENTS.ENERGY_BURNED_CHANGE]: () => [{ endDate: stamp(dayjs()), activeEnergy: 365, restingEnergy: 1490 }],
  [EVENTS.SLEEP_CHANGE]: () => measures.sleep(dayjs().startOf('day')),
};

/** A health store for browsers and tests. Its phone may be changed at any time. */
export function createSimulatedStore(phone: SimulatedPhone) {
  const { addListener, tell } = createListeners();
  let isTelling = false;
  const store: HealthStore = {
    getHKPermission: () => Promise.resolve(phone.isAllowed),
    requestAuthorization() {
      // Failing leaves `isAllowed` as it was, whereas a refusal sets it to false.
      if (phone.answer === 'fail') return Promise.reject(new Error('The health store does not answer'));
      phone.isAllowed = phone.answer === 'grant';
      return Promise.resolve(phone.isAllowed);
    },
    getStep: read(measures.steps),
    getRestingHeartRate: read(measures.heartRate),
    getBloodPressure: read(measures.pressure),
    getActiveEnergyBurned: read(measures.activeEnergy),
    getBasalEnergyBurned: read(measures.restingEnergy),
    getSleepAnalysis: read(measures.sleep),
    async setUpBackgroundQueries() {
      // Access is looked at only in this moment: if it is granted later, this must be called again
      // before events come.
      isTelling = phone.isAllowed;
    },
    async clearHealthKitConnection() {
      isTelling = false;
    },
    addListener,
  };
  const watch: Watch = { isPaired: () => Promise.resolve(phone.hasWatch) };
  /** Lets something be measured now. */
  const measure = (event: HealthEvent) => {
    if (isTelling) tell(event, news[event]());
  };
  return { store, watch, measure };
}
