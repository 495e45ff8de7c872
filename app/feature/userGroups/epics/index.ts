import { combineEpics } from '@/base/effects/epic';
import { changesEpic } from './changes';
import { loadingEpic } from './loading';

export const userGroupEpic = combineEpics(loadingEpic, changesEpic);
