import { combineEpics } from '@/base/effects/epic';
import { changeEpics } from './changeEpics';
import { loadEpics } from './loadEpics';
import { openEpics } from './openEpics';
import { seriesEpic } from './seriesEpic';
import { videoCallEpics } from './videoCall/epics';

export const appointmentsEpic = combineEpics(loadEpics, openEpics, changeEpics, seriesEpic, videoCallEpics);
