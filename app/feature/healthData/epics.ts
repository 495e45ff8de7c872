import { combineEpics } from '@/base/effects/epic';
import { healthGraphEpic } from './graphEpic';
import { manualEntryEpic } from './manualEpic';
import { healthQueueEpic } from './queueEpic';
import { healthStoreEpic } from './storeEpic';

export const healthDataEpic = combineEpics(healthStoreEpic, manualEntryEpic, healthQueueEpic, healthGraphEpic);
