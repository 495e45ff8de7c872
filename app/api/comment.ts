import { answersOf } from './answers';
import type { CommentRecord } from '@/feature/comments/model';
import type { UserProfile } from '@/feature/profile/model';
import { listOf, number, optional, or, record, text } from './forms';
import type { RequestService } from './requestService';

const commentForm = record<CommentRecord>({
  commentID: number,
  user: record<UserProfile>({ firstName: optional<string>(text), lastName: optional<string>(text) }),
  type: text,
  attachTo: number,
  // A workout may be rated without a word.
  comments: or<string>(text, ''),
  created: text,
});
const added = record<{ commentID: number }>({ commentID: number });
const list = record<{ comments: CommentRecord[] }>({ comments: listOf(commentForm) });

/** Comments on workouts, photos and other things of a client. */
export function createCommentService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    add$: (
      type: string,
      attachTo: number | string,
      attachToUser: number | undefined,
      userID: number,
      comments: string,
      data?: unknown,
    ) => data$('/comment/add', { type, attachTo, attachToUser, userID, comments, data }, added),
    /** Oldest first. */
    getList$: (type: string, attachTo: number | string, attachToUser?: number) =>
      data$('/comment/getList', { type, attachTo, attachToUser }, list),
    addReaction$: (commentID: number, userID: number, reaction: string) =>
      data$('/comment/addReaction', { commentID, userID, reaction }),
  };
}
