import type { MessagePage, MessageReaction, MessengerMessage } from '@/feature/messenger/model';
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
}

/** What is commented on. Without a kind it is a workout or cardio: the service counts both as one. */
export interface CommentedItem {
  commentType?: string;
  attachTo: number;
}

/** The thread about an item. */
export interface CommentThread extends CommentedItem {
  commentType: string;
  /** Of the item. What is said about a scheduled one waits on the phone until the item is saved. */
  status?: string | undefined;
  /** Whose item it is. */
  attachToUser: number | undefined;
}
export const isKept = ({ status }: CommentThread) => status === 'scheduled';

/** The service files what is said about cardio with the workouts. */
export const serverType = (commentType: string) => (commentType === 'cardio' ? 'dailyWorkout' : commentType);

/** An item's comments are kept under its kind and number; those on workouts by the number alone, as phones have them. */
export function placeOfItem({ commentType = 'cardio', attachTo }: CommentedItem): string {
  const type = serverType(commentType);
  return type === 'dailyWorkout' ? String(attachTo) : `${type} ${attachTo}`;
}
/** That they are being loaded. */
export const busyComments = (item: CommentedItem) => `comments ${placeOfItem(item)}`;

const toSender = ({ id = 0, firstName = '', lastName = '', type = 'client', profileIconUrl = null }: UserProfile) => ({
  id,
  userID: id,
  firstName,
  lastName,
  type,
  profileIconUrl,
});

/** As the screen of messages shows it. */
export function commentToMessage(comment: CommentRecord): MessengerMessage {
  const { commentID, user, created, reactions } = comment;
  const rpe = comment.data?.dailyWorkout?.rpe || null;
  return {
    messageID: commentID,
    type: rpe ? 'rpe' : 'text',
    source: 'user',
    sender: toSender(user),
    sentTime: created,
    body: comment.comments,
    attachment: null,
    linkInfo: null,
    reactions: (reactions ?? []).map(({ reaction, user: giver }) => ({
      reaction,
      messageID: Number(commentID),
      user: toSender(giver),
    })),
    appearRoom: '',
    commentType: comment.type,
    rpe,
  };
}

/** What was said about an item, as a page of the screen of messages. */
export function commentsToMessages(comments: CommentRecord[] = []): MessagePage {
  const messages = comments.map(commentToMessage);
  return { messages, subject: '', total: messages.length };
}
