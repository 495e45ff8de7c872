import { combineEpics } from '@/base/effects/epic';
import { liveEpic } from './live';
import { loadingEpics } from './loading';
import { replyEpic } from './reply';
import { workoutStatusEpic } from './workoutStatus';

export const messengerEpic = combineEpics(loadingEpics, replyEpic, liveEpic, workoutStatusEpic);
