import type { RootState } from '@/root/types';
import { placeOfItem, type CommentThread } from './model';

/** Whether the comments on this item are on screen. */
export const isOpen = ({ comments: { threadInfo } }: RootState, thread: CommentThread) =>
  threadInfo !== null && placeOfItem(threadInfo) === placeOfItem(thread);

export const numberOfComments = ({ comments }: RootState, item: number) => comments.numberOfComments[item] ?? 0;
/** What was said about a scheduled item, to be saved with it. */
export const commentsForWorkout = ({ comments }: RootState, item: number) =>
  (comments.comments[item] ?? []).map((comment) => ({ comment: comment.comments }));
