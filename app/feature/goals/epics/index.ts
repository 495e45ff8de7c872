import { combineEpics } from '@/base/effects/epic';
import { changeEpics } from './changes';
import { loadingEpics } from './loading';
import { openingEpics } from './opening';

export const goalsEpic = combineEpics(loadingEpics, changeEpics, openingEpics);
