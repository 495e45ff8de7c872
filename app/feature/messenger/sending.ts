import type { Action } from '@/base/effects/epic';
import { replyToMessage, sendMassMessage, sendMessageSeparately } from './actions';
import { ThreadType, type SendMode, type ThreadInfo } from './model';
import { isGroupPmThread } from './threadKinds';

interface Situation {
  text: string;
  threadInfo: ThreadInfo;
  /** The signed-in user. */
  self: number;
  isTrainer: boolean;
  /** Of a client. */
  trainerID?: number | null | undefined;
  /** Who was chosen for a new message, and how it goes to them. */
  chosen: readonly { id: number }[];
  mode: SendMode | null;
  /** The thread is gone, or could not be loaded. */
  isBroken: boolean;
}

interface Sending {
  action: Action;
  /** Of a new message: "leave" when it has no one thread to show, "close" when nobody is chosen any more. */
  ending?: 'leave' | 'close';
}

/** What becomes of a new text that the user sends. Null: it has nobody to go to, and stays where it is. */
export function planSending(situation: Situation): Sending | null {
  const { text, threadInfo, self, isTrainer, trainerID, chosen, mode, isBroken } = situation;
  const { type, threadID, ccUsers = [] } = threadInfo;
  const isNew = type === ThreadType.newMessageCompose;
  const recipients = chosen.map(({ id }) => id);
  if (isNew && mode === 'single' && isGroupPmThread(threadInfo)) {
    return { action: sendMessageSeparately(self, recipients, text, 'single'), ending: 'leave' };
  }
  if (threadID && threadID > 0) {
    return { action: replyToMessage(threadID, text, 'text'), ...(isNew && { ending: 'close' }) };
  }
  const first = (people: number[], conversation: SendMode) => sendMassMessage(self, people, text, conversation);
  if (isNew) {
    if (recipients.length === 0) return null;
    const isToEach = mode === 'single' && recipients.length > 1;
    return { action: first(recipients, mode ?? 'single'), ...(isToEach && { ending: 'leave' }) };
  }
  const [person] = ccUsers;
  const recipient = isTrainer ? (ccUsers.length === 1 ? person?.id : null) : trainerID;
  return recipient && !isBroken ? { action: first([recipient], 'single') } : null;
}
