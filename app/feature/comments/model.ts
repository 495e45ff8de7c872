import type { MessageReaction } from '@/feature/messenger/model';
import type { UserProfile } from '@/feature/profile/model';

/** One of the messenger's reactions. */
export type CommentReaction = Pick<MessageReaction, 'reaction'> & {
  commentID: CommentRecord['commentID'];
  user: UserProfile;
};

export interface CommentRecord {
  /** Our own mark until the service has given its number. */
  commentID: number | string;
  user: UserProfile;
  type: string;
  attachTo: number;
  /** Its text. */
  comments: string;
  reactions?: CommentReaction[] | null;
  /** How hard the client found the workout, 1 to 10. */
  data?: { dailyWorkout?: { rpe?: number | null } | null } | null;
  /** UTC */
  created: string;
  /** Only here: it did not reach the service. */
  failed?: true;
}

/** The thread about an item. */
export interface CommentThread {
  /** The kind of the item. */
  commentType: string;
  attachTo: number;
  /** Of the item. What is said about a scheduled one waits on the phone until the item is saved. */
  status?: string | undefined;
  /** The client, when another than the one whose data are open. */
  attachToUser?: number | undefined;
}
export const isKept = ({ status }: CommentThread) => status === 'scheduled';

/** The service files what is said about cardio with the workouts. */
export const serverType = (commentType: string) => (commentType === 'cardio' ? 'dailyWorkout' : commentType);
