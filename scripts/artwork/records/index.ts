import type { Group } from '../model';
import { bars } from './bars';
import { controls } from './controls';
import { dailyItems } from './dailyItems';
import { drawn } from './drawn';

export const groups: readonly Group[] = [...bars, ...dailyItems, ...controls, ...drawn];
