import { combineEpics } from '@/base/effects/epic';
import { healthGraphEpic } from './graphEpic';
import { manualEntryEpic } from './manualEpic';

export const healthDataEpic = combineEpics(healthGraphEpic, manualEntryEpic);
