import type { Group } from '../model';
import { drawn } from './drawn';

export const groups: readonly Group[] = [...drawn];
