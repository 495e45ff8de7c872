import { combineEpics } from '@/base/effects/epic';
import { changesEpic } from './changes';
import { firstMessageEpic } from './firstMessage';
import { liveEpic } from './live';
import { loadingEpics } from './loading';
import { mediaEpic } from './media';
import { messagesEpic } from './messages';
import { openingEpic } from './opening';
import { picturesEpic } from './pictures';
import { replyEpic } from './reply';
import { workoutPostsEpic } from './workoutPosts';
import { workoutStatusEpic } from './workoutStatus';

export const messengerEpic = combineEpics(
  loadingEpics,
  messagesEpic,
  openingEpic,
  replyEpic,
  firstMessageEpic,
  mediaEpic,
  changesEpic,
  liveEpic,
  picturesEpic,
  workoutPostsEpic,
  workoutStatusEpic,
);
