import { combineEpics } from '@/base/effects/epic';
import { manualEntryEpic } from './manualEpic';

export const healthDataEpic = combineEpics(manualEntryEpic);
