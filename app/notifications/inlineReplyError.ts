import type { Dispatch } from 'redux';
import { generateNotificationID } from '@/core/id';
import { openThreadByAction } from '@/feature/messenger/actions';
import { openNewGroupById } from '@/feature/userGroups/actions';
import { waitForRehydrate } from '@/lifecycle/actions';
import { onceAnswered } from '@/platform/alert';
import { push } from '@/platform/push';
import type { ReceivedNotification } from '@/platform/push/types';

const TYPE = 'error.inlineReply';

export interface ThreadOrGroup {
  threadID?: number;
  userGroupID?: number;
}

/** Null without either. */
export const openThread = ({ threadID, userGroupID }: ThreadOrGroup) =>
  userGroupID ? openNewGroupById(userGroupID) : threadID ? openThreadByAction(threadID) : null;

/** Tells the user that a reply typed into a notification did not go out. */
export const showInlineReplyError = ({ threadID, userGroupID }: ThreadOrGroup): void =>
  push.schedule({
    id: generateNotificationID(),
    title: 'Failed to reply',
    message: 'There was an error while sending your reply. Open the message and try again.',
    data: { type: TYPE, threadID, userGroupID },
  });

/** A press on that notice opens the thread. Gives whether it was one. */
export function handleInlineReplyError(dispatch: Dispatch, { userInteraction, data }: ReceivedNotification): boolean {
  const open = userInteraction && data.type === TYPE ? openThread(data) : null;
  if (open) onceAnswered(() => dispatch(waitForRehydrate(open)));
  return open !== null;
}
