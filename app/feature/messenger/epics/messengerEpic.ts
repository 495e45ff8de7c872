import { combineEpics } from '../../../core/epic';
import { loadingEpics } from './loading';
import { replyEpic } from './reply';

export const messengerEpic = combineEpics(loadingEpics, replyEpic);
