import type { Clock } from './clock';

export interface Thread {
  threadID: number;
  threadType: 'mainThread' | 'otherThread' | 'userGroupThread';
  subject: string;
  members: number[];
  userGroupID: number | null;
  archivedBy: number[];
  /** The newest message that a member has read; absent: none. */
  readUpTo: Record<number, number>;
  /** Notification level by member; absent: all. */
  notification: Record<number, string>;
}

export interface Reaction {
  id: number;
  reaction: string;
  userID: number;
  date: string;
}

export interface Attachment {
  id: number;
  contentType: string;
  fileName: string;
  fileToken: string;
  metaData: { image?: { width: number; height: number } };
}

export interface Message {
  messageID: number;
  threadID: number;
  senderID: number;
  type: string;
  source: 'user' | 'activity';
  sentTime: string;
  body: string;
  attachment: Attachment | null;
  linkInfo: object | null;
  reactions: Reaction[];
  appearRoom: string;
  productInfo: object | null;
  workoutInfo: { workoutID: number; [name: string]: unknown } | null;
  autoPostInfo: { personalBest?: boolean; milestoneWorkout?: boolean; milestoneStreak?: boolean } | null;
  rpe: number | null;
}

export type NewMessage = Pick<Message, 'threadID' | 'senderID' | 'body'> & Partial<Message>;

/** Threads and their messages, oldest first. `tell` reaches the open apps of these users. */
export function createMessages(clock: Clock, newID: () => number, tell: (event: object, userIDs: number[]) => void) {
  const threads: Thread[] = [];
  const messages: Message[] = [];

  const make = (message: NewMessage): Message => ({
    messageID: newID(),
    type: 'text',
    source: 'user',
    sentTime: clock.time(),
    attachment: null,
    linkInfo: null,
    reactions: [],
    appearRoom: '',
    productInfo: null,
    workoutInfo: null,
    autoPostInfo: null,
    rpe: null,
    ...message,
  });

  const store = {
    threads,
    messages,
    thread: (threadID: number) => threads.find((thread) => thread.threadID === threadID),
    messagesOf: (threadID: number) => messages.filter((message) => message.threadID === threadID),
    addThread(thread: Pick<Thread, 'members'> & Partial<Thread>): Thread {
      const added: Thread = {
        threadID: newID(),
        threadType: 'mainThread',
        subject: 'Main conversation',
        userGroupID: null,
        archivedBy: [],
        readUpTo: {},
        notification: {},
        ...thread,
      };
      threads.push(added);
      return added;
    },
    removeThread(threadID: number) {
      const isLeft = (row: { threadID: number }) => row.threadID !== threadID;
      threads.splice(0, threads.length, ...threads.filter(isLeft));
      messages.splice(0, messages.length, ...messages.filter(isLeft));
    },
    /** The standing private thread of exactly these people, if they have one. */
    mainThread: (people: number[]) =>
      threads.find(
        ({ threadType, members }) =>
          threadType === 'mainThread' && members.length === people.length && people.every((id) => members.includes(id)),
      ),
    /** Adds a message and tells the open apps of the thread's members about it. */
    addMessage(message: NewMessage): Message {
      const added = make(message);
      messages.push(added);
      const thread = store.thread(added.threadID);
      if (thread) {
        thread.readUpTo[added.senderID] = added.messageID;
        thread.archivedBy = [];
        const { threadID, threadType } = thread;
        const event = { type: 'msg.new', threadID, threadType, messageID: added.messageID };
        tell({ ...event, sender: { id: added.senderID } }, thread.members);
      }
      return added;
    },
    unreadIn: ({ threadID, readUpTo }: Thread, userID: number) =>
      messages.filter(
        (message) =>
          message.threadID === threadID && message.senderID !== userID && message.messageID > (readUpTo[userID] ?? 0),
      ).length,
  };
  return store;
}
export type Messages = ReturnType<typeof createMessages>;

const TALK = [
  'Morning! How did the long run feel?',
  'Good, but my left calf was tight after 12 km.',
  'Let us swap Thursday for mobility then. I moved it in your calendar.',
  'Perfect, thank you.',
  'Did you get to bed before eleven this week?',
  'Four nights out of seven. Getting there.',
  'That is two more than last week. Keep going.',
  'Squats felt lighter today, 62.5 kg for all five sets.',
  'I saw it. Your depth is much better too.',
  'Can we go through the hip hinge again on Friday?',
  'Of course. Film one set from the side and send it to me.',
];

/** What two people wrote to each other in the last weeks. */
export function seedTalk(store: Messages, clock: Clock, thread: Thread, count: number, unread = 0) {
  const [first = 0, second = 0] = thread.members;
  for (let left = count; left > 0; left--) {
    const position = count - left;
    const message = {
      threadID: thread.threadID,
      senderID: left <= unread || position % 2 === 0 ? first : second,
      body: TALK[position % TALK.length] ?? '',
      sentTime: clock.time(left * 410 - 380),
    };
    const { messageID } = store.addMessage(message);
    if (left > unread) for (const member of thread.members) thread.readUpTo[member] = messageID;
  }
}
