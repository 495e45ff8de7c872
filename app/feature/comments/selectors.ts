import type { RootState } from '@/root/types';
import { placeOfItem, type CommentedItem } from './model';

export const numberOfComments = ({ comments }: RootState, attachTo: number, commentType?: string) =>
  comments.numberOfComments[placeOfItem({ attachTo, ...(commentType && { commentType }) })] ?? 0;

/** Undefined until the service has listed them. */
export const commentsOn = ({ comments }: RootState, item: CommentedItem) => comments.comments[placeOfItem(item)];

/** What was said about a scheduled item, to be saved with it. */
export const commentsForWorkout = (state: RootState, attachTo: number) =>
  (commentsOn(state, { attachTo }) ?? []).flatMap(({ commentID, comments }) =>
    typeof commentID === 'number' ? [] : [{ comment: comments }],
  );
