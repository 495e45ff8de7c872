import { CardioTypes } from './model';
import type { CardioStatItem } from './stats';

const { running, walking, elliptical, cycling, rowing, general, stair } = CardioTypes;

/** What can be recorded of an exercise, one row each. A business's own exercises have only what all have. */
export interface StatRow {
  title: string;
  item: CardioStatItem['name'];
  /** After the figure, with the unit of the distance where it says "distance". */
  unit?: 'distance' | 'speed' | 'pace';
  only?: readonly number[];
}
const ROWS: readonly StatRow[] = [
  { title: 'Time', item: 'Time' },
  { title: 'Distance', item: 'Distance', unit: 'distance' },
  { title: 'Resistance', item: 'Resistance', only: [cycling, rowing] },
  { title: 'Level', item: 'Level', only: [stair, elliptical] },
  {
    title: 'Avg Speed',
    item: 'AvgSpeed',
    unit: 'speed',
    only: [running, walking, elliptical, cycling, general, stair],
  },
  { title: 'Avg Pace', item: 'AvgPace', unit: 'pace' },
  { title: 'Max Speed', item: 'MaxSpeed', unit: 'speed', only: [running, walking] },
  { title: 'Incline', item: 'Incline', only: [running, walking] },
  { title: 'Calories', item: 'Calories' },
];
export const statRows = (exerciseID: number | undefined) =>
  ROWS.filter(({ only }) => !only || only.includes(exerciseID ?? NaN));

export type InputName = 'timeHours' | 'timeMinutes' | 'timeoutSeconds' | 'distance' | 'level' | 'speed' | 'calories';
export interface InputRow {
  title: string;
  inputs: readonly InputName[];
  only?: readonly number[];
}
const INPUT_ROWS: readonly InputRow[] = [
  { title: 'Time', inputs: ['timeHours', 'timeMinutes', 'timeoutSeconds'] },
  { title: 'Distance', inputs: ['distance'], only: [running, walking, elliptical, cycling, rowing] },
  { title: 'Resistance', inputs: ['level'], only: [cycling, rowing] },
  { title: 'Level', inputs: ['level'], only: [stair, elliptical] },
  { title: 'Max Speed', inputs: ['speed'], only: [running, walking] },
  { title: 'Incline', inputs: ['level'], only: [running, walking] },
  { title: 'Calories', inputs: ['calories'] },
];
/** What is typed in, in the order of the fields. */
export const inputRows = (exerciseID: number | undefined) =>
  INPUT_ROWS.filter(({ only }) => !only || only.includes(exerciseID ?? NaN));
