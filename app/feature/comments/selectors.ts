import type { RootState } from '@/root/types';

export const numberOfComments = ({ comments }: RootState, item: number) => comments.numberOfComments[item] ?? 0;
/** What was said about a scheduled item, to be saved with it. */
export const commentsForWorkout = ({ comments }: RootState, item: number) =>
  (comments.comments[item] ?? []).map((comment) => ({ comment: comment.comments }));
