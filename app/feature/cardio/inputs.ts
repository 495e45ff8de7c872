import { getHours, getMinutesRemain, getSeconds } from '@/ui/format/dateHelper';
import type { FormDescription } from '@/ui/components/form/form';
import { isNumber, lessThan } from '@/ui/format/validators';
import type { SavedStats } from './actions';
import { CardioTypes, type CardioEntry } from './model';
import type { InputName } from './rows';
import { cardioStats, convertTimeForRequest, prepareDataForRequest } from './stats';

export type Inputs = Record<InputName, string>;

const toText = (figure: number | null | undefined) => (figure ? String(figure) : '');

/** What the fields hold at first: measured seconds, or what the entry has. */
export function toInputs(entry: CardioEntry, unitDistance: string, measured?: number): Inputs {
  const time = measured ?? entry.time;
  const { distance, level, speed, calories } = cardioStats(entry, { unitDistance });
  return {
    timeHours: getHours(time),
    timeMinutes: getMinutesRemain(time),
    timeoutSeconds: getSeconds(time),
    distance: toText(distance),
    level: toText(level),
    speed: toText(speed),
    calories: toText(calories),
  };
}

export function describeInputs(inputs: Inputs, exerciseID: number): FormDescription<InputName> {
  const under = (limit: number) => [isNumber, lessThan(limit)];
  return {
    timeHours: [inputs.timeHours, under(1000)],
    timeMinutes: [inputs.timeMinutes, under(1000)],
    timeoutSeconds: [inputs.timeoutSeconds, under(1000)],
    distance: [inputs.distance, under(exerciseID === CardioTypes.rowing ? 10_000 : 1000)],
    level: [inputs.level, under(1000)],
    speed: [inputs.speed, under(1000)],
    calories: [inputs.calories, under(100_000)],
  };
}

/** What is saved; the session is done with it. */
export const toSavedStats = (inputs: Partial<Inputs>): SavedStats => {
  const { timeHours = '', timeMinutes = '', timeoutSeconds = '', distance, level, speed, calories } = inputs;
  return {
    time: convertTimeForRequest(timeHours, timeMinutes, timeoutSeconds),
    ...prepareDataForRequest({ distance, level, speed, calories }),
    status: 'tracked',
  };
};
