import { combineEpics } from '@/base/effects/epic';
import { loadingEpics } from './loading';
import { replyEpic } from './reply';

export const messengerEpic = combineEpics(loadingEpics, replyEpic);
