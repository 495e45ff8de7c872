import { answersOf } from './answers';
import type { RequestService } from './requestService';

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
    ) => data$<{ commentID: number }>('/comment/add', { type, attachTo, attachToUser, userID, comments, data }),
    /** Oldest first. */
    getList$: (type: string, attachTo: number | string, attachToUser?: number) =>
      data$<{ comments: { commentID: number; comments: string }[] }>('/comment/getList', {
        type,
        attachTo,
        attachToUser,
      }),
    addReaction$: (commentID: number, userID: number, reaction: string) =>
      data$('/comment/addReaction', { commentID, userID, reaction }),
  };
}
